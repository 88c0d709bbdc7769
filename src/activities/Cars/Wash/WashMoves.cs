using static Toybox.AnimatorState;
using static Toybox.Joint;

namespace Mobbi.Cars;

/// <summary>How the attendant carries his hose.</summary>
static class WashMoves
{
    /// <summary>Its time is how far the arm is lifted: 0 hangs, .65 is level, 1 is steep.</summary>
    static readonly Clip liftingHose = Clip.Once("LiftingHose", 1, static (pose, lift) => pose.Turn(ArmRight, x: -15 - 115 * lift, y: -30));

    public static readonly AnimatorController Attendant = AnimalMoves.Person
        .With(new AnimatorLayer("Hose arm", Else(liftingHose) with { TimeParameter = "armLift" })
        {
            Joints = [ArmRight, ElbowRight, HandRight],
        });
}
