namespace Mobbi.RacingCars;

/// <summary>The night of the winners: three steps in the spotlight, a cup on a column, and everybody has come.</summary>
sealed class PodiumScene : RacingSubScene
{
    const float BackdropZ = 5.2f;
    const float PodiumZ = 0;

    // Where each car stands before it is carried up.
    const float ParkingX = 4.05f;
    const float ParkedYaw = 16;

    const int Cars = 3;

    static readonly (float X, float Z)[] fans = [(-5.1f, .4f), (-4.2f, 1.9f), (4.6f, 4), (6.7f, 3.9f), (.1f, -2.7f)];

    SceneController_TRPY party = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night with
        {
            SunLight = new(.98f, .84f, .72f),
            SkyLight = new(.3f, .24f, .5f),
            SideLight = new(.34f, .26f, .48f),
            GroundLight = new(.26f, .17f, .26f),
            SunDirection = Vector3.Normalize(new(-.2f, .9f, -.75f)), FogRange = new(40, 90), Vignette = .4f,
        };
        LookFrom(new(0, 4.1f, -11.8f), new(0, 1.75f, 1));
        // Music comes from the radio.
        SetSoundscape(null, around: "fair");
        party = AddController<SceneController_TRPY>();
        party.timeOutPeriod = 14;
        AddStage();
        AddCars();
        AddFans();
        AddCup();
        AddDisco();
        AddBalloons();
        AddPhotos();
        party.confettiCelebration = Confetti();
    }

    void AddStage()
    {
        Add(new FloorPanel(Pattern.Boards(new(0x5B3F94))) { Width = 60, Back = 2 * BackdropZ });
        Add(new WallPanel(Pattern.Folds(new(0x4A2A8C), new(0x3A1F74))) { HasSkirting = false, Height = 22 }, new(0, 0, BackdropZ));
        Add(StageModels.Truss, new(0, 5.15f, 1.7f)).Untouchable();
        Add(Toy.FairyLights(12), new(-4.6f, 4.4f, BackdropZ - .4f)).Untouchable();
        Add(Toy.FairyLights(12), new(4.6f, 4.4f, BackdropZ - .4f)).Untouchable();
        var podium = Add("Podium", new(0, 0, PodiumZ));
        podium.Transform.Sizing = Sizing.Toy;
        podium.AddRenderer(StageModels.Podium);
        podium.WithBox(new(13.4f, .8f, 6.7f), new(0, .4f, 3.35f));
        party.podiumPoints = [.. StageModels.Steps.Select((step, i) =>
        {
            var beam = Add("Beam", new(step.X / 2, step.High / 2, PodiumZ + 1.7f));
            beam.Transform.Sizing = Sizing.Toy;
            var light = beam.AddRenderer(StageModels.Beam, RenderRole.Backdrop);
            light.Opacity = .13f;
            return Mark($"Place {i + 1}", new(step.X / 2, step.High / 2, PodiumZ + 1.7f), yaw: 0).Add<AttachPoint>(point =>
                point.snapDistance = .16f);
        })];
    }

    void AddCars()
    {
        var shop = new CarPartLibrary(this, isTouchable: false);
        party.cars = new CarMovement_TRPY[Cars];
        party.trophyPoints = new AttachPoint[Cars];
        for (int i = 0; i < Cars; i++)
        {
            var car = Add($"Car {i + 1}", new(13.5f, 0, -1.3f), new(0, 90, 0));
            // Above the wheels only as wide as the driver: others stand behind.
            car.WithBox(new(1.75f, 1, 2.9f), new(0, .5f, 0)).WithBox(new(1.1f, .65f, 2), new(0, 1.32f, 0));
            var prop = car.Add<Car_TRPY>(it =>
            {
                it.draggingPlane = new(0, 0, -.6f);
                it.attachPoints = [.. party.podiumPoints];
                it.shadow = car.AddChild("Shadow");
            });
            prop.shadow.IsActive = false;
            var builder = shop.AddBuilder<CarComponentBuilder>(car.AddChild("Chassis"));
            party.trophyPoints[i] = car.AddChild("Place of the cup", new(0, 1.72f, CarDimensions.SeatOffset / 2))
                .Add<AttachPoint>(static point => point.snapDistance = .13f);
            var target = Mark($"Parking place {i + 1}", new(ParkingX, 0, -1.3f), ParkedYaw);
            party.cars[i] = car.Add<CarMovement_TRPY>(move =>
            {
                move.carProp = prop;
                move.carComponentBuilder = builder;
                move.targetPosition = target;
                move.groundPoint = target.Add<AttachPoint>();
            });
        }
    }

    void AddFans() => party.brickHeads = [.. fans.Select((spot, i) =>
    {
        Vector3 position = new(spot.X, 0, spot.Z);
        var head = Add(HeadModels.Fans[(i + 1) % HeadModels.Fans.Count], position, scale: 1.2f);
        return head.Add<BrickHead>(it =>
        {
            it.walkTarget = position;
            it.defaultDecal = HeadPrefab.Resting;
            it.jumpDecal = HeadPrefab.Jumping;
            it.face = head.Require<BrickHeadFace>();
            it.faceExpression = head.Require<KiroPlasticMaterial>();
            it.draggingPlane = position;
        });
    })];

    void AddCup()
    {
        Add(StageModels.Column, new(-.95f, 0, -2.2f)).WithTapResponse("sfx_bell");
        var home = Mark("Top of the column", new(-.95f, .7f, -2.2f), yaw: 0).Add<AttachPoint>();
        party.trophy = Add(Toy.Trophy(), home.Transform.Position, scale: 1.35f).Add<BaseProp>(cup =>
        {
            cup.draggingPlane = new(0, 0, -3.5f);
            cup.attachPoints = [.. party.trophyPoints, home];
        });
        home.attachedItem = party.trophy;
    }

    void AddDisco()
    {
        var hanging = new Vector3(-2.3f, 4.15f, -.4f);
        var ball = Add("Disco ball", hanging).WithMirrorBall<DiscoBall_TRPY>();
        ball.lightToggle = Add("Stage light", hanging).WithHangingLamp<LightToggle_TRPY>(Palette.Plum);
        ball.discoBallShaderEffect = Add<CubeMapLight>(hanging, "Disco light");
        ball.discoBallShaderEffect.brightness = 1.5f;
        ball.discoBallShaderEffect.projector = ball.discoBallShaderEffect.Add<Projector>(static spots => spots.FirstColour = new(0xE080FF));
        ball.spots = ball.discoBallShaderEffect.projector;
        ball.discoParticles = Add(ParticleEffect.Sparkles, hanging.Add(y: .3f), scale: 1.6f).Require<ParticleSystem>();
        ball.discoParticles.PlaysOnStart = false;
        Add(Toy.Speaker(Palette.Night), new(-5.5f, 0, 3.3f), yaw: -20, scale: 1.2f).WithTapResponse("drum");
        var radio = Add(Toy.Radio(Palette.Honey), new(-3.45f, 0, -2.5f), yaw: -14, scale: 1.2f);
        radio.Add<Radio_TRPY>(it =>
        {
            it.draggingPlane = radio.Transform.Position;
            it.animator = radio.Add<Animator>(static animator => animator.Controller = Radios.Controller);
            it.particles = Radios.Notes.Instantiate(radio.Transform, new(0, .9f, -.3f)).Require<ParticleSystem>();
            it.discoBall = ball;
        });
    }

    void AddBalloons()
    {
        var template = AddTemplate("Balloon");
        var skin = template.AddChild("Skin");
        skin.Transform.Sizing = Sizing.Toy;
        skin.AddRenderer(StageModels.Balloon);
        skin.Add<Animator>(static animator => animator.Controller = StageModels.BalloonController);
        template.Add<SphereCollider>(static ball =>
        {
            ball.Radius = .39f;
            ball.Centre = new(0, .46f, 0);
        });
        template.Add<PhysicsBody>(static body =>
        {
            body.IsDynamic = false;
            body.UsesGravity = false;
            body.Drag = .6f;
            body.FrozenAxes = Axes.MoveZ | Axes.Turn;
        });
        template.Add<BaseProp>(static prop =>
        {
            prop.returnToOrigin = false;
            prop.draggingPlane = new(0, 0, -1.6f);
        });
        var puff = AddTemplate(Add(StageModels.Scraps));
        var balloon = template.Add<Balloon_TRPY>(it =>
        {
            it.floatSpeed = .65f;
            it.popPSystem = puff.Require<ParticleSystem>();
            it.cord = template.AddChild("String").Add<LineRenderer>(static line =>
            {
                line.Width = .025f;
                line.Colour = Palette.Milk;
            });
        });
        Add(Toy.Present(Palette.Honey, Palette.Plum), new(3.75f, 0, 3.5f)).WithTapResponse("box_rattle");
        var bunch = Add("Balloons", new(3.75f, .6f, 3.5f));
        bunch.Add<BalloonGroupDispenser>(it =>
        {
            it.connectedRigidbody = bunch.Add<PhysicsBody>(static body => body.IsDynamic = false);
            it.balloonPrefab = balloon;
            it.randomColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom, Palette.Carrot];
        });
    }

    void AddPhotos()
    {
        var whole = Add("Photo camera", new(1.85f, 0, -3));
        whole.WithBox(new(1, 1.3f, .8f), new(0, .65f, 0));
        // Low, so that the number of the third place is seen above it.
        var camera = whole.AddChild("On its legs");
        Add(StageModels.Tripod, scale: .42f, parent: camera.Transform);
        var lens = Add(Toy.PhotoCamera(Palette.Lagoon), new(0, .44f, 0), yaw: -32, scale: 1.4f, parent: camera.Transform);
        camera.Untouchable();
        var photos = AddCanvas("Photos", new(1280, 720), distance: 2.5f).AddPhotos<TRPY_RenderTexturePhotoEffect>(
            this.AddPhotoCamera(new(0, 3, -7.5f), new(0, 1.5f, 1)), this.AddPhotoCamera(new(-1.8f, 2.5f, -5), new(-.6f, 1.6f, 1.4f)),
            this.AddPhotoCamera(new(2, 2.2f, -5), new(.7f, 1.5f, 1.4f)));
        photos.cameraObject = camera;
        photos.props = [party.trophy, .. party.cars.Select(static car => car.carProp)];
        party.photoEffect = photos;
        whole.Add<SnapHappy_TRPY>(it =>
        {
            it.draggingPlane = whole.Transform.Position;
            it.cameraTransform = lens.Transform;
            it.photoEffect = photos;
        });
    }
}
