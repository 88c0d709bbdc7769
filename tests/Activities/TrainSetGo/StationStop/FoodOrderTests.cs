using Mobbi.Props;
using Mobbi.Tottle.States;
using Mobbi.TrainSetGo;

namespace Toybox.Activities.Tests;

/// <summary>Tests for orders at the food counter, from the bell to the guest who gets the food.</summary>
public sealed class FoodOrderTests : StationStopFixture
{
    [Theory]
    [InlineData("Burger", true)]
    [InlineData("Orange juice", false)]
    public void A_guest_takes_an_order_to_a_chair_and_queues_again_after_the_meal(string dish, bool isOnlyEatenWhenTapped)
    {
        var first = counter.tottleQueue[0];
        var second = counter.tottleQueue[1];
        var item = OrderFood(dish);
        RingUntilServed(first, item);
        Assert.Same(second, counter.tottleQueue.Head);
        play.WaitUntil(() => first.AttachPoint == counter.chair[0]).Wait(7);
        Assert.Equal(isOnlyEatenWhenTapped, item.IsAlive);
        FinishMeal(item);
        play.WaitUntil(() => counter.IsQueued(first));

        Assert.True(first is { IsTouchable: true, IsAttached: false, IsSitting: false });
    }

    // Further taps on the bell bring no second item while the first one is on its way.
    void RingUntilServed(TSG_Tottle guest, BaseProp item)
    {
        const double MaxTime = 30;
        while (!Holds(guest, item))
        {
            Assert.Same(item, Assert.Single(FoodItems));
            play.Tap("Bell");
            Assert.True(Time.Now < MaxTime);
        }
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void The_next_order_is_served_after_an_item_was_thrown_away(bool isStillOnShelf, bool landsInBin)
    {
        var first = counter.tottleQueue[0];
        var item = isStillOnShelf ? OrderFood(dish: "Apple") : OrderFoodToCounter("Apple");
        Vector2 midAir = new(500, 520);
        DragAndHold(item, landsInBin ? GetScreenPosition(counter.target!) : midAir).Lift().Wait(1);
        Assert.Empty(FoodItems);
        var next = OrderFood();
        play.WaitUntil(() => Holds(first, next), timeout: 8);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void If_a_customer_is_seated_before_the_order_arrives_the_next_in_the_queue_gets_it(bool isSeatedOnTrain)
    {
        var queue = counter.tottleQueue.ToList();
        var item = OrderFoodToCounter("Melon");
        DragOnto(queue[0], isSeatedOnTrain ? FreeTrainSeat : counter.chair[1]);
        play.WaitUntil(() => Holds(queue[1], item));

        Assert.Equal(queue[2..], counter.tottleQueue.Take(3));
    }

    [Fact]
    public void Orders_still_work_after_the_train_has_left_at_any_moment_of_an_order()
    {
        Func<BaseProp, bool>[] moments = [IsOnHatch, IsInServersHand, IsOnCounter, IsHeldByJumpingGuest];
        foreach (var hasMomentCome in moments)
        {
            var item = OrderFood();
            play.WaitUntil(() => hasMomentCome(item));
            // Leaves the station directly, because driving away would take too long.
            station.HandleActivityExit();
            play.Wait(4).Tap("Bell");
            Assert.Empty(FoodItems);
            station.HandleActivityEnter();
            play.Wait(1);
            Assert.All(station.Tottles, guest => Assert.True(guest.IsTouchable || guest.IsAttached || guest.CurrentState is JumpingState));
        }
        var last = OrderFood();
        play.WaitUntil(() => station.Tottles.Any(guest => Holds(guest, last)));

        bool IsOnHatch(BaseProp item) => counter.spawnPoint!.IsOccupiedBy(item);

        bool IsInServersHand(BaseProp item) => Holds(counter.server!, item);

        bool IsOnCounter(BaseProp item) => counter.foodPoint!.IsOccupiedBy(item);

        bool IsHeldByJumpingGuest(BaseProp item) =>
            station.Tottles.Any(guest => Holds(guest, item) && guest.CurrentState is JumpingState);
    }
}
