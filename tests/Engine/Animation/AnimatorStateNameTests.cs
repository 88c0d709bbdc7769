namespace Toybox.Engine.Tests;

public sealed class AnimatorStateNameTests
{
    readonly Animator animator = AnimatedToy.Create();

    [Fact]
    public void Play_starts_the_state_with_the_given_name()
    {
        var log = new LogRecorder();

        animator.Play("Waving");

        Assert.True(animator.IsInState("Waving"));
        Assert.Empty(log.Lines);
    }

    [Theory]
    [InlineData("ani_Sitting_Wave_Happily", "Sitting-Waving")]
    [InlineData("Zzxq", "Resting")]
    public void Play_replaces_an_unknown_state_by_the_most_similar_one_and_logs_it(string name, string expectedState)
    {
        var log = new LogRecorder();

        animator.Play(name);

        Assert.True(animator.IsInState(expectedState));
        Assert.Single(log.Lines);
    }

    [Fact]
    public void State_can_start_in_the_middle_of_its_clip()
    {
        animator.Play("Waving", startProgress: .5f);
        World.Step();

        Assert.True(animator.IsInState("Waving"));
        Assert.True(animator.GetProgress() > .5f);
    }

    [Fact]
    public void Unknown_trigger_plays_a_similar_fallback_clip_and_is_logged_once()
    {
        var log = new LogRecorder();

        animator.SetTrigger("IsDancing");
        animator.SetTrigger("IsDancing");

        Assert.True(animator.IsInState("Dancing"));
        Assert.Single(log.Lines);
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
