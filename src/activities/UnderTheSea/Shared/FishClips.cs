using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.UnderTheSea;

/// <summary>Animation clips for fish. Whales share the clips for hovering and for the open mouth.</summary>
static class FishClips
{
    /// <summary>Angle of the lower jaw when the mouth is wide open, in degrees.</summary>
    public const float MaxJawAngle = 34;

    const float LoopDuration = .5f;

    /// <summary>Animation clip of a fish or whale hovering in the water. Also used as the base for swimming.</summary>
    public static readonly Clip Hovering = Clip.Loop("Idle", seconds: 3, static (pose, t) =>
    {
        const float Frequency = 1 / 3f;
        pose.Move(Joint.Body, y: .04f * SineWave(t, Frequency));
        pose.Rotate(Hips, x: 2 * SineWave(t, Frequency, phase: .2f));
        pose.RotatePair(Arms, z: 16 * SineWave(t, 1));
    });

    /// <summary>Animation clip of an opening mouth. The "openMouth" parameter controls the playback position.</summary>
    public static readonly Clip Gaping = Clip.Once("Gaping", seconds: 1, static (pose, t) =>
        pose.Rotate(Jaw, x: 1.2f * MaxJawAngle * t));

    /// <summary>Animation clip of a swimming fish, with its tail beating from side to side.</summary>
    public static readonly Clip Swimming = Clip.Loop("Beating", seconds: 1, static (pose, t) =>
    {
        pose.Rotate(Tail, y: 26 * SineWave(t, 1));
        pose.Rotate(Joint.Body, y: -4 * SineWave(t, 1, phase: .15f));
    });

    public static readonly Clip Looping = Clip.Once("Loop", LoopDuration, static (pose, t) =>
    {
        float rise = Arc(t, 0, LoopDuration);
        pose.Rotate(Hips, x: -360 * InterpolateKeys(t, (0, 0), (LoopDuration, 1)));
        pose.Move(Root, y: .4f * rise);
        pose.RotatePair(Arms, z: 50 * rise);
    });

    public static readonly Clip Knocking = Clip.Once("Knock", seconds: .6f, static (pose, t) =>
    {
        float lunge = InterpolateKeys(t, (0, 0), (.07f, -.4f), (.15f, 1), (.6f, 0));
        pose.Move(Joint.Body, z: .6f * lunge);
        pose.Rotate(Hips, x: 22 * lunge);
        pose.Scale(Joint.Body, 1 + .15f * lunge, 1 + .15f * lunge, 1 - .12f * lunge);
    });

    public static readonly Clip Surprised = Clip.Once("Suprised", seconds: 1, static (pose, t) =>
    {
        float surprise = InterpolateKeys(t, (0, 0), (.1f, 1), (.6f, .8f), (1, 0));
        float eyeSize = 1 + .7f * surprise;
        pose.Move(Joint.Body, y: .25f * surprise);
        pose.Scale(Joint.Body, 1 + .3f * surprise, 1 + .2f * surprise, 1);
        pose.Scale(EyeLeft, eyeSize, eyeSize, eyeSize);
        pose.Scale(EyeRight, eyeSize, eyeSize, eyeSize);
        pose.RotatePair(Arms, z: 60 * surprise);
    });

    public static readonly Clip Dizzy = Clip.Once("Dizzy", seconds: 2, static (pose, t) =>
    {
        float strength = InterpolateKeys(t, (0, 0), (.3f, 1), (1.5f, 1), (2, 0));
        float spin = 720 * InterpolateKeys(t, (0, 0), (1.2f, 1));
        pose.Rotate(Hips, x: 20 * strength * SineWave(t, 2), y: spin, z: 28 * strength * SineWave(t, 2, phase: .25f));
    });

    public static readonly Clip Wriggling = Clip.Loop("Excited", seconds: .5f, static (pose, t) =>
    {
        pose.Squash(Joint.Body, .12f * SineWave(t, 4));
        pose.RotatePair(Arms, z: 40 * SineWave(t, 4));
    });

    /// <summary>Animation clip of a fish with its cheeks full.</summary>
    public static readonly Clip FullCheeks = Clip.Loop("Laden", seconds: 1, static (pose, _) => pose.Scale(Joint.Body, 1.14f, 1, 1));
}
