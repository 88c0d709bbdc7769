namespace Mobbi.VyxWater;

/// <summary>
/// Makes splashes where the player touches the water, on its surface or its front. The scene must connect the event handlers to touchable
/// objects.
/// </summary>
public class TapWaterSplasher : Component
{
    // Distance at which the sound of a splash becomes inaudible, in units.
    const float HearingDistance = 40;

    // Distance beyond which a touch pushes the water surface up instead of down, in units.
    const float PushDistance = 5;

    // Height below which a touch of the front pushes the water up instead of down, in world space.
    const float LowestPushHeight = -3;

    // Height above which a touch of the front causes a splash, in world space.
    const float LowestSplashHeight = -.3f;

    public float tapSplashMagnitude = 1;

    /// <summary>
    /// Sound source for the splashes. Must be on an object without a renderer, so that <see cref="TouchFeedback"/> takes a splash as the
    /// response to the touch, and does not add a tap sound.
    /// </summary>
    public SoundSource? aSource;

    public ProceduralWater proceduralWater = null!;

    /// <summary>Speed with which a touch pushes the water surface down, in units per second.</summary>
    public float waterFaceSplashVelocityMultiplier = 10;

    Plane waterSurfPlane;
    Plane waterFacePlane;

    protected override void OnStarted()
    {
        waterSurfPlane = new(Vector3.UnitY, 0);
        waterFacePlane = new(-Vector3.UnitZ, proceduralWater.Transform.Position.Z);
    }

    /// <summary>Handles a touch of the water's surface: makes a splash and ripples at the touched point.</summary>
    public void OnSurfPointerDown(PointerEvent eventData)
    {
        if (waterSurfPlane.GetPointUnder(eventData, Camera.Main) is not { } position) return;
        SplashAt(position, 1 - position.Z / HearingDistance);
        PushSurface(position, 1 - position.Z / PushDistance);
    }

    /// <summary>
    /// Handles a touch of the water's front: makes ripples, which are stronger near the surface. A touch just below the surface also makes
    /// a splash.
    /// </summary>
    public void OnFacePointerDown(PointerEvent eventData)
    {
        if (waterFacePlane.GetPointUnder(eventData, Camera.Main) is not { } position) return;
        var surfacePosition = position with { Y = proceduralWater.Transform.Position.Y };
        float strength = GeometryClasses.GetNormalizedProgressValue(position.Y, LowestPushHeight, 0, clamp: false);
        PushSurface(surfacePosition, strength);
        if (position.Y > LowestSplashHeight) SplashAt(surfacePosition, volume: 1);
    }

    void SplashAt(Vector3 position, float volume)
    {
        if (SplashController.Instance.AliveOrNull() is not { } splashes) return;
        splashes.DoSplash(position, tapSplashMagnitude);
        aSource.AliveOrNull()?.PlayOneShot(splashes.RandomSplashClip, volume);
    }

    void PushSurface(Vector3 position, float strength) =>
        proceduralWater.Splash(position, new(0, -strength * waterFaceSplashVelocityMultiplier));
}
