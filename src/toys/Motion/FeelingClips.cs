using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Animation clips of people who show an emotion.</summary>
public static class FeelingClips
{
    /// <summary>Cheering animation: a leap with a raised fist, then two fist pumps.</summary>
    public static readonly Clip Cheering = Clip.Once("Cheering", seconds: 1.6f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .17f, .28f);
        float jump = Arc(t, .24f, .7f);
        float engagement = Plateau(t, .15f, .34f, 1.3f, 1.6f);
        float fistRaise = InterpolateKeys(t, (0, 0), (.17f, -.15f), (.36f, 1.08f), (.6f, 1), (.76f, .5f), (.9f, 1.05f), (1.04f, .5f),
            (1.18f, 1.05f), (1.3f, 1), (1.6f, 0));

        pose.Squash(Root, .26f * crouch - .1f * jump + .2f * ImpactPulse(t - .7f) - .05f * (fistRaise - engagement));
        pose.Move(Root, y: .8f * jump);
        pose.Rotate(ArmRight, y: -24 * engagement, z: 98 * fistRaise);
        pose.ReachOut(ArmRight, fistRaise);
        pose.Rotate(ElbowRight, z: 90 * (engagement - fistRaise));
        pose.PutHandOnHip(ArmLeft, engagement);
        pose.Rotate(LegLeft, x: -62 * jump, z: -10 * jump);
        pose.Rotate(LegRight, x: 24 * jump);
        pose.Rotate(Body, x: 16 * crouch - 5 * engagement, z: 13 * fistRaise);
        pose.Rotate(Head, x: 8 * crouch - 10 * engagement, z: 9 * fistRaise);
        pose.Face = t is > .17f and < 1.5f ? Face.Excited : null;
    });

    /// <summary>Animation of a happy person clapping and skipping from one foot to the other.</summary>
    public static readonly Clip Skipping = Clip.Once("Happy", seconds: 1.6f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .12f, .26f);
        float amount = Plateau(t, .08f, .26f, 1.3f, 1.6f);
        float side = SineWave(t - .2f, 1.6f) * amount;
        float skip = MathF.Abs(side);

        pose.Squash(Root, .2f * crouch + (.13f - .22f * skip) * amount + .08f * ImpactPulse(t - 1.36f));
        pose.Move(Root, y: .34f * skip);
        pose.Rotate(Hips, z: 13 * side);
        pose.Rotate(LegRight, z: 38 * MathF.Max(0, side));
        pose.Rotate(LegLeft, z: -38 * MathF.Max(0, -side));
        pose.RotatePair(ArmRight, x: -78 * amount, y: -44 * amount + 84 * skip);
        pose.RotatePair(ElbowRight, x: -16 * amount);
        pose.Rotate(Head, x: -7 * amount, z: 12 * SineWave(t - .3f, 1.6f) * amount);
        pose.Face = t is > .1f and < 1.5f ? Face.Laughing : null;
    });

    /// <summary>Animation of a startled person jumping up with arms and legs spread, then breathing hard.</summary>
    public static readonly Clip Startled = Clip.Once("Startled", seconds: 1.4f, (pose, t) =>
    {
        const float LandingTime = .6f;
        float duck = Peak(t, 0, .06f, .13f);
        float jump = InterpolateKeys(t, (.07f, 0), (.22f, 1), (.45f, .92f), (LandingTime, 0));
        float handsOnHeart = Plateau(t, .55f, .75f, 1.15f, 1.4f);
        float limbsSpread = InterpolateKeys(t, (.05f, 0), (.2f, 1.08f), (.3f, 1), (.5f, 1), (.7f, 0));

        pose.Squash(Root, .2f * duck - .16f * jump + .26f * ImpactPulse(t - LandingTime));
        pose.Move(Root, y: .75f * jump, x: .03f * SineWave(t, 12) * jump);
        pose.RotatePair(ArmRight, x: -50 * handsOnHeart, y: -30 * handsOnHeart, z: 76 * limbsSpread);
        pose.ReachOut(limbsSpread);
        pose.RotatePair(ElbowRight, x: -50 * handsOnHeart, y: -40 * handsOnHeart);
        pose.RotatePair(LegRight, z: 40 * limbsSpread);
        pose.Squash(Body, .05f * SineWave(t, 4) * handsOnHeart);
        pose.Rotate(Body, x: -8 * limbsSpread + 7 * handsOnHeart);
        pose.Rotate(Head, y: 24 * SineWave(t - .7f, 1.6f) * handsOnHeart);
        pose.Face = t switch { < LandingTime => Face.Screaming, < 1.3f => Face.Surprised, _ => null };
    });

    /// <summary>Animation of a dizzy person, whose head and body sway in circles until the person shakes it off.</summary>
    public static readonly Clip Dizzy = Clip.Once("Dizzy", seconds: 2.2f, (pose, t) =>
    {
        const float SwayFrequency = 1.3f;
        float amount = Plateau(t, 0, .3f, 1.5f, 1.8f);
        float shake = SineWave(t, 6) * Plateau(t, 1.65f, 1.78f, 1.95f, 2.2f);
        float across = SineWave(t, SwayFrequency) * amount;
        float along = SineWave(t, SwayFrequency, phase: .25f) * amount;

        pose.Rotate(Root, x: 7 * along, z: 10 * across);
        pose.Rotate(Body, x: 11 * SineWave(t, SwayFrequency, phase: .15f) * amount,
            z: 12 * SineWave(t, SwayFrequency, phase: -.1f) * amount);
        pose.Rotate(Head, x: 15 * SineWave(t, SwayFrequency, phase: .05f) * amount, y: 24 * shake,
            z: 17 * SineWave(t, SwayFrequency, phase: -.2f) * amount);
        pose.Rotate(ArmRight, x: 26 * along, z: 34 * amount - 26 * across);
        pose.Rotate(ArmLeft, x: -26 * along, z: -34 * amount - 26 * across);
        pose.Rotate(LegRight, z: 26 * MathF.Max(0, across));
        pose.Rotate(LegLeft, z: -26 * MathF.Max(0, -across));
        pose.Squash(Root, .06f * amount);
        pose.Face = t switch { < 1.7f => Face.Silly, < 2.1f => Face.Surprised, _ => null };
    });

    /// <summary>Animation of a slightly impatient person with hands on the hips and a tapping foot.</summary>
    public static readonly Clip Tapping = Clip.Once("Tapping", seconds: 2, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.1f, -.1f), (.3f, 1.1f), (.42f, 1), (1.7f, 1), (2, 0));
        float tap = (.5f + .5f * SineWave(t, 3)) * amount;

        pose.PutHandOnHip(ArmLeft, amount);
        pose.PutHandOnHip(ArmRight, amount);
        pose.Rotate(Hips, z: 6 * amount);
        pose.Rotate(LegRight, x: -10 * amount - 30 * tap, y: 26 * amount, z: 6 * amount);
        pose.Rotate(LegLeft, z: -6 * amount);
        pose.Squash(Body, .04f * (amount - 2 * tap));
        pose.Rotate(Head, x: -10 * amount, y: InterpolateKeys(t, (.4f, 0), (.6f, 26), (1, 26), (1.2f, -22), (1.55f, -22), (1.8f, 0)),
            z: -9 * amount);
        pose.Face = t is > .15f and < 1.85f ? Face.Thoughtful : null;
    });

    /// <summary>Animation of an impatient person waving with both arms on tiptoe.</summary>
    public static readonly Clip Hailing = Clip.Once("Hailing", seconds: 2, (pose, t) =>
    {
        float crouch = Peak(t, 0, .14f, .28f);
        float amount = InterpolateKeys(t, (0, 0), (.14f, -.15f), (.36f, 1.06f), (.48f, 1), (1.65f, 1), (2, 0));
        float sway = SineWave(t, 1.8f) * amount;

        pose.Squash(Root, .18f * crouch - .12f * amount + .1f * ImpactPulse(t - 1.78f));
        pose.Move(Root, y: .14f * MathF.Abs(sway));
        pose.Rotate(Hips, z: 7 * sway);
        pose.Rotate(Body, z: 9 * sway);
        pose.Rotate(ArmRight, x: -14 * amount, z: 78 * amount + 26 * sway);
        pose.Rotate(ArmLeft, x: -14 * amount, z: -78 * amount + 26 * sway);
        pose.Rotate(ElbowRight, z: 30 * SineWave(t, 1.8f, phase: -.12f) * amount);
        pose.Rotate(ElbowLeft, z: 30 * SineWave(t, 1.8f, phase: -.12f) * amount);
        pose.ReachOut(amount);
        pose.Rotate(Head, x: -8 * amount, z: -6 * sway);
        pose.Face = t is > .15f and < 1.85f ? Face.Singing : null;
    });

    /// <summary>Animation of a very impatient person stamping with each foot, then with both.</summary>
    public static readonly Clip Stamping = Clip.Once("Stamping", seconds: 2.2f, (pose, t) =>
    {
        float amount = Plateau(t, 0, .2f, 1.7f, 2.2f);
        float jump = Arc(t, 1.1f, 1.48f);
        float rightStamp = Peak(t, .1f, .36f, .46f);
        float leftStamp = Peak(t, .55f, .8f, .9f);
        float thud = ImpactPulse(t - .45f) + ImpactPulse(t - .89f) + 1.8f * ImpactPulse(t - 1.48f);

        pose.Squash(Root, .16f * thud - .08f * jump);
        pose.Move(Root, y: .6f * jump);
        pose.Rotate(Hips, z: 14 * (rightStamp - leftStamp));
        pose.Rotate(LegRight, x: -50 * (rightStamp + jump), z: 26 * (rightStamp + jump));
        pose.Rotate(LegLeft, x: -50 * (leftStamp + jump), z: -26 * (leftStamp + jump));
        pose.RotatePair(ArmRight, x: 14 * amount, z: 10 * amount + 46 * (rightStamp + leftStamp) + 80 * jump);
        pose.RotatePair(ElbowRight, x: -60 * (rightStamp + leftStamp + jump));
        pose.Rotate(Body, x: 9 * amount);
        pose.Rotate(Head, x: 12 * thud - 6 * amount);
        pose.Face = t switch { < 1.1f => Face.Grumpy, < 1.75f => Face.Angry, _ => Face.Embarrassed };
    });

    /// <summary>Animation of a person encouraging the player by beckoning with both arms and nodding.</summary>
    public static readonly Clip Encouraging = Clip.Once("Encouraging", seconds: 1.9f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.1f, -.15f), (.32f, 1.08f), (.44f, 1), (1.55f, 1), (1.9f, 0));
        float scoop = SineWave(t - .3f, 2.2f) * amount;

        pose.Squash(Root, .06f * amount - .08f * scoop);
        pose.RotatePair(LegRight, z: 10 * amount);
        pose.Rotate(Body, x: 12 * amount - 10 * scoop);
        pose.RotatePair(ArmRight, x: -58 * amount - 26 * scoop, y: 16 * amount);
        pose.RotatePair(ElbowRight, x: -44 * amount - 44 * SineWave(t - .36f, 2.2f) * amount);
        pose.Rotate(Head, x: -12 * amount - 9 * SineWave(t - .4f, 2.2f) * amount, z: 6 * amount);
        pose.Face = t switch { < .1f or > 1.8f => null, < 1.35f => Face.Happy, _ => Face.Winking };
    });

    /// <summary>Animation of a sad person slumping and sobbing.</summary>
    public static readonly Clip Sad = Clip.Once("Sad", seconds: 2.2f, (pose, t) =>
    {
        float breath = Peak(t, 0, .3f, .55f);
        float slump = InterpolateKeys(t, (.3f, 0), (.65f, 1.12f), (.8f, 1), (1.8f, 1), (2.2f, 0));
        float sob = Arc(t, .9f, 1.1f) + Arc(t, 1.15f, 1.35f) + Arc(t, 1.4f, 1.65f);

        pose.Squash(Root, -.1f * breath + .14f * slump - .07f * sob);
        pose.Rotate(Body, x: -8 * breath + 15 * slump);
        pose.RotatePair(ArmRight, x: -22 * slump, z: 22 * breath - 16 * slump + 9 * sob);
        pose.RotatePair(LegRight, y: -18 * slump);
        pose.Rotate(Head, x: -10 * breath + 4 * slump - 9 * sob, z: 12 * slump);
        pose.Face = t switch { < .85f => Face.Sad, < 2.05f => Face.Tearful, _ => null };
    });

    /// <summary>Animation of a person refusing: they shake their head and push away with both hands.</summary>
    public static readonly Clip Refusing = Clip.Once("Refusing", seconds: 1.6f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.1f, -.15f), (.3f, 1.08f), (.42f, 1), (1.25f, 1), (1.6f, 0));
        float headShake = SineWave(t - .2f, 2.6f) * amount;

        pose.Rotate(Body, x: -12 * amount, y: -10 * headShake);
        pose.Squash(Root, .05f * amount);
        pose.RotatePair(ArmRight, x: -72 * amount, y: 22 * headShake);
        pose.RotatePair(HandRight, x: -50 * amount);
        pose.Rotate(Head, x: 8 * amount, y: 44 * headShake);
        pose.Face = t is > .1f and < 1.5f ? Face.Grumpy : null;
    });

    /// <summary>Animation of a person shrugging with the palms up.</summary>
    public static readonly Clip Shrugging = Clip.Once("Shrugging", seconds: 1.4f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.14f, -.2f), (.36f, 1.15f), (.5f, 1), (1, 1), (1.22f, -.1f), (1.4f, 0));
        pose.Squash(Root, -.07f * amount);
        pose.Move(ArmRight, y: .12f * amount);
        pose.Move(ArmLeft, y: .12f * amount);
        pose.Move(Head, y: -.1f * amount);
        pose.RotatePair(ArmRight, x: -14 * amount, z: 16 * amount);
        pose.RotatePair(ElbowRight, x: -20 * amount, z: 76 * amount);
        pose.Rotate(Head, z: 17 * amount);
        pose.Face = t is > .15f and < 1.25f ? Face.Thoughtful : null;
    });

    /// <summary>Animation of a person scolding with a raised fist.</summary>
    public static readonly Clip Scolding = Clip.Once("Scolding", seconds: 1.8f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.14f, -.2f), (.36f, 1.1f), (.48f, 1), (1.45f, 1), (1.8f, 0));
        float shake = SineWave(t, 4.5f) * amount;

        pose.Rotate(Body, x: 13 * amount, y: -14 * amount, z: 7 * amount);
        pose.Squash(Root, .035f * shake);
        pose.Rotate(ArmRight, y: -20 * amount, z: 54 * amount + 10 * shake);
        pose.Rotate(ElbowRight, z: 36 * amount + 30 * shake);
        pose.ReachOut(ArmRight, amount);
        pose.PutHandOnHip(ArmLeft, amount);
        pose.Rotate(LegRight, x: -16 * amount);
        pose.Rotate(Head, x: -12 * amount + 3 * shake, y: 12 * amount);
        pose.Face = t is > .1f and < 1.65f ? Face.Angry : null;
    });

    /// <summary>Animation of a person losing their balance: they tip back and forth with flailing arms, without falling.</summary>
    public static readonly Clip LosingBalance = Clip.Once("LosingBalance", seconds: 1.8f, (pose, t) =>
    {
        float tip = InterpolateKeys(t, (0, 0), (.08f, .15f), (.3f, -1), (.55f, -.8f), (.8f, -1.1f), (1.1f, .7f), (1.35f, -.2f),
            (1.55f, .08f), (1.8f, 0));
        float amount = Plateau(t, 0, .2f, 1.25f, 1.6f);

        pose.Rotate(Root, x: 24 * tip, z: 8 * SineWave(t, 1.5f) * amount);
        pose.Rotate(Body, x: -12 * tip);
        pose.Rotate(LegRight, x: 58 * tip, z: 16 * amount);
        float armSwing = SineWave(t, 3.5f);
        float armSweep = 46 * SineWave(t, 3.5f, phase: .25f) * amount;
        pose.Rotate(ArmRight, y: armSweep, z: (66 + 42 * armSwing) * amount);
        pose.Rotate(ArmLeft, y: armSweep, z: (-66 + 42 * armSwing) * amount);
        pose.ReachOut(amount);
        pose.Rotate(Head, x: -8 * tip);
        pose.Squash(Root, .12f * ImpactPulse(t - 1.3f));
        pose.Face = t switch { < 1.25f => Face.Screaming, < 1.7f => Face.Embarrassed, _ => null };
    });

    /// <summary>Animation of an opera singer with one hand on the heart and the other arm spread.</summary>
    public static readonly Clip Singing = Clip.Loop("Singing", seconds: 2.4f, (pose, t) =>
    {
        const float SwayFrequency = 1 / 1.2f;
        float sway = SineWave(t, SwayFrequency);
        float note = InterpolateKeys(t, (0, 0), (1, -.15f), (1.35f, 1.1f), (1.5f, 1), (2, 1), (2.4f, 0));

        pose.Rotate(Body, x: -9 * note, z: 8 * sway);
        pose.Squash(Body, -.09f * note + .02f * SineWave(t, 7.5f) * note);
        pose.Rotate(ArmLeft, x: -46, y: 30);
        pose.Rotate(ElbowLeft, x: -54, y: 44);
        pose.Rotate(ArmRight, x: -34, z: 30 + 58 * note);
        pose.Rotate(ElbowRight, x: -40 * (1 - note));
        pose.Rotate(Head, x: -5 - 12 * note, z: 9 * SineWave(t, SwayFrequency, phase: -.12f));
        pose.Face = t % .6f < .15f && t < 1.2f ? Face.Pleased : Face.Singing;
    });

    public static IReadOnlyList<Clip> All { get; } = [Cheering, Skipping, Startled, Dizzy, Tapping, Hailing, Stamping, Encouraging, Sad,
        Refusing, Shrugging, Scolding, LosingBalance, Singing];
}
