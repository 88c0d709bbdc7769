using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class GuestTests : FigureWalkFixture
{
    /// <summary>Where a guest stays during its visit: on a seat or on the floor.</summary>
    public enum Place { Seat, Floor }

    // Time after which a guest reports that the player is idle, in seconds.
    const float TimeoutSeconds = 8;

    [Fact]
    public void Guest_finishes_its_queued_actions_before_it_leaves()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent));
        Assert.True(guest.WaveAtCamera());
        guest.WhenIdle(() => guest.WaveAtCamera());
        guest.ExitScene(AddSpot(3), doRun: true, immediate: false);
        play.WaitUntil(() => !guest.Object.IsActive, timeout: 8);
    }

    [Fact]
    public void Guest_that_is_reset_on_its_way_out_can_enter_again()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent));
        guest.ExitScene(AddSpot(5), doRun: false, immediate: false);
        play.Wait(.5f);
        guest.ResetCameo();

        guest.EnterScene(AddSpot(0), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 8);
    }

    [Fact]
    public void Guest_that_is_called_back_before_it_walks_out_enters_again()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent));
        Assert.True(guest.WaveAtCamera());
        guest.ExitScene(AddSpot(5), doRun: false, immediate: false);

        guest.EnterScene(AddSpot(2), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 8);
    }

    [Fact]
    public void Guest_that_was_reset_waits_invisibly()
    {
        var guest = AddWaitingGuest();

        Assert.False(guest.TrySetState(new IdleState()));
        Assert.False(guest.Object.IsActive);
    }

    [Theory]
    [InlineData(Place.Seat)]
    [InlineData(Place.Floor)]
    public void Entering_guest_cannot_be_touched(Place place)
    {
        var guest = AddWaitingGuest();

        guest.EnterScene(AddGuestTarget(place), doRun: false);

        Assert.True(guest.IsEntering);
        Assert.False(guest.IsTouchable);
        Assert.False(guest.IsReadyToInteract);
    }

    [Fact]
    public void Guest_sits_down_on_its_seat_and_is_ready()
    {
        var guest = AddReadyGuest(Place.Seat);

        Assert.Equal("ready IdleState", TakeEvents());
        Assert.True(guest.IsSitting);
        Assert.True(guest.IsTouchable);
    }

    [Fact]
    public void Guest_stands_on_the_floor_and_is_ready()
    {
        var guest = AddReadyGuest(Place.Floor);

        Assert.Equal("ready IdleState", TakeEvents());
        Assert.False(guest.IsSitting);
        Assert.True(guest.IsTouchable);
    }

    [Fact]
    public void Guest_reports_a_timeout_eight_seconds_after_the_last_reset()
    {
        var guest = AddReadyGuest(Place.Floor);
        guest.OnTimeout = _ => events.Add("timeout");
        events.Clear();
        play.Wait(TimeoutSeconds - 3);

        guest.ResetTimeout();
        play.Wait(TimeoutSeconds - .1f);
        Assert.Equal("", TakeEvents());

        play.Wait(.2f);
        Assert.Equal("timeout", TakeEvents());
    }

    [Fact]
    public void Guest_does_not_leave_while_the_player_drags_it()
    {
        var guest = AddReadyGuest(Place.Floor);
        guest.OnTimeout = _ => events.Add("timeout");
        events.Clear();

        var finger = play.Touch("Guest").MoveTo(new Vector3(2, 2, 0), seconds: .5f).Wait(TimeoutSeconds + .1f);
        Assert.Equal("", TakeEvents());

        finger.Lift().Wait(TimeoutSeconds);
        Assert.Equal("timeout", TakeEvents());
    }

    [Theory]
    [InlineData(Place.Seat)]
    [InlineData(Place.Floor)]
    public void Guest_cannot_be_touched_while_it_leaves(Place place)
    {
        var guest = AddReadyGuest(place);

        guest.ExitScene(AddSpot(-4), doRun: true, immediate: false);
        Assert.True(guest.IsExiting);
        Assert.True(guest.IsTransitioning);
        Assert.False(guest.IsTouchable);

        play.WaitUntil(() => !guest.Object.IsActive, timeout: 5);
        Assert.False(guest.IsTransitioning);
    }

    [Theory]
    [InlineData(Place.Seat)]
    [InlineData(Place.Floor)]
    public void Entering_guest_can_be_sent_away_immediately(Place place)
    {
        var guest = AddWaitingGuest();
        guest.EnterScene(AddGuestTarget(place), doRun: false);
        play.Wait(.5f);

        guest.ExitScene(AddSpot(-4), doRun: false, immediate: true);
        Assert.Equal("SeekState", guest.StateName);

        play.WaitUntil(() => !guest.Object.IsActive, timeout: 3);
    }

    [Theory]
    [InlineData(Place.Seat)]
    [InlineData(Place.Floor)]
    public void Guest_can_be_sent_away_while_it_is_above_the_floor(Place place)
    {
        var guest = AddReadyGuest(place);
        guest.Detach();
        guest.Transform.Position += Vector3.UnitY;

        guest.ExitScene(AddSpot(-4), doRun: true, immediate: true);

        play.WaitUntil(() => !guest.Object.IsActive, timeout: 8);
    }

    /// <summary>Adds a guest that has been reset and is waiting to enter the scene. Logs when it becomes ready.</summary>
    Guest AddWaitingGuest()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent), -4);
        guest.ready = () => events.Add($"ready {guest.StateName}");
        guest.ResetCameo();
        return guest;
    }

    /// <summary>Adds a guest that has entered the scene and arrived at its position.</summary>
    Guest AddReadyGuest(Place place)
    {
        var guest = AddWaitingGuest();
        guest.EnterScene(AddGuestTarget(place), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5);
        return guest;
    }

    static Transform AddGuestTarget(Place place) => place == Place.Seat ? TestFigures.CreateSeat("Seat", 0).Transform : AddSpot(0);

    sealed class Guest : AbstractCameoTottle
    {
        public Action? ready;

        public string StateName => CurrentState!.GetType().Name;

        protected override void WhenReadyToInteract() => ready?.Invoke();
    }
}
