using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for orders at the food counter, from the bell to the guest who gets the food.</summary>
public sealed class FoodOrderTests : StationStopFixture
{
    // Screen position in mid-air, where no figure or surface can catch a dropped item, in pixels.
    static readonly Vector2 midAir = new(500, 520);

    [Theory]
    [InlineData("Burger")]
    [InlineData("Orange juice")]
    public void A_guest_takes_an_order_to_a_chair_and_queues_again_after_the_meal(string dish)
    {
        var guest = counter.tottleQueue[0];
        var item = SeatFirstGuestWith(dish);

        FinishMeal(item);
        play.WaitUntil(() => counter.IsQueued(guest));

        Assert.True(guest is { IsTouchable: true, IsAttached: false, IsSitting: false });
    }

    [Fact]
    public void Food_is_not_eaten_before_the_guest_is_tapped()
    {
        var burger = SeatFirstGuestWith("Burger");

        play.Wait(7);

        Assert.True(burger.IsAlive);
    }

    [Fact]
    public void A_drink_is_finished_without_a_tap()
    {
        var juice = SeatFirstGuestWith("Orange juice");

        play.Wait(7);

        Assert.False(juice.IsAlive);
    }

    BaseProp SeatFirstGuestWith(string dish)
    {
        var first = counter.tottleQueue[0];
        var second = counter.tottleQueue[1];
        var item = OrderFood(dish);
        RingUntilServed(first, item);
        Assert.Same(second, counter.tottleQueue.Head);
        play.WaitUntil(() => first.AttachPoint == counter.chair[0]);
        return item;
    }

    // Rings the bell until a guest holds the ordered item. Asserts that the extra rings do not order a second one.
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

    [Fact]
    public void The_next_order_is_served_after_an_item_was_dropped_from_the_hatch() =>
        AssertNextOrderIsServedAfterDrop(OrderFood("Apple"), midAir);

    [Fact]
    public void The_next_order_is_served_after_an_item_was_dropped_from_the_counter() =>
        AssertNextOrderIsServedAfterDrop(OrderFoodToCounter("Apple"), midAir);

    [Fact]
    public void The_next_order_is_served_after_an_item_was_thrown_into_the_bin() =>
        AssertNextOrderIsServedAfterDrop(OrderFoodToCounter("Apple"), GetScreenPosition(counter.target!));

    void AssertNextOrderIsServedAfterDrop(BaseProp item, Vector2 destination)
    {
        var guest = counter.tottleQueue[0];
        DragAndHold(item, destination).Lift().Wait(1);
        Assert.Empty(FoodItems);

        var next = OrderFood();

        play.WaitUntil(() => Holds(guest, next), timeout: 8);
    }

    [Fact]
    public void An_order_goes_to_the_next_guest_if_its_customer_has_sat_down() => AssertNextGuestIsServedAfterSeating(counter.chair[1]);

    [Fact]
    public void An_order_goes_to_the_next_guest_if_its_customer_has_boarded_the_train() =>
        AssertNextGuestIsServedAfterSeating(FreeTrainSeat);

    void AssertNextGuestIsServedAfterSeating(AttachPoint seat)
    {
        var queue = counter.tottleQueue.ToList();
        var item = OrderFoodToCounter("Melon");

        DragOnto(queue[0], seat);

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
