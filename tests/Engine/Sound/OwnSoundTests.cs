namespace Toybox.Engine.Tests;

public sealed class OwnSoundTests
{
    public OwnSoundTests() => TestSoundLibrary.Install();

    [Theory]
    [InlineData("tone", "Toy", true)]
    [InlineData("tone", "Controller", true)]
    [InlineData("tone", "Passer-by", false)]
    [InlineData("prompt", "Toy", true)]
    [InlineData("prompt", "Controller", false)]
    [InlineData("step", "Toy", false)]
    public void Object_has_started_its_own_sounds_and_those_of_its_controller_but_no_steps_or_prompts(
        string sound, string source, bool isOwnSound)
    {
        var toy = new SceneObject(name: "Toy").Add<ModelRenderer>().Transform;
        double start = Sound.Now;

        Sound.Play(sound, CreateSource(source, toy));

        Assert.Equal(isOwnSound, Sound.HasStartedSince(toy, start));

        static Transform CreateSource(string kind, Transform toy) => kind switch
        {
            "Toy" => toy,
            "Passer-by" => new SceneObject(kind).Add<ModelRenderer>().Transform,
            _ => new SceneObject(kind).Transform,
        };
    }
}
