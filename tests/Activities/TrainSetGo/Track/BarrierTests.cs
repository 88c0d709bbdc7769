using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests that the train can always pass a level crossing, whatever the player does there.</summary>
public sealed class BarrierTests
{
    const int CrossingSection = WaysidePlaces.FarmCrossingSection;

    readonly PlaySession play = OpenTrainSet(place: "Way").Wait(.1f);

    static float EngineOffset => TrainDriving.GetEngineOffsetFrom(CrossingSection);

    Barrier_TSG Barrier => play.Find("Farm crossing").GetInChildren<Barrier_TSG>()!;

    bool IsUp => Barrier.movablePart!.Right.Y < -.99f;

    bool IsDown => MathF.Abs(Barrier.movablePart!.Right.Y) < .001f;

    /// <summary>Drives towards the crossing at full speed until the barrier stops the train, and then waits.</summary>
    PlaySession Approach(int direction, float seconds)
    {
        play.StandAt(CrossingSection, -direction * 40);
        DriveAtFullSpeedUntilStopped(direction);
        return play.Wait(seconds);
    }

    /// <summary>Keeps the train at full speed until the barrier hides the driving controls to stop it.</summary>
    void DriveAtFullSpeedUntilStopped(int direction, float timeout = 30) => play.WaitUntil(() =>
    {
        Train.sSpeed = direction * Train.sMaxSpeed;
        return !MainScene.IsDrivingInterfaceShown;
    }, timeout);

    PlaySession TapBoom() => play.Tap(Barrier.Transform.Position + new Vector3(0, 2, 0));

    static bool IsEngineBeforeBarrier(int direction) => EngineOffset * direction < 0;

    /// <summary>Opens the barrier with a tap, and waits until the engine has driven through.</summary>
    PlaySession TapBoomAndPass(int direction) => TapBoom().WaitUntil(() => EngineOffset * direction > 2, timeout: 6);

    [Theory]
    [InlineData(1, 3)]
    [InlineData(-1, 3)]
    [InlineData(1, .7f)]
    public void A_tap_opens_the_barrier_even_while_the_train_still_brakes(int direction, float secondsBeforeTap)
    {
        Approach(direction, secondsBeforeTap);
        Assert.True(IsEngineBeforeBarrier(direction));
        Assert.False(IsUp);

        TapBoomAndPass(direction);
        Assert.True(IsUp);
        Assert.True(MainScene.IsDrivingInterfaceShown);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_tap_on_an_open_barrier_prompts_the_player_to_drive_on(int direction)
    {
        Approach(direction, seconds: 3);
        TapBoomAndPass(direction);
        Barrier.HandleTap();
        Assert.True(Sound.IsPlaying(Audio_TrainSetGo.SFX.rem_mobbi_prompt_01));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void The_barrier_closes_behind_the_train_and_stops_it_on_its_way_back(int direction)
    {
        Approach(direction, seconds: 3);
        TapBoomAndPass(direction).DriveTo(CrossingSection, direction * 40).Wait(2.1f);
        Assert.True(IsDown);

        Approach(-direction, seconds: 2.5f);
        Assert.True(IsEngineBeforeBarrier(-direction));
        Assert.Equal(0, Train.sSpeed);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_closed_barrier_stops_every_cart_but_lets_the_train_back_away(int direction)
    {
        Approach(direction, seconds: 2.5f);
        Train.sSpeed = direction * Train.sMaxSpeed;
        play.Wait(1);

        Assert.All(Train.ActiveTrainCarts,
            cart => Assert.True((cart.Transform.Position.X - Railway.GetSectionCentreX(CrossingSection)) * direction < -5));

        play.DriveTo(CrossingSection, -direction * 40);
        Assert.True(MainScene.IsDrivingInterfaceShown);

        Approach(direction, seconds: 3);
        TapBoomAndPass(direction);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void The_barrier_stops_the_train_again_after_it_has_backed_away_by_any_distance(int direction)
    {
        float[] backedAwayDistances = [18, 23, 28, 33];
        foreach (float distance in backedAwayDistances)
        {
            Approach(direction, seconds: 2.5f).DriveTo(CrossingSection, -direction * distance).Wait(.1f);
            DriveAtFullSpeedUntilStopped(direction, timeout: 8);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Wherever_the_train_stands_either_the_driving_controls_or_the_barrier_can_be_used(int direction)
    {
        Approach(direction, seconds: 2.5f);
        for (float distance = 16; distance < 34; distance++)
        {
            play.DriveTo(CrossingSection, -direction * distance).Wait(2);
            float x = OnScreen(Barrier.Transform.Position).X / Screen.Width;
            Assert.True(MainScene.IsDrivingInterfaceShown || x is > .05f and < .95f,
                $"At a distance of {distance}, the barrier is at {x} of the picture's width.");
        }
    }

    [Theory]
    [InlineData(Railway.MakeYourTrainSection)]
    [InlineData(Railway.TrainWashSection)]
    public void A_train_that_is_moved_from_a_closed_barrier_to_a_station_parks_without_driving_controls(int station)
    {
        Approach(1, seconds: 3);

        AssertParksWithoutDrivingControlsAt(station);
    }

    [Theory]
    [InlineData(Railway.StationStopSection)]
    [InlineData(Railway.RailStationSection)]
    public void A_train_that_is_moved_from_an_opening_barrier_to_a_station_parks_without_driving_controls(int station)
    {
        Approach(1, seconds: 3);
        TapBoom();

        AssertParksWithoutDrivingControlsAt(station);
    }

    void AssertParksWithoutDrivingControlsAt(int station)
    {
        Train.TeleportAndPark(Train.GetClosestDistanceOnTrack(new(RailwayTestScene.GetParkingX(station), 0, Railway.RailsZ)));
        play.WaitUntilParked().Wait(2);

        Assert.Equal(StationGround.EngineX, TrainDriving.GetEngineOffsetFrom(station), .2f);
        Assert.True(IsDown);
        Assert.False(MainScene.IsDrivingInterfaceShown);
    }

    [Fact]
    public void Passing_one_barrier_does_not_open_the_other()
    {
        Approach(1, seconds: 3).StandAt(WaysidePlaces.BeachCrossingSection, -15).Wait(2.5f);
        Train.sSpeed = Train.sMaxSpeed;
        play.Wait(1);

        Assert.True(TrainDriving.GetEngineOffsetFrom(WaysidePlaces.BeachCrossingSection) < 0);
    }

    [Fact]
    public void Without_a_train_the_barrier_stays_closed_and_it_invites_a_tap_only_when_one_waits()
    {
        Barrier.HandleTap();
        play.Wait(2);
        Assert.True(IsDown);
        Approach(1, seconds: 4);
        Assert.True(IsDown);
        play.WaitUntil(() => !IsDown, timeout: 8);
    }
}
