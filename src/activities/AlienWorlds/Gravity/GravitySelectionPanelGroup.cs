using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Row of buttons for choosing a world. The button of the current world is enlarged.</summary>
public sealed class GravitySelectionPanelGroup : Component
{
    /// <summary>Duration of the animation with which the world buttons appear, in seconds.</summary>
    const float GrowTime = .3f;

    /// <summary>Duration of the animation with which a world button returns to its normal size, in seconds.</summary>
    const float RestTime = .8f;

    /// <summary>Duration of the animation with which the chosen world's button grows, in seconds.</summary>
    const float ChosenTime = .2f;

    const float WiggleTime = 3;
    const float ChosenScale = 1.25f;

    /// <summary>
    /// Delay between the pulses of two consecutive buttons in the idle prompt, as a fraction of the duration of one pulse.
    /// </summary>
    const float StaggerFraction = .5f;

    public UiButton[] buttons = [];

    Coroutine? wiggling;

    /// <summary>Makes all world buttons appear, and enlarges the button of the current world.</summary>
    /// <param name="selectedIndex">Index of the current world's button.</param>
    public void Show(int selectedIndex)
    {
        foreach (var button in buttons)
        {
            button.Transform.LocalScale = default;
            button.Transform.ScaleTo(1, GrowTime).WithEase(Ease.OutBack).WhenDone(() => UpdateSelectionPanelUI(selectedIndex));
        }
    }

    /// <summary>Enlarges a world button. Called when the player presses it.</summary>
    /// <param name="buttonId">Index of the pressed button.</param>
    public void HandleButtonClick(int buttonId)
    {
        wiggling?.Stop();
        UpdateSelectionPanelUI(buttonId);
    }

    /// <summary>Plays the idle prompt: all world buttons wiggle, and those that can be pressed swell in turn.</summary>
    public void HandleTimeout()
    {
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01);
        Over(ref wiggling, WiggleTime, progress =>
        {
            for (int i = 0; i < buttons.Length; i++)
            {
                Wiggle(buttons[i], i, progress);
                if (buttons[i].IsInteractable) Swell(buttons[i], i, progress);
            }
        });
    }

    static void Wiggle(UiButton button, int index, float progress)
    {
        // Angular frequency of the wiggling, in radians for the whole prompt.
        const float WiggleFrequency = 50;
        int maxDegrees = index % 2 == 0 ? 20 : -20;
        float remaining = 1 - progress;
        button.Transform.LocalEulerAngles = new(0, 0, maxDegrees * remaining * remaining * MathF.Sin(WiggleFrequency * progress));
    }

    void Swell(UiButton button, int index, float progress)
    {
        float swellProgress = Math.Clamp(progress * buttons.Length - index * StaggerFraction, 0, 1);
        button.Transform.LocalScale = new(1 + Utils.Sine(swellProgress, frequency: 1, ChosenScale - 1));
    }

    void UpdateSelectionPanelUI(int selectedIndex)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            var button = buttons[i];
            bool isChosen = i == selectedIndex;
            button.IsInteractable = !isChosen;
            Tweening.Kill(button.Transform);
            button.Transform.LocalEulerAngles = default;
            button.Transform.ScaleTo(isChosen ? ChosenScale : 1, isChosen ? ChosenTime : RestTime).WithEase(Ease.InOutSine);
        }
    }
}
