namespace Mobbi.VyxWater;

/// <summary>Lets water splash where a finger touches its surface or its front. The scene binds both to what is touched there.</summary>
public class TapWaterSplasher : Component
{
    public float tapSplashMagnitude = 1;

    public SoundSource? aSource;

    public ProceduralWater proceduralWater = null!;

    /// <summary>Units a second that a touch pushes with.</summary>
    public float waterFaceSplashVelocityMultiplier = 10;

    Plane waterSurfPlane;
    Plane waterFacePlane;

    public void OnSurfPointerDown(PointerEvent eventData)
    {
        if (PointUnder(waterSurfPlane, eventData) is not { } position) return;
        SplashAt(position, 1 - position.Z / 40);
        Push(position, 1 - position.Z / 5);
    }

    /// <summary>The nearer to the surface, the harder.</summary>
    public void OnFacePointerDown(PointerEvent eventData)
    {
        if (PointUnder(waterFacePlane, eventData) is not { } position) return;
        float level = proceduralWater.Transform.Position.Y;
        Push(position with { Y = MathF.Min(position.Y, level) },
            GeometryClasses.GetNormalizedProgressValue(position.Y, -3, 0, clamp: false));
        if (position.Y > -.3f) SplashAt(position with { Y = level }, 1);
    }

    protected override void OnStarted()
    {
        waterSurfPlane = new(Vector3.UnitY, 0);
        waterFacePlane = new(-Vector3.UnitZ, proceduralWater.Transform.Position.Z);
    }

    void SplashAt(Vector3 position, float volume)
    {
        if (SplashController.Instance.OrNull() is not { } splashes) return;
        splashes.DoSplash(position, tapSplashMagnitude);
        aSource.OrNull()?.PlayOneShot(splashes.RandomSplashClip, volume);
    }

    void Push(Vector3 position, float strength) => proceduralWater.Splash(position, new(0, -strength * waterFaceSplashVelocityMultiplier));

    // A finger beside the water has no place there.
    static Vector3? PointUnder(Plane plane, PointerEvent pointer) =>
        Camera.Main is { } camera
        && GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, camera.RayThrough(pointer.Position)) is var position
            && position != Vector3.Zero ? position : null;
}
