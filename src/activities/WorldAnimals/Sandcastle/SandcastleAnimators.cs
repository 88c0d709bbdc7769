using static Toybox.Joint;

namespace Mobbi.WorldAnimals;

/// <summary>Animator controllers of the bucket and the boy at the sandcastle.</summary>
static class SandcastleAnimators
{
    public static readonly AnimatorController Bucket = new AnimatorController("Bucket").With(
        new AnimatorLayer("All",
            WhenTriggered("Shake", ObjectClips.Shake with { Events = [(.05f, "Rattle")] }),
            Else(ObjectClips.Resting)));

    static readonly Clip pointing = Clip.Loop("Pointing", seconds: 2, static (pose, t) =>
    {
        // The arm points sideways, because the boy's head would cover an arm in front of him.
        pose.Rotate(ArmRight, z: 86);
        pose.ReachOut(ArmRight, amount: 2);
        pose.Rotate(ElbowRight, x: 3 * Curves.SineWave(t, 1));
    });

    public static readonly AnimatorController Boy = WithPointingArm(AnimalControllers.Person
        .WithAliases("HoldingBlock = isHoldingItem", "PlaceBlock = PutDownItem"));

    /// <summary>Adds an animator layer in which the boy points with his right arm. The weight of the layer is 0 by default.</summary>
    static AnimatorController WithPointingArm(AnimatorController controller)
    {
        var pointingArm = new AnimatorLayer("Pointing arm", Else(pointing)) { Joints = ArmClips.Right, Weight = 0 };
        return controller with { Name = "Boy", Layers = [controller.Layers[0], pointingArm, .. controller.Layers.Skip(2)] };
    }
}
