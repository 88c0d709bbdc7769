namespace Mobbi.FeelingGood;

/// <summary>The arrows beside the figure, one for each of its parts.</summary>
public sealed class BodyPartChangeMenu : Component
{
    const float wobbleMagnitude = 8;
    const float wobbleDuration = .75f;
    const float SwellAmount = .25f;

    /// <summary>From the legs up.</summary>
    public UiButton[] buttons = [];

    public KeyCurve wobbleCurve = Utils.SineCurve(24, 4, 1, decay: true);

    readonly Dictionary<int, Coroutine?> wobbles = [];

    public void SetButtonsInteractable(bool value)
    {
        foreach (var button in buttons) button.IsInteractable = value;
    }

    public void WobbleAll()
    {
        for (int i = 0; i < buttons.Length; i++) Wobble(i);
    }

    public void Wobble(int partIndex)
    {
        Sound.PlayIfIdle(SFX.fg_mobbi_prompt_01);
        var button = buttons[partIndex].Transform;
        wobbles.GetValueOrDefault(partIndex)?.Stop();
        wobbles[partIndex] = Over(wobbleDuration, progress =>
        {
            button.LocalAngles = new(0, 0, wobbleMagnitude * wobbleCurve.Evaluate(progress));
            // What is round hardly shows that it turns.
            button.LocalScale = new(1 + Utils.Sine(progress, 1, SwellAmount));
        }, () => button.LocalRotation = Quaternion.Identity);
    }
}
