namespace Toybox.Engine.Tests;

public sealed class StateSoundsTests
{
    public StateSoundsTests() => TestSoundLibrary.Install();

    [Fact]
    public void Animation_states_have_sounds()
    {
        var walk = AnimatorState.Else(Clip.Loop("Walk", seconds: 1, static (_, _) => { }));
        var hop = AnimatorState.WhenTriggered("Hop", Clip.Once("Hop", seconds: .5f, static (_, _) => { }));
        var animator = new SceneObject(name: "Toy", isActive: false).Add<Animator>();
        animator.Controller = new("Toy", new AnimatorLayer("All", hop, walk)) { Triggers = ["Hop"] };
        animator.Add<StateSounds>()
            .SetStateSounds("Walk", during: "steps_loop")
            .SetStateSounds("Hop", enter: "tone_0.1", exit: "tone_0.2");

        animator.Object.IsActive = true;
        World.Simulate(.1f);
        Assert.True(Sound.IsPlaying("steps_loop", animator.Transform));

        animator.SetTrigger("Hop");
        World.Simulate(.05f);
        Assert.False(Sound.IsPlaying("steps_loop"));
        Assert.True(Sound.IsPlaying("tone_0.1"));

        World.Simulate(.6f);
        Assert.True(Sound.IsPlaying("steps_loop"));
        Assert.True(Sound.IsPlaying("tone_0.2"));

        animator.Object.IsActive = false;
        Assert.False(Sound.IsPlaying("steps_loop"));
    }
}
