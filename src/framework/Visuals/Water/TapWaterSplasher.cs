namespace Mobbi.VyxWater;

/// <summary>Lets water splash where a finger touches its surface or its front. The scene binds both to what is touched there.</summary>
public class TapWaterSplasher : Component
{
    public float tapSplashMagnitude = 1;

    public SoundSource? aSource;

    public ProceduralWater proceduralWater = null!;

    /// <summary>Units a second that a touch pushes with.</summary>
    public float waterFaceSplashVelocityMultiplier = 10;

    Plane waterSurfPlane, waterFacePlane;

    public void OnSurfPointerDown(PointerEvent eventData)
    {
        if (Meet(waterSurfPlane, eventData) is not { } place) return;
        SplashAt(place, 1 - place.Z / 40);
        Push(place, 1 - place.Z / 5);
    }

    /// <summary>The nearer to the surface, the harder.</summary>
    public void OnFacePointerDown(PointerEvent eventData)
    {
        if (Meet(waterFacePlane, eventData) is not { } place) return;
        float level = proceduralWater.Transform.Position.Y;
        Push(place with { Y = MathF.Min(place.Y, level) }, GeometryClasses.GetNormalizedProgressValue(place.Y, -3, 0, clamp: false));
        if (place.Y > -.3f) SplashAt(place with { Y = level }, 1);
    }

    protected override void OnStarted()
    {
        waterSurfPlane = new(Vector3.UnitY, 0);
        waterFacePlane = new(-Vector3.UnitZ, proceduralWater.Transform.Position.Z);
    }

    void SplashAt(Vector3 place, float volume)
    {
        if (SplashController.Instance.OrNull() is not { } splashes) return;
        splashes.DoSplash(place, tapSplashMagnitude);
        aSource.OrNull()?.PlayOneShot(splashes.RandomSplashClip, volume);
    }

    void Push(Vector3 place, float strength) => proceduralWater.Splash(place, new(0, -strength * waterFaceSplashVelocityMultiplier));

    // A finger beside the water has no place there.
    static Vector3? Meet(Plane plane, PointerEvent finger) =>
        Camera.Main is { } eye && GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, eye.RayThrough(finger.Position)) is var place
            && place != Vector3.Zero ? place : null;
}
