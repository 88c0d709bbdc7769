namespace Toybox.Engine.Tests;

public sealed class AnimatorStateNameTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Play_finds_the_state_with_the_most_similar_name()
    {
        var log = new LogRecorder();

        animator.Play("Waving", startProgress: .5f);
        World.Step();
        Assert.True(animator.IsInState("Waving"));
        Assert.True(animator.GetProgress() > .5f);

        animator.Play("ani_Sitting_Wave_Happily");
        Assert.True(animator.IsInState("Sitting-Waving"));

        // "Dancing" is one of the controller's fallback clips. The second call does not log the wrong name again.
        animator.SetTrigger("IsDancing");
        animator.SetTrigger("IsDancing");
        Assert.True(animator.IsInState("Dancing"));

        animator.Play("Zzxq");
        Assert.True(animator.IsInState("Dancing"));

        Assert.Equal(3, log.Lines.Count);
    }

    [Fact]
    public void Clip_information_is_available_without_playing()
    {
        Assert.Equal(new("Waving", Animator.Hash("Waving"), 0, .5f, 1, Loops: false), animator.GetStateInfo("Waving"));
        Assert.Equal(default, animator.GetStateInfo("Waving", layer: 1));
        Assert.Equal(["Falling", "Sitting-Waving", "Waving", "Walking", "Resting", "Lifting", "Blinking"],
            ToyAnimations.controller.States.Select(static state => state.Name));
    }
}
