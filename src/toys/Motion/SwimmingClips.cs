using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for figures in water.</summary>
public static class SwimmingClips
{
    const float StrokeSeconds = 1.2f;

    public static readonly Clip Swimming = Clip.Loop("Swimming", StrokeSeconds, (pose, t) =>
    {
        float kick = SineWave(t, 2.5f);
        float strokeAngle = -t / StrokeSeconds * 360;
        float roll = SineWave(t, 1 / StrokeSeconds);

        pose.Rotate(Hips, x: 72, z: 8 * roll);
        pose.Move(Hips, y: -.35f + .03f * kick);
        pose.SwingPair(Legs, x: 20 * kick);
        pose.Rotate(ArmRight, x: strokeAngle - 30);
        pose.Rotate(ArmLeft, x: strokeAngle + 150);
        pose.Rotate(Head, x: -52, z: -6 * roll);
        pose.Face = Face.Happy;
    });

    public static readonly Clip Treading = Clip.Loop("Treading", seconds: 1.6f, (pose, t) =>
    {
        const float BobFrequency = .625f;
        TreadWater(pose, t, BobFrequency, legSpread: 6);
        pose.Rotate(Body, z: 3 * SineWave(t, BobFrequency));
        pose.RotatePair(Arms, x: -24, y: 22 * SineWave(t, 2 * BobFrequency), z: 48);
        pose.Rotate(Head, x: -6);
    }) with { LeavesHeadFree = true };

    public static readonly Clip SwimmingWave = Afloat(WavingClips.Waving, "Swimming-Wave");
    public static readonly Clip SwimmingLaugh = Afloat(ReactionClips.Laughing, "Swimming-Laugh");
    public static readonly Clip SwimmingSplash = Afloat(ReactionClips.Freaking, "Swimming-Splash");

    /// <summary>Returns a variant of the clip for a figure treading water.</summary>
    static Clip Afloat(Clip clip, string name) => clip with
    {
        Name = name,
        Evaluate = (pose, t) =>
        {
            clip.Evaluate(pose, t);
            pose.ResetJoints(Root, Hips, LegLeft, LegRight, FootLeft, FootRight);
            TreadWater(pose, t, bobFrequency: 1, legSpread: 0);
        },
    };

    // Poses a figure that treads water: submerged to its chest, bobbing up and down and kicking its legs.
    static void TreadWater(Pose pose, float t, float bobFrequency, float legSpread)
    {
        float kick = SineWave(t, 1.25f);
        pose.Move(Hips, y: -.55f + .04f * SineWave(t, bobFrequency));
        pose.SwingPair(Legs, x: 22 * kick, z: legSpread, centre: -20);
    }
}
