namespace Toybox;

/// <summary>Toggles of which only one is on.</summary>
public sealed class UiToggleGroup : Component
{
    readonly List<UiToggle> toggles = [];

    internal override bool ReceivesUpdates => false;

    /// <summary>The one that is on may be switched off by hand.</summary>
    public bool AllowsNone { get; set; }

    public UiToggle? On => toggles.Find(static toggle => toggle.IsOn);

    public void SwitchAllOff()
    {
        bool before = AllowsNone;
        AllowsNone = true;
        foreach (var toggle in toggles.ToArray()) toggle.IsOn = false;
        AllowsNone = before;
    }

    internal void Join(UiToggle toggle)
    {
        if (toggles.Contains(toggle)) return;
        toggles.Add(toggle);
        if (toggle.IsOn) SwitchOffOthers(toggle, tells: true);
    }

    internal void Leave(UiToggle toggle) => toggles.Remove(toggle);

    /// <summary>Whether this one must stay on, as no other is.</summary>
    internal bool MustStayOn(UiToggle toggle) => !AllowsNone && !toggles.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOffOthers(UiToggle on, bool tells)
    {
        foreach (var toggle in toggles.ToArray())
            if (toggle != on && toggle.IsOn)
                if (tells) toggle.IsOn = false;
                else toggle.SetSilently(false);
    }
}
