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
        new SceneObject("Camera").Add<Camera>().Transform.Position = new(0, 1, -12);
        person = Toy.Person(Characters.Leo).Instantiate(yaw: 180);
        figure = person.AddFigure<MobbiTottle>();
        World.Step();
    }

    PropHoldPoint Hand(HoldPosition hand) => person.GetAllInChildren<PropHoldPoint>().First(point => point.holdPosition == hand);

    [Fact]
    public void A_person_becomes_a_figure_while_play_goes_on()
    {
        Assert.True(figure.IsIdle && figure.IsVisible && figure.head.CanEat);
        Assert.Equal(3, person.GetAllInChildren<PropHoldPoint>().Count);
        Assert.True(figure.Laugh());
        // The figure is busy for the length of its animation clip, which is not stored anywhere else.
        World.Simulate(person.Get<Animator>()!.GetStateInfo("Laughing").Length - .1f);
        Assert.False(figure.IsIdle);
        World.Simulate(.2f);
        Assert.True(figure.IsIdle);
    }

    [Fact]
    public void Whoever_comes_to_a_seat_sits()
    {
        var seats = Toy.Bench().Instantiate(at: new(3, 0, 0)).AddAttachPoints();
        Assert.Equal(2, seats.Count);
        figure.AttachToPoint(seats[1]);
        World.Simulate(.5f);
        Assert.True(figure.IsSitting && person.Get<Animator>()!.Pose.SittingAmount > .9f);
    }

    [Fact]
    public void Nobody_and_nothing_grows_in_a_hand_or_on_a_seat()
    {
        var giant = Toy.Person(Characters.Mei).Instantiate();
        var bench = Toy.Bench().Instantiate();
        var ball = Toy.BeachBall(.2f).Instantiate();
        giant.Transform.LocalScale = bench.Transform.LocalScale = new(2);
        giant.AddFigure<MobbiTottle>();
        World.Step();
        var prop = ball.AddProp<Mobbi.Props.Food>(HoldPosition.RightHand);
        prop.AttachToPoint(giant.GetAllInChildren<PropHoldPoint>().First(static hand => hand.holdPosition == HoldPosition.RightHand));
        figure.AttachToPoint(bench.AddAttachPoints()[0]);
        Assert.Equal((1, 1), (ball.Transform.Scale.Y, person.Transform.Scale.Y), static (one, other) =>
            MathF.Abs(one.Item1 - other.Item1) + MathF.Abs(one.Item2 - other.Item2) < .1f);
    }

    [Theory]
    [InlineData(HoldPosition.LeftHand)]
    [InlineData(HoldPosition.RightHand)]
    public void A_meal_goes_to_the_mouth_whichever_hand_has_it(HoldPosition hand)
    {
        var apple = Toy.BeachBall(.2f).Instantiate().AddProp<Mobbi.Props.Food>(hand);
        apple.AttachToPoint(Hand(hand));
        World.Simulate(.5f);
        float Away() => Vector3.Distance(apple.Transform.Position, person.Find("Mouth")!.Transform.Position);
        float before = Away();
        var input = apple.Get<MobbiTouchInput>()!;
        var pointer = new PointerEvent();
        input.OnPointerDown(pointer);
        input.OnPointerUp(pointer);
        World.Simulate(.5f);
        Assert.True(before > .7f && Away() < .5f, $"{before} {Away()}");
    }
}
