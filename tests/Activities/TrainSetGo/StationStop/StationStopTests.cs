using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;
using Mobbi.TrainSetGo;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.TrainRide;

namespace Toybox.Activities.Tests;

public sealed class StationStopTests
{
    readonly PlaySession play = OpenTrainSet(place: "Stop").WaitUntilParked();
    readonly SceneController_PSTP station;
    readonly FoodCounter_PSTP counter;
    readonly Toilet_PSTP toilet;

    public StationStopTests()
    {
        station = (SceneController_PSTP)MainScene.ActiveTrainStation!;
        counter = station.foodCounter!;
        toilet = station.toilet!;
    }

    List<BaseProp> FoodItems => Scenes.FindAll<BaseProp>().FindAll(static item => item.Get<Food>() is not null || item is Juice_TSG);

    TSG_Tottle? FigureOnToilet => toilet.toiletPoint!.Attached as TSG_Tottle;

    static AttachPoint FreeTrainSeat => Scenes.FindAll<TrainTottleAttachPoint_TSG>()
        .Where(static seat => seat is { IsAvailable: true, IsBlocked: false }).MinBy(static seat => seat.Transform.Position.X)!;

    static Vector2 GetScreenPosition(Component component) => OnScreen(component.Transform.Position);

    static bool Holds(TSG_Tottle guest, BaseProp item) => guest.HeldProps.Contains(item);

    /// <summary>Orders food at the counter of the station stop, and returns the food.</summary>
    /// <param name="dish">Name of the only dish that the counter serves from now on, or null for any.</param>
    BaseProp OrderFood(string? dish = null)
    {
        if (dish is not null) counter.foodPrefabs.RemoveAll(item => item.Name != dish);
        play.Tap("Bell");
        return (BaseProp)counter.spawnPoint!.Attached!;
    }

    // Drags a component so that its origin reaches a screen position. Returns the finger, which still holds it.
    TestFinger DragAndHold(Component component, Vector2 destination)
    {
        var grip = play.GetTouchPoint(component.Name);
        var offset = destination - GetScreenPosition(component);
        var finger = play.Touch(grip).MoveTo(grip + new Vector2(0, 24), seconds: .05f)
            .MoveTo(grip + offset + new Vector2(0, 160), seconds: .2f);
        finger.MoveTo(grip + offset, seconds: .2f).Wait(.4f);
        return finger;
    }

    void DragOnto(Component component, Component onto) => DragAndHold(component, GetScreenPosition(onto)).Lift();

    /// <summary>Orders food, and waits until it lies on the counter.</summary>
    BaseProp OrderFoodToCounter(string dish)
    {
        var item = OrderFood(dish);
        play.WaitUntil(() => counter.foodPoint!.IsOccupiedBy(item));
        return item;
    }

    /// <summary>Orders food, and waits until the first guest in the queue holds it.</summary>
    BaseProp OrderFoodForFirstGuest(string? dish = null)
    {
        var item = OrderFood(dish);
        var customer = counter.tottleQueue[0];
        play.WaitUntil(() => Holds(customer, item));
        return item;
    }

    // Taps an item until it has been eaten. Juice is drunk without taps.
    void FinishMeal(BaseProp item)
    {
        for (int taps = 0; item.IsAlive && item is not Juice_TSG && taps < 10; taps++) play.Tap(item.Name).Wait(1.5f);
        play.WaitUntil(() => !item.IsAlive, timeout: 8);
    }

    void EmptyToiletQueue()
    {
        foreach (var guest in toilet.tottleQueue.ToList()) counter.AddToQueue(guest);
        play.WaitUntil(() => toilet.toiletPoint!.IsAvailable && !toilet.IsFlushing);
    }

    [Fact]
    public void Five_guests_queue_for_food_and_the_others_for_the_toilet()
    {
        Assert.Equal(station.trainStopTottles[..5], counter.tottleQueue);
        Assert.Equal(station.trainStopTottles[5..], toilet.tottleQueue);
    }

    [Fact]
    public void Everything_at_the_station_stop_can_be_touched_in_every_window_size()
    {
        string[] names = ["Bell", "Till", "Juicer", "Cook", "Toilet door", "Chain", "Flowers", "Dog",
            .. counter.tottleQueue.Select(guest => guest.Name)];
        foreach (var (width, height) in new[] { (1024, 768), (1440, 720), (1280, 720) })
        {
            Screen.Resize(width, height);
            play.Wait(1.5f);
            Assert.All(names, name => play.GetTouchPoint(name));
        }
    }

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
    [InlineData("Burger", false)]
    [InlineData("Orange juice", true)]
    public void A_guest_who_is_handed_an_order_cannot_use_the_toilet_until_it_is_finished(string dish, bool sitsDown)
    {
        var first = counter.tottleQueue[0];
        var last = counter.tottleQueue[4];
        var item = OrderFoodToCounter(dish);
        DragOnto(item, sitsDown ? last.JuiceHoldPoint! : last.FoodHoldPoint!);
        Assert.True(Holds(last, item));
        Assert.False(toilet.toiletPoint!.CanAttach(last));
        if (sitsDown) play.WaitUntil(() => last.IsSitting);
        else DragOnto(last, toilet.toiletPoint!);
        Assert.Contains(last, counter.tottleQueue);
        Assert.Same(first, counter.tottleQueue.Head);

        play.Wait(1);
        FinishMeal(item);
        play.WaitUntil(() => toilet.toiletPoint!.CanAttach(last));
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
    public void A_guest_on_the_toilet_cannot_be_touched_and_a_tap_on_the_door_frightens_him()
    {
        play.WaitUntil(() => FigureOnToilet is null).WaitUntil(() => FigureOnToilet is not null).Wait(1);
        var guest = FigureOnToilet!;
        Assert.False(guest.IsTouchable);
        Assert.False(toilet.door!.isOpen);
        play.Tap("Chain");
        Assert.True(toilet.door.isOpen);
        Assert.True(!toilet.waterSplash!.IsPlaying);
        play.Wait(.2f);
        Assert.False(toilet.door.isOpen);

        play.Tap("Toilet door");
        Assert.True(toilet.door!.isOpen);
        Assert.True(guest.CurrentState is FreakingState);
        play.WaitUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_peeing), timeout: 1.2f);
        play.WaitUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush), timeout: 3.2f)
            .WaitUntil(() => FigureOnToilet is null && guest.IsTouchable, timeout: 1.5f);
        play.Wait(.1f);
        Assert.True(guest.IsTouchable);
        Assert.True(!toilet.door.isOpen);
        Assert.True(!toilet.tottleQueue.Contains(guest));

        // The guests queue for food again only after the first order has been handed over.
        play.Wait(8);
        Assert.False(counter.IsQueued(guest));
        OrderFoodForFirstGuest();
        play.WaitUntil(() => counter.IsQueued(guest), timeout: 4);
    }

    [Fact]
    public void A_guest_who_is_dropped_on_the_free_toilet_uses_it_and_one_who_is_dropped_at_a_queue_joins_it()
    {
        var guest = counter.tottleQueue[4];
        var other = counter.tottleQueue[3];
        EmptyToiletQueue();
        play.Tap("Chain");
        Assert.True(toilet.waterSplash!.IsPlaying);
        DragOnto(guest, toilet.toiletPoint!);
        Assert.Same(guest, FigureOnToilet);

        DragOnto(other, toilet.toiletPoint!);
        Assert.True(toilet.tottleQueue.Contains(other));
        Assert.True(!counter.tottleQueue.Contains(other));
        Assert.True(other.animator.GetBool(Animator.Hash("NeedToPee")));
        DragOnto(other, counter);
        Assert.True(counter.tottleQueue.Contains(other));
        Assert.True(!toilet.tottleQueue.Contains(other));
        Assert.False(other.animator.GetBool(Animator.Hash("NeedToPee")));
        play.WaitUntil(() => guest is { IsAttached: false, IsTouchable: true }, timeout: 6);
    }

    [Fact]
    public void A_guest_who_leaves_by_train_loses_his_food_and_queues_again_after_his_return()
    {
        var rider = counter.tottleQueue[4];
        DragOnto(rider, FreeTrainSeat);
        OrderFoodForFirstGuest(dish: "Burger");
        var item = OrderFoodToCounter("Burger");
        DragOnto(item, rider.FoodHoldPoint!);
        Assert.True(rider.IsAttachedToTrain);
        Assert.True(Holds(rider, item));
        Assert.True(!counter.IsQueued(rider));
        play.Tap(rider.Name);
        Assert.IsType<EatingState>(rider.CurrentState);

        play.LeaveStation();
        Assert.Empty(FoodItems);
        Assert.True(rider is { IsAttachedToTrain: true, IsHoldingProp: false });
        play.ReturnToStation().Wait(4);
        Assert.False(counter.IsQueued(rider));
        Assert.Contains(toilet.toiletPoint!, rider.attachPoints);
        DragAndHold(rider, new(700, 200)).Lift().WaitUntil(() => counter.IsQueued(rider), timeout: 6);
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

    [Fact]
    public void An_order_does_not_call_a_guest_off_the_toilet_even_after_a_fright()
    {
        var first = counter.tottleQueue[0];
        var second = counter.tottleQueue[1];
        EmptyToiletQueue();
        first.AttachToPoint(toilet.toiletPoint!);
        play.Wait(1).Tap("Toilet door");
        var item = OrderFood();
        play.WaitUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush), timeout: 6).WaitUntil(() => Holds(second, item));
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

    [Fact]
    public void The_toilet_is_silent_while_the_train_is_away_and_both_queues_are_restored_on_its_return()
    {
        OrderFoodForFirstGuest();
        play.LeaveStation();
        Train.FastForward();
        play.WaitUntilParked();
        toilet.AddToQueue(counter.tottleQueue[0]);
        play.WaitUntil(() => !Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush));
        play.WaitUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush));
        Assert.False(Sound.GetGroup(SFX.tsg_bathroom_toilet_flush).Sounds[^1].IsAudible);

        play.WaitUntil(() => counter.tottleQueue.Count == 7, timeout: 200);
        station.HandleActivityEnter();
        Assert.Equal(station.trainStopTottles[..5].ToHashSet(), counter.tottleQueue.ToHashSet());
        Assert.Equal(station.trainStopTottles[5..], toilet.tottleQueue);
    }

    [Fact]
    public void After_half_a_minute_the_dog_lifts_its_leg_at_the_bush()
    {
        var dog = station.Dog!.Transform;
        play.Wait(25).WaitUntil(() => Angle.Between(dog.Up, Vector3.UnitY) > 20, timeout: 12);
        Assert.InRange(Vector3.Distance(dog.Position, station.Bush!.Position), 0, 1.1f);
        play.WaitUntil(() => Angle.Between(dog.Up, Vector3.UnitY) < 1, timeout: 4);
    }

    [Fact]
    public void The_dogs_owner_spins_it_round_and_puts_it_down_again()
    {
        var owner = station.trainStopTottles.Single(static guest => guest.pets.Count > 0);
        DragOnto(station.Dog, owner.petHoldPoint!);
        Assert.IsType<TSGTottleStates.SpinningState>(owner.CurrentState);
        play.Wait(4);

        Assert.True(station.Dog is { IsAttached: false, IsTouchable: true, IsDraggable: true });
    }

    [Fact]
    public void A_guest_cannot_take_the_dog_during_a_jump()
    {
        var owner = station.trainStopTottles.Single(static guest => guest.pets.Count > 0);
        EmptyToiletQueue();
        owner.AttachToPoint(toilet.toiletPoint!);
        play.WaitUntil(() => owner.CurrentState is JumpingState);
        Assert.False(owner.petHoldPoint!.CanAttach(station.Dog));
        play.WaitUntil(() => owner.petHoldPoint.CanAttach(station.Dog), timeout: 2);
    }

    [Fact]
    public void Many_orders_in_a_row_neither_pile_up_food_nor_make_guests_overlap()
    {
        HashSet<TSG_Tottle> servedGuests = [];
        for (int i = 0; i < 60; i++)
        {
            play.Tap("Bell").Wait(1.4f);
            servedGuests.UnionWith(station.trainStopTottles.Where(static guest => guest.IsHoldingProp));
            Assert.InRange(FoodItems.Count, 0, station.trainStopTottles.Count + 1);
            var idleGuests = station.trainStopTottles.FindAll(static guest => guest.IsIdle);
            Assert.All(idleGuests, guest => Assert.DoesNotContain(idleGuests,
                other => other != guest && Vector3.Distance(guest.Transform.Position, other.Transform.Position) < .8f));
        }
        Assert.InRange(servedGuests.Count, 5, 7);
    }

    [Fact]
    public void The_till_juicer_and_flowers_react_to_taps_and_the_server_waves_after_a_pause()
    {
        foreach (var (name, sound) in new[]
            { ("Till", SFX.sfx_cash_register), ("Juicer", SFX.tsg_brick_orange_squeeze), ("Flowers", SFX.tsg_flower_spin) })
        {
            play.Tap(name);
            Assert.True(Sound.IsPlaying(sound), name);
        }
        var top = play.Find<TappableFlower_PSTP>("Flowers").topFlower!;
        // A second tap must not start a new rotation from the current angle, because the flowers would end up facing away from the player.
        for (int spin = 0; spin < 2; spin++)
        {
            play.Wait(.2f).Tap("Flowers").Wait(.05f);
            Assert.True(Angle.Between(top.Forward, Vector3.UnitZ) > 5);
            play.Wait(1.1f);
            Assert.Equal(0, Angle.Between(top.Forward, Vector3.UnitZ), .5f);
        }
        play.WaitUntil(() => counter.server!.CurrentState is WavingState, timeout: 9);
    }
}
