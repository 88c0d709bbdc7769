namespace Mobbi.Farm;

/// <summary>
/// Component that displays the <see cref="DayNightCycle"/> in a scene of the farm: the sun, the moon and the stars behind the hills, and
/// the lighting.
/// </summary>
public sealed class FarmSky : Component
{
    // Position of the component in the order of updates: after those that move the camera.
    const int OrderAfterCamera = 5000;

    // Size of the sun, the moon and the stars in units of the sky, at a scale of 1.
    const float BodySize = .45f;

    // Height of the screen, in units of the sky.
    const float Height = 9;
    /// <summary>Width of the screen at an aspect ratio of 16:9, in units of the sky.</summary>
    const float Width = 16;

    public LightingZone stage = null!;
    public LightingPreset day = LightingPresets.Day;
    public LightingPreset night = LightingPresets.Night;
    public DayNightCycleSun sunScript = null!;
    public DayNightCycleMoon moonScript = null!;
    public Transform[] nightStars = [];

    DayNightCycle? cycle;
    (float Sky, float Land) displayedDarkness = (-1, -1);

    /// <summary>Darkness of the land, from 0 to 1. Null to follow the darkness of the sky.</summary>
    public float? TintAmount { get; set; }

    // Ensures that the sky is updated after the camera has moved.
    protected override int Order => OrderAfterCamera;

    protected override void OnStarted()
    {
        cycle = DayNightCycle.Instance;
        cycle?.SunReveal += HandleSunTapped;
        cycle?.MoonReveal += HandleMoonTapped;
    }

    protected override void OnDestroyed()
    {
        cycle?.SunReveal -= HandleSunTapped;
        cycle?.MoonReveal -= HandleMoonTapped;
    }

    protected override void OnLateUpdate()
    {
        if (!cycle.IsAlive() || !Object.Scene.IsOnScreen) return;
        PlaceInSky(sunScript.Transform, cycle.sun);
        PlaceInSky(moonScript.Transform, cycle.moon);
        for (int i = 0; i < nightStars.Length; i++) PlaceInSky(nightStars[i], cycle.nightStars[i]);

        (float Sky, float Land) darkness = (cycle.Darkness, TintAmount ?? cycle.Darkness);
        if (darkness == displayedDarkness) return;
        displayedDarkness = darkness;
        stage.Lighting = day.Mix(night, darkness.Land).WithSky(day.Mix(night, darkness.Sky));
    }

    // Displays an object at a fixed position and size on the screen, regardless of the camera position, as if the object were infinitely
    // far away.
    void PlaceInSky(Transform body, Transform mark)
    {
        body.Object.IsActive = !IsHidden(mark);
        if (!body.Object.IsActive) return;

        var camera = Camera.GetCameraOf(this);
        float distance = Transform.Position.Z - camera.Transform.Position.Z;
        float unit = GetSkyUnit(camera, distance);
        float x = mark.LocalPosition.X * camera.Aspect * Height / Width * unit;
        float y = mark.LocalPosition.Y * unit;
        body.SetPose(camera.Transform.PointToWorld(new(x, y, distance)), camera.Transform.Rotation);
        body.LocalScale = mark.LocalScale * (unit * BodySize / Transform.UnitScale);
    }

    bool IsHidden(Transform mark) =>
        mark.LocalScale.X <= .01f || mark.LocalPosition.NearlyEquals(cycle!.hiddenSkyPosition.LocalPosition);

    /// <summary>Returns the length of one unit of the sky at a distance from the camera, in world units.</summary>
    static float GetSkyUnit(Camera camera, float distance) =>
        2 * distance * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) / Height;

    void HandleSunTapped()
    {
        if (sunScript.IsActiveAndEnabled) sunScript.SingleClick();
    }

    void HandleMoonTapped() => moonScript.SingleClick();
}
