namespace Mobbi.UI;

/// <summary>Base class for toggle buttons with one image for on and one for off.</summary>
public class MobbiToggle : Component
{
    public UiToggle toggle = null!;

    public UiImage toggleOnImage = null!;
    public UiImage toggleOffImage = null!;

    /// <summary>Applies the new value. Called when the user switches the toggle.</summary>
    public virtual void ToggleValueChanged(bool value) { }

    public virtual void SetEnabled(bool value) { }

    /// <summary>Updates the toggle to the current value of its setting. Called when the toggle is enabled.</summary>
    public virtual void EvaluateToggleState() { }

    protected override void OnEnabled() => EvaluateToggleState();
}
