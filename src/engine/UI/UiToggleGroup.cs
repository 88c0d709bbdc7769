namespace Toybox;

/// <summary>Group of toggles that work like radio buttons: only one can be on at a time.</summary>
public sealed class UiToggleGroup : Component
{
    readonly List<UiToggle> toggles = [];

    internal override bool ReceivesUpdates => false;

    /// <summary>Whether the player can switch off the selected toggle, so that none is on.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>Toggle that is on, or null.</summary>
    public UiToggle? SelectedToggle => toggles.Find(static toggle => toggle.IsOn);

    /// <summary>Switches all toggles off, even if <see cref="AllowsNone"/> is false.</summary>
    public void SwitchAllOff()
    {
        foreach (var toggle in toggles.ToArray()) toggle.SwitchOff();
    }

    internal void AddToggle(UiToggle toggle)
    {
        if (toggles.Contains(toggle)) return;
        toggles.Add(toggle);
        if (toggle.IsOn) SwitchOffOthers(toggle, raisesEvents: true);
    }

    internal void RemoveToggle(UiToggle toggle) => toggles.Remove(toggle);

    /// <summary>Whether a toggle must stay on, because the group requires a selection and no other toggle is on.</summary>
    internal bool MustStayOn(UiToggle toggle) => !AllowsNone && !toggles.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOffOthers(UiToggle on, bool raisesEvents)
    {
        foreach (var toggle in toggles.ToArray())
            if (toggle != on) toggle.Set(on: false, raisesEvents);
    }
}
