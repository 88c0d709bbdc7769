using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Component that makes the plane on the loading screen wiggle and honk when the player touches the screen.</summary>
sealed class PlaneTapResponse : Component, IPointerDown
{
    public PlaneAnimation? Plane { get; set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!Plane!.IsActiveAndEnabled) return;
        Plane.Transform.PunchScale(new(.14f, -.1f, .14f), seconds: .5f);
        Sound.Play("plane_engine_swoop");
    }
}
