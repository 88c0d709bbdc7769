using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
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

    PropHoldPoint HoldPointAt(HoldPosition hand) => person.GetAllInChildren<PropHoldPoint>().First(point => point.holdPosition == hand);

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

    [Fact]
    public void Scaled_parent_does_not_change_the_size_of_held_objects_and_seated_figures()
    {
        var giant = Toy.Person(Characters.Mei).Instantiate();
        var bench = Toy.Bench().Instantiate();
        var ball = Toy.BeachBall(radius: .2f).Instantiate();
        giant.Transform.LocalScale = new(2);
        bench.Transform.LocalScale = new(2);
        giant.AddFigure<MobbiTottle>();
        World.Step();

        var prop = ball.AddProp<Mobbi.Props.Food>(HoldPosition.RightHand);
        prop.AttachToPoint(giant.GetAllInChildren<PropHoldPoint>().First(static hand => hand.holdPosition == HoldPosition.RightHand));
        figure.AttachToPoint(bench.AddAttachPoints()[0]);

        Assert.Equal(1, ball.Transform.Scale.Y, .1f);
        Assert.Equal(1, person.Transform.Scale.Y, .1f);
    }

    [Theory]
    [InlineData(HoldPosition.LeftHand)]
    [InlineData(HoldPosition.RightHand)]
    public void Tapped_food_moves_from_either_hand_to_the_mouth(HoldPosition hand)
    {
        var apple = Toy.BeachBall(radius: .2f).Instantiate().AddProp<Mobbi.Props.Food>(hand);
        apple.AttachToPoint(HoldPointAt(hand));
        World.Simulate(.5f);
        Assert.True(GetDistanceToMouth() > .7f, $"{GetDistanceToMouth()}");

        var input = apple.Get<MobbiTouchInput>()!;
        var pointer = new PointerEvent();
        input.OnPointerDown(pointer);
        input.OnPointerUp(pointer);
        World.Simulate(.5f);
        Assert.True(GetDistanceToMouth() < .5f, $"{GetDistanceToMouth()}");

        float GetDistanceToMouth() => Vector3.Distance(apple.Transform.Position, person.Find("Mouth")!.Transform.Position);
    }
}
