using Mobbi.Props;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for guests with food or drink, who look for a chair and are busy until they have finished.</summary>
public sealed class GuestMealTests : StationStopFixture
{
    [Fact]
    public void A_guest_who_is_handed_food_cannot_use_the_toilet_until_it_is_eaten()
    {
        var first = counter.tottleQueue[0];
        var guest = counter.tottleQueue[4];
        var burger = OrderFoodToCounter("Burger");
        DragOnto(burger, guest.FoodHoldPoint!);

        DragOnto(guest, toilet.toiletPoint!);

        Assert.Same(first, counter.tottleQueue.Head);
        AssertCannotUseToiletBeforeEndOfMeal(guest, burger);
    }

    [Fact]
    public void A_guest_who_is_handed_a_drink_sits_down_and_cannot_use_the_toilet_until_it_is_empty()
    {
        var first = counter.tottleQueue[0];
        var guest = counter.tottleQueue[4];
        var juice = OrderFoodToCounter("Orange juice");

        DragOnto(juice, guest.JuiceHoldPoint!);
        play.WaitUntil(() => guest.IsSitting);

        Assert.Same(first, counter.tottleQueue.Head);
        AssertCannotUseToiletBeforeEndOfMeal(guest, juice);
    }

    void AssertCannotUseToiletBeforeEndOfMeal(TSG_Tottle guest, BaseProp item)
    {
        Assert.True(Holds(guest, item));
        Assert.False(toilet.toiletPoint!.CanAttach(guest));
        Assert.Contains(guest, counter.tottleQueue);

        play.Wait(1);
        FinishMeal(item);
        play.WaitUntil(() => toilet.toiletPoint!.CanAttach(guest));
    }

    [Fact]
    public void A_guest_whose_chair_is_taken_finds_another()
    {
        var first = counter.tottleQueue[0];
        var item = OrderFood(dish: "Cupcake");
        play.WaitUntil(() => Holds(first, item));
        counter.tottleQueue[3].AttachToPoint(counter.chair[0]);
        // The guest must not start to eat in mid-air, because he would stay there.
        play.WaitUntil(() => first is { CurrentState: JumpingState, IsInAir: true });
        Assert.False(first.TrySetState(new EatingState(new IdleState(), item.Get<Food>()!, static _ => { })));
        play.WaitUntil(() => first.AttachPoint == counter.chair[1], timeout: 1).Wait(.1f);
        Assert.True(first.IsTouchable);
    }

    [Fact]
    public void A_guest_with_a_drink_waits_until_a_chair_is_free()
    {
        var guest = counter.tottleQueue[0];
        var chairs = counter.chair;
        counter.chair = [];
        counter.foodPrefabs.RemoveAll(static item => !FoodCounter_PSTP.IsJuice(item));
        var juice = OrderFood();

        play.WaitUntil(() => Holds(guest, juice)).Wait(7);
        Assert.True(Holds(guest, juice));
        Assert.True(!guest.IsAttached);
        play.Tap(juice.Name);
        Assert.True(Sound.IsPlaying(SFX.tsg_brick_orange_squeeze));

        counter.chair = chairs;
        play.WaitUntil(() => !juice.IsAlive).WaitUntil(() => counter.IsQueued(guest));
    }

    [Fact]
    public void A_guest_who_leaves_by_train_loses_his_food_and_queues_again_after_his_return()
    {
        var rider = SeatGuestWithBurgerOnTrain();
        play.Tap(rider.Name);
        Assert.IsType<EatingState>(rider.CurrentState);

        play.LeaveStation();
        Assert.Empty(FoodItems);
        Assert.True(rider is { IsAttachedToTrain: true, IsHoldingProp: false });
        play.ReturnToStation().Wait(4);
        Assert.False(counter.IsQueued(rider));
        Assert.Contains(toilet.toiletPoint!, rider.attachPoints);

        DragAndHold(rider, new(700, 170)).Lift().WaitUntil(() => counter.IsQueued(rider), timeout: 6);
    }

    TSG_Tottle SeatGuestWithBurgerOnTrain()
    {
        var rider = counter.tottleQueue[4];
        DragOnto(rider, FreeTrainSeat);
        OrderFoodForFirstGuest(dish: "Burger");
        var item = OrderFoodToCounter("Burger");
        DragOnto(item, rider.FoodHoldPoint!);
        Assert.True(rider.IsAttachedToTrain);
        Assert.True(Holds(rider, item));
        Assert.False(counter.IsQueued(rider));
        return rider;
    }

    [Fact]
    public void A_guest_who_eats_in_the_toilet_queue_is_passed_over()
    {
        var eater = counter.tottleQueue[4];
        var next = counter.tottleQueue[3];
        var item = OrderFoodToCounter("Apple");
        DragOnto(item, eater.FoodHoldPoint!);
        toilet.AddToQueue(eater);
        toilet.AddToQueue(next);
        play.WaitUntil(() => FigureOnToilet == eater || FigureOnToilet == next);

        Assert.True(FigureOnToilet == next);
        Assert.True(Holds(eater, item));
    }
}
