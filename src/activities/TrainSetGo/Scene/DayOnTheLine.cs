namespace Mobbi.TrainSetGo;

/// <summary>One ride is one day: each station has its hour, and they melt on the way between.</summary>
public sealed class DayOnTheLine : Component
{
    // Around a station its hour reigns, for this share of the way to the next.
    const float Steady = .15f;

    static readonly Mood morning = Moods.Morning with { SunLight = new(1.16f, 1, .84f), HazeReach = new(14, 60) };

    static readonly Mood noon = Moods.Noon with { HazeReach = new(18, 130) };

    static readonly Mood afternoon = Moods.Golden with { HazeReach = new(14, 90) };

    // Haze of the sky's pink would make green hills grey.
    static readonly Mood evening = Moods.Sunset with
    {
        SunWay = Vector3.Normalize(new(-.5f, .6f, -.8f)), SunLight = new(1.24f, .98f, .74f),
        SkyLight = new(.36f, .36f, .6f), SideLight = new(.4f, .36f, .52f), FloorLight = new(.28f, .22f, .26f),
        SkyTop = new(0x6E62C4), SkyMiddle = new(0xD88AC0), SkyLow = new(0xFFC69A), Haze = new(0xB79CEC), HazeReach = new(8, 32),
        SkyGlowAt = new(.3f, .25f), Glowing = default,
    };

    // In the order of the line, which comes round from the evening to the next morning. The sun sinks, but never out of reach.
    static readonly (int Stretch, Mood Mood, float SunHigh)[] hours =
    [
        (Railway.MakeYourTrain, morning, 3.6f),
        (Railway.StationStop, noon, 4.8f),
        (Railway.RailStation, afternoon, 4.2f),
        (Railway.TrainWash, evening, 3.3f),
        (Railway.MakeYourTrain + Railway.Stretches, morning, 3.6f),
    ];

    float last = float.NaN;

    public Transform sun = null!;

    // After the camera.
    protected override int Order => 200;

    protected override void OnStarted() => GoAlong();

    protected override void OnLateUpdate() => GoAlong();

    void GoAlong()
    {
        // Less than this nobody sees.
        const float Step = .004f;
        if (Camera.Main?.Transform.Position.X is not { } x) return;
        Transform.Position = new(x, 0, 0);
        float stretch = x / Railway.Stretch - .5f;
        if (MathF.Abs(stretch - last) < Step) return;
        last = stretch;
        if (stretch < hours[0].Stretch) stretch += Railway.Stretches;
        int next = 1;
        while (next < hours.Length - 1 && hours[next].Stretch <= stretch) next++;
        var (from, to) = (hours[next - 1], hours[next]);
        float share = Timing.Keys((stretch - from.Stretch) / (to.Stretch - from.Stretch), Steady, 0, 1 - Steady, 1);
        this.The<Stage>().Mood = from.Mood.Mix(to.Mood, share);
        sun.LocalPosition = sun.LocalPosition with { Y = float.Lerp(from.SunHigh, to.SunHigh, share) };
    }
}
