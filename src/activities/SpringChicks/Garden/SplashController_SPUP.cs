namespace Mobbi.SpringToLife;

/// <summary>Tappable garden pond. The ice clinks when tapped, and the water splashes.</summary>
public sealed class SplashController_SPUP : AbstractTappable
{
    /// <summary>Pool of splash effects for the pond.</summary>
    public SplashController splashes = null!;

    /// <summary>Y coordinate of the water surface, in world space.</summary>
    public float waterLevel;

    Vector3 touchPoint;

    /// <summary>Whether the ice has started to melt, so that taps splash.</summary>
    public bool IsMelted { get; set; }

    public void SplashAt(Vector3 position, float magnitude)
    {
        splashes.SplashAt(position, magnitude);
        Sound.Restart(SFX.stl_water_splash_small, Transform);
    }

    protected override void HandleTouchBegin(PointerEvent eventData) =>
        touchPoint = new Plane(Vector3.UnitY, -waterLevel).GetPointUnder(eventData, Camera.GetCameraOf(this)) ?? Transform.Position;

    protected override void HandleTap()
    {
        if (IsMelted) SplashAt(touchPoint, GameRandom.Range(.6f, .9f));
        else Sound.Restart(SFX.stl_ice_ontap, Transform);
    }
}
