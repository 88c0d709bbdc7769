namespace Mobbi.TrainSetGo;

/// <summary>
/// One ride is one day: each station has its hour, and they melt on the way between. Light, sun and clouds stay before the eye, as if they
/// were endlessly far away: no jump of the train moves them.
/// </summary>
public sealed class DayCycle : Component
{
    // Around a station its hour reigns, for this share of the way to the next.
    const float HoldFraction = .15f;

    // From the middle to where a cloud is out of the widest picture.
    const int CloudRange = 56;

    // One for each station, as the line has them. The sun sinks, but never out of reach.
    static readonly (LightingPreset Mood, float SunHigh)[] hours =
    [
        (LightingPresets.Morning with { SunLight = new(1.16f, 1, .84f), FogRange = new(14, 60) }, 3.6f),
        (LightingPresets.Noon with { FogRange = new(18, 130) }, 4.8f),
        (LightingPresets.Golden with { FogRange = new(14, 90) }, 4.2f),
        (LightingPresets.Sunset with
        {
            SunDirection = Vector3.Normalize(new(-.5f, .6f, -.8f)), SunLight = new(1.24f, .98f, .74f),
            SkyLight = new(.36f, .36f, .6f), SideLight = new(.4f, .36f, .52f), GroundLight = new(.28f, .22f, .26f),
            // Haze of the sky's pink would make green hills grey.
            SkyTop = new(0x6E62C4), SkyMiddle = new(0xD88AC0), SkyBottom = new(0xFFC69A), FogColour = new(0xB79CEC), FogRange = new(8, 32),
            SkyGlowPosition = new(.3f, .25f), LampLight = default,
        }, 3.3f),
    ];

    public Transform sky = null!;
    public Transform sun = null!;

    public Cloud_TSG[] clouds = [];

    float last = float.NaN;

    // After the camera.
    protected override int Order => 200;

    protected override void OnStarted() => UpdateSky();

    protected override void OnLateUpdate() => UpdateSky();

    void UpdateSky()
    {
        // Less than this nobody sees.
        const float Step = .0005f;
        if (Camera.Main?.Transform.Position is not { } eye) return;
        Transform.Position = new(eye.X, 0, 0);
        sky.Position = eye with { Z = sky.Position.Z };
        foreach (var cloud in clouds)
        {
            cloud.minX = (int)eye.X - CloudRange;
            cloud.maxX = (int)eye.X + CloudRange;
        }
        float hour = ((eye.X - Railway.MiddleOf(Railway.MakeYourTrain)) / Railway.Period * hours.Length).Wrapped(hours.Length);
        if (MathF.Abs(hour - last) < Step) return;
        last = hour;
        var from = hours[(int)hour % hours.Length];
        var to = hours[((int)hour + 1) % hours.Length];
        float progress = Curves.Keys(hour % 1, HoldFraction, 0, 1 - HoldFraction, 1);
        this.Require<LightingZone>().Lighting = from.Mood.Mix(to.Mood, progress);
        sun.LocalPosition = sun.LocalPosition with { Y = float.Lerp(from.SunHigh, to.SunHigh, progress) };
    }
}
