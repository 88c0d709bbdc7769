using static Toybox.AnimatorState;
using static Toybox.Engine.Tests.ToyAnimations;

namespace Toybox.Engine.Tests;

public sealed class AnimatorParameterTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Unknown_parameter_is_ignored()
    {
        animator.SetBool("Unknown", true);

        Assert.False(animator.GetBool("Unknown"));
        Assert.False(animator.HasParameter("Unknown"));
        Assert.True(animator.HasParameter("Speed"));
    }

    [Fact]
    public void Each_unknown_parameter_is_logged_once()
    {
        const int UnknownHash = 12345;
        var log = new LogRecorder();

        animator.SetBool("Unknown", true);
        animator.SetBool("Unknown", true);
        animator.GetBool("Unknown");
        Assert.Single(log.Lines);

        animator.SetFloat(UnknownHash, 1);
        Assert.Equal(2, log.Lines.Count);
    }

    [Fact]
    public void Parameter_can_have_an_initial_value() => Assert.Equal(3, animator.GetInt("Count"));

    [Fact]
    public void Conditions_of_a_state_declare_their_parameters()
    {
        SwitchToSwimmer();

        Assert.True(animator.HasParameter("IsDiving"));
        Assert.True(animator.HasParameter("Depth"));
    }

    [Fact]
    public void New_controller_keeps_the_values_of_common_parameters()
    {
        SitDown();

        SwitchToSwimmer();
        World.Step();

        Assert.Equal(1, animator.GetFloat("Speed"));
        Assert.True(animator.IsInState("Floating"));
    }

    [Fact]
    public void Pose_is_blended_into_that_of_a_new_controller()
    {
        var body = animator.Require(Joint.Body);
        SitDown();

        SwitchToSwimmer();
        World.Step();
        Assert.InRange(body.LocalPosition.Y, 0, 1);

        World.Simulate(.5f);
        Assert.Equal(5, body.LocalPosition.Y);
    }

    void SitDown()
    {
        animator.SetFloat("Speed", 1);
        animator.SetBool("IsSitting", true);
        World.Simulate(1);
    }

    /// <summary>Switches to an animator controller that makes a sitting toy float at a height of 5.</summary>
    void SwitchToSwimmer()
    {
        var diving = While("IsDiving, Depth > 2", rest);
        var floating = While("IsSitting", fall, name: "Floating");
        animator.Controller = controller.With("Swimmer", diving, floating);
    }
}
