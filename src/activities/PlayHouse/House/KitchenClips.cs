using static Toybox.Curves;

namespace Mobbi.PlayHouse;

using static Joint;
using static JointPair;

/// <summary>Animation clips for the family in the kitchen, such as stirring, washing up and being hungry.</summary>
static class KitchenClips
{
    /// <summary>Duration of the stirring and washing-up clips, in seconds.</summary>
    const float WorkSeconds = 3;

    /// <summary>Angle by which a character turns away from the camera to face the worktop, in degrees.</summary>
    const float WorktopAngle = 62;

    /// <summary>Animation clip of a character singing while stirring a pot.</summary>
    public static readonly Clip Stirring = Clip.Once("Stirring", WorkSeconds, static (pose, t) =>
    {
        float amount = FadeInAndOut(t);
        pose.Rotate(Root, y: WorktopAngle * amount);
        pose.Rotate(ArmRight, x: (-100 + 12 * SineWave(t, 2)) * amount, y: 18 * SineWave(t, 2, phase: .25f) * amount);
        pose.Rotate(ElbowRight, x: (-18 - 14 * SineWave(t, 2)) * amount);
        pose.Rotate(ArmLeft, z: -28 * amount);
        pose.Rotate(Hips, z: 5 * SineWave(t, 1) * amount);
        pose.Rotate(Head, x: 6 * amount, y: 48 * amount, z: 7 * SineWave(t, 1, phase: -.1f) * amount);
        pose.Face = Face.Singing;
    });

    /// <summary>Animation clip of a character singing while washing up with both hands.</summary>
    public static readonly Clip WashingUp = Clip.Once("WashingUp", WorkSeconds, static (pose, t) =>
    {
        float amount = FadeInAndOut(t);
        float scrub = SineWave(t, 3) * amount;
        pose.Rotate(Root, y: WorktopAngle * amount);
        pose.Rotate(Body, x: 8 * amount, y: 6 * scrub);
        pose.Rotate(ArmRight, x: -84 * amount + 16 * scrub, y: -14 * amount);
        pose.Rotate(ArmLeft, x: -84 * amount - 16 * scrub, y: 14 * amount);
        pose.Rotate(Hips, z: 6 * SineWave(t, 1.5f) * amount);
        pose.Rotate(Head, y: 48 * amount, z: 6 * SineWave(t, 1.5f, phase: -.1f) * amount);
        pose.Face = Face.Singing;
    });

    static float FadeInAndOut(float t)
    {
        const float FadeSeconds = .25f;
        return InterpolateKeys(t, (0, 0), (FadeSeconds, 1), (WorkSeconds - FadeSeconds, 1), (WorkSeconds, 0));
    }

    /// <summary>Idle animation of a hungry character, who rubs their belly, sniffs on tiptoe and hops from one foot to the other.</summary>
    public static readonly Clip Peckish = Clip.Loop("Peckish", seconds: 8, static (pose, t) =>
    {
        float rub = InterpolateKeys(t, (0, 0), (.3f, 1), (2.2f, 1), (2.6f, 0));
        float sniff = InterpolateKeys(t, (3, 0), (3.4f, 1), (4.6f, 1), (5, 0));
        float jig = InterpolateKeys(t, (5.2f, 0), (5.5f, 1), (7.5f, 1), (8, 0));
        FigureClips.Idling.Evaluate(pose, t % 4);
        RubBelly(pose, t, rub);
        SniffOnTiptoe(pose, t, sniff);
        HopFromFootToFoot(pose, t, jig);
        if (sniff > .5f) pose.Face = Face.Pleased;
        else pose.Face = jig > .5f ? Face.Singing : null;
    }) with { LeavesHeadFree = true };

    static void RubBelly(Pose pose, float t, float amount)
    {
        pose.Rotate(ArmRight, x: (-52 + 12 * SineWave(t, 2)) * amount, y: (-38 + 12 * SineWave(t, 2, phase: .25f)) * amount);
        pose.Rotate(ElbowRight, x: -45 * amount);
        pose.Rotate(Head, z: 8 * amount);
    }

    static void SniffOnTiptoe(Pose pose, float t, float amount)
    {
        pose.Rotate(Root, y: 35 * amount);
        pose.Squash(Root, (-.09f + .02f * SineWave(t, 4)) * amount);
        pose.RotatePair(Arms, x: 30 * amount);
        pose.Rotate(Head, x: -16 * amount);
    }

    static void HopFromFootToFoot(Pose pose, float t, float amount)
    {
        float step = SineWave(t, 1.5f) * amount;
        pose.RotatePair(Arms, z: 45 * amount);
        pose.Move(Root, y: .1f * MathF.Abs(step));
        pose.Rotate(Hips, z: 9 * step);
        pose.Rotate(LegRight, z: 22 * MathF.Max(step, 0));
        pose.Rotate(LegLeft, z: 22 * MathF.Min(step, 0));
        pose.Rotate(Head, z: -7 * step);
    }

    /// <summary>Creates an animation clip of a character cheering on a chair while leaning to one side.</summary>
    /// <param name="side">1 for the character's right, -1 for their left.</param>
    public static Clip CreateHappyAtTable(float side) => Clip.Once("Happy", FeelingClips.Happy.Length, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1), (1.3f, 1), (1.6f, 0));
        FeelingClips.Happy.Evaluate(pose, t);
        pose.Rotate(Body, y: 16 * side * amount);
        pose.Rotate(Head, y: 20 * side * amount);
    }).Seated();
}
