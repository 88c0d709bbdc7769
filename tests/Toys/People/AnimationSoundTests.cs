using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class AnimationSoundTests
{
    readonly FigureSounds sounds = new();

    [Theory]
    [InlineData(null, "Laugh", "LaughterSounds.Laugh")]
    [InlineData(null, "Wave", "GreetingSounds.Hello")]
    [InlineData(null, "Fret", "ComplaintSounds.UhOh")]
    [InlineData(null, "Fart", "ExclamationSounds.Effort BodySounds.Fart")]
    [InlineData(null, "Hop", "BounceSounds.Jump CollisionSounds.Land")]
    [InlineData(null, "Eat", "EatingSounds.Munch EatingSounds.Munch ExclamationSounds.Yum")]
    [InlineData(null, "CelebrateInTrain", "ExclamationSounds.Whee")]
    [InlineData(null, "WakeUp", "ExclamationSounds.Startled")]
    [InlineData("white pug", "Laugh", "DogSounds.Dog")]
    [InlineData("hen", "Wave", "ChickenSounds.Chicken")]
    public void Animation_has_a_sound_only_if_the_figure_is_on_the_screen(string? species, string trigger, string recipes)
    {
        var toy = FigureSounds.CreateToy(species);
        foreach (var figure in new[] { FigureSounds.AddFigure(toy, x: 30), FigureSounds.AddFigure(toy) })
        {
            var animator = figure.Get<Animator>()!;
            animator.SetBool("IsIdle", false);
            animator.SetTrigger(trigger);
            World.Simulate(3);
        }
        Assert.Equal(recipes, string.Join(' ', sounds.playedRecipes));
    }

    [Fact]
    public void Steps_are_audible_while_a_figure_walks()
    {
        var target = new SceneObject(name: "Goal").Transform;
        target.Position = new(3, 0, 0);
        var leo = FigureSounds.AddFigure(Toy.Person(Characters.Leo), x: -3);

        leo.Seek(target, stoppingDistance: .3f);
        World.Simulate(8);
        Assert.InRange(sounds.playedRecipes.Count(recipe => recipe == "CollisionSounds.Step"), 3, 20);

        sounds.playedRecipes.Clear();
        World.Simulate(3);
        Assert.Empty(sounds.playedRecipes);
    }
}
