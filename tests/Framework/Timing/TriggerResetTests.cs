using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TriggerResetTests : TimedActionTestBase
{
    readonly Animator animator;

    public TriggerResetTests()
    {
        var controller = new AnimatorController("Test") { Triggers = ["Jump", "Wave"] };
        animator = new SceneObject(name: "Figure").Add<Animator>(animator => animator.Controller = controller);
    }

    [Fact]
    public void Parameter_is_found_by_its_exact_name()
    {
        Assert.True(Utils.HasParameter("Jump", animator));
        Assert.True(Utils.HasParameter(Animator.Hash("Wave"), animator));
        Assert.False(Utils.HasParameter("jump", animator));
    }

    [Fact]
    public void Trigger_is_reset_after_its_delay()
    {
        animator.SetTrigger("Jump");
        actor.RunCoroutine(Utils.ResetTrigger(animator, "Jump", delay: .5f));

        World.Simulate(.4f);
        Assert.True(animator.GetBool("Jump"));

        World.Simulate(.1f);
        Assert.False(animator.GetBool("Jump"));
    }

    [Fact]
    public void Trigger_without_a_delay_is_reset_without_affecting_others()
    {
        animator.SetTrigger("Jump");
        animator.SetTrigger("Wave");

        actor.RunCoroutine(Utils.ResetTrigger(animator, Animator.Hash("Wave"), delay: 0));
        World.Simulate(.4f);

        Assert.True(animator.GetBool("Jump"));
        Assert.False(animator.GetBool("Wave"));
    }
}
