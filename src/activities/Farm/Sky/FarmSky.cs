namespace Mobbi.Farm;

/// <summary>Displays the <see cref="DayNightCycle"/> in a farm scene: the sun, moon and stars behind the hills, and the lighting.</summary>
public sealed class FarmSky : Component
{
    // Position of the component in the order of updates: after those that move the camera.
    const int OrderAfterCamera = 5000;

    public LightingZone stage = null!;
    public LightingPreset day = LightingPresets.Day;
    public LightingPreset night = LightingPresets.Night;
    public DayNightCycleSun sun = null!;
    public DayNightCycleMoon moon = null!;
    public Transform[] nightStars = [];

    DayNightCycle? cycle;
    (float Sky, float Land)? displayedDarkness;

    /// <summary>Strength of the night tint on the land, from 0 (day) to 1 (night). Null to follow the darkness of the sky.</summary>
    public float? TintAmount { get; set; }

    // Ensures that the sky is updated after the camera has moved.
    protected override int Order => OrderAfterCamera;

    protected override void OnStarted()
    {
        cycle = DayNightCycle.Instance;
        cycle?.SunReveal += HandleSunReveal;
        cycle?.MoonReveal += HandleMoonReveal;
    }

    protected override void OnDestroyed()
    {
        cycle?.SunReveal -= HandleSunReveal;
        cycle?.MoonReveal -= HandleMoonReveal;
    }

    protected override void OnLateUpdate()
    {
        if (!cycle.IsAlive() || !Object.Scene.IsOnScreen) return;
        var view = new SkyView(Camera.GetCameraOf(this), Transform);
        Show(sun.Transform, cycle.sun, view);
        Show(moon.Transform, cycle.moon, view);
        for (int i = 0; i < nightStars.Length; i++) Show(nightStars[i], cycle.nightStars[i], view);
        UpdateLighting(skyDarkness: cycle.Darkness, landDarkness: TintAmount ?? cycle.Darkness);
    }

    void Show(Transform body, Transform marker, SkyView view)
    {
        bool isHidden = marker.LocalScale.X <= .01f || marker.LocalPosition.NearlyEquals(cycle!.hiddenSkyPosition.LocalPosition);
        body.Object.IsActive = !isHidden;
        if (!isHidden) view.Place(body, marker);
    }

    void UpdateLighting(float skyDarkness, float landDarkness)
    {
        if (displayedDarkness == (skyDarkness, landDarkness)) return;
        displayedDarkness = (skyDarkness, landDarkness);
        stage.Lighting = day.Mix(night, landDarkness).WithSky(day.Mix(night, skyDarkness));
    }

    void HandleSunReveal()
    {
        if (sun.IsActiveAndEnabled) sun.SingleClick();
    }

    void HandleMoonReveal() => moon.SingleClick();
}
