namespace Toybox.Engine.Tests;

public sealed class FootstepTests
{
    public FootstepTests() => TestSoundLibrary.Install();

    sealed class Toy : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) { }
    }

    [Fact]
    public void Only_the_last_touched_character_has_loud_steps()
    {
        new SceneObject(name: "Camera").Add<Camera>().Transform.Position = new(0, 0, -10);
        SceneObject touched = new(name: "Touched");
        SceneObject other = new(name: "Other");
        touched.Add<BoxCollider>();
        touched.Add<Toy>();
        World.Step();

        Pointers.Press(0, new(Screen.Width / 2, Screen.Height / 2));
        World.Step();
        Pointers.Release(0);
        World.Simulate(1);
        Assert.Equal(1, PlayStep(touched));
        Assert.Equal(.4f, PlayStep(other));

        World.Simulate(40);
        Assert.Equal(.14f, PlayStep(touched), .001f);

        static float PlayStep(SceneObject character) => Sound.Play($"step {character.Name}", character.Transform)!.CurrentGain;
    }
}
