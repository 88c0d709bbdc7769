namespace Mobbi.RescueAdventure.Tests;

public sealed class CrossingTests
{
    readonly PlaySession play;

    public CrossingTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("RescueAdventure/Crossing"));
        play.RunUntil(static () => Game is { State: StopAndGoController.SceneState.TrafficMoving }, 20);
    }

    static StopAndGoController? Game => StopAndGoController.Instance;

    [Fact]
    public void Every_car_stands_when_somebody_steps_onto_the_road_right_before_they_start()
    {
        Game!.TryToggleTrafficFlow();
        play.RunUntil(static () => Game!.State == StopAndGoController.SceneState.TrafficStopped, 20);
        Game.TryToggleTrafficFlow();
        play.Run(.5f);
        var late = Scenes.FindFirst<PathFollowingPedestrian>()!;
        late.pedestrianPath.AddPedestrianToTraffic(late);
        float[] places = [.. Game.vehicles.Select(static vehicle => vehicle.X)];
        play.Run(2);

        Assert.Equal(places, Game.vehicles.Select(static vehicle => vehicle.X));
    }

    [Fact]
    public void Nobody_goes_before_the_last_car_has_left_a_picture_that_has_become_wider()
    {
        Screen.Resize(1680, 720);
        play.RunUntil(static () => Game!.vehicles.Exists(static vehicle => vehicle.X is > 0 and < 2), 20);
        Game!.TryToggleTrafficFlow();
        var last = Game.vehicles.Find(static vehicle => vehicle.X > 0)!;
        play.RunUntil(static () => Game!.State == StopAndGoController.SceneState.TrafficStopped, 20);

        Assert.InRange(Camera.Main!.ToScreen(last.Position).X, Screen.Width, float.MaxValue);
    }

    [Fact]
    public void The_road_is_free_again_also_when_somebody_has_not_seen_that_he_is_across()
    {
        play.RunUntil(static () => Game!.PedestriansAreWaiting, 60).Tap("PoliceOfficer")
            .RunUntil(static () => Game!.State == StopAndGoController.SceneState.PeopleCrossing, 20);
        // There somebody else stood before the mark.
        Scenes.FindFirst<PathFollowingPedestrian>()!.SetProgress(.9f);

        play.RunUntil(static () => Game!.State == StopAndGoController.SceneState.TrafficStopped, 20);
    }

    [Fact]
    public void Whoever_takes_his_last_step_as_the_road_is_cleared_for_a_new_visit_does_not_block_it()
    {
        var last = Scenes.FindFirst<PathFollowingPedestrian>()!;
        Game!.HandleTransitionIn();

        last.pedestrianPath.AddPedestrianToTraffic(last);

        Assert.True(Game.ArePedestriansClear);
        Assert.Equal(0, last.pedestrianPath.PedestriansInTrafficCount);
    }

    [Fact]
    public void A_driver_complains_of_a_finger_that_holds_his_car_and_not_of_one_that_taps_slowly()
    {
        Game!.TryToggleTrafficFlow();
        play.RunUntil(static () => Game!.State == StopAndGoController.SceneState.TrafficStopped, 20);
        var car = Game.vehicles.Find(Game.IsVehicleInScreenBounds)!;
        play.Press(Camera.Main!.ToScreen(car.Position.Add(y: 1)).AsVector2());
        play.Run(.2f);
        Assert.False(car.audioSource.IsPlaying);
        play.Run(.2f);
        Assert.True(car.audioSource.IsPlaying);
    }

    [Fact]
    public void The_gull_flies_through_the_picture_and_squawks_at_every_touch()
    {
        var gull = Scenes.FindFirst<Seagull>(inactive: true)!;
        gull.chanceToAppear = 1;
        play.RunUntil(() => gull.isMoving, 12).RunUntil(() => PixelOf(gull).X < Screen.Width / 2, 12);

        for (int i = 0; i < 2; i++)
        {
            Assert.InRange(PixelOf(gull).Y, 0, .95f * Screen.Height);
            play.Tap(PixelOf(gull));
            Assert.True(gull.oneShotAudio!.IsPlaying);
            gull.oneShotAudio.Stop();
        }

        static Vector2 PixelOf(Seagull gull) => Camera.Main!.ToScreen(gull.Transform.Position.Add(y: .3f)).AsVector2();
    }

    [Fact]
    public void A_lorry_that_waits_at_the_line_tips_its_bed()
    {
        var lorry = Game!.vehicles.Find(static vehicle => vehicle.Name == "Dumper")!;
        play.RunUntil(() => lorry.X is > -6 and < -4, 60).Tap("PoliceOfficer").RunUntil(() => lorry.CurrentSpeed == 0, 5);

        play.Tap("Lid handle").Run(1);

        Assert.True(Scenes.FindFirst<TruckContainer>()!.bed.Up.Y < .9f);
    }

    [Fact]
    public void The_policeman_shakes_his_head_so_that_one_sees_it()
    {
        var head = Game!.policeMan.HeadTransform;
        play.Run(1);
        float left = 0, right = 0;
        Game.policeMan.DoNopeAction();
        for (int i = 0; i < 20; i++)
        {
            play.Run(.1f);
            float side = Vector3.Normalize(head.Forward with { Y = 0 }).X;
            if (i == 5)
            {
                left = side;
                right = side;
            }
            left = MathF.Min(left, side);
            right = MathF.Max(right, side);
        }

        Assert.True(right - left > .4f, $"{right - left}");
    }
}
