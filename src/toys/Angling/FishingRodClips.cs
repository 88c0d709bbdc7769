using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Joint;

namespace Toybox.Toys.Angling;

/// <summary>Animation clips for fishing rods: slack, bent during a bite, and straight.</summary>
static class FishingRodClips
{
    static readonly Clip slack = Clip.Loop("Slack", seconds: 2, static (pose, t) => BendRod(pose, 5 + 2 * SineWave(t, .5f)));

    static readonly Clip bent = Clip.Loop("Bent", seconds: 1, static (pose, t) => BendRod(pose, 28 + 10 * SineWave(t, 4)));

    static readonly Clip straight = Clip.Loop("Straight", seconds: 1, static (pose, _) => BendRod(pose, 5));

    public static readonly AnimatorController Controller = new("Rod",
        new AnimatorLayer("All", WhenTriggered("Idle", slack), WhenTriggered("HasBite", bent), Else(straight)))
    {
        Triggers = ["Idle", "HasBite"],
    };

    /// <summary>Bends the upper two segments of the rod.</summary>
    static void BendRod(Pose pose, float degrees)
    {
        pose.Rotate(Tail, x: degrees);
        pose.Rotate(TailTip, x: 1.3f * degrees);
    }
}
