namespace Mobbi.RescueAdventure.Tests;

public sealed class FireTruckTests
{
    readonly PlaySession play;

    public FireTruckTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("RescueAdventure/FireTruck"));
        play.WaitUntil(static () => Game is { IsTruckLoaded: true }, timeout: 15);
    }

    static FireTruckSceneController? Game => FireTruckSceneController.Instance;

    [Fact]
    public void Dragging_the_small_fire_engine_above_the_road_does_not_change_the_scene()
    {
        var session = SubSceneSession.Current;

        play.Touch("Engine").MoveTo(Screen.Size * new Vector2(.7f, .88f)).Lift().Wait(2);

        Assert.Same(session, SubSceneSession.Current);
    }

    [Fact]
    public void The_police_follow_a_fast_fire_truck_until_the_hose_has_soaked_them()
    {
        var bike = Game!.policeBike;
        DriveUntilPoliceFollows();

        play.Touch("Durrin").WaitUntil(() => bike.State == PoliceBike.PoliceBikeState.Leaving, timeout: 3).Wait(1).Lift();

        Assert.True(bike.Transform.Position.X < bike.arrivePosition.Position.X);
    }

    [Fact]
    public void The_police_pass_a_braking_fire_truck_even_after_they_have_overtaken_it()
    {
        var bike = Game!.policeBike;
        DriveUntilPoliceFollows();
        play.WaitUntil(() => bike.State == PoliceBike.PoliceBikeState.Waiting);

        play.Tap("Fire truck").Wait(.2f).Tap("Wheels");

        play.WaitUntil(() => bike.bikeChild.IsActive && Camera.Main!.IsInView(bike.Transform.Position), timeout: 3);
    }

    [Fact]
    public void A_second_finger_on_the_ladder_does_not_keep_the_first_one_from_raising_it()
    {
        var ladder = play.Find("Ladder").Transform;
        var finger = play.Touch("Ladder");
        play.Tap("Ladder");
        float angle = ladder.LocalEulerAngles.Z;

        finger.MoveTo(finger.Position + new Vector2(0, 200));

        Assert.True(ladder.LocalEulerAngles.Z > angle + 20);
    }

    [Fact]
    public void The_wheels_turn_as_fast_as_the_road_moves()
    {
        var truck = Game!.fireTruck;
        var wheel = truck.animator.Require<RiggedModelRenderer>()[Joint.WheelFrontRight]!;
        play.Tap("Fire truck").Wait(1);

        float wheelAngle = 0;
        float roadDistance = 0;
        for (int frame = 0; frame < 60; frame++)
        {
            var previousRotation = wheel.Rotation;
            play.Wait(Time.FrameSeconds);
            wheelAngle += float.DegreesToRadians(Angle.Between(previousRotation, wheel.Rotation));
            roadDistance += Game.background.Speed * Time.FrameSeconds;
        }

        // Scale at which the truck is displayed, relative to its model.
        const float ToyScale = .5f;
        float wheelDistance = wheelAngle * TruckBody.WheelRadius * ToyScale;
        Assert.Equal(roadDistance, wheelDistance, .2f * roadDistance);
    }

    [Fact]
    public void Water_from_the_fire_truck_splashes_on_the_police()
    {
        DriveUntilPoliceFollows();

        play.Touch("Durrin");

        play.WaitUntil(static () => Game!.policeBike.splash.IsEmitting, timeout: 3);
    }

    [Fact]
    public void A_tap_on_the_truck_starts_it()
    {
        play.Tap("Fire truck");
        Assert.True(Game!.fireTruck.IsDriving);
    }

    [Theory]
    [InlineData("Pibbet")]
    [InlineData("Headlights")]
    public void A_tap_on_the_driver_or_the_lights_does_not_start_the_truck(string name)
    {
        play.Tap(name);
        Assert.Equal(TruckState.Parked, Game!.fireTruck.State);
    }

    [Fact]
    public void A_tap_on_the_headlights_switches_them_on()
    {
        play.Tap("Headlights");
        Assert.True(Game!.frontLights.frontLightSprites.IsActive);
    }

    [Fact]
    public void After_the_siren_the_truck_reaches_its_full_speed_without_further_taps()
    {
        var truck = Game!.fireTruck;
        play.Tap("Fire truck").WaitUntil(() => !truck.IsDashing && !truck.siren.IsSounding);

        play.Tap(truck.siren.Name);

        play.WaitUntil(() => truck.CurrentSpeed == 2.5f, timeout: 6).Wait(3);
        Assert.True(truck.IsDriving);
    }

    [Fact]
    public void Corvane_can_leave_the_party_early_and_comes_along_on_the_next_trip()
    {
        TapTruckUntil(static () => Game!.fireTruck.State == TruckState.Celebrating, framesPerTap: 30, timeout: 90);
        play.WaitUntil(static () => !Game!.firemanCorvane.IsOnTruck).Wait(2);

        play.Tap("Corvane").WaitUntil(static () => Game!.firemanCorvane.IsOnTruck, timeout: 3);
        Assert.Equal(TruckState.Celebrating, Game!.fireTruck.State);

        play.WaitUntil(static () => Game!.CanRestart, timeout: 5).Tap("Fire truck");
        Assert.True(Game.fireTruck.IsDriving);
    }

    /// <summary>Drives fast until the police motorbike catches up with the fire engine.</summary>
    void DriveUntilPoliceFollows() =>
        TapTruckUntil(static () => Game!.policeBike.State == PoliceBike.PoliceBikeState.Driving, framesPerTap: 60, timeout: 40);

    /// <summary>Taps the fire engine at regular intervals until a condition is true.</summary>
    void TapTruckUntil(Func<bool> condition, int framesPerTap, float timeout) => play.WaitUntil(() =>
    {
        if (Time.FrameCount % framesPerTap == 0) play.Tap("Fire truck");
        return condition();
    }, timeout);
}
