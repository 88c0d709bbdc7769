using Mobbi;
using Mobbi.Tottle.States;
using Toybox.Toys.Faces;
using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class GreetingSoundTests
{
    readonly FigureSounds sounds = new();

    [Theory]
    [InlineData(null, "GreetingSounds.Hello")]
    [InlineData("white pug", "DogSounds.Dog")]
    public void Figure_greets_with_its_voice(string? species, string recipe)
    {
        var figure = FigureSounds.AddFigure(FigureSounds.CreateToy(species));

        figure.Require<IGreeter>().Greet();
        World.Simulate(.1f);

        Assert.Equal([recipe], sounds.playedRecipes);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("white pug")]
    public void Sleeping_figure_greets_with_a_snore(string? species)
    {
        var figure = FigureSounds.AddFigure(FigureSounds.CreateToy(species));
        figure.TrySetState(new SleepingState());
        World.Simulate(.5f);
        sounds.playedRecipes.Clear();

        figure.Require<IGreeter>().Greet();
        World.Simulate(.1f);

        Assert.Equal(["SleepSounds.Snore"], sounds.playedRecipes);
    }

    [Fact]
    public void Sad_figure_has_another_greeting_and_does_not_interrupt_itself()
    {
        var figure = FigureSounds.AddFigure(Toy.Person(Characters.Leo));
        figure.Require<ProceduralAnimation>().Face = Face.Tearful;
        Assert.True(figure.Require<IGreeter>().Greet());
        Assert.False(figure.Require<IGreeter>().Greet());

        World.Simulate(.1f);
        Assert.Equal(["ComplaintSounds.UhOh"], sounds.playedRecipes);
    }

    [Fact]
    public void Figure_that_snores_already_does_not_greet()
    {
        var figure = FigureSounds.AddFigure(Toy.Person(Characters.Leo));
        figure.TrySetState(new SleepingState());
        World.Simulate(.5f);
        Pointers.Press(0, new(5, 5));
        World.Step();
        Assert.False(figure.Require<IGreeter>().Greet());

        World.Simulate(5);
        Sound.StopAll();
        Assert.True(figure.Require<IGreeter>().Greet());
    }
}
