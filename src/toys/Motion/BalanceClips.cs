using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for people who are startled, dizzy or losing their balance.</summary>
public static class BalanceClips
{
    /// <summary>Animation of a startled person jumping up with arms and legs spread, then breathing hard.</summary>
    public static readonly Clip Startled = Clip.Once("Startled", seconds: 1.4f, (pose, t) =>
    {
        const float LandingTime = .6f;
        float duck = Peak(t, start: 0, top: .06f, end: .13f);
        float jump = InterpolateKeys(t, (.07f, 0), (.22f, 1), (.45f, .92f), (LandingTime, 0));
        float handsOnHeart = Plateau(t, start: .55f, full: .75f, fade: 1.15f, end: 1.4f);
        float limbsSpread = InterpolateKeys(t, (.05f, 0), (.2f, 1.08f), (.3f, 1), (.5f, 1), (.7f, 0));

        pose.Squash(Root, .2f * duck - .16f * jump + .26f * ImpactPulse(t - LandingTime));
        pose.Move(Root, y: .75f * jump, x: .03f * SineWave(t, 12) * jump);
        pose.Squash(Body, .05f * SineWave(t, 4) * handsOnHeart);
        pose.Rotate(Body, x: -8 * limbsSpread + 7 * handsOnHeart);

        pose.RotatePair(Legs, z: 40 * limbsSpread);
        pose.RotatePair(Arms, x: -50 * handsOnHeart, y: -30 * handsOnHeart, z: 76 * limbsSpread);
        pose.ReachOut(limbsSpread);
        pose.RotatePair(Elbows, x: -50 * handsOnHeart, y: -40 * handsOnHeart);

        pose.Rotate(Head, y: 24 * SineWave(t - .7f, 1.6f) * handsOnHeart);
        pose.Face = t switch { < LandingTime => Face.Screaming, < 1.3f => Face.Surprised, _ => null };
    });

    /// <summary>Animation of a dizzy person swaying in circles, then shaking it off.</summary>
    public static readonly Clip Dizzy = Clip.Once("Dizzy", seconds: 2.2f, (pose, t) =>
    {
        const float SwayFrequency = 1.3f;
        float dizziness = Plateau(t, start: 0, full: .3f, fade: 1.5f, end: 1.8f);
        float headShake = SineWave(t, 6) * Plateau(t, start: 1.65f, full: 1.78f, fade: 1.95f, end: 2.2f);
        float sideSway = SineWave(t, SwayFrequency) * dizziness;
        float forwardSway = SineWave(t, SwayFrequency, phase: .25f) * dizziness;

        pose.Rotate(Root, x: 7 * forwardSway, z: 10 * sideSway);
        pose.Squash(Root, .06f * dizziness);
        pose.Rotate(Body, x: 11 * SineWave(t, SwayFrequency, phase: .15f) * dizziness,
            z: 12 * SineWave(t, SwayFrequency, phase: -.1f) * dizziness);

        pose.RaiseInTurn(Legs, sideSway, z: 26);
        pose.Rotate(ArmRight, x: 26 * forwardSway, z: 34 * dizziness - 26 * sideSway);
        pose.Rotate(ArmLeft, x: -26 * forwardSway, z: -34 * dizziness - 26 * sideSway);

        pose.Rotate(Head, x: 15 * SineWave(t, SwayFrequency, phase: .05f) * dizziness, y: 24 * headShake,
            z: 17 * SineWave(t, SwayFrequency, phase: -.2f) * dizziness);
        pose.Face = t switch { < 1.7f => Face.Silly, < 2.1f => Face.Surprised, _ => null };
    });

    /// <summary>Animation of a person losing their balance: they teeter back and forth with flailing arms, but do not fall.</summary>
    public static readonly Clip LosingBalance = Clip.Once("LosingBalance", seconds: 1.8f, (pose, t) =>
    {
        const float FlailFrequency = 3.5f;
        float tilt = InterpolateKeys(t, (0, 0), (.08f, .15f), (.3f, -1), (.55f, -.8f), (.8f, -1.1f), (1.1f, .7f), (1.35f, -.2f),
            (1.55f, .08f), (1.8f, 0));
        float flailing = Plateau(t, start: 0, full: .2f, fade: 1.25f, end: 1.6f);
        float armSwing = SineWave(t, FlailFrequency);
        float armSweep = 46 * SineWave(t, FlailFrequency, phase: .25f) * flailing;

        pose.Rotate(Root, x: 24 * tilt, z: 8 * SineWave(t, 1.5f) * flailing);
        pose.Squash(Root, .12f * ImpactPulse(t - 1.3f));
        pose.Rotate(Body, x: -12 * tilt);

        pose.Rotate(LegRight, x: 58 * tilt, z: 16 * flailing);
        pose.Rotate(ArmRight, y: armSweep, z: (66 + 42 * armSwing) * flailing);
        pose.Rotate(ArmLeft, y: armSweep, z: (-66 + 42 * armSwing) * flailing);
        pose.ReachOut(flailing);

        pose.Rotate(Head, x: -8 * tilt);
        pose.Face = t switch { < 1.25f => Face.Screaming, < 1.7f => Face.Embarrassed, _ => null };
    });
}
