namespace Mobbi.TrainSetGo;

/// <summary>
/// Time of day along the railway line. Each station has its own lighting, which blends into that of the next. The sun and clouds follow the
/// camera, so that they stay in place when the train teleports.
/// </summary>
public sealed class DayCycle : Component
{
    // Fraction of the distance to the next station over which the lighting does not change yet.
    const float HoldFraction = .15f;

    // Distance from the middle of the view at which a cloud is off the screen, even on the widest screen, in units.
    const int CloudRange = 56;

    static readonly LightingPreset eveningLighting = LightingPresets.Sunset with
    {
        SunDirection = Vector3.Normalize(new(-.5f, .6f, -.8f)),
        SunLight = new(1.24f, .98f, .74f),
        SkyLight = new(.36f, .36f, .6f),
        SideLight = new(.4f, .36f, .52f),
        GroundLight = new(.28f, .22f, .26f),
        SkyTop = new(0x6E62C4),
        SkyMiddle = new(0xD88AC0),
        SkyBottom = new(0xFFC69A),
        // The fog is not as pink as the sky, because pink fog would make the green hills grey.
        FogColour = new(0xB79CEC),
        FogRange = new(8, 32),
        SkyGlowPosition = new(.3f, .25f),
        LampLight = default,
    };

    // Lighting preset and height of the sun for each station. The lowest sun is still within the player's reach.
    static readonly (LightingPreset Lighting, float SunHeight)[] hours =
    [
        (LightingPresets.Morning with { SunLight = new(1.16f, 1, .84f), FogRange = new(14, 60) }, 3.6f),
        (LightingPresets.Noon with { FogRange = new(18, 130) }, 4.8f),
        (LightingPresets.Golden with { FogRange = new(14, 90) }, 4.2f),
        (eveningLighting, 3.3f),
    ];

    public Transform sky = null!;
    public Transform sun = null!;

    public Cloud_TSG[] clouds = [];

    float lastHour = float.NaN;

    // Runs after the camera has moved.
    protected override int Order => 200;

    protected override void OnStarted() => UpdateSky();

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
        // Smallest visible change of the lighting's progress.
        const float MinChange = .0005f;
        float hour = GetHour(x);
        if (MathF.Abs(hour - lastHour) < MinChange) return;
        lastHour = hour;
        var from = hours[(int)hour % hours.Length];
        var to = hours[((int)hour + 1) % hours.Length];
        float progress = Curves.InterpolateKeys(hour % 1, (HoldFraction, 0), (1 - HoldFraction, 1));
        this.Require<LightingZone>().Lighting = from.Lighting.Mix(to.Lighting, progress);
        sun.LocalPosition = sun.LocalPosition with { Y = float.Lerp(from.SunHeight, to.SunHeight, progress) };
    }

    // Returns the time of day at an x coordinate: 0 at the first station, 1 at the second station, and so on.
    static float GetHour(float x)
    {
        float distanceFromFirstStation = x - Railway.GetSectionCentreX(Railway.MakeYourTrainSection);
        return (distanceFromFirstStation / Railway.LoopLength * hours.Length).Wrapped(hours.Length);
    }

    protected override void OnLateUpdate() => UpdateSky();
}
