using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class HeldObjectTests
{
    readonly SceneObject person;
    readonly MobbiTottle figure;

    public HeldObjectTests()
    {
        World.Start();
        new SceneObject(name: "Camera").Add<Camera>().Transform.Position = new(0, 1, -12);
        person = Toy.Person(Characters.Leo).Instantiate(yaw: 180);
        figure = person.AddFigure<MobbiTottle>();
        World.Step();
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

    PropHoldPoint HoldPointAt(HoldPosition hand) => person.GetAllInChildren<PropHoldPoint>().First(point => point.holdPosition == hand);
}
