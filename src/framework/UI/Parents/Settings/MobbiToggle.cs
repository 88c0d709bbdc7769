namespace Mobbi.UI;

/// <summary>Base class for toggle buttons, which show one image for on and another one for off.</summary>
public class MobbiToggle : Component
{
    public UiToggle toggle = null!;

    public UiImage toggleOnImage = null!;
    public UiImage toggleOffImage = null!;

    protected override void OnEnabled() => EvaluateToggleState();

    /// <summary>
    /// Updates the toggle to the current value of its setting. Called when the toggle is enabled. Has no effect by default.
    /// </summary>
    public virtual void EvaluateToggleState() { }

    /// <summary>Applies the new value of the toggle. Called when the user switches it. Has no effect by default.</summary>
    public virtual void ToggleValueChanged(bool value) { }

    public virtual void SetEnabled(bool value) { }
}
