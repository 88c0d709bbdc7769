using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Row of world selection buttons. The button of the current world is enlarged.</summary>
public sealed class GravitySelectionPanelGroup : Component
{
    /// <summary>Duration of the world buttons' appearance animation, in seconds.</summary>
    const float GrowTime = .3f;

    /// <summary>Time that a deselected world button takes to shrink to its normal size, in seconds.</summary>
    const float DeselectionTime = .8f;

    /// <summary>Time that a selected world button takes to grow, in seconds.</summary>
    const float SelectionTime = .2f;

    /// <summary>Duration of the idle prompt, in seconds.</summary>
    const float PromptTime = 3;

    const float SelectedScale = 1.25f;

    /// <summary>Delay between the pulses of neighbouring buttons in the idle prompt, as a fraction of the pulse duration.</summary>
    const float StaggerFraction = .5f;

    static readonly PromptWobble leftWobble = new(MaxDegrees: 20, Frequency: 50);
    static readonly PromptWobble rightWobble = leftWobble with { MaxDegrees = -leftWobble.MaxDegrees };

    public UiButton[] buttons = [];

    Coroutine? prompt;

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

    void UpdateSelectionPanelUI(int selectedIndex)
    {
        for (int i = 0; i < buttons.Length; i++) SetSelected(buttons[i], i == selectedIndex);
    }

    static void SetSelected(UiButton button, bool isSelected)
    {
        button.IsInteractable = !isSelected;
        Tweening.Kill(button.Transform);
        button.Transform.LocalEulerAngles = default;
        var scaling = isSelected ? button.Transform.ScaleTo(SelectedScale, SelectionTime) : button.Transform.ScaleTo(1, DeselectionTime);
        scaling.WithEase(Ease.InOutSine);
    }

    /// <summary>Enlarges the button of the world that the player has selected.</summary>
    /// <param name="buttonId">Index of the pressed button.</param>
    public void HandleButtonClick(int buttonId)
    {
        prompt?.Stop();
        UpdateSelectionPanelUI(buttonId);
    }

    /// <summary>Plays the idle prompt: all world buttons wobble, and those that can be pressed pulse in turn.</summary>
    public void HandleTimeout()
    {
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01);
        Over(ref prompt, PromptTime, AnimatePrompt);
    }

    void AnimatePrompt(float progress)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            Swing(i, progress);
            if (buttons[i].IsInteractable) Pulse(i, progress);
        }
    }

    void Swing(int index, float progress)
    {
        // Neighbouring buttons tilt in opposite directions.
        var wobble = int.IsEvenInteger(index) ? leftWobble : rightWobble;
        buttons[index].Transform.LocalEulerAngles = new(0, 0, wobble.GetAngle(progress));
    }

    void Pulse(int index, float progress)
    {
        float pulseProgress = Math.Clamp(progress * buttons.Length - index * StaggerFraction, 0, 1);
        buttons[index].Transform.LocalScale = new(1 + Utils.Sine(pulseProgress, frequency: 1, SelectedScale - 1));
    }
}
