namespace Mobbi.UI;

/// <summary>Slides a new text in vertically to replace the text of a label.</summary>
/// <param name="owner">Component whose coroutine runs the animation.</param>
/// <param name="incomingLabel">Label that shows the new text during the animation.</param>
sealed class TextSlideAnimation(Component owner, UiLabel label, UiLabel incomingLabel)
{
    string newText = "";

    // Position to which the label returns after the animation.
    Vector2 restPosition;

    public bool IsRunning { get; private set; }

    public void Start(string text, bool isUpward, float seconds)
    {
        IsRunning = true;
        newText = text;
        restPosition = label.Rect.AnchoredPosition;
        float height = label.Rect.Height;
        var offset = new Vector2(0, isUpward ? height : -height);
        incomingLabel.Text = text;
        owner.Over(seconds, progress =>
        {
            label.Rect.AnchoredPosition = restPosition + offset * progress;
            incomingLabel.Rect.AnchoredPosition = restPosition + offset * (progress - 1);
        }, Finish);
    }

    /// <summary>Skips to the end of the animation. Has no effect if it is not running.</summary>
    public void Finish()
    {
        if (!IsRunning) return;
        IsRunning = false;
        label.Rect.AnchoredPosition = restPosition;
        label.Text = newText;
        incomingLabel.Text = "";
    }
}
