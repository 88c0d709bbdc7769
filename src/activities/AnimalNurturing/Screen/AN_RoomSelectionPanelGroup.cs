namespace Mobbi.AnimalNurturing;

/// <summary>
/// Panel with a button for each room of the pet's house. While the pet cannot leave its room, the buttons are dimmed and disabled.
/// </summary>
public sealed class AN_RoomSelectionPanelGroup : HouseComponent
{
    /// <summary>Room buttons, in the order of <see cref="RoomState"/>.</summary>
    public UiButton[] buttons = [];

    public UiGroup panel = null!;

    public void Show()
    {
        Object.IsActive = true;
        foreach (var button in buttons)
        {
            button.Transform.LocalScale = default;
            button.Transform.ScaleTo(1, seconds: .3f).WithEase(Ease.OutBack);
        }
        UpdatePanel();
    }

    /// <summary>Disables the button of the current room, and enables all others.</summary>
    public void DisableRoomButton(RoomState room)
    {
        for (int i = 0; i < buttons.Length; i++) buttons[i].IsInteractable = i != (int)room;
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < buttons.Length; i++)
        {
            var room = (RoomState)i;
            buttons[i].Clicked += () =>
            {
                Sound.PlayIfIdle(SFX.pets_clickselect_area);
                House.rooms.ChangeState(room);
            };
        }
    }

    protected override void OnEnabled() => House.BusyChanged += UpdatePanel;

    protected override void OnDisabled() => House.AliveOrNull()?.BusyChanged -= UpdatePanel;

    void UpdatePanel()
    {
        panel.IsInteractable = !House.IsBusy(BusyStates.InRoom);
        panel.Alpha = GetOpacity();
    }

    float GetOpacity()
    {
        if (panel.IsInteractable) return 1;
        return House.IsBusy(BusyStates.Asleep) ? .3f : .5f;
    }
}
