using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Makes the plane on the loading screen wiggle and rev its engine when the screen is touched.</summary>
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
