namespace Mobbi.UI;

/// <summary>Base class for a toggle with separate images for on and off.</summary>
public class MobbiToggle : Component
{
    public UiToggle toggle = null!;

    public UiImage toggleOnImage = null!;
    public UiImage toggleOffImage = null!;

    /// <summary>Called when the user switches the toggle.</summary>
    public virtual void ToggleValueChanged(bool value) { }

    public virtual void SetEnabled(bool value) { }

    /// <summary>Called when the toggle is enabled. Override to show the current value of the setting.</summary>
    public virtual void EvaluateToggleState() { }

    protected override void OnEnabled() => EvaluateToggleState();
}
