using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class FigureSetupTests
{
    readonly SceneObject person;
    readonly MobbiTottle figure;

    public FigureSetupTests()
    {
        World.Start();
        new SceneObject(name: "Camera").Add<Camera>().Transform.Position = new(0, 1, -12);
        person = Toy.Person(Characters.Leo).Instantiate(yaw: 180);
        figure = person.AddFigure<MobbiTottle>();
        World.Step();
    }

    [Fact]
    public void Person_with_a_figure_component_is_idle_and_has_hold_points()
    {
        Assert.True(figure.IsIdle);
        Assert.True(figure.IsVisible);
        Assert.True(figure.head.CanEat);
        Assert.Equal(3, person.GetAllInChildren<PropHoldPoint>().Count);
    }

    [Fact]
    public void Laughing_lasts_as_long_as_its_animation()
    {
        Assert.True(figure.Laugh());

        World.Simulate(person.Get<Animator>()!.GetStateInfo("Laughing").Length - .1f);
        Assert.False(figure.IsIdle);

        World.Simulate(.2f);
        Assert.True(figure.IsIdle);
    }

    [Fact]
    public void Figure_sits_on_a_seat()
    {
        var seats = Toy.Bench().Instantiate(position: new(3, 0, 0)).AddAttachPoints();
        Assert.Equal(2, seats.Count);

        figure.AttachToPoint(seats[1]);
        World.Simulate(.5f);

        Assert.True(figure.IsSitting);
        Assert.True(person.Get<Animator>()!.Pose.SittingAmount > .9f);
    }
}
