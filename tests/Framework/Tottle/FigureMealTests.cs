using Mobbi.Props;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureMealTests : FigureFixture
{
    [Fact]
    public void Two_apples_are_eaten_one_after_the_other()
    {
        BaseProp firstApple = GiveApple(LeftHand, "First");
        BaseProp secondApple = GiveApple(RightHand, "Second");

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
        GiveApple(LeftHand, "First");
        BaseProp secondApple = GiveApple(RightHand, "Second");
        play.Tap("Leo");

        play.Drag("Leo", new Vector3(3, 2, 0)).Tap("Leo");

        Assert.Equal("Eating", leo.StateName());
        Assert.True(secondApple.IsTouchable);

        play.WaitUntil(() => leo.IsIdle).Wait(Time.FrameSeconds);
        Assert.Equal([secondApple], leo.HeldProps);
    }

    [Fact]
    public void Apple_disappears_after_its_last_bite()
    {
        BaseProp apple = GiveApple(RightHand, biteCount: 2);

        play.Tap("Apple").WaitUntil(() => leo.IsIdle);
        Assert.Equal(1, apple.Require<Food>().NumBitesTaken);
        Assert.True(apple.IsTouchable);

        play.Tap("Leo").WaitUntil(() => leo.IsIdle).Wait(.1f);
        Assert.False(apple.Object.IsAlive);
        Assert.Equal(0, leo.NumPropsHeld);
        Assert.True(leo.Laugh());
    }

    [Fact]
    public void Falling_figure_lands_before_it_can_eat()
    {
        BaseProp apple = GiveApple(LeftHand, biteCount: 2);
        play.Drag("Leo", new Vector3(0, 3, 0)).Tap("Leo").Tap("Apple");
        Assert.True(leo.IsInAir);

        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal(0, leo.Transform.Position.Y);
        Assert.Equal(0, apple.Require<Food>().NumBitesTaken);

        play.Tap("Apple").WaitUntil(() => leo.IsIdle);
        Assert.Equal(1, apple.Require<Food>().NumBitesTaken);
    }

    BaseProp GiveApple(HoldPosition hand, string name = "Apple", int biteCount = 1)
    {
        BaseProp apple = TestFigures.CreateProp<Food>(name, y: 3, configure: food => food.numBitesRequiredToConsume = biteCount);
        leo.Hand(hand).Attach(apple);
        return apple;
    }
}
