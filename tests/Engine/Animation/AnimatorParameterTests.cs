using static Toybox.AnimatorState;
using static Toybox.Engine.Tests.ToyAnimations;

namespace Toybox.Engine.Tests;

public sealed class AnimatorParameterTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Unknown_parameters_are_logged_once_and_ignored()
    {
        var log = new LogRecorder();
        animator.SetBool("Qrst", true);
        animator.SetBool("Qrst", true);
        Assert.False(animator.GetBool("Qrst"));

        animator.SetFloat(12345, 1);

        Assert.Equal(2, log.Lines.Count);
        Assert.True(animator.HasParameter("Speed"));
        Assert.False(animator.HasParameter("Qrst"));
    }

    [Fact]
    public void Parameter_can_have_an_initial_value() => Assert.Equal(3, animator.GetInt("Count"));

    [Fact]
    public void New_controller_keeps_the_values_of_common_parameters()
    {
        animator.SetFloat("Speed", 1);
        animator.SetBool("IsSitting", true);
        World.Simulate(1);

        var dive = While("IsDiving, Depth > 2", rest);
        var floating = While("IsSitting", fall, name: "Floating");
        animator.Controller = controller.With("Swimmer", dive, floating);
        Assert.True(animator.HasParameter("IsDiving"));
        Assert.True(animator.HasParameter("Depth"));

        World.Step();
        Assert.True(animator.IsInState("Floating"));
        Assert.Equal(1, animator.GetFloat("Speed"));
        Assert.InRange(animator.Require(Joint.Body).LocalPosition.Y, 0, 1);

        World.Simulate(.5f);
        Assert.Equal(5, animator.Require(Joint.Body).LocalPosition.Y);
    }
}
