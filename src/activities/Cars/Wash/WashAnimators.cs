using static Toybox.AnimatorState;
using static Toybox.Joint;

namespace Mobbi.Cars;

/// <summary>Animator controllers for the car wash attendant with his hose.</summary>
static class WashAnimators
{
    /// <summary>
    /// Animation clip with poses for the arm that holds the hose. The clip time sets the arm's direction: 0 points down, 0.65 is level, and
    /// 1 points steeply upwards.
    /// </summary>
    static readonly Clip liftingHose =
        Clip.Once("LiftingHose", seconds: 1, static (pose, lift) => pose.Rotate(ArmRight, x: -15 - 115 * lift, y: -30));

    public static readonly AnimatorController Attendant = AnimalControllers.Person
        .With(new AnimatorLayer("Hose arm", Else(liftingHose) with { TimeParameter = "armLift" })
        {
            Joints = [ArmRight, ElbowRight, HandRight],
        });
}
