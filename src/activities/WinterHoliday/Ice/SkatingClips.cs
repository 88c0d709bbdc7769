using static Toybox.Curves;

namespace Mobbi.WinterHoliday;

using static Joint;
using static JointPair;

/// <summary>Animation clips of skaters gliding, pushing off, leaning into a turn and spinning with a partner.</summary>
static class SkatingClips
{
    public static readonly Clip Gliding = Clip.Loop("Skating", seconds: 2.4f, static (pose, t) =>
    {
        float sway = SineWave(t, 1 / 2.4f);
        ApplyGlidingPose(pose);
        pose.Rotate(Body, x: 2 * sway, z: 4 * sway);
        pose.Rotate(ArmRight, z: 8 * sway);
        pose.Rotate(ArmLeft, z: 8 * sway);
        pose.Rotate(Head, z: -5 * sway);
        pose.Face = Face.Happy;
    }) with { LeavesHeadFree = true };

    /// <summary>
    /// Animation clip of a skater leaning into a turn. The "lean" parameter sets the normalised time in the clip (0 to 1). At 0.5, the
    /// skater is upright.
    /// </summary>
    public static readonly Clip Leaning = Clip.Loop("Leaning", seconds: 1, static (pose, t) =>
    {
        float lean = 2 * t - 1;
        pose.Rotate(Root, z: -24 * lean);
        pose.Rotate(Head, z: 14 * lean);
    });

    /// <summary>Creates the animation clip of a skater pushing off with one leg.</summary>
    /// <param name="side">Pushing leg: 1 for the right, -1 for the left.</param>
    public static Clip CreateStroke(int side) => Clip.Once(side > 0 ? "Right stroke" : "Left stroke", seconds: .8f, (pose, t) =>
    {
        var (pushingLeg, standingLeg) = side > 0 ? (LegRight, LegLeft) : (LegLeft, LegRight);
        float push = InterpolateKeys(t, (0, 0), (.1f, -.15f), (.32f, 1), (.5f, .9f), (.8f, 0));

        ApplyGlidingPose(pose);
        pose.Rotate(pushingLeg, x: 44 * push, z: side * 22 * push);
        pose.Rotate(standingLeg, x: -16 * push);
        pose.Rotate(Root, z: side * 9 * push);
        pose.Rotate(Body, x: 9 * push, y: side * 12 * push);
        pose.Rotate(ArmRight, x: -side * 42 * push);
        pose.Rotate(ArmLeft, x: side * 42 * push);
        pose.Face = Face.Happy;
    }) with { Events = [(.1f, SkateEvents.Push)] };

    /// <summary>Creates the animation clip of a skater in a pair spin, leaning back and holding the partner's hand.</summary>
    /// <param name="side">Side of the partner: 1 for the right, -1 for the left.</param>
    public static Clip CreatePairSpin(int side) =>
        Clip.Loop(side > 0 ? "Spin, partner right" : "Spin, partner left", seconds: .8f, (pose, t) =>
    {
        var (partnerArm, freeArm, freeLeg) = side > 0 ? (ArmRight, ArmLeft, LegLeft) : (ArmLeft, ArmRight, LegRight);
        float sway = SineWave(t, 1.25f);

        pose.Rotate(Root, z: side * 13 + 3 * sway);
        pose.Rotate(partnerArm, x: -20, z: side * 82);
        pose.Rotate(freeArm, z: -side * (62 + 10 * sway));
        pose.Rotate(freeLeg, x: 32 + 8 * sway, z: -side * 18);
        pose.Rotate(Head, y: side * 34, z: -side * 8);
        pose.Face = Face.Laughing;
    });

    static void ApplyGlidingPose(Pose pose)
    {
        pose.Squash(Root, .07f);
        pose.Rotate(Body, x: 13);
        pose.Rotate(Head, x: -9);
        pose.Rotate(LegRight, x: -9);
        pose.Rotate(LegLeft, x: 12);
        pose.RotatePair(Arms, x: 16, z: 34);
    }
}
