using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

/// <summary>Empty test scene with a camera.</summary>
sealed class Meadow : Scene
{
    /// <summary>Starts the world with this scene.</summary>
    public static void Open()
    {
        World.Start();
        Scenes.Open(new Meadow());
    }

    public static Animator AddFigure() => Toy.Person(Characters.Leo).Instantiate().Get<Animator>()!;

    protected override void Build() => Add<Camera>(new(0, 2, -12)).IsMain = true;
}
