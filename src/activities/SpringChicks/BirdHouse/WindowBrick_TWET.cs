namespace Mobbi.SpringToLife;

/// <summary>
/// Component for a brick of the bird house with a window. A tap opens its shutter, which closes on its own after a while.
/// </summary>
public sealed class WindowBrick_TWET : UprightProp
{
    // Delay before the window brick reacts to taps, in seconds. Without it, the tap that takes the brick out of the tray would open the
    // shutter.
    const float TapCooldown = .5f;

    /// <summary>Shutter of the brick's window. It has no collider, so all taps go to the brick.</summary>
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
