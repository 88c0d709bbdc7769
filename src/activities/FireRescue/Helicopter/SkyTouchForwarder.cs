namespace Mobbi.FireRescue;

/// <summary>
/// Component that forwards touches on a piece of scenery to the sky behind it during a flight, so that they steer the helicopter.
/// </summary>
public sealed class SkyTouchForwarder : Component, IPointerDown
{
    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (HelicopterPointerNavigationController.Instance is { skyCollider.IsEnabled: true } sky) sky.TakeOverPointer(pointer);
    }
}
