namespace Mobbi.SpringToLife;

/// <summary>Component for the pond in the garden. A tap makes the ice clink or the water splash.</summary>
public sealed class SplashController_SPUP : AbstractTappable
{
    /// <summary>Object pool of the pond's splash effects.</summary>
    public SplashController splashes = null!;

    /// <summary>Height of the pond's water surface, in world space.</summary>
    public float waterLevel;

    Vector3 touchPoint;

    /// <summary>Whether the ice on the pond has started to melt.</summary>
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
