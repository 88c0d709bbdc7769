namespace Mobbi.UI;

/// <summary>A switch with a picture for on and one for off.</summary>
public class MobbiToggle : Component
{
    public UiToggle toggle = null!;

    public UiImage toggleOnImage = null!, toggleOffImage = null!;

    /// <summary>Somebody has switched it.</summary>
    public virtual void ToggleValueChanged(bool value) { }

    public virtual void SetEnabled(bool value) { }

    /// <summary>Shows what is set now.</summary>
    public virtual void EvaluateToggleState() { }

    protected override void OnEnabled() => EvaluateToggleState();
}
