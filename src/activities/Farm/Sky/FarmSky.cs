namespace Mobbi.Farm;

/// <summary>
/// Shows the <see cref="DayNightCycle"/> in one place: sun, moon and stars behind its hills, and the light that goes with them.
/// </summary>
public sealed class FarmSky : Component
{
    // In the units of the sky, the picture is so high, and at 16:9 so wide.
    const float High = 9, Wide = 16;

    public LightingZone stage = null!;
    public LightingPreset day = LightingPresets.Day, night = LightingPresets.Night;
    public DayNightCycleSun sunScript = null!;
    public DayNightCycleMoon moonScript = null!;
    public Transform[] nightStars = [];

    DayNightCycle? cycle;
    (float Sky, float Land) shown = (-1, -1);

    /// <summary>How dark the land is, from 0 to 1, if it is not to follow the sky.</summary>
    public float? TintAmount { get; set; }

    // When the camera has found its place.
    protected override int Order => 5000;

    protected override void OnStarted()
    {
        cycle = DayNightCycle.Instance;
        cycle?.SunReveal += GreetAsSun;
        cycle?.MoonReveal += GreetAsMoon;
    }

    protected override void OnDestroyed()
    {
        cycle?.SunReveal -= GreetAsSun;
        cycle?.MoonReveal -= GreetAsMoon;
    }

    protected override void OnLateUpdate()
    {
        if (!cycle.IsAlive() || !Object.Scene.IsSeen) return;
        Hang(sunScript.Transform, cycle.sun);
        Hang(moonScript.Transform, cycle.moon);
        for (int i = 0; i < nightStars.Length; i++) Hang(nightStars[i], cycle.nightStars[i]);

        (float Sky, float Land) darkness = (cycle.Darkness, TintAmount ?? cycle.Darkness);
        if (darkness == shown) return;
        shown = darkness;
        stage.Lighting = day.Mix(night, darkness.Land).WithSky(day.Mix(night, darkness.Sky));
    }

    // Like all that is very far away, it keeps its place and size in the picture whatever the camera does.
    void Hang(Transform body, Transform mark)
    {
        body.Object.IsActive = mark.LocalScale.X > .01f && !mark.LocalPosition.IsNear(cycle!.hiddenSkyPosition.LocalPosition);
        if (!body.Object.IsActive) return;

        var eye = Camera.Of(this);
        float distance = Transform.Position.Z - eye.Transform.Position.Z;
        float unit = 2 * distance * MathF.Tan(float.DegreesToRadians(eye.FieldOfView / 2)) / High;
        var place = new Vector3(mark.LocalPosition.X * eye.Aspect * High / Wide * unit, mark.LocalPosition.Y * unit, distance);
        body.SetPose(eye.Transform.PointToWorld(place), eye.Transform.Rotation);
        body.LocalScale = mark.LocalScale * (unit * .45f / Transform.Unit);
    }

    void GreetAsSun()
    {
        if (sunScript.IsActiveAndEnabled) sunScript.SingleClick();
    }

    void GreetAsMoon() => moonScript.SingleClick();
}
