namespace Mobbi.TrainSetGo;

/// <summary>
/// Adds level crossings, where the player has to open a barrier for the train. The barrier is at an angle to the track, because the camera
/// would otherwise see only its end.
/// </summary>
static class LevelCrossing
{
    const float BoomLength = 8.4f;
    const float BoomHeight = 2;
    const float HingeX = BoomLength / 2;
    const float SlantAngle = -36;
    const float RoadZ = 1.25f * Grid.TileSize;

    public static void BuildFarmCrossing(WaysideGround ground)
    {
        Build(ground, Characters.Worker, Toy.Car(Palette.Sky), Characters.Grandmother);
        ground.AddTappableToy(Toy.Animal("duck"), new(3.2f, 0, -5.4f), yaw: 240);
        for (int i = 0; i < 3; i++)
        {
            Vector3 position = new(4.8f + i * 1.2f, 0, -5.8f - i * .25f);
            ground.AddTappableToy(Toy.Animal("duckling"), position, yaw: 235);
        }
    }

    public static void BuildBeachCrossing(WaysideGround ground)
    {
        Build(ground, Characters.PoliceOfficer, Toy.IceCreamVan(), Characters.IceSeller);
        ground.AddTappableToy(Toy.Animal("tortoise"), new(3.6f, 0, -5.6f), yaw: 240);
        ground.AddTappableToy(Toy.BeachBall(radius: .7f), new(-8.5f, 0, -6.4f));
    }

    static void Build(WaysideGround ground, Appearance keeper, Toy car, Appearance driver)
    {
        AddRoad(ground);
        var barrier = AddBarrier(ground);
        // The engine always faces right, so a train that backs up needs room for its carriages in front of the boom.
        barrier.leftToRightTrigger = AddTrigger(ground, barrier, parkAt: -7.4f, lookAt: -3);
        barrier.rightToLeftTrigger = AddTrigger(ground, barrier, parkAt: 15, lookAt: 6);
        AddSignal(ground, barrier);
        var waitingDriver = AddVehicle(ground, car, driver);
        var waitingKeeper = ground.AddTappableToy(Toy.Person(keeper), new(6.6f, 0, -3.2f), yaw: 210);
        barrier.OnOpening += () => waitingDriver.TriggerAnimation("Wave");
        barrier.OnOpening += () => waitingKeeper.TriggerAnimation("Wave");
    }

    static void AddSignal(WaysideGround ground, Barrier_TSG barrier)
    {
        var trafficLight = ground.Add(Toy.TrafficLight(), new(-2.6f, 0, 2.6f), scale: 1.3f);
        trafficLight.AddTapResponse(sound: "").Tapped += barrier.HandleTap;
        var signal = new CrossingSignal(trafficLight);
        signal.LightRedLamp();
        barrier.OnOpening += signal.SwitchToGreen;
        barrier.OnClosing += signal.SwitchToRed;
    }

    // Adds a road that crosses the track and then bends to the right, where a vehicle waits.
    static void AddRoad(WaysideGround ground)
    {
        const int CrossingTile = 3;
        for (int i = 1; i <= 5; i++)
        {
            var shape = i == CrossingTile ? TileShape.Stripes : TileShape.Straight;
            ground.Add(Toy.Road(shape), new(0, 0, RoadZ - i * Grid.TileSize), yaw: 90);
        }
        ground.Add(Toy.Road(TileShape.Bend), new(0, 0, RoadZ), yaw: -90);
        for (int i = 1; i <= 4; i++)
        {
            var shape = i == 4 ? TileShape.End : TileShape.Straight;
            ground.Add(Toy.Road(shape), new(i * Grid.TileSize, 0, RoadZ));
        }
        ground.Object.AddChild("Planks").AddRenderer(planks, RenderRole.Backdrop);
    }

    static Barrier_TSG AddBarrier(WaysideGround ground)
    {
        // The collider is larger than the barrier, so that a tap near the barrier counts too.
        var frame = ground.Object.AddPart("Barrier", posts, angles: new(0, SlantAngle, 0))
            .WithBoxCollider(new(BoomLength + 2, 4.2f, 1.4f), new(.4f, 2.1f, -.4f));
        var barrier = frame.Add<Barrier_TSG>(barrier =>
        {
            barrier.movablePart = frame.AddPart("Boom", boom, new(HingeX, BoomHeight, -.55f)).Transform;
            barrier.resetDistance = .014f;
            barrier.safetyDistance = .0025f;
        });
        // Reacts to the start of the touch, so that long presses and slipping fingers count as taps too.
        frame.Add<MobbiTouchInput>().OnTouch += (_, _, type) =>
        {
            if (type == MobbiTouchInputType.TouchBegin) barrier.HandleTap();
        };
        return barrier;
    }

    // Adds the trigger that stops the train in front of the barrier. The trigger reaches 14 units beyond the parking point, so that the
    // train has room to slow down. It must end before the distance at which the barrier closes again.
    static BarrierTrigger_TSG AddTrigger(WaysideGround ground, Barrier_TSG barrier, float parkAt, float lookAt)
    {
        float triggerX = parkAt + MathF.CopySign(5, parkAt);
        return ground.Object.AddChild("Approach", new(triggerX, RailwayTracks.TrainHeight, 0)).Add<BarrierTrigger_TSG>(trigger =>
        {
            trigger.barrier = barrier;
            trigger.isLeftToRight = parkAt < 0;
            trigger.radius = 9;
            trigger.parkingPoint = ground.Object.AddChild("Parking point", new(parkAt, RailwayTracks.TrainHeight, 0)).Transform;
            trigger.cameraFocusPoint = ground.Object.AddChild("Camera focus", new(lookAt, RailwayCamera.FocusHeight, 0)).Transform;
        });
    }

    /// <summary>Adds a vehicle that is waiting at the level crossing, and returns its driver.</summary>
    /// <param name="appearance">Appearance of the driver.</param>
    static SceneObject AddVehicle(WaysideGround ground, Toy vehicle, Appearance appearance)
    {
        var car = ground.Add(vehicle, new(9.5f, .07f, RoadZ), yaw: -100, scale: .85f);
        var driver = ground.Add(Toy.Person(appearance));
        var seat = car.GetAllInChildren<SocketMarker>(includeInactive: true).First(static spot => spot.Kind == SocketKind.Seat);
        driver.Transform.SetParent(seat.Transform, keepWorld: false);
        driver.Require<Animator>().SetBool("IsSitting", true);
        car.AddTapResponse(sound: "sfx_car_horn").Tapped += () => driver.TriggerAnimation("Wave");
        return driver;
    }

    static readonly Model planks = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.3f));
        foreach (float z in (float[])[-1.45f, -.42f, .42f, 1.45f])
            mesh.AddStandingBox(0, 0, z, new(Grid.TileSize, .22f, .76f), edgeRadius: .07f);
    });

    // Model of the barrier's posts: the post with the hinge of the boom, and the support on which the end of the boom rests.
    static readonly Model posts = Model.Create(static mesh =>
    {
        const float SupportX = .5f - HingeX;
        const float SupportZ = -.55f;
        mesh.SetPaint(Palette.Honey);
        mesh.AddStandingBox(HingeX, 0, .2f, new(1.2f, BoomHeight + .7f, 1), edgeRadius: .25f);
        mesh.AddStandingBox(SupportX, 0, SupportZ, new(.45f, BoomHeight - .33f, .45f), edgeRadius: .12f);
        // Feet of the posts.
        mesh.SetPaint(Palette.Night);
        mesh.AddStandingBox(HingeX, 0, .2f, new(1.5f, .35f, 1.3f), edgeRadius: .12f);
        mesh.AddStandingBox(SupportX, 0, SupportZ, new(.8f, .25f, .8f), edgeRadius: .1f);
    });

    // Model of the boom of the barrier, with its origin at the hinge. It points along -x.
    static readonly Model boom = Model.Create(static mesh =>
    {
        const int Stripes = 7;
        const float StripeLength = BoomLength / Stripes;
        for (int i = 0; i < Stripes; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk);
            mesh.AddBox(-(i + .5f) * StripeLength, 0, 0, new(StripeLength + .06f, .66f, .4f), edgeRadius: .14f);
        }
        // Counterweight and hinge of the boom.
        mesh.SetPaint(Palette.Night).AddBox(.55f, 0, 0, new(1.4f, 1, .5f), edgeRadius: .2f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.25f), new Vector3(.3f, .3f, .14f));
        // Sign with an open hand, which stands for "stop" and also invites the player to tap.
        using (mesh.PushTransform(new Vector3(-BoomLength / 2, 0, -.3f), scale: 1.35f)) RoadSigns.DrawStopPlate(mesh);
    });
}
