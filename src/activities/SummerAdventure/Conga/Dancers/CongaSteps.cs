using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.SummerAdventure;

/// <summary>Animation clips of the conga dance steps, for bipeds and quadrupeds.</summary>
static class CongaSteps
{
    /// <summary>Duration of a dance step, in seconds. Equals the interval between two hops in the conga line.</summary>
    const float StepDuration = 1.27f;

    public static readonly Clip Left = Create("Conga to the left", side: -1);
    public static readonly Clip Right = Create("Conga to the right", side: 1);

    /// <summary>Creates the animation clip of a dance step: a hop, then two wiggles with one leg stretched out.</summary>
    /// <param name="side">Side of the outstretched leg: 1 for right, -1 for left.</param>
    static Clip Create(string name, int side)
    {
        bool isRight = side > 0;
        var kickingLeg = isRight ? LegRight : LegLeft;
        var kickingHindleg = isRight ? HindlegRight : HindlegLeft;
        var liftedForeleg = isRight ? ForelegLeft : ForelegRight;
        return Clip.Loop(name, StepDuration, (pose, t) =>
        {
            const float TakeOffTime = .04f, LandingTime = .57f, WiggleDuration = .35f;
            float hop = Arc(t, TakeOffTime, LandingTime);
            float kick = InterpolateKeys(t, (LandingTime, 0), (.68f, 1.1f), (.78f, 1), (1.08f, 1), (StepDuration, 0));
            float wiggle = SineWave(t - LandingTime, 1 / WiggleDuration) * kick;

            pose.Squash(Root, .14f * DampedOscillation(t - LandingTime, frequency: 3, damping: 9) - .06f * hop);
            pose.Move(Hips, x: side * .1f * kick);
            pose.Rotate(Hips, y: 14 * wiggle, z: side * 9 * kick);
            pose.Rotate(Joint.Body, z: side * -13 * kick, y: -10 * wiggle);
            pose.Rotate(kickingLeg, x: -12 * kick, z: side * 34 * kick);
            pose.Rotate(kickingHindleg, x: 30 * kick, z: side * 26 * kick);
            pose.Rotate(liftedForeleg, x: -34 * kick);
            pose.RotatePair(Arms, x: -30 - 20 * hop, z: 46 + 34 * hop + 16 * wiggle);
            pose.RotatePair(Elbows, x: -34, z: 26);
            pose.Rotate(Joint.Neck, y: side * 10 * kick);
            pose.Rotate(Head, x: -6 * hop, z: side * 12 * kick - 4 * wiggle);
            pose.Rotate(Tail, y: 30 * wiggle);
            pose.RotatePair(Ears, z: 10 * wiggle);
            pose.Rotate(Jaw, x: 14 * kick);
            pose.Face = kick > .5f ? Face.Singing : Face.Happy;
        });
    }
}
