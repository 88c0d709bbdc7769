namespace Toybox.Engine.Tests;

public sealed class AnimatorLayerTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Layer_replaces_only_the_pose_of_its_own_joints()
    {
        animator.SetFloat("Lift", .5f);
        World.Step();
        Assert.Equal(0, animator.Require(Joint.ArmLeft).LocalEulerAngles.Z, .1f);

        animator.SetLayerWeight(1, 1);
        animator.SetTrigger("Wave");
        World.Simulate(.3f);
        Assert.Equal(50, animator.Require(Joint.ArmLeft).LocalEulerAngles.Z, .1f);
        Assert.Equal(90, animator.Require(Joint.ArmRight).LocalEulerAngles.Z, .1f);
        Assert.Equal(0, animator.Require(Joint.Body).LocalPosition.Z);
    }

    [Fact]
    public void Additive_layer_changes_the_pose_only_during_its_clip()
    {
        animator.SetTrigger("Blink");
        World.Step();
        Assert.Equal(.5f, animator.Require(Joint.EyeRight).LocalScale.Y);

        World.Simulate(.5f);
        Assert.Equal(1, animator.Require(Joint.EyeRight).LocalScale.Y);
    }
}
