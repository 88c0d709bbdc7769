namespace Mobbi.FireRescue;

/// <summary>Scenery that answers a finger, and in flight hands it on to the sky behind: nothing is in the way of the helicopter.</summary>
public sealed class SkyToy : Component, IPointerDown
{
    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (HelicopterPointerNavigationController.Instance is { pane.IsEnabled: true } sky) sky.TakeOver(pointer);
    }
}
