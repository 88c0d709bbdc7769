namespace Mobbi.FireRescue;

/// <summary>Forwards touches on a piece of scenery to the sky behind it during a flight, so that they steer the helicopter.</summary>
public sealed class SkyToy : Component, IPointerDown
{
    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (HelicopterPointerNavigationController.Instance is { pane.IsEnabled: true } sky) sky.TakeOver(pointer);
    }
}
