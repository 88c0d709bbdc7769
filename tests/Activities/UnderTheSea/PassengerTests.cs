namespace Mobbi.UnderTheSea.Tests;

public sealed class PassengerTests : TreasureHunt
{
    [Fact]
    public void The_figures_on_the_pier_stay_the_same_when_the_player_arrives()
    {
        Dive();
        play.Tap("Left arrow").Wait(4);
        var figures = GetFiguresOnPier();

        play.Tap("Right arrow").Wait(1);

        Assert.Equal(figures, GetFiguresOnPier());
        Assert.All(figures, Assert.NotNull);

        static List<object?> GetFiguresOnPier() => [.. Hunt.pierPegs.Select(static peg => peg.AttachedItem)];
    }

    [Fact]
    public void A_figure_that_is_taken_from_the_pier_during_a_dive_is_in_the_picture_after_it()
    {
        Dive();
        play.WaitUntil(static () => Submarine.IsOnDive).Wait(.5f);
        var figure = (Component)Hunt.pierPegs[^1].AttachedItem!;
        play.Touch(figure.Transform.Position.Add(y: .5f)).MoveTo(Screen.Size * new Vector2(.15f, .7f)).Wait(2.5f)
            .Lift();

        Submarine.Dock();
        play.WaitUntil(static () => !Submarine.IsOnDive).Wait(2);

        Assert.InRange(SeaTestScene.GetPixel(figure.Transform.Position).X, 0, Screen.Width);
    }

    [Fact]
    public void Two_figures_that_are_tapped_shortly_after_each_other_both_board()
    {
        play.WaitUntil(static () => Submarine.Crew.Any()).Wait(2);

        foreach (var figure in Hunt.pierPegs.Select(static peg => peg.AttachedItemAsAnimal).OfType<Animal>().Take(2).ToList())
            play.Tap(figure.Transform.Position.Add(y: .5f)).Wait(.3f);

        play.Wait(2);
        Assert.Equal(3, Submarine.Crew.Count());
    }

    [Fact]
    public void A_dog_that_is_put_back_on_the_pier_after_a_swim_shakes_itself()
    {
        while (!Hunt.pierPegs.Any(static peg => peg.AttachedItem is SubmarineDog)) Hunt.SetUpPassengers();
        Hunt.SetPassengersDraggable(true);
        var dog = Scenes.FindAll<SubmarineDog>().Single(static dog => dog.IsActiveAndEnabled);
        var pierPosition = dog.Transform.Position;
        Vector3 waterPosition = new(-2.5f, .3f, dog.dragZPos);

        play.Wait(.1f).Drag(dog.Name, waterPosition).Wait(1.5f).Drag(dog.Name, pierPosition).Wait(1);

        Assert.True(dog.animator.IsInState("Shake"));
    }

    [Fact]
    public void Rings_spread_around_a_figure_that_treads_water()
    {
        // The first figure is used to demonstrate boarding.
        var peg = Hunt.pierPegs.Last(static peg => peg.AttachedItem is not null);
        var swimmer = peg.AttachedItemAsAnimal!;
        var rings = swimmer.Require<PassengerBoarding>().waterWave;

        play.Wait(2).Drag(swimmer.Name, new Vector3(-4.5f, .3f, -2.21f)).Wait(2);
        Assert.NotEqual(0, rings.Count);

        play.Drag(swimmer.Name, peg.Transform.Position.Add(y: .3f)).Wait(2);
        Assert.Equal(0, rings.Count);
    }

    [Fact]
    public void Figures_that_are_let_go_at_one_place_in_the_sea_swim_apart()
    {
        const float MinDistance = .6f;
        Vector3 place = new(-4.5f, .3f, -2.21f);
        List<Animal> swimmers = [.. Hunt.pierPegs.Select(static peg => peg.AttachedItemAsAnimal).OfType<Animal>().TakeLast(2)];

        play.Wait(2);
        foreach (var swimmer in swimmers) play.Drag(swimmer.Name, place).Wait(1);
        play.Wait(4);

        Assert.InRange(Vector3.Distance(swimmers[0].Transform.Position, swimmers[1].Transform.Position), MinDistance, 4);
    }
}
