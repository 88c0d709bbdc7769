namespace Mobbi.RescueAdventure.Tests;

public sealed class CrossingTests
{
    readonly PlaySession play;

    public CrossingTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("RescueAdventure/Crossing"));
        play.WaitUntil(static () => Game is { State: StopAndGoController.SceneState.TrafficMoving }, timeout: 20);
    }

    static StopAndGoController? Game => StopAndGoController.Instance;

    [Fact]
    public void All_cars_stop_if_a_pedestrian_steps_onto_the_road_just_before_they_start()
    {
        StopTraffic();
        Game!.TryToggleTrafficFlow();
        play.Wait(.5f);

        var pedestrian = Scenes.FindFirst<PathFollowingPedestrian>()!;
        pedestrian.pedestrianPath.AddPedestrianToTraffic(pedestrian);

        float[] positions = [.. Game.vehicles.Select(static vehicle => vehicle.X)];
        play.Wait(2);
        Assert.Equal(positions, Game.vehicles.Select(static vehicle => vehicle.X));
    }

    [Fact]
    public void Pedestrians_wait_until_the_last_car_has_left_a_screen_that_has_become_wider()
    {
        Screen.Resize(width: 1680, height: 720);
        play.WaitUntil(static () => Game!.vehicles.Exists(static vehicle => vehicle.X is > 0 and < 2), timeout: 20);
        var lastCar = Game!.vehicles.Find(static vehicle => vehicle.X > 0)!;

        StopTraffic();

        Assert.InRange(Camera.Main!.ToScreen(lastCar.Position).X, Screen.Width, float.MaxValue);
    }

    [Fact]
    public void The_road_becomes_free_even_if_a_pedestrian_did_not_notice_the_end_of_the_crossing()
    {
        play.WaitUntil(static () => Game!.PedestriansAreWaiting, timeout: 60);
        play.Tap("PoliceOfficer");
        play.WaitUntil(static () => Game!.State == StopAndGoController.SceneState.PeopleCrossing, timeout: 20);

        // Simulates a pedestrian who could not reach the end of the crossing because another pedestrian occupied it.
        Scenes.FindFirst<PathFollowingPedestrian>()!.SetProgress(.9f);

        play.WaitUntil(static () => Game!.State == StopAndGoController.SceneState.TrafficStopped, timeout: 20);
    }

    [Fact]
    public void A_pedestrian_who_takes_the_last_step_while_the_road_is_cleared_does_not_block_it()
    {
        var last = Scenes.FindFirst<PathFollowingPedestrian>()!;
        Game!.HandleTransitionIn();

        last.pedestrianPath.AddPedestrianToTraffic(last);

        Assert.True(Game.ArePedestriansClear);
        Assert.Equal(0, last.pedestrianPath.PedestriansInTrafficCount);
    }

    [Fact]
    public void Pedestrians_who_meet_at_the_kerb_do_not_wait_for_each_other()
    {
        StopTraffic();
        var crossing = Game!.pedestrianPath;
        foreach (var path in crossing.paths) path.Clear();
        play.Wait(.1f);
        foreach (var path in crossing.paths) path.AddPedestrian(crossing.pedestrianPrefabs[0]);
        var pedestrians = Scenes.FindAll<PathFollowingPedestrian>();
        foreach (var pedestrian in pedestrians)
            while (MathF.Abs(pedestrian.Transform.Position.X - SeasideStreet.CrossingX) > .6f)
                pedestrian.SetProgress(pedestrian.progress + .001f);

        play.WaitUntil(() => !pedestrians.Exists(static pedestrian => pedestrian.IsBeforeStreet), timeout: 4);
    }

    [Fact]
    public void A_pedestrian_who_has_crossed_the_road_can_be_lifted()
    {
        play.WaitUntil(static () => Game!.PedestriansAreWaiting, timeout: 60).Tap("PoliceOfficer");
        var pedestrian = Scenes.FindFirst<PathFollowingPedestrian>()!;
        play.WaitUntil(() => pedestrian.Require<IPedestrian>().State == PedestrianState.WalkingAwayFromStreet).Wait(1);

        var grip = pedestrian.Transform.Position.Add(y: .5f);
        play.Touch(grip).MoveTo(grip.Add(y: 2)).Wait(.5f);

        Assert.True(pedestrian.Transform.Position.Y > 1);
    }

    [Fact]
    public void A_driver_complains_about_a_finger_that_holds_his_car_but_not_about_a_slow_tap()
    {
        StopTraffic();
        var car = Game!.vehicles.Find(Game.IsVehicleInScreenBounds)!;

        play.Touch(car.Position.Add(y: 1));

        play.Wait(.2f);
        Assert.False(car.audioSource.IsPlaying);
        play.Wait(.2f);
        Assert.True(car.audioSource.IsPlaying);
    }

    [Fact]
    public void The_seagull_flies_across_the_screen_and_squawks_at_every_tap()
    {
        var gull = Scenes.FindFirst<Seagull>(includeInactive: true)!;
        gull.chanceToAppear = 1;
        play.WaitUntil(() => gull.isMoving, timeout: 12);
        play.WaitUntil(() => GetScreenPosition().X < Screen.Width / 2, timeout: 12);

        for (int tap = 0; tap < 2; tap++)
        {
            Assert.InRange(GetScreenPosition().Y, 0, .95f * Screen.Height);
            play.Tap(GetScreenPosition());
            Assert.True(gull.oneShotAudio!.IsPlaying);
            gull.oneShotAudio.Stop();
        }

        Vector2 GetScreenPosition() => Camera.Main!.ToScreen(gull.Transform.Position.Add(y: .3f)).AsVector2();
    }

    [Fact]
    public void A_truck_that_waits_at_the_line_tips_its_bed()
    {
        var lorry = Game!.vehicles.Find(static vehicle => vehicle.Name == "Dumper")!;
        play.WaitUntil(() => lorry.X is > -6 and < -4, timeout: 60);
        play.Tap("PoliceOfficer").WaitUntil(() => lorry.CurrentSpeed == 0, timeout: 5);

        play.Tap("Lid handle").Wait(1);

        Assert.True(Scenes.FindFirst<TruckContainer>()!.bed.Up.Y < .9f);
    }

    [Fact]
    public void A_truck_that_drives_does_not_tip_its_bed_even_if_a_long_tap_holds_it_back()
    {
        var lorry = Game!.vehicles.Find(static vehicle => vehicle.Name == "Dumper")!;
        play.WaitUntil(() => lorry.X is > -2 and < 0, timeout: 60);

        play.Hold("Lid handle", seconds: .3f).Wait(.3f);

        Assert.Equal(1, Scenes.FindFirst<TruckContainer>()!.bed.Up.Y, .01f);
    }

    [Fact]
    public void The_policeman_visibly_shakes_his_head()
    {
        const int SampleCount = 15;
        const float MinAmplitude = .4f;
        var head = Game!.policeMan.HeadTransform;
        play.Wait(1);

        Game.policeMan.DoNopeAction();

        // Waits until the head has turned to the target, which swings from side to side.
        play.Wait(.6f);
        List<float> directions = [];
        for (int sample = 0; sample < SampleCount; sample++)
        {
            directions.Add(GetDirection());
            play.Wait(.1f);
        }
        float amplitude = directions.Max() - directions.Min();
        Assert.True(amplitude > MinAmplitude, $"{amplitude}");

        // Returns the x coordinate of the horizontal direction in which the head points.
        float GetDirection() => Vector3.Normalize(head.Forward with { Y = 0 }).X;
    }

    /// <summary>Makes the police officer stop the cars, and waits until the road is clear.</summary>
    void StopTraffic()
    {
        Game!.TryToggleTrafficFlow();
        play.WaitUntil(static () => Game!.State == StopAndGoController.SceneState.TrafficStopped, timeout: 20);
    }
}
