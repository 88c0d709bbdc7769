namespace Mobbi.FeelingGood;

/// <summary>Menu of arrow buttons beside the giant figure, for swapping its body parts.</summary>
public sealed class BodyPartChangeMenu : Component
{
    const float wobbleMagnitude = 8;
    const float wobbleDuration = .75f;
    const float SwellAmount = .25f;

    /// <summary>Arrow buttons for swapping body parts, indexed by <see cref="CharacterBuilder_FG.BodyPartType"/>.</summary>
    public UiButton[] buttons = [];

    public KeyframeCurve wobbleCurve = Utils.SineCurve(24, 4, 1, decay: true);

    /// <summary>Wobble animation of each button in <see cref="buttons"/>. Null for buttons that have not wobbled yet.</summary>
    Coroutine?[] ButtonAnimations => field ??= new Coroutine?[buttons.Length];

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
        Over(ref ButtonAnimations[partIndex], wobbleDuration, progress =>
        {
            button.LocalEulerAngles = new(0, 0, wobbleMagnitude * wobbleCurve.Evaluate(progress));
            // The button also grows and shrinks, because the rotation of a round button is hardly visible.
            button.LocalScale = new(1 + Utils.Sine(progress, frequency: 1, SwellAmount));
        }, onComplete: () => button.LocalRotation = Quaternion.Identity);
    }
}
