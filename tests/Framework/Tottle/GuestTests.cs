using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

public sealed class GuestTests : FigureWalkFixture
{
    /// <summary>Place at which a guest stays during its visit.</summary>
    public enum Place { Seat, Floor }

    sealed class Guest : AbstractCameoTottle
    {
        public readonly List<string> events = [];

        protected override void WhenReadyToInteract() => events.Add($"ready {StateName}");

        public string StateName => CurrentState!.GetType().Name;
    }

    /// <summary>Adds a guest to the test scene that has been reset and waits to enter.</summary>
    Guest AddWaitingGuest()
    {
        var guest = AddFigure<Guest>("Guest", typeof(NavmeshAiAgent), -4);
        guest.ResetCameo();
        return guest;
    }

    static Transform AddGuestTarget(Place place) => place == Place.Seat ? TestFigures.CreateSeat("Seat", 0).Transform : AddSpot(0);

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

    [Theory]
    [InlineData(Place.Seat)]
    [InlineData(Place.Floor)]
    public void Guest_is_ready_once_it_has_reached_its_place(Place place)
    {
        var guest = AddWaitingGuest();
        Assert.False(guest.TrySetState(new IdleState()));
        Assert.False(guest.Object.IsActive);

        guest.EnterScene(AddGuestTarget(place), doRun: false);
        Assert.True(guest.IsEntering);
        Assert.False(guest.IsTouchable);
        Assert.False(guest.IsReadyToInteract);

        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5);
        Assert.Equal(["ready IdleState"], guest.events);
        Assert.Equal(place == Place.Seat, guest.IsSitting);
        Assert.True(guest.IsTouchable);
    }

    [Fact]
    public void Guest_reports_a_timeout_eight_seconds_after_the_last_reset()
    {
        var guest = AddWaitingGuest();
        guest.OnTimeout = _ => guest.events.Add("timeout");
        guest.EnterScene(AddGuestTarget(Place.Floor), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5).Wait(5);
        guest.ResetTimeout();
        play.Wait(7.9f);
        Assert.Single(guest.events);

        play.Wait(.2f);
        Assert.Equal("timeout", guest.events[^1]);
    }

    [Theory]
    [InlineData(Place.Seat)]
    [InlineData(Place.Floor)]
    public void Guest_cannot_be_touched_while_it_leaves(Place place)
    {
        var guest = AddWaitingGuest();
        guest.EnterScene(AddGuestTarget(place), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5);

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
        var guest = AddWaitingGuest();
        guest.EnterScene(AddGuestTarget(place), doRun: false);
        play.WaitUntil(() => guest.IsReadyToInteract, timeout: 5);
        guest.Detach();
        guest.Transform.Position += Vector3.UnitY;

        guest.ExitScene(AddSpot(-4), doRun: true, immediate: true);

        play.WaitUntil(() => !guest.Object.IsActive, timeout: 8);
    }
}
