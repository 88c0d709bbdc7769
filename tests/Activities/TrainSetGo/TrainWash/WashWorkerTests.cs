using static Mobbi.TrainSetGo.Tests.WashPlaythrough;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the worker of the train wash, who fetches and uses the tools when the player taps.</summary>
public class WashWorkerTests
{
    [Fact]
    public void The_worker_washes_and_charges_the_train_when_the_player_only_taps()
    {
        var playthrough = new WashPlaythrough(mud: [.25f, .1f, .1f]);

        ScrubWithWorker(playthrough);
        Assert.True(playthrough.Wash.AreAllSudsComplete);

        RinseWithWorker(playthrough);
        Assert.True(playthrough.Wash.AreAllRinsesComplete);

        PlugInWithWorker(playthrough);
        playthrough.Charge();
        Assert.True(playthrough.IsConfettiFlying);
    }

    // Makes the worker scrub all carts. The first cart needs two scrubs, and each of the others needs one.
    static void ScrubWithWorker(WashPlaythrough playthrough)
    {
        playthrough.Fetch(playthrough.Wash.brush);
        for (int scrub = 0; scrub < 4; scrub++)
        {
            Assert.False(playthrough.Wash.AreAllSudsComplete);
            if (scrub % 2 == 0) playthrough.TapTrain();
            else playthrough.TapWorker();
            playthrough.WaitForWorker();
        }
    }

    static void RinseWithWorker(WashPlaythrough playthrough)
    {
        playthrough.Fetch(playthrough.Wash.waterGun);
        Assert.False(playthrough.Wash.brush.IsAttached);
        for (int cart = 0; cart < 3; cart++)
        {
            playthrough.TapTrain();
            playthrough.WaitForWorker();
            playthrough.Play.Wait(3);
            playthrough.WaitForWorker();
        }
    }

    static void PlugInWithWorker(WashPlaythrough playthrough)
    {
        var station = playthrough.Wash.chargeStation;
        playthrough.Play.WaitUntil(() => playthrough.IsBatteryShown).Wait(2);
        playthrough.WaitForWorker();
        playthrough.Tap(station);
        playthrough.Play.WaitUntil(() => playthrough.Worker.IsHoldingCharger);
        playthrough.WaitForWorker();
        playthrough.TapWorker();
        playthrough.Play.WaitUntil(() => station.IsCharging);
    }

    [Fact]
    public void The_worker_with_the_brush_waves_with_his_free_hand_and_scrubs_at_a_tap()
    {
        var playthrough = new WashPlaythrough(mud: [1]);
        playthrough.Fetch(playthrough.Wash.brush);
        var hand = playthrough.Worker.HoseHoldPoint!.Transform;
        float initialY = hand.Position.Y;
        playthrough.Play.WaitUntil(() => hand.Position.Y > initialY + .5f, timeout: 10);
        playthrough.TapWorker();
        playthrough.Play.WaitUntil(() => GetMud(0) < 1, timeout: 7);
    }

    [Fact]
    public void A_worker_whose_brush_is_taken_steps_back_from_the_train_and_returns_for_the_next_tool()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        playthrough.Fetch(playthrough.Wash.brush);
        var position = playthrough.Wash.workerStartPoint.Position;
        Assert.True(playthrough.Worker.Transform.Position.X > position.X + 1);
        playthrough.Scrub(2);
        Assert.Equal(position.X, playthrough.Worker.Transform.Position.X, .5f);

        playthrough.Fetch(playthrough.Wash.waterGun);
        playthrough.Play.Touch(playthrough.Wash.waterGun.Name).MoveTo(PixelOver(0)).Lift().Wait(.5f);
        playthrough.Tap(playthrough.Wash.brush);
        playthrough.Play.WaitUntil(() => playthrough.Wash.brush.IsAttached, timeout: 8);
    }

    [Fact]
    public void The_worker_gets_off_the_train_to_fetch_a_tapped_tool()
    {
        var playthrough = new WashPlaythrough(mud: [1]);
        SeatOnTrain(playthrough.Worker);
        playthrough.Play.Wait(3);
        playthrough.Fetch(playthrough.Wash.brush);

        Assert.True(playthrough.Worker is { IsAttached: false, IsHoldingBrush: true });
    }

    [Fact]
    public void A_worker_who_has_made_a_trip_by_train_gets_off_at_the_wash()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var worker = playthrough.Worker;
        SeatOnTrain(worker);

        playthrough.Play.LeaveStation().ReturnToStation().Wait(.1f);
        playthrough.WaitForWorker();

        Assert.False(worker.IsAttached);
    }

    [Fact]
    public void A_worker_who_got_off_at_another_station_is_back_at_work_on_the_next_visit()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        var worker = playthrough.Worker;
        play.LeaveStation();
        var elsewhere = Scenes.FindAll<TrainStationController_TSG>().Find(station => station != playthrough.Wash);
        playthrough.Wash.RemoveTottle(worker);
        elsewhere?.AddTottle(worker);
        worker.Transform.Position -= new Vector3(500, 0, 0);
        play.ReturnToStation().Wait(.1f);
        playthrough.Fetch(playthrough.Wash.brush);
        Assert.DoesNotContain(worker, elsewhere?.trainStopTottles ?? []);
    }

    static void SeatOnTrain(TSG_Tottle figure) =>
        Scenes.FindAll<TrainTottleAttachPoint_TSG>().First(seat => seat.CanAttach(figure)).Attach(figure);
}
