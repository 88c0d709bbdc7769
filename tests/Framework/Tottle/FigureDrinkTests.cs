using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureDrinkTests : FigureFixture
{
    readonly BaseProp cup;
    readonly AttachPoint seat;

    public FigureDrinkTests()
    {
        cup = TestFigures.CreateProp<Drink>("Cup", LeftHand, x: 3, configure: drink => drink.numDrinksRequiredToConsume = 2);
        cup.AddAttachPoint(leo.Hand(LeftHand));
        seat = TestFigures.CreateSeat("Seat", 0);
    }

    [Fact]
    public void Standing_figure_only_holds_its_cup()
    {
        DragCupIntoHand();
        Assert.Equal(leo.Hand(LeftHand), cup.AttachPoint);
        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.Get<MobbiTouchInput>()!.IsDragging);
    }

    [Fact]
    public void Figure_drinks_as_soon_as_it_sits()
    {
        DragCupIntoHand();
        leo.AttachToPoint(seat);
        Assert.Equal("Drinking", leo.StateName());
    }

    [Fact]
    public void Sitting_figure_drinks_each_time_it_gets_the_cup()
    {
        leo.AttachToPoint(seat);
        DragCupIntoHand();
        Assert.Equal("Drinking", leo.StateName());

        play.WaitUntil(() => leo.IsIdle);
        cup.Detach();
        cup.Transform.Position = new(3, 0, 0);
        DragCupIntoHand();
        Assert.Equal("Drinking", leo.StateName());
    }

    [Fact]
    public void Cup_disappears_after_its_last_sip()
    {
        DragCupIntoHand();
        leo.AttachToPoint(seat);
        play.WaitUntil(() => leo.IsIdle);
        Assert.True(cup.Object.IsAlive);

        play.Tap("Cup").WaitUntil(() => leo.IsIdle).Wait(.1f);
        Assert.False(cup.Object.IsAlive);
    }

    [Fact]
    public void Drink_that_was_taken_away_is_not_drunk()
    {
        leo.Hand(LeftHand).Attach(cup);
        leo.TrySetState(new PickingUpState(new IdleState()));
        leo.AttachToPoint(seat);
        cup.Detach();
        play.Wait(1.5f);

        Assert.Equal("Idle", leo.StateName());
        Assert.Equal(0, cup.Require<Drink>().NumDrinksTakenn);
    }

    void DragCupIntoHand() => play.Drag("Cup", leo.Hand(LeftHand).Transform.Position, holdSeconds: .3f);
}
