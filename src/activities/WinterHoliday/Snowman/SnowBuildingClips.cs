using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WinterHoliday;

using static Joint;
using static JointPair;

/// <summary>Animation clips of kids carrying snow bricks and throwing snowballs.</summary>
static class SnowBuildingClips
{
    /// <summary>Animation clip of arms raised to carry a load overhead, independent of the legs.</summary>
    public static readonly Clip CarryingOverhead = Clip.Loop("Arms up", seconds: 1.2f, static (pose, t) =>
    {
        float tremble = SineWave(t, 5 / 1.2f);
        pose.RotatePair(Arms, x: -8, z: 118 + 2 * tremble);
        pose.RotatePair(Elbows, z: 22);
        pose.ReachOut(2.3f);
    });

    /// <summary>Creates the animation clip of a kid scooping up snow, leaning back and throwing a snowball.</summary>
    /// <param name="side">Throwing arm: 1 for the right, -1 for the left.</param>
    public static Clip CreateThrowing(int side) => Clip.Once(side > 0 ? "ThrowR" : "ThrowL", seconds: 1.2f, (pose, t) =>
    {
        const float ReleaseTime = .5f, RecoveryTime = 1.05f;
        float scoop = Peak(t, 0, .14f, .26f);
        float windUp = InterpolateKeys(t, (.14f, 0), (.36f, 1), (.46f, 1.05f), (.54f, 0));
        float followThrough = InterpolateKeys(t, (.46f, 0), (.58f, 1.1f), (.74f, 1), (RecoveryTime, -.06f), (1.2f, 0));
        var (arm, elbow, leg) = side > 0 ? (ArmRight, ElbowRight, LegRight) : (ArmLeft, ElbowLeft, LegLeft);

        pose.Rotate(Body, x: 30 * scoop - 16 * windUp + 22 * followThrough, y: side * (24 * windUp - 26 * followThrough));
        pose.Rotate(arm, x: 40 * windUp - 96 * followThrough - 30 * scoop, z: side * 78 * windUp);
        pose.Rotate(elbow, x: -50 * windUp);
        pose.Rotate(leg, x: 48 * followThrough);
        pose.Squash(Root, .14f * scoop + .08f * windUp);
        pose.Rotate(Head, x: -14 * scoop - 10 * followThrough);
        pose.Face = t switch
        {
            < ReleaseTime => Face.Mischievous,
            < RecoveryTime => Face.Excited,
            _ => null,
        };
    });
}
