using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for passengers on a train.</summary>
public static class TrainRideClips
{
    /// <summary>Animation of a figure on a train seat celebrating with raised arms.</summary>
    public static readonly Clip TrainCelebrating = Clip.Once("Sitting-Celebrating-Train", seconds: 2.2f, (pose, t) =>
    {
        float armLift = Gesture(t, windUp: (.14f, -.2f), overshoot: (.36f, 1.08f), full: .5f, fade: 1.8f, end: 2.2f);
        Ride(pose, t, armLift);
        pose.RotatePair(Arms, x: -12 * armLift, z: 112 * armLift + 12 * SineWave(t, 2.5f, phase: .1f) * armLift);
        pose.RotatePair(Elbows, z: 12 * armLift - 18 * SineWave(t, 2.5f) * armLift);
        pose.Rotate(Head, x: -10 * armLift, z: 6 * SineWave(t, 1.25f) * armLift);
        pose.Face = t is > .2f and < 2f ? Face.Excited : null;
    });

    public static readonly Clip TrainLaughing = Clip.Once("Sitting-LaughCelebrating-Train", seconds: 2.4f, (pose, t) =>
    {
        float laughter = Plateau(t, start: 0, full: .3f, fade: 2, end: 2.4f);
        float shake = SineWave(t, 5) * laughter;
        float bow = InterpolateKeys(t, (0, 0), (.3f, -12), (1, -8), (1.3f, 15), (1.7f, 6), (2.4f, 0));
        float clap = SineWave(t, 2.5f) * laughter;

        Ride(pose, t, .6f * laughter);
        pose.Rotate(Body, x: bow);
        pose.Squash(Body, .045f * shake);
        pose.RotatePair(Arms, x: -66 * laughter, y: -10 * laughter + 16 * clap, z: 6 * laughter);
        pose.RotatePair(Elbows, x: -22 * laughter, y: -26 * laughter);
        pose.Rotate(Head, x: bow * .7f + 3 * shake, z: 7 * SineWave(t, 1.25f) * laughter);
        pose.Face = t switch { > 2.2f => null, < 1.15f => Face.Laughing, _ => Face.Laughing2 };
    });

    /// <summary>Animation of a frightened figure on a train seat cowering and holding on tight.</summary>
    public static readonly Clip TrainFretting = Clip.Once("Sitting-Fretting-Train", seconds: 2.2f, (pose, t) =>
    {
        float fear = Plateau(t, start: 0, full: .25f, fade: 1.8f, end: 2.2f);
        float shiver = SineWave(t, 7) * fear;
        float lean = SineWave(t, .9f) * fear;

        Ride(pose, t, .3f * fear);
        pose.Rotate(Body, x: 12 * fear, z: 8 * lean);
        pose.Squash(Body, .09f * fear);
        pose.RotatePair(Arms, x: -70 * fear, y: -8 * fear);
        pose.RotatePair(Elbows, x: -64 * fear + 3 * shiver, y: -12 * fear);
        pose.Rotate(Head, x: 5 * fear, y: 2.5f * shiver, z: -5 * lean);
        pose.Face = t switch { < 1.2f => Face.ScaredNervous, < 2 => Face.Screaming, _ => null };
    });

    /// <summary>Poses a figure on a shaking train seat.</summary>
    static void Ride(Pose pose, float t, float amount)
    {
        FigureClips.Sit(pose, t);
        float jolt = MathF.Abs(SineWave(t, 1.25f));
        pose.Move(Root, y: .16f * jolt * amount);
        pose.Squash(Body, (.05f - .09f * jolt) * amount);
        pose.RotatePair(Legs, x: 12 * jolt * amount);
    }
}
