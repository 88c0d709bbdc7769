using static Toybox.AnimatorState;
using static Toybox.Joint;

namespace Mobbi.Cars;

/// <summary>Animator controllers of the car wash attendant with his hose.</summary>
static class WashAnimators
{
    /// <summary>
    /// Animation clip with the poses of the arm that holds the hose. The time in the clip determines the direction of the arm: at 0 it
    /// points down, at 0.65 it is level, and at 1 it points steeply upward.
    /// </summary>
    static readonly Clip liftingHose =
        Clip.Once("LiftingHose", seconds: 1, static (pose, lift) => pose.Rotate(ArmRight, x: -15 - 115 * lift, y: -30));

    public static readonly AnimatorController Attendant = AnimalControllers.Person
        .With(new AnimatorLayer("Hose arm", Else(liftingHose) with { TimeParameter = "armLift" })
        {
            Joints = [ArmRight, ElbowRight, HandRight],
        });
}
