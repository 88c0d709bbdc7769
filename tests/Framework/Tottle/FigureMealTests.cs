using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureMealTests : FigureFixture
{
    [Fact]
    public void Two_apples_are_eaten_one_after_the_other()
    {
        var (firstApple, secondApple) = GiveTwoApples();

        play.Tap("Leo");
        Assert.Equal("Eating", leo.StateName());
        Assert.False(firstApple.IsTouchable);
        Assert.True(secondApple.IsTouchable);

        play.WaitUntil(() => leo.IsIdle).Wait(Time.FrameSeconds);
        Assert.False(firstApple.Object.IsAlive);
        Assert.Equal([secondApple], leo.HeldProps);

        play.Tap("Leo");
        Assert.Equal("Eating", leo.StateName());
        Assert.False(secondApple.IsTouchable);
    }

    [Fact]
    public void Eating_figure_can_neither_be_dragged_nor_start_a_second_meal()
    {
        var (_, secondApple) = GiveTwoApples();
        play.Tap("Leo");

        play.Drag("Leo", new Vector3(3, 2, 0)).Tap("Leo");

        Assert.Equal("Eating", leo.StateName());
        Assert.True(secondApple.IsTouchable);

        play.WaitUntil(() => leo.IsIdle).Wait(Time.FrameSeconds);
        Assert.Equal([secondApple], leo.HeldProps);
    }

    (BaseProp First, BaseProp Second) GiveTwoApples()
    {
        BaseProp firstApple = TestFigures.CreateProp<Food>("First", y: 3);
        BaseProp secondApple = TestFigures.CreateProp<Food>("Second", y: 3);
        leo.Hand(LeftHand).Attach(firstApple);
        leo.Hand(RightHand).Attach(secondApple);
        return (firstApple, secondApple);
    }

    [Fact]
    public void Apple_disappears_after_its_last_bite()
    {
        var apple = TestFigures.CreateProp<Food>("Apple", y: 3, configure: food => food.numBitesRequiredToConsume = 2);
        leo.Hand(RightHand).Attach(apple);

        play.Tap("Apple").WaitUntil(() => leo.IsIdle);
        Assert.Equal(1, apple.Require<Food>().NumBitesTaken);
        Assert.True(apple.IsTouchable);

        play.Tap("Leo").WaitUntil(() => leo.IsIdle).Wait(.1f);
        Assert.False(apple.Object.IsAlive);
        Assert.Equal(0, leo.NumPropsHeld);
        Assert.True(leo.Laugh());
    }

    void DragCupIntoHand() => play.Drag("Cup", leo.Hand(LeftHand).Transform.Position, holdSeconds: .3f);

    [Fact]
    public void Falling_figure_lands_before_it_can_eat()
    {
        var apple = TestFigures.CreateProp<Food>("Apple", y: 3, configure: food => food.numBitesRequiredToConsume = 2);
        leo.Hand(LeftHand).Attach(apple);
        play.Drag("Leo", new Vector3(0, 3, 0)).Tap("Leo").Tap("Apple");
        Assert.True(leo.IsInAir);

        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(0, apple.Get<Food>()!.NumBitesTaken);

        play.Tap("Apple").WaitUntil(() => leo.IsIdle);
        Assert.Equal(1, apple.Get<Food>()!.NumBitesTaken);
    }

    [Fact]
    public void Figure_drinks_as_soon_as_it_sits()
    {
        var cup = TestFigures.CreateProp<Drink>("Cup", LeftHand, x: 3, configure: drink => drink.numDrinksRequiredToConsume = 3);
        cup.AddAttachPoint(leo.Hand(LeftHand));

        DragCupIntoHand();
        Assert.Equal(leo.Hand(LeftHand), cup.AttachPoint);
        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.Get<MobbiTouchInput>()!.IsDragging);

        var seat = TestFigures.CreateSeat("Seat", 0);
        leo.AttachToPoint(seat);
        Assert.Equal("Drinking", leo.StateName());

        play.WaitUntil(() => leo.IsIdle);
        cup.Detach();
        cup.Transform.Position = new(3, 0, 0);
        DragCupIntoHand();
        Assert.Equal("Drinking", leo.StateName());

        play.WaitUntil(() => leo.IsIdle).Tap("Cup").WaitUntil(() => leo.IsIdle).Wait(.1f);
        Assert.False(cup.Object.IsAlive);
    }

    [Fact]
    public void Drink_that_was_taken_away_is_not_drunk()
    {
        var cup = TestFigures.CreateProp<Drink>("Cup", LeftHand);
        leo.Hand(LeftHand).Attach(cup);
        leo.TrySetState(new PickingUpState(new IdleState()));
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        cup.Detach();
        play.Wait(1.5f);

        Assert.Equal("Idle", leo.StateName());
        Assert.Equal(0, cup.Get<Drink>()!.NumDrinksTakenn);
    }
}
