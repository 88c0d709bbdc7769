namespace Toybox.Engine.Tests;

public sealed class OwnSoundTests
{
    readonly Transform toy;

    public OwnSoundTests()
    {
        TestSoundLibrary.Install();
        toy = AddVisibleObject("Toy");
    }

    [Theory]
    [InlineData("tone")]
    [InlineData("prompt")]
    public void Sound_that_an_object_plays_is_its_own(string sound) => Assert.True(HasStartedWhenPlayedBy(toy, sound));

    [Fact]
    public void Step_is_no_sound_of_its_own() => Assert.False(HasStartedWhenPlayedBy(toy, "step"));

    [Fact]
    public void Sound_of_an_invisible_controller_belongs_to_the_object() =>
        Assert.True(HasStartedWhenPlayedBy(new SceneObject(name: "Controller").Transform, "tone"));

    [Fact]
    public void Prompt_of_an_invisible_controller_does_not_belong_to_the_object() =>
        Assert.False(HasStartedWhenPlayedBy(new SceneObject(name: "Controller").Transform, "prompt"));

    [Fact]
    public void Sound_of_another_visible_object_does_not_belong_to_the_object() =>
        Assert.False(HasStartedWhenPlayedBy(AddVisibleObject("Passer-by"), "tone"));

    static Transform AddVisibleObject(string name) => new SceneObject(name).Add<ModelRenderer>().Transform;

    // Plays a sound at a source, and returns whether it is attributed to the toy.
    bool HasStartedWhenPlayedBy(Transform source, string sound)
    {
        double start = Sound.Now;
        Sound.Play(sound, source);
        return Sound.HasStartedSince(toy, start);
    }
}
