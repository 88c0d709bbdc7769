namespace Mobbi.SpringToLife;

/// <summary>A brick with a shutter, which a tap opens. After a while it shuts by itself.</summary>
public sealed class WindowBrick_TWET : UprightProp
{
    // A tap that takes it out of the tray does not open it.
    const float TapCooldown = .5f;

    /// <summary>It has no shape of its own for fingers: taps on the brick move it.</summary>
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
