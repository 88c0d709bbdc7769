using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;
using Mobbi.TrainSetGo;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.Journey;

namespace Toybox.Activities.Tests;

public sealed class StationStopTests
{
    readonly PlaySession play = Open("Stop").UntilParked();
    readonly SceneController_PSTP station;
    readonly FoodCounter_PSTP counter;
    readonly Toilet_PSTP toilet;

    public StationStopTests()
    {
        station = (SceneController_PSTP)TheLine.ActiveTrainStation!;
        counter = station.foodCounter!;
        toilet = station.toilet!;
    }

    List<BaseProp> Items => Scenes.FindAll<BaseProp>().FindAll(static item => item.Get<Food>() is not null || item is Juice_TSG);

    TSG_Tottle? OnToilet => toilet.toiletPoint!.Attached as TSG_Tottle;

    static AttachPoint FreeSeat => Scenes.FindAll<TrainTottleAttachPoint_TSG>()
        .Where(static seat => seat is { IsAvailable: true, IsBlocked: false }).MinBy(static seat => seat.Transform.Position.X)!;

    static Vector2 PixelOf(Component component) => OnScreen(component.Transform.Position);

    static bool Holds(TSG_Tottle guest, BaseProp item) => guest.HeldProps.Contains(item);

    BaseProp Order(string? only = null)
    {
        if (only is not null) counter.foodPrefabs.RemoveAll(item => item.Name != only);
        play.Tap("Bell");
        return (BaseProp)counter.spawnPoint!.Attached!;
    }

    // The finger keeps its grip, so that it is the thing's own place that comes to the spot.
    int Carry(Component component, Vector2 to)
    {
        var grip = play.TouchPointOf(component.Name);
        var offset = to - PixelOf(component);
        int pointerId = play.Press(grip);
        play.Move(pointerId, grip + new Vector2(0, 24), .05f).Move(pointerId, grip + offset + new Vector2(0, 160), .2f);
        play.Move(pointerId, grip + offset, .2f).Run(.4f);
        return pointerId;
    }

    void Put(Component component, Component onto) => play.Release(Carry(component, PixelOf(onto)));

    BaseProp Served(string only)
    {
        var item = Order(only);
        play.RunUntil(() => counter.foodPoint!.IsOccupiedBy(item));
        return item;
    }

    BaseProp HandOver(string? only = null)
    {
        var item = Order(only);
        var customer = counter.tottleQueue[0];
        play.RunUntil(() => Holds(customer, item));
        return item;
    }

    // A finger for each bite; juice needs none.
    void Finish(BaseProp item)
    {
        for (int taps = 0; item.IsAlive && item is not Juice_TSG && taps < 10; taps++) play.Tap(item.Name).Run(1.5f);
        play.RunUntil(() => !item.IsAlive, atMost: 8);
    }

    void EmptyToiletQueue()
    {
        foreach (var guest in toilet.tottleQueue.ToList()) counter.AddToQueue(guest);
        play.RunUntil(() => toilet.toiletPoint!.IsAvailable && !toilet.IsFlushing);
    }

    [Fact]
    public void Five_queue_for_food_and_the_others_for_the_toilet_and_all_can_be_touched_on_every_screen()
    {
        Assert.Equal(station.trainStopTottles[..5], counter.tottleQueue);
        Assert.Equal(station.trainStopTottles[5..], toilet.tottleQueue);
        string[] things =
            ["Bell", "Till", "Juicer", "Cook", "Toilet door", "Chain", "Flowers", "Dog",
                .. counter.tottleQueue.Select(guest => guest.Name)];
        foreach (var (width, height) in new[] { (1024, 768), (1440, 720), (1280, 720) })
        {
            Screen.Resize(width, height);
            play.Run(1.5f);
            Assert.All(things, name => play.TouchPointOf(name));
        }
    }

    [Theory]
    [InlineData("Burger")]
    [InlineData("Orange juice")]
    public void An_order_is_brought_taken_to_a_chair_and_finished_and_the_guest_queues_again(string dish)
    {
        var first = counter.tottleQueue[0];
        var second = counter.tottleQueue[1];
        var item = Order(dish);
        // Impatient fingers make no second one, wherever the first has got to.
        while (!Holds(first, item))
        {
            Assert.Same(item, Assert.Single(Items));
            play.Tap("Bell");
            Assert.True(Time.Now < 30);
        }
        Assert.Same(second, counter.tottleQueue.Head);
        play.RunUntil(() => first.AttachPoint == counter.chair[0]).Run(7);
        Assert.Equal(dish == "Burger", item.IsAlive);
        Finish(item);
        play.RunUntil(() => counter.IsQueued(first));
        Assert.True(first is { IsTouchable: true, IsAttached: false, IsSitting: false });
    }

    [Theory]
    [InlineData("Burger", false)]
    [InlineData("Orange juice", true)]
    public void A_child_hands_an_order_to_somebody_else_who_then_keeps_off_the_toilet(string dish, bool sitsDown)
    {
        var first = counter.tottleQueue[0];
        var last = counter.tottleQueue[4];
        var item = Served(dish);
        Put(item, sitsDown ? last.JuiceHoldPoint! : last.FoodHoldPoint!);
        Assert.True(Holds(last, item));
        Assert.False(toilet.toiletPoint!.CanAttach(last));
        if (sitsDown) play.RunUntil(() => last.IsSitting);
        else Put(last, toilet.toiletPoint!);
        Assert.Contains(last, counter.tottleQueue);
        Assert.Same(first, counter.tottleQueue.Head);

        play.Run(1);
        Finish(item);
        play.RunUntil(() => toilet.toiletPoint!.CanAttach(last));
    }

    [Theory]
    [InlineData("from the shelf")]
    [InlineData("into the air")]
    [InlineData("into the bin")]
    public void What_is_thrown_away_is_gone_and_the_next_order_is_served(string how)
    {
        var first = counter.tottleQueue[0];
        var item = how == "from the shelf" ? Order("Apple") : Served("Apple");
        play.Release(Carry(item, how == "into the bin" ? PixelOf(counter.target!) : new(500, 520))).Run(1);
        Assert.Empty(Items);
        var next = Order();
        play.RunUntil(() => Holds(first, next), atMost: 8);
    }

    [Theory]
    [InlineData("chair")]
    [InlineData("train")]
    public void A_customer_who_is_seated_on_the_way_to_the_order_leaves_it_to_the_next_and_nobody_else_loses_a_turn(string seat)
    {
        var queue = counter.tottleQueue.ToList();
        var item = Served("Melon");
        Put(queue[0], seat == "train" ? FreeSeat : counter.chair[1]);
        play.RunUntil(() => Holds(queue[1], item));
        Assert.Equal(queue[2..], counter.tottleQueue.Take(3));
    }

    [Fact]
    public void Whose_chair_is_taken_on_the_way_finds_another_and_with_none_left_waits_for_one_to_drink_on()
    {
        var first = counter.tottleQueue[0];
        var juice = counter.foodPrefabs.Find(FoodCounter_PSTP.IsJuice)!;
        var item = Order("Cupcake");
        play.RunUntil(() => Holds(first, item));
        counter.tottleQueue[3].AttachToPoint(counter.chair[0]);
        // A bite in the middle of the jump would leave him in the air.
        play.RunUntil(() => first is { CurrentState: JumpingState, IsInAir: true });
        Assert.False(first.TrySetState(new EatingState(new IdleState(), item.Get<Food>()!, static _ => { })));
        play.RunUntil(() => first.AttachPoint == counter.chair[1], atMost: 1).Run(.1f);
        Assert.True(first.IsTouchable);

        var chairs = counter.chair;
        counter.chair = [];
        counter.foodPrefabs = [juice];
        var second = counter.tottleQueue[0];
        var next = Order();
        play.RunUntil(() => Holds(second, next)).Run(7);
        Assert.True(Holds(second, next) && !second.IsAttached);
        play.Tap(next.Name);
        Assert.True(Sound.IsPlaying(SFX.tsg_brick_orange_squeeze));
        counter.chair = chairs;
        play.RunUntil(() => !next.IsAlive).RunUntil(() => counter.IsQueued(second));
    }

    [Fact]
    public void On_the_toilet_one_is_out_of_reach_for_five_seconds_and_a_tap_on_the_door_is_a_fright()
    {
        play.RunUntil(() => OnToilet is null).RunUntil(() => OnToilet is not null).Run(1);
        var guest = OnToilet!;
        Assert.False(guest.IsTouchable || toilet.door!.isOpen);
        play.Tap("Chain");
        Assert.True(toilet.door.isOpen && !toilet.waterSplash!.IsPlaying);
        play.Run(.2f);
        Assert.False(toilet.door.isOpen);

        play.Tap("Toilet door");
        Assert.True(toilet.door!.isOpen && guest.CurrentState is FreakingState);
        play.RunUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_peeing), atMost: 1.2f);
        play.RunUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush), atMost: 3.2f)
            .RunUntil(() => OnToilet is null && guest.IsTouchable, atMost: 1.5f);
        play.Run(.1f);
        Assert.True(guest.IsTouchable && !toilet.door.isOpen && !toilet.tottleQueue.Contains(guest));

        // Nobody queues again before the first order has been handed over.
        play.Run(8);
        Assert.False(counter.IsQueued(guest));
        HandOver();
        play.RunUntil(() => counter.IsQueued(guest), atMost: 4);
    }

    [Fact]
    public void Whoever_is_dropped_on_the_free_toilet_uses_it_at_once_and_whoever_is_held_before_a_queue_changes_over()
    {
        var guest = counter.tottleQueue[4];
        var other = counter.tottleQueue[3];
        EmptyToiletQueue();
        play.Tap("Chain");
        Assert.True(toilet.waterSplash!.IsPlaying);
        Put(guest, toilet.toiletPoint!);
        Assert.Same(guest, OnToilet);

        Put(other, toilet.toiletPoint!);
        Assert.True(toilet.tottleQueue.Contains(other) && !counter.tottleQueue.Contains(other));
        Assert.True(other.animator.GetBool(Animator.Hash("NeedToPee")));
        Put(other, counter);
        Assert.True(counter.tottleQueue.Contains(other) && !toilet.tottleQueue.Contains(other));
        Assert.False(other.animator.GetBool(Animator.Hash("NeedToPee")));
        play.RunUntil(() => guest is { IsAttached: false, IsTouchable: true }, atMost: 6);
    }

    [Fact]
    public void Who_leaves_by_train_is_forgotten_and_has_to_leave_the_food_and_takes_part_again_next_time()
    {
        var rider = counter.tottleQueue[4];
        Put(rider, FreeSeat);
        HandOver("Burger");
        var item = Served("Burger");
        Put(item, rider.FoodHoldPoint!);
        Assert.True(rider.IsAttachedToTrain && Holds(rider, item) && !counter.IsQueued(rider));
        play.Tap(rider.Name);
        Assert.IsType<EatingState>(rider.CurrentState);

        play.Leave();
        Assert.Empty(Items);
        Assert.True(rider is { IsAttachedToTrain: true, IsHoldingProp: false });
        play.ComeBack().Run(4);
        Assert.False(counter.IsQueued(rider));
        Assert.Contains(toilet.toiletPoint!, rider.attachPoints);
        play.Release(Carry(rider, new(700, 200))).RunUntil(() => counter.IsQueued(rider), atMost: 6);
    }

    [Fact]
    public void The_train_may_leave_at_any_moment_of_an_order_and_the_next_visit_is_as_good_as_the_first()
    {
        Func<BaseProp, bool>[] moments =
        [
            item => counter.spawnPoint!.IsOccupiedBy(item), item => Holds(counter.server!, item),
            item => counter.foodPoint!.IsOccupiedBy(item),
            item => station.Tottles.Any(guest => Holds(guest, item) && guest.CurrentState is JumpingState),
        ];
        foreach (var moment in moments)
        {
            var item = Order();
            play.RunUntil(() => moment(item));
            // The train itself would take too long to get away.
            station.HandleActivityExit();
            play.Run(4).Tap("Bell");
            Assert.Empty(Items);
            station.HandleActivityEnter();
            play.Run(1);
            Assert.All(station.Tottles, guest => Assert.True(guest.IsTouchable || guest.IsAttached || guest.CurrentState is JumpingState));
        }
        var last = Order();
        play.RunUntil(() => station.Tottles.Any(guest => Holds(guest, last)));
    }

    [Fact]
    public void An_order_calls_nobody_off_the_toilet_not_even_after_a_fright()
    {
        var first = counter.tottleQueue[0];
        var second = counter.tottleQueue[1];
        EmptyToiletQueue();
        first.AttachToPoint(toilet.toiletPoint!);
        play.Run(1).Tap("Toilet door");
        var item = Order();
        play.RunUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush), atMost: 6).RunUntil(() => Holds(second, item));
    }

    [Fact]
    public void Who_is_fed_while_waiting_for_the_toilet_keeps_nobody_waiting()
    {
        var fed = counter.tottleQueue[4];
        var next = counter.tottleQueue[3];
        var item = Served("Apple");
        Put(item, fed.FoodHoldPoint!);
        toilet.AddToQueue(fed);
        toilet.AddToQueue(next);
        play.RunUntil(() => OnToilet == fed || OnToilet == next);
        Assert.True(OnToilet == next && Holds(fed, item));
    }

    [Fact]
    public void The_toilet_goes_on_unheard_without_the_train_and_the_next_visit_begins_with_five_at_the_counter_again()
    {
        HandOver();
        play.Leave();
        Train.FastForward();
        play.UntilParked();
        toilet.AddToQueue(counter.tottleQueue[0]);
        play.RunUntil(() => !Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush)).RunUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush));
        Assert.False(Sound.Group(SFX.tsg_bathroom_toilet_flush).Sounds[^1].IsAudible);

        play.RunUntil(() => counter.tottleQueue.Count == 7, atMost: 200);
        station.HandleActivityEnter();
        Assert.Equal(station.trainStopTottles[..5].ToHashSet(), counter.tottleQueue.ToHashSet());
        Assert.Equal(station.trainStopTottles[5..], toilet.tottleQueue);
    }

    [Fact]
    public void After_half_a_minute_the_dog_lifts_its_leg_at_the_bush()
    {
        var dog = station.Dog!.Transform;
        play.Run(25).RunUntil(() => Angle.Between(dog.Up, Vector3.UnitY) > 20, atMost: 12);
        Assert.InRange(Vector3.Distance(dog.Position, station.Bush!.Position), 0, 1.1f);
        play.RunUntil(() => Angle.Between(dog.Up, Vector3.UnitY) < 1, atMost: 4);
    }

    [Fact]
    public void The_dog_is_whirled_round_in_its_owners_arms_and_set_down_again()
    {
        var owner = station.trainStopTottles.Single(static guest => guest.pets.Count > 0);
        Put(station.Dog, owner.petHoldPoint!);
        Assert.IsType<TSGTottleStates.SpinningState>(owner.CurrentState);
        play.Run(4);
        Assert.True(station.Dog is { IsAttached: false, IsTouchable: true, IsDraggable: true });
    }

    [Fact]
    public void Nobody_takes_the_dog_in_the_middle_of_a_jump()
    {
        var owner = station.trainStopTottles.Single(static guest => guest.pets.Count > 0);
        EmptyToiletQueue();
        owner.AttachToPoint(toilet.toiletPoint!);
        play.RunUntil(() => owner.CurrentState is JumpingState);
        Assert.False(owner.petHoldPoint!.CanAttach(station.Dog));
        play.RunUntil(() => owner.petHoldPoint.CanAttach(station.Dog), atMost: 2);
    }

    [Fact]
    public void In_a_rush_nobody_stands_in_another_and_food_does_not_pile_up()
    {
        var served = new HashSet<TSG_Tottle>();
        for (int i = 0; i < 60; i++)
        {
            play.Tap("Bell").Run(1.4f);
            served.UnionWith(station.trainStopTottles.Where(static guest => guest.IsHoldingProp));
            Assert.InRange(Items.Count, 0, station.trainStopTottles.Count + 1);
            var idle = station.trainStopTottles.FindAll(static guest => guest.IsIdle);
            Assert.All(idle, tottle => Assert.DoesNotContain(idle,
                other => other != tottle && Vector3.Distance(tottle.Transform.Position, other.Transform.Position) < .8f));
        }
        Assert.InRange(served.Count, 5, 7);
    }

    [Fact]
    public void Till_juicer_and_flowers_answer_and_the_server_invites_an_idle_child()
    {
        foreach (var (thing, sound) in new[]
            { ("Till", SFX.sfx_cash_register), ("Juicer", SFX.tsg_brick_orange_squeeze), ("Flowers", SFX.tsg_flower_spin) })
        {
            play.Tap(thing);
            Assert.True(Sound.IsPlaying(sound), thing);
        }
        var top = play.Find<TappableFlower_PSTP>("Flowers").topFlower!;
        // A second tap must not begin anew from where they are, or they would end up looking away.
        for (int spin = 0; spin < 2; spin++)
        {
            play.Run(.2f).Tap("Flowers").Run(.05f);
            Assert.True(Angle.Between(top.Forward, Vector3.UnitZ) > 5);
            play.Run(1.1f);
            Assert.Equal(0, Angle.Between(top.Forward, Vector3.UnitZ), .5f);
        }
        play.RunUntil(() => counter.server!.CurrentState is WavingState, atMost: 9);
    }
}
