namespace Mobbi.SpringToLife;

/// <summary>The pond under a finger: ice that clinks, or water that splashes.</summary>
public sealed class SplashController_SPUP : AbstractTappable
{
    /// <summary>The crowns of water, used in turn.</summary>
    public SplashController splashes = null!;

    /// <summary>The height of the water in the world.</summary>
    public float waterLevel;

    Vector3 touchPoint;

    /// <summary>Set as the ice begins to melt.</summary>
    public bool IsMelted { get; set; }

    public void SplashAt(Vector3 position, float magnitude)
    {
        splashes.SplashAt(position, magnitude);
        Sound.Restart(SFX.stl_water_splash_small, Transform);
    }

    protected override void HandleTouchBegin(PointerEvent eventData) =>
        touchPoint = new Plane(Vector3.UnitY, -waterLevel).PointUnder(eventData, Camera.For(this)) ?? Transform.Position;

    protected override void HandleTap()
    {
        if (IsMelted) SplashAt(touchPoint, Chance.Range(.6f, .9f));
        else Sound.Restart(SFX.stl_ice_ontap, Transform);
    }
}
