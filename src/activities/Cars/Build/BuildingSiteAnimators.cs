using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.Cars;

/// <summary>Animator controllers of the workshop's customers and mechanic.</summary>
static class BuildingSiteAnimators
{
    /// <summary>Animation clip of a customer admiring a car, on tiptoe with their hands to their cheek.</summary>
    static readonly Clip marvelling = Clip.Once("Marvelling", seconds: 2.4f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.3f, 1.1f), (.45f, 1), (2, 1), (2.4f, 0));
        float sway = amount * SineWave(t, .9f);
        float tiptoe = MathF.Abs(SineWave(t, 1.8f));
        PutHandsToCheek(pose, amount);
        pose.Rotate(Body, x: -6 * amount, z: 5 * sway);
        pose.Rotate(Head, z: -13 * amount - 4 * sway);
        pose.Squash(Body, -.05f * amount - .03f * tiptoe * amount);
    });

    /// <summary>Animation clip of three hammer strikes, followed by a look at the result.</summary>
    static readonly Clip hammering = Clip.Loop("Hammering", seconds: 3.6f, static (pose, t) =>
    {
        const float StrikeDuration = .7f;
        const float LastStrikeEnd = 2.1f;
        float lift = t < LastStrikeEnd ? InterpolateKeys(t % StrikeDuration, (0, 0), (.3f, 1), (.42f, -.25f), (.55f, 0)) : 0;
        float look = InterpolateKeys(t, (2.2f, 0), (2.5f, 1), (3.3f, 1), (3.6f, 0));
        HoldHammer(pose, lift);
        pose.Rotate(Body, x: 12 - 12 * lift - 6 * look);
        pose.Rotate(Head, x: 6 - 8 * lift, z: 15 * look);
        pose.Squash(Root, -.05f * lift);
        pose.Face = look > .5f ? Face.Pleased : null;
    });

    public static readonly AnimatorController Mechanic = AnimalControllers.Person.With("Mechanic",
        WhenTriggered("Wave", WavingClips.Waving, name: "Wave"),
        While("walkSpeed < .01", hammering));

    public static readonly AnimatorController Customer = AnimalControllers.Person
        .WithAliases("Sitting = Sit", "impatient1 = Impatient1", "impatient2 = Impatient2", "impatient3 = Impatient3")
        .With("Customer",
            WhenTriggered("Impressed", marvelling, name: "Impressed") with { ExitCondition = "isDragged | isInAir | walkSpeed > .3" });

    static void PutHandsToCheek(Pose pose, float amount)
    {
        pose.Rotate(ArmRight, x: -74 * amount, z: -26 * amount);
        pose.Rotate(ArmLeft, x: -74 * amount, z: 26 * amount);
    }

    /// <summary>Poses the mechanic's arms: the right hand swings the hammer, and the left hand holds the workpiece.</summary>
    /// <param name="lift">Height of the hammer, from 0 at the workpiece to 1 at the top of the swing.</param>
    static void HoldHammer(Pose pose, float lift)
    {
        pose.Rotate(ArmRight, x: -62 - 66 * lift);
        pose.Rotate(ElbowRight, x: -30 - 16 * lift);
        pose.Rotate(ArmLeft, x: -46, y: 12);
    }
}
