using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.RescueAdventure;

using static Joint;
using static JointPair;

/// <summary>Animation clips for the robber and the officer in the police station's yard.</summary>
static class YardClips
{
    /// <summary>
    /// Animation clip of a taunt: the character sticks out their tongue with their hands at their ears, then turns around and wiggles their
    /// bottom.
    /// </summary>
    public static readonly Clip Provoking = Clip.Once("Provoking", seconds: 2.4f, static (pose, t) =>
    {
        // The character turns its back to the opponent, wiggles its bottom, and turns round again.
        const float TurnStart = 1;
        const float TurnEnd = 1.3f;
        const float ReturnStart = 2.05f;
        const float ReturnEnd = 2.35f;
        float handsAtEars = InterpolateKeys(t, (0, 0), (.2f, 1.08f), (.32f, 1), (.95f, 1), (1.15f, 0));
        float flutter = SineWave(t, 5) * handsAtEars;
        float halfTurn = Plateau(t, TurnStart, TurnEnd, ReturnStart, ReturnEnd);
        float bend = Plateau(t, 1.2f, 1.4f, 1.95f, 2.15f);
        float lookBack = Plateau(t, TurnEnd, 1.5f, 1.9f, 2.1f);
        float wiggle = SineWave(t - TurnEnd, 3.4f) * Plateau(t, 1.25f, 1.4f, 1.95f, 2.1f);
        float turningHops = Arc(t, TurnStart, TurnEnd) + Arc(t, ReturnStart, ReturnEnd);
        pose.Move(Root, y: .16f * MathF.Abs(SineWave(t, 2.5f)) * handsAtEars + .35f * turningHops);
        pose.Rotate(Root, y: 180 * halfTurn);
        pose.Rotate(Hips, y: 20 * wiggle, z: 10 * SineWave(t, 2.5f) * handsAtEars + 14 * wiggle);
        pose.Rotate(Body, x: 34 * bend - 6 * handsAtEars);
        pose.RotatePair(Arms, x: -16 * handsAtEars, z: 92 * handsAtEars + 6 * flutter);
        pose.RotatePair(Elbows, x: -14 * handsAtEars, z: 52 * handsAtEars + 18 * flutter);
        pose.Rotate(Head, x: -8 * handsAtEars, y: 70 * lookBack, z: 12 * SineWave(t, 2.5f, phase: .1f) * handsAtEars);
        pose.Squash(Root, .06f * MathF.Abs(wiggle));
        pose.Face = t switch
        {
            > .1f and < 1.2f => Face.Silly,
            < 2.3f => Face.Cheeky,
            _ => null,
        };
    });

    /// <summary>Animation clip of a threat: the character wags a finger, and stamps a foot at the end.</summary>
    public static readonly Clip Threatening = Clip.Once("Threatening", seconds: 1.9f, static (pose, t) =>
    {
        const float ArmUpTime = .3f;
        const float StampTime = 1.4f;
        float amount = InterpolateKeys(t, (0, 0), (.12f, -.15f), (ArmUpTime, 1.08f), (.42f, 1), (StampTime, 1), (1.9f, 0));
        float wag = SineWave(t - ArmUpTime, 3.2f) * amount;
        float legLift = Peak(t, 1.1f, 1.3f, StampTime);
        pose.PutHandOnHip(ArmLeft, amount);
        pose.Squash(Root, -.07f * amount + .18f * ImpactPulse(t - StampTime));
        pose.Rotate(Body, x: 14 * amount, z: 4 * wag);
        pose.Rotate(ArmRight, x: -96 * amount, z: 20 * amount + 24 * wag);
        pose.Rotate(ElbowRight, x: -18 * amount, z: 12 * wag);
        pose.Rotate(LegRight, x: -52 * legLift);
        pose.Rotate(Head, x: -6 * amount, y: 8 * wag);
        pose.Face = t is > .1f and < 1.75f ? Face.Angry : null;
    });

    /// <summary>Animation clip of a prisoner who grips the bars of the cell and shakes them.</summary>
    public static readonly Clip RattlingBars = Clip.Once("RattlingBars", seconds: 1.9f, static (pose, t) =>
    {
        float grip = Plateau(t, 0, .18f, 1.55f, 1.9f);
        float pull = InterpolateKeys(t, (.1f, 0), (.3f, 1), (.42f, -.5f), (.8f, 1), (.92f, -.5f), (1.3f, 1), (1.42f, -.3f), (1.7f, 0));
        pose.Rotate(Root, x: -9 * pull);
        pose.Squash(Root, .05f * MathF.Abs(pull));
        pose.RotatePair(Arms, x: -78 * grip, y: -8 * grip);
        pose.RotatePair(Elbows, x: -22 * grip * (1 - MathF.Max(0, pull)));
        pose.RotatePair(Legs, x: -8 * pull, z: 8 * grip);
        pose.Rotate(Head, x: 12 * pull, z: 7 * SineWave(t, 2) * grip);
        pose.Face = t < 1.6f ? Face.Grumpy : null;
    });

    /// <summary>Animation clip of a character who spins through the air with outstretched arms and legs.</summary>
    public static readonly Clip ThrownAway = Clip.Once("ThrownAway", seconds: 1.1f, static (pose, t) =>
    {
        float spread = InterpolateKeys(t, (0, 0), (.1f, 1.1f), (.95f, 1), (1.1f, 0));
        pose.Rotate(Root, x: -14 * spread, y: 1080 * Math.Clamp(t, 0, 1));
        pose.RotatePair(Arms, z: 82 * spread);
        pose.RotatePair(Legs, z: 42 * spread);
        pose.Squash(Root, -.08f * spread);
        pose.Face = t < .9f ? Face.Screaming : Face.Silly;
    });

    /// <summary>Animation clip of a character who reaches up and catches a falling doughnut.</summary>
    public static readonly Clip CatchingDonut = Clip.Once("CatchingDonut", seconds: 1.1f, static (pose, t) =>
    {
        const float CatchTime = .34f;
        float up = InterpolateKeys(t, (0, 0), (.14f, 1.06f), (CatchTime, 1), (.62f, .3f), (1.1f, 0));
        float joy = Plateau(t, .4f, .55f, .85f, 1.1f);
        pose.Rotate(ArmRight, x: -150 * up - 40 * joy * (1 - up), z: 8 * up);
        pose.Rotate(Head, x: -24 * up + 8 * joy);
        pose.Rotate(Body, x: -8 * up);
        pose.Squash(Root, .13f * ImpactPulse(t - .33f) - .05f * up);
        pose.Rotate(ArmLeft, z: -30 * up);
        pose.Face = t switch
        {
            < CatchTime => Face.Surprised,
            < 1 => Face.InLove,
            _ => null,
        };
    });

    /// <summary>Animation clip of a character who throws a doughnut straight up.</summary>
    public static readonly Clip ThrowingUp = Clip.Once("ThrowingUp", seconds: .8f, static (pose, t) =>
    {
        float up = InterpolateKeys(t, (0, 0), (.18f, -.3f), (.4f, 1.1f), (.55f, 1), (.8f, 0));
        pose.Rotate(ArmRight, x: -150 * up);
        pose.Rotate(Head, x: -16 * MathF.Max(0, up));
        pose.Squash(Root, .1f * Peak(t, 0, .2f, .35f));
    });
}
