namespace Mobbi.UI;

/// <summary>Base class for a number picker with a plus and a minus button. A new number slides in vertically.</summary>
public abstract class BaseTimePickerNumberBox : Component
{
    public UiButton plusButton = null!;
    public UiButton minusButton = null!;

    public UiLabel displayText = null!;

    /// <summary>Label that shows the new number of the picker while it slides in.</summary>
    public UiLabel animationText = null!;

    public float animationDuration = .1f;

    /// <summary>Direction of the last change: 1 for the plus button, -1 for the minus button, or 0 if neither was clicked yet.</summary>
    protected int animationDirection;

    int valueInternal;

    // Position to which the label returns after the slide animation. Null while the animation is not running.
    Vector2? restPosition;

    bool IsSliding => restPosition is not null;

    /// <summary>Selected number of the picker. New values are ignored while the slide animation is running.</summary>
    public int Value
    {
        get => valueInternal;
        set
        {
            bool isHidden = !Object.IsActiveInHierarchy;
            if (isHidden) valueInternal = value;
            else if (!IsSliding) SlideTo(value);
        }
    }

    protected override void OnEnabled()
    {
        plusButton.Clicked += Increase;
        minusButton.Clicked += Decrease;
        displayText.Text = GetDisplayValue(valueInternal);
    }

    void Increase() => OnChange(1);

    void Decrease() => OnChange(-1);

    /// <summary>Sets the direction in which the new number slides in. Called when the plus or minus button is clicked.</summary>
    /// <param name="direction">1 for the plus button, -1 for the minus button.</param>
    public virtual void OnChange(int direction) => animationDirection = direction;

    void SlideTo(int value)
    {
        valueInternal = value;
        var start = displayText.Rect.AnchoredPosition;
        float height = displayText.Rect.Height;
        var offset = new Vector2(0, animationDirection > 0 ? height : -height);
        restPosition = start;
        animationText.Text = GetDisplayValue(value);
        bool isChangedByButton = animationDirection != 0;
        Over(isChangedByButton ? animationDuration : 0, progress =>
        {
            displayText.Rect.AnchoredPosition = start + offset * progress;
            animationText.Rect.AnchoredPosition = start + offset * (progress - 1);
        }, EndSlide);
    }

    void EndSlide()
    {
        if (restPosition is not { } position) return;
        displayText.Rect.AnchoredPosition = position;
        displayText.Text = GetDisplayValue(valueInternal);
        animationText.Text = "";
        restPosition = null;
    }

    public abstract string GetDisplayValue(int value);

    protected override void OnDisabled()
    {
        plusButton.Clicked -= Increase;
        minusButton.Clicked -= Decrease;
        // The animation was stopped when the component was disabled.
        EndSlide();
    }
}
