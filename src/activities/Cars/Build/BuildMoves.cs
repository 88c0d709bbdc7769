using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Timing;

namespace Mobbi.Cars;

/// <summary>How customers move.</summary>
static class BuildMoves
{
    /// <summary>Hands together at the cheek, and up on tiptoe: what a car.</summary>
    static readonly Clip marvelling = Clip.Once("Marvelling", 2.4f, static (pose, t) =>
    {
        float on = Keys(t, 0, 0, .3f, 1.1f, .45f, 1, 2, 1, 2.4f, 0), sway = on * Swing(t, .9f);
        pose.Turn(ArmRight, x: -74 * on, z: -26 * on);
        pose.Turn(ArmLeft, x: -74 * on, z: 26 * on);
        pose.Turn(Joint.Body, x: -6 * on, z: 5 * sway);
        pose.Turn(Head, z: -13 * on - 4 * sway);
        pose.Squash(Joint.Body, -.05f * on - .03f * MathF.Abs(Swing(t, 1.8f)) * on);
    });

    public static readonly AnimatorController Customer = AnimalMoves.Person
        .Spelt("Sitting = Sit", "impatient1 = Impatient1", "impatient2 = Impatient2", "impatient3 = Impatient3")
        .With("Customer", On("Impressed", marvelling, called: "Impressed") with { Until = "isDragged | isInAir | walkSpeed > .3" });
}
