namespace Mobbi.UI;

/// <summary>Base class for toggle buttons, with one image for on and another for off.</summary>
public class MobbiToggle : Component
{
    public UiToggle toggle = null!;

    public UiImage toggleOnImage = null!;
    public UiImage toggleOffImage = null!;

    protected override void OnEnabled() => EvaluateToggleState();

    /// <summary>Updates the toggle to the current value of its setting, each time it is enabled. Does nothing by default.</summary>
    public virtual void EvaluateToggleState() { }

    /// <summary>Applies the new value after the user has switched the toggle. Does nothing by default.</summary>
    public virtual void ToggleValueChanged(bool value) { }

    public virtual void SetEnabled(bool value) { }
}
