using static Toybox.Curves;

namespace Mobbi.PlayHouse;

using static Joint;

/// <summary>Animation clips for the characters in the play house.</summary>
static class HouseClips
{
    public static readonly Clip Stirring = Clip.Once("Stirring", seconds: 3, static (pose, t) =>
    {
        float amount = FadeInAndOut(t, seconds: 3, fadeSeconds: .25f);
        pose.Rotate(Root, y: 62 * amount);
        pose.Rotate(ArmRight, x: (-100 + 12 * SineWave(t, 2)) * amount, y: 18 * SineWave(t, 2, phase: .25f) * amount);
        pose.Rotate(ElbowRight, x: (-18 - 14 * SineWave(t, 2)) * amount);
        pose.Rotate(ArmLeft, z: -28 * amount);
        pose.Rotate(Hips, z: 5 * SineWave(t, 1) * amount);
        pose.Rotate(Head, x: 6 * amount, y: 48 * amount, z: 7 * SineWave(t, 1, phase: -.1f) * amount);
        pose.Face = Face.Singing;
    });

    public static readonly Clip WashingUp = Clip.Once("WashingUp", seconds: 3, static (pose, t) =>
    {
        float amount = FadeInAndOut(t, seconds: 3, fadeSeconds: .25f);
        float scrub = SineWave(t, 3) * amount;
        pose.Rotate(Root, y: 62 * amount);
        pose.Rotate(Body, x: 8 * amount, y: 6 * scrub);
        pose.Rotate(ArmRight, x: -84 * amount + 16 * scrub, y: -14 * amount);
        pose.Rotate(ArmLeft, x: -84 * amount - 16 * scrub, y: 14 * amount);
        pose.Rotate(Hips, z: 6 * SineWave(t, 1.5f) * amount);
        pose.Rotate(Head, y: 48 * amount, z: 6 * SineWave(t, 1.5f, phase: -.1f) * amount);
        pose.Face = Face.Singing;
    });

    public static readonly Clip Splashing = Clip.Once("Splashing", seconds: 1.4f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.15f, 1), (1.15f, 1), (1.4f, 0));
        float slap = SineWave(t, 3);
        pose.Rotate(ArmRight, x: (-70 + 45 * slap) * amount, z: 40 * amount);
        pose.Rotate(ArmLeft, x: (-70 - 45 * slap) * amount, z: -40 * amount);
        pose.Rotate(Body, z: 9 * slap * amount);
        pose.Rotate(Head, x: -10 * amount, z: -8 * slap * amount);
        pose.Face = Face.Laughing;
    });

    public static readonly Clip Reading = Clip.Loop("Reading", MathF.PI, static (pose, t) =>
    {
        FigureClips.Embrace(pose, SineWave(t, .5f));
        pose.Rotate(ArmRight, x: -26 * Arc(t, 2.2f, 3), y: -24 * Arc(t, 2.4f, 3.1f));
        pose.Rotate(Body, z: MathF.Sin(2 * t));
        pose.Rotate(Head, x: 9 + 3 * SineWave(t, 1), y: 8 * SineWave(t, .5f));
        pose.Face = GetReadingFace(t);
    });

    public static readonly Clip HoldingGuitar = FigureHandClips.Guitar with
    {
        Name = "HoldingGuitar",
        LeavesHeadFree = true,
        Evaluate = static (pose, _) =>
        {
            FigureHandClips.Guitar.Evaluate(pose, 0);
            pose.Face = null;
        },
    };

    /// <summary>Animation clip in which the character lies in bed, on its back and with its face towards the camera.</summary>
    public static readonly Clip LyingInBed = Clip.Loop("LyingInBed", seconds: 4, static (pose, t) =>
    {
        FigureClips.Sleeping.Evaluate(pose, t);
        pose.Move(Root, y: .3f);
        pose.Rotate(Head, y: 36);
    });

    public static readonly Clip Jumping = Clip.Once("CouchJump", seconds: .8f, static (pose, t) => PoseFlight(pose, t, spread: .25f));
    public static readonly Clip StarJump = Clip.Once("StarJump", seconds: .8f, static (pose, t) => PoseFlight(pose, t, spread: 1));

    public static readonly Clip SpinJump = Clip.Once("SpinJump", seconds: .8f, static (pose, t) =>
    {
        PoseFlight(pose, t, spread: .45f);
        pose.Rotate(Root, y: 360 * InterpolateKeys(t, (.05f, 0), (.7f, 1)));
    });

    public static readonly Clip Backflip = Clip.Once("Backflip", seconds: .8f, static (pose, t) => PoseFlip(pose, t));

    /// <summary>Animation clip in which the character leans back in the saddle of the rocking horse, and then does a backflip.</summary>
    public static readonly Clip HorseBackflip = Clip.Once("HorseBackflip", seconds: 1.3f, static (pose, t) =>
    {
        if (t < .45f) RockingClips.Back.Evaluate(pose, t);
        else PoseFlip(pose, (t - .45f) * 1.25f);
    });

    /// <summary>Animation clip in which the character wobbles after the last jump and comes to rest.</summary>
    public static readonly Clip Wobbling = Clip.Once("Wobbling", seconds: .8f, static (pose, t) =>
    {
        float strength = InterpolateKeys(t, (0, 0), (.08f, 1), (.8f, 0));
        pose.Squash(Body, .16f * DampedOscillation(t));
        pose.Rotate(Body, z: 14 * SineWave(t, 3) * strength);
        pose.Rotate(Head, z: 14 * SineWave(t, 3, phase: -.15f) * strength);
        pose.RotatePair(ArmRight, z: 50 * strength);
        pose.Face = Face.Laughing;
    });

    public static readonly Clip Booped = Clip.Loop("Booped", seconds: .5f, static (pose, t) =>
    {
        PlaygroundClips.Sliding.Evaluate(pose, 2 * t);
        pose.RotatePair(ArmRight, x: 50 * SineWave(t, 4));
        pose.Face = Face.Surprised;
    });

    /// <summary>Animation clip in which the character falls towards the couch or the bed, with raised arms and bent legs.</summary>
    public static readonly Clip Diving = Clip.Loop("Diving", seconds: .5f, static (pose, t) =>
    {
        pose.RotatePair(ArmRight, z: 105 + 10 * SineWave(t, 4));
        pose.RotatePair(LegRight, x: -35, z: 14);
        pose.Rotate(Head, x: 12);
        pose.Face = Face.Excited;
    });

    /// <summary>Animation clip in which the character sits on the couch and fidgets.</summary>
    public static readonly Clip Jiggling = Clip.Loop("Jiggling", seconds: 4, static (pose, t) =>
    {
        SeatedClips.Sitting.Evaluate(pose, t);
        pose.Squash(Body, .05f * SineWave(t, 2.5f) * Arc(t, 0, 2));
        pose.Rotate(LegRight, x: 16 * SineWave(t, 1.25f));
        pose.Rotate(LegLeft, x: -16 * SineWave(t, 1.25f));
    }) with { LeavesHeadFree = true };

    public static readonly Clip Trembling = Clip.Loop("Trembling", seconds: .5f, static (pose, t) =>
    {
        pose.Rotate(Body, z: 3 * SineWave(t, 10));
        pose.RotatePair(ArmRight, x: -80, y: -20);
        pose.RotatePair(ElbowRight, x: -50);
        pose.Face = Face.Surprised;
    });

    /// <summary>
    /// Idle animation of a hungry character, who rubs their belly, sniffs on tiptoe, and hops from one foot to the other.
    /// </summary>
    public static readonly Clip Peckish = Clip.Loop("Peckish", seconds: 8, static (pose, t) =>
    {
        float rub = InterpolateKeys(t, (0, 0), (.3f, 1), (2.2f, 1), (2.6f, 0));
        float sniff = InterpolateKeys(t, (3, 0), (3.4f, 1), (4.6f, 1), (5, 0));
        float jig = InterpolateKeys(t, (5.2f, 0), (5.5f, 1), (7.5f, 1), (8, 0));
        float step = SineWave(t, 1.5f) * jig;
        FigureClips.Idling.Evaluate(pose, t % 4);
        pose.Rotate(ArmRight, x: (-52 + 12 * SineWave(t, 2)) * rub, y: (-38 + 12 * SineWave(t, 2, phase: .25f)) * rub);
        pose.Rotate(ElbowRight, x: -45 * rub);
        pose.Rotate(Root, y: 35 * sniff);
        pose.Squash(Root, (-.09f + .02f * SineWave(t, 4)) * sniff);
        pose.RotatePair(ArmRight, x: 30 * sniff, z: 45 * jig);
        pose.Move(Root, y: .1f * MathF.Abs(step));
        pose.Rotate(Hips, z: 9 * step);
        pose.Rotate(LegRight, z: 22 * MathF.Max(step, 0));
        pose.Rotate(LegLeft, z: 22 * MathF.Min(step, 0));
        pose.Rotate(Head, x: -16 * sniff, z: 8 * rub - 7 * step);
        if (sniff > .5f) pose.Face = Face.Pleased;
        else pose.Face = jig > .5f ? Face.Singing : null;
    }) with { LeavesHeadFree = true };

    /// <summary>Creates an animation clip in which a character cheers on a chair, leaning out to one side.</summary>
    /// <param name="side">1 for the character's right, -1 for its left.</param>
    public static Clip CreateHappyAtTable(float side) => Clip.Once("Happy", FeelingClips.Skipping.Length, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1), (1.3f, 1), (1.6f, 0));
        FeelingClips.Skipping.Evaluate(pose, t);
        pose.Rotate(Body, y: 16 * side * amount);
        pose.Rotate(Head, y: 20 * side * amount);
    }).Seated();

    public static readonly Clip TailSwish = Clip.Once("TailSwish", seconds: .8f, static (pose, t) =>
    {
        pose.Rotate(Tail, y: 40 * SineWave(t, 5) * Arc(t, 0, .8f));
        pose.Rotate(Hips, y: 6 * SineWave(t, 5) * Arc(t, 0, .8f));
    });

    /// <summary>Returns the face of a character who reads aloud, with a short pause every two seconds.</summary>
    static Face GetReadingFace(float t)
    {
        bool isPausing = t % 2 > 1.6f;
        bool isMouthOpen = t % .4f < .22f;
        if (isPausing) return Face.Pleased;
        return isMouthOpen ? Face.Singing : Face.Smiling;
    }

    static float FadeInAndOut(float t, float seconds, float fadeSeconds) =>
        InterpolateKeys(t, (0, 0), (fadeSeconds, 1), (seconds - fadeSeconds, 1), (seconds, 0));

    static void PoseFlight(Pose pose, float t, float spread)
    {
        float air = InterpolateKeys(t, (.03f, 0), (.25f, 1), (.55f, 1), (.8f, 0));
        pose.Squash(Root, .25f * InterpolateKeys(t, (0, 1), (.12f, -.3f), (.4f, 0)));
        pose.RotatePair(ArmRight, z: (85 + 35 * spread) * air);
        pose.RotatePair(LegRight, z: 48 * spread * air);
        pose.Rotate(Head, x: -10 * air);
        pose.Face = spread > .9f ? Face.Laughing : Face.Excited;
    }

    static void PoseFlip(Pose pose, float t)
    {
        float tuck = Arc(t, .05f, .7f);
        PoseFlight(pose, t, spread: 0);
        pose.Move(Hips, y: 1.6f * tuck);
        pose.Rotate(Hips, x: -360 * InterpolateKeys(t, (.05f, 0), (.68f, 1)));
        pose.RotatePair(LegRight, x: -70 * tuck);
    }
}
