using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>A row of worlds to choose from. The one where the child is stands out.</summary>
public sealed class GravitySelectionPanelGroup : Component
{
    const float GrowTime = .3f;
    const float RestTime = .8f;
    const float ChosenTime = .2f;
    const float WiggleTime = 3;

    /// <summary>How much larger the chosen one is.</summary>
    const float ChosenScale = 1.25f;

    /// <summary>When the next one begins to swell: a share of the time that each takes.</summary>
    const float StaggerFraction = .5f;

    public UiButton[] buttons = [];

    Coroutine? wiggling;

    /// <summary>All grow out of nothing, and one is the choice.</summary>
    public void Show(int choice)
    {
        foreach (var button in buttons)
        {
            button.Transform.LocalScale = default;
            button.Transform.ScaleTo(1, GrowTime).Eased(Ease.OutBack).WhenDone(() => UpdateSelectionPanelUI(choice));
        }
    }

    public void HandleButtonClick(int buttonId)
    {
        wiggling?.Stop();
        UpdateSelectionPanelUI(buttonId);
    }

    /// <summary>Rocks the worlds to and fro, for a child who does nothing; those that can be chosen swell one after the other.</summary>
    public void HandleTimeout()
    {
        Sound.PlayIfIdle(SFX.rem_mobbi_prompt_01);
        Over(ref wiggling, WiggleTime, progress =>
        {
            for (int i = 0; i < buttons.Length; i++)
            {
                var button = buttons[i];
                float beat = progress * buttons.Length - i * StaggerFraction;
                button.Transform.LocalAngles =
                    new(0, 0, (i % 2 == 0 ? 20 : -20) * (1 - progress) * (1 - progress) * MathF.Sin(50 * progress));
                if (button.IsInteractable) button.Transform.LocalScale = new(1 + Utils.Sine(Math.Clamp(beat, 0, 1), 1, ChosenScale - 1));
            }
        });
    }

    void UpdateSelectionPanelUI(int selected)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            var button = buttons[i];
            bool isChosen = i == selected;
            button.IsInteractable = !isChosen;
            Tweening.Kill(button.Transform);
            button.Transform.LocalAngles = default;
            button.Transform.ScaleTo(isChosen ? ChosenScale : 1, isChosen ? ChosenTime : RestTime).Eased(Ease.InOutSine);
        }
    }
}
