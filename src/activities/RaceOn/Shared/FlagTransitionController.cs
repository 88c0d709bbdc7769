namespace Mobbi.RacingCars;

/// <summary>Chequered flag that waves across the screen, such as at the finish of a race. Each sub-scene has its own flag.</summary>
public sealed class FlagTransitionController : Component
{
    const float FlightSeconds = 1.3f;

    static readonly WorldSingleton<FlagTransitionController> flags = new();

    /// <summary>Distance of the flag from the camera, in units.</summary>
    public float distance = 3;

    FlagCloth cloth = null!;
    Coroutine? waving;

    public static FlagTransitionController Instance => flags.Current!;

    public void WaveFlag()
    {
        Sound.Restart(SFX.rcrs_flag_transtition, Transform);
        cloth.IsVisible = true;
        Over(ref waving, FlightSeconds, Fly, onComplete: () => cloth.IsVisible = false);
    }

    protected override void OnCreated()
    {
        flags.Add(this);
        cloth = new(Object);
        Fly(0);
    }

    protected override void OnDisabled() => cloth.IsVisible = false;

    protected override void OnDestroyed() => flags.Remove(this);

    /// <summary>Moves the flag in an arc from the left edge to the right edge of the view.</summary>
    /// <param name="progress">Progress of the flight, from 0 to 1.</param>
    void Fly(float progress)
    {
        var camera = Camera.GetCameraOf(this);
        float halfViewHeight = distance / camera.ProjectionScale;
        float halfViewWidth = halfViewHeight * camera.Aspect;
        float scale = halfViewHeight / 1.5f;
        float frontX = float.Lerp(-halfViewWidth - FlagCloth.Width * scale, halfViewWidth + FlagCloth.Width * scale, progress);
        float centreY = halfViewHeight * (.45f * MathF.Sin(MathF.PI * progress) - .1f);
        cloth.Wave(new(frontX, centreY, distance), scale, progress);
    }
}
