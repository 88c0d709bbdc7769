using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>A row of worlds to choose from. The one where the child is stands out.</summary>
public sealed class GravitySelectionPanelGroup : Component
{
    const float GrowTime = .3f, RestTime = .8f, ChosenTime = .2f, WiggleTime = 3;

    /// <summary>How much larger the chosen one is.</summary>
    const float Chosen = 1.25f;

    public UiButton[] buttons = [];

    Routine? wiggling;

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

    /// <summary>Rocks the worlds to and fro, for a child who does nothing.</summary>
    public void HandleTimeout()
    {
        float swing = 60;
        Sound.PlayOnce(SFX.rem_mobbi_prompt_01);
        Over(ref wiggling, WiggleTime, share =>
        {
            swing *= 1 - share;
            for (int i = 0; i < buttons.Length; i++)
                buttons[i].Transform.LocalAngles = new(0, 0, MathF.Sin(50 * share) * (i % 2 == 0 ? swing : -swing));
        });
    }

    void UpdateSelectionPanelUI(int selected)
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            var button = buttons[i];
            bool isChosen = i == selected;
            button.IsInteractable = !isChosen;
            Glides.Kill(button.Transform);
            button.Transform.LocalAngles = default;
            button.Transform.ScaleTo(isChosen ? Chosen : 1, isChosen ? ChosenTime : RestTime).Eased(Ease.InOutSine);
        }
    }
}
