namespace Mobbi.FireRescue;

/// <summary>
/// Makes scenery transparent to touches in flight, by forwarding them to the sky behind it. The touches then steer the helicopter.
/// </summary>
public sealed class SkyTouchForwarder : Component, IPointerDown
{
    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (HelicopterPointerNavigationController.Instance is { skyCollider.IsEnabled: true } sky) sky.TakeOverPointer(pointer);
    }
}
