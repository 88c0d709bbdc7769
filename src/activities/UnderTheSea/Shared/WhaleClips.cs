using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.UnderTheSea;

/// <summary>Animation clips for whales.</summary>
static class WhaleClips
{
    const float RiseDuration = 1.4f;
    const float CorkscrewDuration = 2.2f;
    const float WinkDuration = .65f;

    /// <summary>Animation clip of a swimming whale, with its tail beating up and down.</summary>
    public static readonly Clip Swimming = Clip.Loop("Fluking", seconds: 1.2f, static (pose, t) =>
    {
        const float Frequency = 1 / 1.2f;
        pose.Rotate(Tail, x: 13 * SineWave(t, Frequency));
        pose.Rotate(TailTip, x: 22 * SineWave(t, Frequency, phase: -.15f));
        pose.Rotate(Joint.Body, x: -2 * SineWave(t, Frequency, phase: .15f));
    });

    /// <summary>Animation clip of a belching whale. The bubbles start 0.65 seconds in.</summary>
    public static readonly Clip Belching = Clip.Once("Belch", seconds: 1.6f, static (pose, t) =>
    {
        float inflation = InterpolateKeys(t, (0, 0), (.4f, 1), (.6f, -.5f), (1.6f, 0));
        float mouthOpening = InterpolateKeys(t, (.35f, 0), (.55f, 1), (1.1f, .8f), (1.5f, 0));
        pose.Scale(Joint.Body, 1 + .14f * inflation, 1 + .14f * inflation, 1 - .05f * inflation);
        pose.Rotate(Hips, x: -9 * mouthOpening + 1.5f * mouthOpening * SineWave(t, 9));
        pose.Rotate(Jaw, x: FishClips.MaxJawAngle * mouthOpening);
    });

    /// <summary>Animation clip of a whale that snaps up food, chews twice, and opens its mouth again to belch.</summary>
    public static readonly Clip Eating = Clip.Once("Eating", seconds: 2.8f, static (pose, t) =>
    {
        const float SwallowStart = .8f;
        const float BelchStart = 1.5f;
        const float BelchEnd = 2.7f;
        float mouthOpening = InterpolateKeys(t, (0, 1), (.15f, 0), (.35f, .4f), (.5f, 0), (.7f, .4f), (.85f, 0),
            (BelchStart, 0), (1.75f, .9f), (2.2f, .7f), (BelchEnd, 0));
        pose.Rotate(Jaw, x: FishClips.MaxJawAngle * mouthOpening);
        pose.Squash(Joint.Body, .08f * Arc(t, SwallowStart, BelchStart));
        pose.Rotate(Hips, x: -8 * Arc(t, BelchStart, BelchEnd));
    });

    public static readonly Clip Surfacing = Clip.Once("Surface", RiseDuration, static (pose, t) =>
        pose.Rotate(Hips, x: -24 * Arc(t, 0, RiseDuration)));

    public static readonly Clip Spouting = Clip.Once("SquirtWater", seconds: 1.6f, static (pose, t) =>
        pose.Squash(Joint.Body, InterpolateKeys(t, (0, 0), (.35f, -.12f), (.55f, .14f), (1.2f, .1f), (1.6f, 0))));

    /// <summary>Animation clip of a laughing whale. Also used for poses in photos.</summary>
    public static readonly Clip Chuckling = Clip.Once("Chuckle", seconds: 1.4f, static (pose, t) =>
    {
        float laughter = InterpolateKeys(t, (0, 0), (.2f, 1), (1, 1), (1.4f, 0));
        pose.Rotate(Hips, x: -7 * laughter, z: 10 * laughter * SineWave(t, 2));
        pose.Rotate(Jaw, x: laughter * (15 + 7 * SineWave(t, 5)));
        pose.RotatePair(Arms, z: 34 * laughter * SineWave(t, 4));
    });

    public static readonly Clip Corkscrewing = Clip.Once("Corkscrew", CorkscrewDuration, static (pose, t) =>
        pose.Rotate(Hips, z: 720 * InterpolateKeys(t, (0, 0), (CorkscrewDuration, 1))));

    public static readonly Clip Winking = Clip.Once("Wink", WinkDuration, static (pose, t) =>
    {
        float wink = Arc(t, 0, WinkDuration);
        pose.Rotate(Jaw, x: 18 * wink);
        pose.RotatePair(Arms, z: 50 * wink);
    });
}
