namespace Mobbi.AnimalNurturing;

/// <summary>The buttons of the rooms. While the pet is busy they are pale and lead nowhere.</summary>
public sealed class AN_RoomSelectionPanelGroup : HouseComponent
{
    /// <summary>In the order of <see cref="RoomState"/>.</summary>
    public UiButton[] buttons = [];

    public UiGroup panel = null!;

    public void Show()
    {
        Object.IsActive = true;
        foreach (var button in buttons)
        {
            button.Transform.LocalScale = default;
            button.Transform.ScaleTo(1, .3f).Eased(Ease.OutBack);
        }
        Refresh();
    }

    /// <summary>The way to where the pet is already is shut.</summary>
    public void DisableButtonOf(RoomState room)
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

    protected override void OnEnabled() => House.BusyChanged += Refresh;

    protected override void OnDisabled() => House.OrNull()?.BusyChanged -= Refresh;

    void Refresh()
    {
        panel.IsInteractable = !House.IsBusy(Busy.InRoom);
        panel.Alpha = panel.IsInteractable ? 1 : House.IsBusy(Busy.Asleep) ? .3f : .5f;
    }
}
