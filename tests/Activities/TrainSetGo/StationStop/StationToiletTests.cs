using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Toybox.Activities.Tests.TrainRide;

namespace Toybox.Activities.Tests;

/// <summary>Tests for the toilet of the station stop and its queue.</summary>
public sealed class StationToiletTests : StationStopFixture
{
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
