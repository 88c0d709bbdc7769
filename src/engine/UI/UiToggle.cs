namespace Toybox;

/// <summary>A switch. In a group, switching one on switches the others off.</summary>
public sealed class UiToggle : UiControl, IPointerClick
{
    bool isOn;
    UiToggleGroup? group;

    /// <summary>Raised when it has really changed, whoever changed it.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set => Set(value, tells: true);
    }

    public UiToggleGroup? Group
    {
        get => group;
        set
        {
            group.OrNull()?.Leave(this);
            group = value;
            if (!IsActiveAndEnabled) return;
            group.OrNull()?.Join(this);
        }
    }

    /// <summary>Shown, with all that it holds, only while the toggle is on.</summary>
    public UiRect? Mark { get; set; }

    /// <summary>Changes it without raising <see cref="Changed"/>.</summary>
    public void SetSilently(bool on) => Set(on, tells: false);

    public void Click()
    {
        if (CanInteract) IsOn = !IsOn;
    }

    public void OnPointerClick(PointerEvent pointer) => Click();

    protected override void OnEnabled()
    {
        group.OrNull()?.Join(this);
        ShowMark();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        group.OrNull()?.Leave(this);
    }

    void Set(bool on, bool tells)
    {
        if (on == isOn || !on && IsActiveAndEnabled && group.OrNull() is { } own && own.MustStayOn(this)) return;
        isOn = on;
        ShowMark();
        if (on && IsActiveAndEnabled) group.OrNull()?.SwitchOffOthers(this, tells);
        if (tells) Raise(Changed, on);
    }

    void ShowMark()
    {
        if (Mark.IsAlive()) Mark.Object.IsActive = isOn;
    }
}
