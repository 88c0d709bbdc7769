using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the toilet of the station stop and its queue.</summary>
public sealed class StationToiletTests : StationStopFixture
{
    [Fact]
    public void The_chain_opens_the_door_of_the_occupied_toilet_only_for_a_moment()
    {
        var guest = WaitForGuestOnToilet();
        Assert.False(guest.IsTouchable);
        Assert.False(toilet.door!.isOpen);

        play.Tap("Chain");
        Assert.True(toilet.door.isOpen);
        Assert.False(toilet.waterSplash!.IsPlaying);

        play.Wait(.2f);
        Assert.False(toilet.door.isOpen);
    }

    [Fact]
    public void A_tap_on_the_door_frightens_the_guest_inside_who_then_flushes_and_leaves()
    {
        var guest = WaitForGuestOnToilet();

        play.Tap("Toilet door");
        Assert.True(toilet.door!.isOpen);
        Assert.IsType<FreakingState>(guest.CurrentState);

        play.WaitUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_peeing), timeout: 1.2f)
            .WaitUntil(() => Sound.IsPlaying(SFX.tsg_bathroom_toilet_flush), timeout: 3.2f)
            .WaitUntil(() => FigureOnToilet is null && guest.IsTouchable, timeout: 1.5f).Wait(.1f);
        Assert.True(guest.IsTouchable);
        Assert.False(toilet.door.isOpen);
        Assert.False(toilet.tottleQueue.Contains(guest));
    }

    [Fact]
    public void A_guest_who_has_used_the_toilet_queues_for_food_after_the_next_order()
    {
        var guest = WaitForGuestOnToilet();
        // The guests queue for food again only after the first order has been handed over.
        play.WaitUntil(() => FigureOnToilet != guest).Wait(8);
        Assert.False(counter.IsQueued(guest));

        OrderFoodForFirstGuest();

        play.WaitUntil(() => counter.IsQueued(guest), timeout: 4);
    }

    [Fact]
    public void A_guest_who_comes_out_of_the_toilet_does_not_land_inside_the_previous_one()
    {
        play.WaitUntil(() => FigureOnToilet is not null);
        var previousGuest = FigureOnToilet!;
        var guest = WaitForGuestOnToilet();

        play.WaitUntil(() => guest is { IsAttached: false, IsTouchable: true }, timeout: 10);

        Assert.True(Vector3.Distance(previousGuest.Transform.Position, guest.Transform.Position) > 1);
    }

    TSG_Tottle WaitForGuestOnToilet()
    {
        play.WaitUntil(() => FigureOnToilet is null).WaitUntil(() => FigureOnToilet is not null).Wait(1);
        return FigureOnToilet!;
    }

    [Fact]
    public void A_guest_who_is_dropped_on_the_free_toilet_uses_it()
    {
        var guest = counter.tottleQueue[4];
        EmptyToiletQueue();
        play.Tap("Chain");
        Assert.True(toilet.waterSplash!.IsPlaying);

        DragOnto(guest, toilet.toiletPoint!);

        Assert.Same(guest, FigureOnToilet);
        play.WaitUntil(() => guest is { IsAttached: false, IsTouchable: true }, timeout: 10);
    }

    [Fact]
    public void A_guest_who_is_dropped_at_a_queue_joins_it()
    {
        var guest = counter.tottleQueue[3];
        var guestOnToilet = counter.tottleQueue[4];
        EmptyToiletQueue();
        DragOnto(guestOnToilet, toilet.toiletPoint!);

        DragOnto(guest, toilet.toiletPoint!);
        Assert.True(toilet.tottleQueue.Contains(guest));
        Assert.False(counter.tottleQueue.Contains(guest));
        Assert.True(NeedsToPee());

        DragAndHold(guest, GetScreenPosition(counter).Add(y: -20)).Lift();
        Assert.True(counter.tottleQueue.Contains(guest));
        Assert.False(toilet.tottleQueue.Contains(guest));
        Assert.False(NeedsToPee());

        bool NeedsToPee() => guest.animator.GetBool(Animator.Hash("NeedToPee"));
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
}
