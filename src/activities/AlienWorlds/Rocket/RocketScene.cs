namespace Mobbi.SpaceShuttle;

/// <summary>Scene in which the player builds rockets that fly from planet to planet.</summary>
sealed class RocketScene : SubScene
{
    /// <summary>Z coordinate of the bricks that float next to the building.</summary>
    const float LooseBrickDepth = -1.4f;

    /// <summary>Z coordinate of the astronauts on the ground.</summary>
    const float CrewDepth = -2.6f;

    /// <summary>Z coordinate of the astronauts' ball.</summary>
    const float BallDepth = -3.2f;

    const float CrewSize = 1.25f;

    /// <summary>Radius of the astronauts' ball, in world units.</summary>
    const float BallRadius = .45f;

    /// <summary>Z coordinate of the ground's front edge. The edge is off the screen, even in a narrow view.</summary>
    const float FrontZ = -36;

    /// <summary>
    /// Floating positions of the loose bricks. At these positions, no brick is covered by another one, by a button or by the launch panel.
    /// </summary>
    static readonly (float X, float Y)[] loosePositions =
    [
        (-5.1f, 2.3f), (2.9f, 1.8f), (5.1f, 1.95f), (-4, 3.95f), (3.9f, 3.4f), (-2.9f, 2.3f), (-4.9f, 5.5f), (4.8f, 4.8f),
        (-2.8f, 5.6f), (2.8f, 4.85f),
    ];

    SceneController_RCKT game = null!;
    RocketLauncher_RCKT launcher = null!;
    Brickbuilder_RCKT building = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.3f, -18), new(0, 3.45f, 0));
        ViewSettings.overrideFOV = 28;
        SetSoundscape("buildrocket", ambience: "planet_06");
        game = AddController<SceneController_RCKT>();
        game.timeOutPeriod = 12;
        launcher = Add<RocketLauncher_RCKT>(name: "Launcher");
        game.launcher = launcher;
        AddBuilding();
        AddFlight();
        AddCrew();
        AddBall();
        AddButtons();
        this.AddStardust(from: -.5f);
    }

    void AddBuilding()
    {
        building = Add<Brickbuilder_RCKT>(name: "Building");
        launcher.building = building;
        building.WithSounds();
        building.looseDepth = LooseBrickDepth;
        // The plinth is blue, because a yellow one would look like a part of the yellow launch panel.
        var plinth = AddBrick(BrickShape.Brick(width: 6, layers: 1), Palette.Ocean);
        plinth.isBase = true;
        building.AnchoredKiroBricks.Add(plinth);

        launcher.rocketPrefab = Add("Rocket", new(0, 12, 0)).Transform;
        launcher.rktBricks = [.. RocketBricks.FirstRocket.Select((part, i) =>
        {
            var brick = AddRocketBrick(part.Shape, part.Colour, Grid.GetPosition(part.X, part.Layer, 0), launcher.rocketPrefab);
            brick.floatPosition = new(loosePositions[i].X, loosePositions[i].Y, LooseBrickDepth);
            return brick;
        })];
        launcher.allDustParticles = [AddDust(x: -1.6f, direction: -1), AddDust(x: 1.6f, direction: 1)];
    }

    KiroBrick_RCKT AddRocketBrick(BrickShape shape, Colour colour, Vector3 position, Transform rocket)
    {
        var brick = Add(new BuildingBrick<KiroBrick_RCKT>(shape, colour), position, parent: rocket).Require<KiroBrick_RCKT>();
        brick.leftWallPos = -6.2f;
        brick.rightWallPos = 6.2f;
        brick.roofLevel = 7;
        brick.dropSound = Audio_SpaceShuttle.SFX.rem_brick_drop;
        brick.wrap = brick.Add<SinkingWrap>();
        if (shape == RocketBricks.Engine) brick.flame = AddFlame(brick);
        if (shape == RocketBricks.Seat)
        {
            shape.AddAttachPoints(brick, 0);
            brick.attachpoints[0].shouldTriggerSit = true;
        }
        return brick;
    }

    KiroBrick AddBrick(BrickShape shape, Colour colour) => Add(new BuildingBrick<KiroBrick>(shape, colour)).Require<KiroBrick>();

    /// <summary>Adds a particle system for the dust that the rocket's flames blow to one side.</summary>
    /// <param name="direction">1 for the right side, -1 for the left.</param>
    ParticleSystem AddDust(float x, float direction)
    {
        var dust = Add("Dust", new(x, .1f, -.6f));
        dust.Transform.Forward = new(direction, .25f, -.5f);
        return dust.Add<ParticleSystem>(RocketParticles.SetUpLaunchDust);
    }

    static ParticleSystem AddFlame(KiroBrick engine)
    {
        var flame = engine.Object.AddChild("Flame", new(0, .1f, 0), new(90, 0, 0));
        return flame.Add<ParticleSystem>(RocketParticles.SetUpFlame);
    }

    void AddFlight()
    {
        var flight = Add<PlanetTransitionController_RCKT>(name: "Flight");
        launcher.planetTransitionController = flight;
        var cloudCanvas = AddCanvas("Clouds", new(1280, 720), distance: 2);
        flight.cloudsTransition = CurtainTransition.Create<CurtainTransition>(cloudCanvas, CurtainStyle.Clouds);
        var planets = Add<BackgroundManager_RCKT>(name: "Planets");
        flight.planets = planets;
        planets.stage = LightingZone;
        planets.backgroundObjects = [.. PlanetDesign.All.Select(AddPlanet)];
        planets.lightingPresets = [.. PlanetDesign.All.Select(static planet => planet.Lighting)];
        planets.space = PlanetDesign.Space;
        LightingZone.Lighting = planets.lightingPresets[0];
        AddLightSpeedFlight(flight);
    }

    SceneObject AddPlanet(PlanetDesign design, int index)
    {
        var planet = Add(design.Name);
        planet.IsActive = index == 0;
        Add(design.Land with { FrontZ = FrontZ }, parent: planet.Transform);
        Add(design.Neighbour, design.NeighbourPosition, scale: design.NeighbourSize, parent: planet.Transform).DisableColliders();
        foreach (var (toy, x, z, size) in design.Props)
            Add(toy, new(x, 0, z), yaw: 12 * x, scale: size, parent: planet.Transform).AddTapResponse(sound: "sfx_boing_small");
        return planet;
    }

    /// <summary>Adds the stars that rush past during the rocket's flight.</summary>
    void AddLightSpeedFlight(PlanetTransitionController_RCKT flight)
    {
        var lightSpeed = Add("Light speed");
        flight.lightSpeedScenario = lightSpeed;
        AddStreaks(lightSpeed);
        lightSpeed.AddTouchArea(new Vector3(40, 24, .1f), new(0, 4, 5));
        lightSpeed.Add<LightSpeedSky>(sky =>
        {
            sky.flight = flight;
            sky.launcher = launcher;
            sky.sparks = AddBurst(ParticleEffect.Stars, new(0, 3.6f, -2), lightSpeed.Transform, scale: 2.4f, seconds: .4f);
        });
        lightSpeed.IsActive = false;
    }

    static void AddStreaks(SceneObject lightSpeed)
    {
        var streaks = lightSpeed.AddChild("Streaks", new(0, 12, 6), new(90, 0, 0));
        streaks.Add<ParticleSystem>(RocketParticles.SetUpStreaks);
    }

    void AddCrew()
    {
        // The astronauts land on the left, because the launch panel on the right would cover an astronaut who has not boarded yet.
        launcher.figFemaleLandPoint = AddMarker("Her place", new(-4.5f, 0, CrewDepth));
        launcher.figMaleLandPoint = AddMarker("His place", new(-3.1f, 0, CrewDepth));
        launcher.astronautFigFemale = AddAstronaut(Crew.Female, launcher.figFemaleLandPoint);
        launcher.astronautFigMale = AddAstronaut(Crew.Male, launcher.figMaleLandPoint);
        List<AttachPoint> seats = [.. launcher.rktBricks.SelectMany(static brick => brick.RocketAttachPoints)];
        launcher.figFemaleStartPoint = seats[0];
        launcher.figMaleStartPoint = seats[1];
    }

    AstronautTottle AddAstronaut(Appearance appearance, Transform home)
    {
        var body = Add(Toy.Person(appearance), home.LocalPosition, FacingCamera, CrewSize);
        body.Require<Animator>().Controller = AstronautAnimators.Astronaut;
        body.Add<BrickGuest>(guest => guest.initialPosition = home);
        return body.AddFigure<AstronautTottle>();
    }

    void AddBall()
    {
        var ball = Add("Ball", new(2.6f, BallRadius, BallDepth));
        ball.Transform.Sizing = Sizing.Toy;
        AddBallModel(ball);
        ball.Add<SphereCollider>(shape => shape.Radius = BallRadius / ToyScale);
        AddBallFloor();
        ball.Add<FunBallSpace_RCKT>(prop =>
        {
            prop.physBody = AddBallPhysics(ball);
            prop.wrap = ball.Add<SinkingWrap>();
            prop.returnToOrigin = false;
            prop.holdPosition = HoldPosition.BothHands;
            var hands =
                launcher.Astronauts.SelectMany(static astronaut => astronaut.GetAllInChildren<PropHoldPoint>(includeInactive: true));
            prop.attachPoints = [.. hands];
            prop.groundLevel = BallRadius;
            prop.draggingPlane = new(0, BallRadius, BallDepth);
        });
    }

    void AddBallModel(SceneObject ball)
    {
        var model = ball.AddChild("Look", new(0, -BallRadius / ToyScale, 0));
        Toy.BeachBall(BallRadius / ToyScale).Build(model);
        model.DisableColliders();
    }

    /// <summary>Adds an invisible floor on which the ball lands.</summary>
    void AddBallFloor() => Add("Floor", new(0, -.5f, BallDepth)).WithBoxCollider(new(60, 1, 1));

    static PhysicsBody AddBallPhysics(SceneObject ball) => ball.Add<PhysicsBody>(static body =>
    {
        body.FrozenAxes = Axes.OutOfPlane;
        // After a fall from above the screen, the ball would be fast enough to pass through the ground without continuous collision
        // detection.
        body.UsesContinuousCollision = true;
    });

    void AddButtons()
    {
        var screen = AddCanvas("Buttons", new(1280, 720), distance: 4).Rect;
        var vacuum = new BrickMenu(screen, AddBrick).AddVacuum(building, new(-24, -24));
        vacuum.Clicked += building.ClickedOnHoover;
        game.referencePanel = screen.AddPicturePanel<ReferencePanel_RCKT>(new(-144, -20), size: 112, Palette.Honey);
        game.referencePanel.referenceImage.Texture = RocketBricks.Picture;
        AddLaunchPanel();
    }

    void AddLaunchPanel()
    {
        var canvas = AddCanvas("Launch panel", new(2048, 1152), distance: 3);
        game.rocketPanel = LaunchPanel.AddTo<RocketPanelController_RCKT>(canvas, x: 630, new(0x1FA9A6), scale: .7f);
        game.rocketPanel.countdownStart = 3;
        var check = Add<RocketLaunchSetupTrigger_RCKT>(name: "Launch check");
        check.launcher = launcher;
        check.rocketLauncherPanelController = game.rocketPanel;
    }
}
