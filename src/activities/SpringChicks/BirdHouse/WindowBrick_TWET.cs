namespace Mobbi.SpringToLife;

/// <summary>Bird house brick with a window. A tap opens the shutter, which closes by itself after a while.</summary>
public sealed class WindowBrick_TWET : UprightProp
{
    // Delay before the window brick reacts to taps, in seconds. Without it, the tap that takes the brick out of the tray would open the
    // shutter.
    const float TapCooldown = .5f;

    /// <summary>Shutter of the brick's window. Has no collider, so that taps reach the brick.</summary>
    public TappableWindowOrDoor shutter = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        IsTappable = false;
        After(TapCooldown, () => IsTappable = true);
    }

    protected override void HandleTap()
    {
        if (shutter.isOpen) shutter.Close();
        else shutter.Open();
    }
}
