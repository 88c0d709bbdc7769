namespace Mobbi.TrainSetGo;

/// <summary>
/// Changes the light along the line. Each station has its own time of day, and one blends into the next. Light, sun and clouds follow the
/// camera as if they were infinitely far away, so that a jump of the train does not move them.
/// </summary>
public sealed class DayCycle : Component
{
    // Part of the way to the next station for which the light does not change, as a fraction.
    const float HoldFraction = .15f;

    // Distance from the middle of the view at which a cloud is outside the widest screen, in units.
    const int CloudRange = 56;

    // Light and height of the sun for each station. The sun sinks, but the player can always reach it.
    static readonly (LightingPreset Lighting, float SunHeight)[] hours =
    [
        (LightingPresets.Morning with { SunLight = new(1.16f, 1, .84f), FogRange = new(14, 60) }, 3.6f),
        (LightingPresets.Noon with { FogRange = new(18, 130) }, 4.8f),
        (LightingPresets.Golden with { FogRange = new(14, 90) }, 4.2f),
        (LightingPresets.Sunset with
        {
            SunDirection = Vector3.Normalize(new(-.5f, .6f, -.8f)), SunLight = new(1.24f, .98f, .74f),
            SkyLight = new(.36f, .36f, .6f), SideLight = new(.4f, .36f, .52f), GroundLight = new(.28f, .22f, .26f),
            // Fog in the pink of the sky would make green hills grey.
            SkyTop = new(0x6E62C4), SkyMiddle = new(0xD88AC0), SkyBottom = new(0xFFC69A), FogColour = new(0xB79CEC), FogRange = new(8, 32),
            SkyGlowPosition = new(.3f, .25f), LampLight = default,
        }, 3.3f),
    ];

    public Transform sky = null!;
    public Transform sun = null!;

    public Cloud_TSG[] clouds = [];

    float lastHour = float.NaN;

    // After the camera has moved.
    protected override int Order => 200;

    protected override void OnStarted() => UpdateSky();

    protected override void OnLateUpdate() => UpdateSky();

    void UpdateSky()
    {
        if (Camera.Main?.Transform.Position is not { } eye) return;
        FollowCamera(eye);
        UpdateLight(eye.X);
    }

    void FollowCamera(Vector3 eye)
    {
        Transform.Position = new(eye.X, 0, 0);
        sky.Position = eye with { Z = sky.Position.Z };
        foreach (var cloud in clouds)
        {
            cloud.minX = (int)eye.X - CloudRange;
            cloud.maxX = (int)eye.X + CloudRange;
        }
    }

    void UpdateLight(float x)
    {
        // Smaller changes are not visible.
        const float MinChange = .0005f;
        float hour = ((x - Railway.MiddleOf(Railway.MakeYourTrain)) / Railway.Period * hours.Length).Wrapped(hours.Length);
        if (MathF.Abs(hour - lastHour) < MinChange) return;
        lastHour = hour;
        var from = hours[(int)hour % hours.Length];
        var to = hours[((int)hour + 1) % hours.Length];
        float progress = Curves.Keys(hour % 1, HoldFraction, 0, 1 - HoldFraction, 1);
        this.Require<LightingZone>().Lighting = from.Lighting.Mix(to.Lighting, progress);
        sun.LocalPosition = sun.LocalPosition with { Y = float.Lerp(from.SunHeight, to.SunHeight, progress) };
    }
}
