namespace Toybox;

/// <summary>Toggle that can be switched on and off. In a <see cref="UiToggleGroup"/>, only one toggle can be on at a time.</summary>
public sealed class UiToggle : UiControl, IPointerClick
{
    bool isOn;
    UiToggleGroup? group;

    /// <summary>Raised when the toggle has been switched on or off, by a touch or by code.</summary>
    public event Action<bool>? Changed;

    public bool IsOn { get => isOn; set => Set(value, raisesEvent: true); }

    /// <summary>Toggle group, or null.</summary>
    public UiToggleGroup? Group
    {
        get => group;
        set
        {
            group.AliveOrNull()?.RemoveToggle(this);
            group = value;
            ActiveGroup?.AddToggle(this);
        }
    }

    // The group to which the toggle belongs while it is active.
    UiToggleGroup? ActiveGroup => IsActiveAndEnabled ? group.AliveOrNull() : null;

    /// <summary>Check mark, visible only while the toggle is on.</summary>
    public UiRect? CheckMark { get; set; }

    /// <summary>Switches the toggle on or off without raising <see cref="Changed"/>.</summary>
    public void SetSilently(bool on) => Set(on, raisesEvent: false);

    /// <summary>Simulates a click. Has no effect if the toggle is not interactable.</summary>
    public void Click()
    {
        if (CanInteract) IsOn = !IsOn;
    }

    public void OnPointerClick(PointerEvent pointer) => Click();

    protected override void OnEnabled()
    {
        group.AliveOrNull()?.AddToggle(this);
        ShowMark();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        group.AliveOrNull()?.RemoveToggle(this);
    }

    /// <summary>Switches the toggle on or off. Has no effect if its group requires it to stay on.</summary>
    internal void Set(bool on, bool raisesEvent)
    {
        if (CanSwitch(on)) Switch(on, raisesEvent);
    }

    /// <summary>Switches the toggle off, even if its group requires that one toggle is on.</summary>
    internal void SwitchOff()
    {
        if (isOn) Switch(on: false, raisesEvent: true);
    }

    // The group may require that this toggle stays on.
    bool CanSwitch(bool on)
    {
        if (on == isOn) return false;
        bool mustStayOn = isOn && ActiveGroup?.MustStayOn(this) == true;
        return !mustStayOn;
    }

    void Switch(bool on, bool raisesEvent)
    {
        isOn = on;
        ShowMark();
        if (on) ActiveGroup?.SwitchOffOthers(this, raisesEvent);
        if (raisesEvent) Raise(Changed, on);
    }

    void ShowMark()
    {
        if (CheckMark.IsAlive()) CheckMark.Object.IsActive = isOn;
    }
}
