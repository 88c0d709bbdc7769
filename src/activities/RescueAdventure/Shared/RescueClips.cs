using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.RescueAdventure;

using static Joint;
using static JointPair;

/// <summary>Animation clips of the emergency services play set.</summary>
static class RescueClips
{
    /// <summary>
    /// Animation clip in which a figure on the fire engine turns to the player and waves with the left hand, because the right hand holds
    /// the nozzle.
    /// </summary>
    public static readonly Clip WavingAside = Clip.Once("Waving-Aside", seconds: 1.6f, static (pose, t) =>
    {
        WavingClips.WavingLeft.Apply(pose, t);
        pose.Rotate(Root, y: 80 * Plateau(t, 0, .25f, 1.3f, 1.6f));
    });

    /// <summary>
    /// Animation clip in which the character sprays water with a hose. The time in the clip is the elevation of the arms, from 0 (the water
    /// hits the ground) to 1 (the water flies up at 45 degrees).
    /// </summary>
    public static readonly Clip Spraying = Clip.Once("Spraying", seconds: 1, static (pose, t) =>
    {
        pose.Rotate(ArmRight, x: -48 - 84 * t, y: 6);
        pose.Rotate(ArmLeft, x: -44 - 80 * t, y: 34);
        pose.RotatePair(Elbows, x: -8);
        pose.Rotate(ElbowLeft, y: 26);
        pose.ReachOut(ArmLeft, .35f);
    });

    /// <summary>
    /// Animation clip of a character who is soaked with water, raises both arms in front of the face and turns the head from side to side.
    /// </summary>
    public static readonly Clip Soaked = Clip.Loop("Soaked", seconds: .8f, static (pose, t) =>
    {
        float shiver = GetShiver(t);
        float side = GetHeadTurn(t);
        pose.Squash(Root, .07f + .02f * shiver);
        pose.Rotate(Body, x: -8, y: 7 * side, z: 4 * side);
        pose.RotatePair(Legs, z: 12);
        pose.RotatePair(Arms, x: -96 + 8 * shiver, y: 34);
        pose.RotatePair(Elbows, x: -46);
        pose.Rotate(Head, x: 14, y: 26 * side, z: 5 * shiver);
        pose.Face = side > 0 ? Face.Screaming : Face.Surprised;
    });

    /// <summary>Animation clip of a dog that reacts to water: hunches, squints and lets its ears hang.</summary>
    public static readonly Clip SoakedDog = Clip.Loop("SoakedDog", seconds: .8f, static (pose, t) =>
    {
        float shiver = GetShiver(t);
        float side = GetHeadTurn(t);
        pose.Squash(Root, .1f + .02f * shiver);
        pose.Rotate(Hips, y: 6 * side);
        pose.RotatePair(Forelegs, x: -10, z: 12);
        pose.RotatePair(Hindlegs, z: 12);
        pose.Rotate(Head, x: 20, y: 24 * side, z: 6 * shiver);
        pose.RotatePair(Ears, z: -34);
        pose.Rotate(Tail, x: -40);
    });

    /// <summary>Returns the fast shivering of a soaked character, from -1 to 1.</summary>
    static float GetShiver(float t) => SineWave(t, 7.5f);

    /// <summary>Returns the direction in which a soaked character turns its head away from the water, from -1 to 1.</summary>
    static float GetHeadTurn(float t) => SineWave(t, 1.25f);

    /// <summary>Animation clip in which a dog lifts its left hind leg to pee, looks around innocently and shakes its leg.</summary>
    public static readonly Clip Peeing = Clip.Once("Peeing", seconds: 2.4f, static (pose, t) =>
    {
        const float ShakeStart = 1.6f;
        const float ShakeEnd = 2.1f;
        const float PawDownTime = 2.2f;
        float lift = InterpolateKeys(t, (0, 0), (.25f, -.1f), (.5f, 1.08f), (.62f, 1), (1.7f, 1), (2.3f, 0));
        float shake = SineWave(t, 6) * Plateau(t, ShakeStart, 1.7f, 2, ShakeEnd);
        pose.Rotate(Hips, z: -9 * lift);
        pose.Rotate(HindlegLeft, x: 12 * lift + 10 * shake, z: -74 * lift);
        pose.Rotate(HindlegRight, z: 9 * lift);
        pose.Rotate(Head, x: -14 * lift, y: 18 * SineWave(t - .6f, .7f) * lift);
        pose.Rotate(Tail, x: 34 * lift);
        pose.Squash(Root, .05f * ImpactPulse(t - PawDownTime));
    });

    public static readonly Clip SwishingTail = Clip.Once("SwishingTail", seconds: 1.2f, static (pose, t) =>
        pose.Rotate(Tail, y: 34 * SineWave(t, 3) * Plateau(t, 0, .2f, .9f, 1.2f)));

    /// <summary>Animation clip in which the character leans back with outstretched arms when the fire engine accelerates.</summary>
    public static readonly Clip PressedBack = Clip.Once("PressedBack", seconds: 1.2f, static (pose, t) =>
    {
        float back = InterpolateKeys(t, (0, 0), (.16f, 1), (.5f, .7f), (.8f, -.25f), (1.2f, 0));
        pose.Rotate(Root, x: -13 * back);
        pose.RotatePair(Arms, x: -46 * back, z: 34 * MathF.Abs(back));
        pose.Rotate(LegRight, x: -26 * back);
        pose.Rotate(Head, x: 10 * back);
        pose.Face = t < .8f ? Face.Excited : null;
    });

    /// <summary>Animation clip in which the character leans forward with outstretched arms when the fire engine brakes.</summary>
    public static readonly Clip ThrownForward = Clip.Once("ThrownForward", seconds: 1.2f, static (pose, t) =>
    {
        float ahead = InterpolateKeys(t, (0, 0), (.16f, 1), (.45f, .8f), (.8f, -.3f), (1.2f, 0));
        pose.Rotate(Root, x: 16 * ahead);
        pose.RotatePair(Arms, x: 50 * ahead, z: 40 * MathF.Abs(ahead));
        pose.Rotate(LegLeft, x: 30 * ahead);
        pose.Rotate(Head, x: -12 * ahead);
        pose.Face = t < .8f ? Face.Surprised : null;
    });

    /// <summary>Animation clip in which the police bike's rider does a short wheelie.</summary>
    public static readonly Clip Wheelie = Clip.Once("Wheelie", seconds: 1.5f, static (pose, t) =>
    {
        const float LandingTime = 1.3f;
        float up = InterpolateKeys(t, (0, 0), (.14f, -.08f), (.45f, 1.08f), (.6f, 1), (1, 1), (LandingTime, 0));
        pose.Rotate(Root, x: -34 * up);
        pose.Move(Root, y: .35f * up);
        pose.Squash(Body, .1f * ImpactPulse(t - LandingTime));
    });

    /// <summary>Animation clip of a worried character, who sways from foot to foot with both hands on the cheeks.</summary>
    public static readonly Clip Worrying = Clip.Once("Worrying", seconds: 2, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1.08f), (.4f, 1), (1.6f, 1), (2, 0));
        float sway = SineWave(t, 1.6f) * amount;
        pose.Rotate(Hips, z: 5 * sway);
        pose.Rotate(Body, x: -6 * amount, z: 4 * sway);
        pose.RotatePair(Arms, x: -64 * amount, y: -26 * amount);
        pose.RotatePair(Elbows, x: -88 * amount);
        pose.Rotate(Head, x: -14 * amount, z: 8 * sway);
        pose.Squash(Root, .03f * SineWave(t, 3.2f) * amount);
        pose.Face = t is > .15f and < 1.8f ? Face.Sad : null;
    });

    /// <summary>Animation clip in which the character hugs a small animal and rocks it.</summary>
    public static readonly Clip Hugging = Clip.Loop("Hugging", seconds: 1.6f, static (pose, t) =>
    {
        float rock = SineWave(t, .625f);
        pose.Rotate(Hips, z: 6 * rock);
        pose.Rotate(Body, x: -5, z: 5 * rock);
        pose.RotatePair(Arms, x: -66, y: -34);
        pose.RotatePair(Elbows, x: -34, y: -38);
        pose.Rotate(Head, x: 9, z: 12 + 5 * rock);
        pose.Squash(Body, .02f * SineWave(t, 1.25f));
        pose.Face = Face.InLove;
    });

    /// <summary>
    /// Animation clip in which the character taunts: it sticks out its tongue with its hands at its ears, and then turns around and wiggles
    /// its bottom.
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

    /// <summary>Animation clip in which the character wags a finger threateningly, and stamps a foot at the end.</summary>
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

    /// <summary>Animation clip in which the character grips the bars of the cell and shakes them.</summary>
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

    /// <summary>Animation clip in which the character spins through the air with outstretched arms and legs.</summary>
    public static readonly Clip ThrownAway = Clip.Once("ThrownAway", seconds: 1.1f, static (pose, t) =>
    {
        float spread = InterpolateKeys(t, (0, 0), (.1f, 1.1f), (.95f, 1), (1.1f, 0));
        pose.Rotate(Root, x: -14 * spread, y: 1080 * Math.Clamp(t, 0, 1));
        pose.RotatePair(Arms, z: 82 * spread);
        pose.RotatePair(Legs, z: 42 * spread);
        pose.Squash(Root, -.08f * spread);
        pose.Face = t < .9f ? Face.Screaming : Face.Silly;
    });

    /// <summary>Animation clip in which the character reaches up and catches a falling doughnut.</summary>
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

    /// <summary>Animation clip in which the character throws a doughnut straight up.</summary>
    public static readonly Clip ThrowingUp = Clip.Once("ThrowingUp", seconds: .8f, static (pose, t) =>
    {
        float up = InterpolateKeys(t, (0, 0), (.18f, -.3f), (.4f, 1.1f), (.55f, 1), (.8f, 0));
        pose.Rotate(ArmRight, x: -150 * up);
        pose.Rotate(Head, x: -16 * MathF.Max(0, up));
        pose.Squash(Root, .1f * Peak(t, 0, .2f, .35f));
    });
}
