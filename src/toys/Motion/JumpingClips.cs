using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for figures jumping, landing and standing up again.</summary>
public static class JumpingClips
{
    /// <summary>Animation of a figure hopping on the spot. Airborne from .18 to .55 seconds.</summary>
    public static readonly Clip Hopping = Clip.Once("Hopping", seconds: .8f, (pose, t) =>
    {
        const float CrouchTime = .13f, TakeOffTime = .18f, LandingTime = .55f;
        float crouch = Peak(t, start: 0, CrouchTime, end: .2f);
        float jump = Arc(t, TakeOffTime, LandingTime);

        pose.Squash(Root, .22f * crouch - .08f * jump + .18f * DampedOscillation(t - LandingTime, frequency: 3, damping: 10));
        pose.Move(Root, y: .6f * jump);
        pose.RotatePair(Legs, x: -14 * jump, z: 6 * jump);
        pose.RotatePair(Arms, z: 45 * jump, x: 16 * Peak(t, start: 0, CrouchTime, end: .25f));
        pose.Rotate(Head, x: 8 * DampedOscillation(t - LandingTime, frequency: 3, damping: 9));
    });

    /// <summary>Animation of a figure crouching for .2 seconds, then jumping. Holds the airborne pose until the jump ends.</summary>
    public static readonly Clip Jumping = Clip.Once("Jumping", seconds: 1, (pose, t) =>
    {
        float crouch = Peak(t, start: 0, top: .13f, end: .2f);
        float fly = RiseWithOvershoot(t, start: .16f, overshoot: (.28f, 1.1f), end: .4f);

        pose.Squash(Root, .26f * crouch - .09f * fly);
        pose.Rotate(Body, x: 14 * crouch + 10 * fly);

        pose.Rotate(LegRight, x: -44 * fly);
        pose.Rotate(LegLeft, x: 38 * fly);
        pose.RotatePair(Feet, x: 18 * fly);
        pose.RotatePair(Arms, x: 42 * crouch - 30 * fly, z: 96 * fly);

        pose.Rotate(Head, x: 6 * crouch - 12 * fly);
        pose.Face = fly > .5f ? Face.Excited : null;
    });

    /// <summary>Animation of a figure landing on its bottom after a fall.</summary>
    public static readonly Clip Landing = Clip.Once("Landing", seconds: .8f, (pose, t) =>
    {
        const float ImpactTime = .08f;
        float impact = DampedOscillation(t - ImpactTime, frequency: 2.6f, damping: 7);
        float sitting = InterpolateKeys(t, (0, .4f), (ImpactTime, 1));
        float armLift = InterpolateKeys(t, (0, 1.1f), (.12f, .9f), (.5f, .1f));

        FigureClips.Sit(pose, 0);
        pose.SittingAmount = sitting;
        pose.Squash(Root, .30f * impact);
        pose.Move(Root, y: .22f * Arc(t, .14f, .36f));
        pose.RotatePair(Legs, x: -30 * Arc(t, .06f, .42f));
        pose.RotatePair(Arms, x: -10, z: 100 * armLift);
        pose.Rotate(Head, x: 16 * impact);
        pose.Face = t < .35f ? Face.Surprised : Face.Embarrassed;
    });

    public static readonly Clip StandingUp = Clip.Once("StandingUp", seconds: .9f, (pose, t) =>
    {
        float lean = Peak(t, start: 0, top: .28f, end: .62f);
        float sitting = 1 - Rise(t, .22f, .58f);

        pose.SittingAmount = sitting;
        pose.Squash(Root, .10f * lean - .13f * DampedOscillation(t - .56f, frequency: 3, damping: 8));
        pose.Rotate(Body, x: 32 * lean);
        pose.RotatePair(Legs, x: -90 * sitting, z: 5 * sitting);
        pose.RotatePair(Arms, x: -22 * sitting + 40 * lean, z: 10 * lean);
        pose.Rotate(Head, x: -14 * lean);
    });
}
