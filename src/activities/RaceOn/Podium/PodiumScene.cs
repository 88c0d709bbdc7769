namespace Mobbi.RacingCars;

/// <summary>Sub-scene of the award ceremony, with a podium in the spotlight, a trophy and spectators.</summary>
sealed class PodiumScene : RacingSubScene
{
    const float BackdropZ = 5.2f;
    const float PodiumZ = 0;

    /// <summary>X coordinate of a car before the player puts it on the podium.</summary>
    const float ParkingX = 4.05f;

    /// <summary>Rotation of a car before the player puts it on the podium, in degrees.</summary>
    const float ParkedYaw = 16;

    /// <summary>Z coordinate of the lane in which the cars drive onto the stage.</summary>
    const float DrivewayZ = -1.3f;

    const int CarCount = 3;

    static readonly (float X, float Z)[] fanPositions = [(-5.1f, .4f), (-4.2f, 1.9f), (4.6f, 4), (6.7f, 3.9f), (.1f, -2.7f)];

    SceneController_TRPY party = null!;

    protected override void Build()
    {
        SetUpLighting();
        LookFrom(new(0, 4.1f, -11.8f), new(0, 1.75f, 1));
        // The music comes from the radio.
        SetSoundscape(tune: null, ambience: "fair");
        party = AddController<SceneController_TRPY>();
        party.timeOutPeriod = 14;
        AddStage();
        AddPodium();
        AddCars();
        AddFans();
        AddTrophy();
        var discoBall = AddDiscoBall();
        Add(Toy.Speaker(Palette.Night), new(-5.5f, 0, 3.3f), yaw: -20, scale: 1.2f).AddTapResponse(sound: "drum");
        AddRadio(discoBall);
        AddBalloons();
        AddToyCamera();
        party.confettiCelebration = AddConfettiCannons();
    }

    void SetUpLighting() => LightingZone.Lighting = LightingPresets.Night with
    {
        SunDirection = Vector3.Normalize(new(-.2f, .9f, -.75f)),
        SunLight = new(.98f, .84f, .72f),
        SkyLight = new(.3f, .24f, .5f),
        SideLight = new(.34f, .26f, .48f),
        GroundLight = new(.26f, .17f, .26f),
        FogRange = new(40, 90),
        Vignette = .4f,
    };

    void AddStage()
    {
        Add(new FloorPanel(Pattern.Boards(new(0x5B3F94))) { Width = 60, BackZ = ToToyUnits(BackdropZ) });
        Add(new WallPanel(Pattern.Folds(new(0x4A2A8C), new(0x3A1F74))) { HasSkirting = false, Height = 22 }, new(0, 0, BackdropZ));
        Add(StageModels.Truss, new(0, 5.15f, 1.7f)).DisableColliders();
        Add(Toy.FairyLights(width: 12), new(-4.6f, 4.4f, BackdropZ - .4f)).DisableColliders();
        Add(Toy.FairyLights(width: 12), new(4.6f, 4.4f, BackdropZ - .4f)).DisableColliders();
    }

    void AddPodium()
    {
        var podium = Add("Podium", new(0, 0, PodiumZ));
        podium.Transform.Sizing = Sizing.Toy;
        podium.AddRenderer(StageModels.Podium);
        podium.WithBoxCollider(new(13.4f, .8f, 6.7f), new(0, .4f, 3.35f));
        party.podiumPoints = [.. StageModels.PodiumSteps.Select(AddStep)];

        AttachPoint AddStep((float X, float Height) step, int index)
        {
            Vector3 position = new(FromToyUnits(step.X), FromToyUnits(step.Height), PodiumZ + 1.7f);
            var beam = Add("Beam", position);
            beam.Transform.Sizing = Sizing.Toy;
            beam.AddRenderer(StageModels.SpotlightBeam, RenderRole.Backdrop).Opacity = .13f;
            return AddMarker($"Place {index + 1}", position, yaw: 0).Add<AttachPoint>(static point => point.snapDistance = .16f);
        }
    }

    static float FromToyUnits(float length) => length / 2;

    void AddCars()
    {
        var carParts = new CarPartLibrary(this, isTouchable: false);
        party.cars = new CarMovement_TRPY[CarCount];
        party.trophyPoints = new AttachPoint[CarCount];
        for (int i = 0; i < CarCount; i++) AddCar(i, carParts);
    }

    void AddCar(int index, CarPartLibrary carParts)
    {
        var car = Add($"Car {index + 1}", new(13.5f, 0, DrivewayZ), new(0, 90, 0));
        // The upper box is only as wide as the driver, so that it does not cover the characters behind the car.
        car.WithBoxCollider(new(1.75f, 1, 2.9f), new(0, .5f, 0)).WithBoxCollider(new(1.1f, .65f, 2), new(0, 1.32f, 0));
        var prop = car.Add<Car_TRPY>(component =>
        {
            component.draggingPlane = new(0, 0, -.6f);
            component.attachPoints = [.. party.podiumPoints];
            component.shadow = car.AddChild("Shadow");
        });
        prop.shadow.IsActive = false;
        var builder = carParts.AddBuilder<CarComponentBuilder>(car.AddChild("Chassis"));
        party.trophyPoints[index] = car.AddChild("Place of the cup", new(0, 1.72f, CarDimensions.SeatOffset / 2))
            .Add<AttachPoint>(static point => point.snapDistance = .13f);
        var parkingPlace = AddMarker($"Parking place {index + 1}", new(ParkingX, 0, DrivewayZ), ParkedYaw);
        party.cars[index] = car.Add<CarMovement_TRPY>(movement =>
        {
            movement.carProp = prop;
            movement.carComponentBuilder = builder;
            movement.targetPosition = parkingPlace;
            movement.groundPoint = parkingPlace.Add<AttachPoint>();
        });
    }

    void AddFans()
    {
        party.brickHeads = new BrickHead[fanPositions.Length];
        for (int i = 0; i < fanPositions.Length; i++)
        {
            var (x, z) = fanPositions[i];
            var design = HeadModels.Fans[(i + 1) % HeadModels.Fans.Count];
            party.brickHeads[i] = AddFan(design, new(x, 0, z));
        }
    }

    BrickHead AddFan(HeadPrefab design, Vector3 position)
    {
        var head = Add(design, position, scale: 1.2f);
        return head.Add<BrickHead>(component =>
        {
            component.walkTarget = position;
            component.defaultDecal = HeadPrefab.Resting;
            component.jumpDecal = HeadPrefab.Jumping;
            component.face = head.Require<BrickHeadFace>();
            component.faceExpression = head.Require<KiroPlasticMaterial>();
            component.draggingPlane = position;
        });
    }

    void AddTrophy()
    {
        Add(StageModels.Column, new(-.95f, 0, -2.2f)).AddTapResponse(sound: "sfx_bell");
        var columnTop = AddMarker("Top of the column", new(-.95f, .7f, -2.2f), yaw: 0).Add<AttachPoint>();
        party.trophy = Add(Toy.Trophy(), columnTop.Transform.Position, scale: 1.35f).Add<BaseProp>(trophy =>
        {
            trophy.draggingPlane = new(0, 0, -3.5f);
            trophy.attachPoints = [.. party.trophyPoints, columnTop];
        });
        columnTop.attachedItem = party.trophy;
    }

    /// <summary>Adds the disco ball with its light, and the stage light that hangs there while the ball is hidden.</summary>
    DiscoBall_TRPY AddDiscoBall()
    {
        var position = new Vector3(-2.3f, 4.15f, -.4f);
        var ball = Add("Disco ball", position).AddMirrorBall<DiscoBall_TRPY>();
        ball.lightToggle = Add("Stage light", position).AddHangingLamp<LightToggle_TRPY>(Palette.Plum);
        var discoLight = Add<CubeMapLight>(position, name: "Disco light");
        ball.discoBallShaderEffect = discoLight;
        discoLight.brightness = 1.5f;
        discoLight.projector = discoLight.Add<Projector>(static projector => projector.FirstColour = new(0xE080FF));
        ball.spotProjector = discoLight.projector;
        ball.discoParticles = Add(ParticleEffect.Sparkles, position.Add(y: .3f), scale: 1.6f).Require<ParticleSystem>();
        ball.discoParticles.PlaysOnStart = false;
        return ball;
    }

    void AddRadio(DiscoBall_TRPY discoBall)
    {
        var radio = Add(Toy.Radio(Palette.Honey), new(-3.45f, 0, -2.5f), yaw: -14, scale: 1.2f);
        radio.Add<Radio_TRPY>(component =>
        {
            component.draggingPlane = radio.Transform.Position;
            component.animator = radio.Add<Animator>(static animator => animator.Controller = Radios.Controller);
            component.particles = Radios.Notes.Instantiate(radio.Transform, new(0, .9f, -.3f)).Require<ParticleSystem>();
            component.discoBall = discoBall;
        });
    }

    /// <summary>Adds a present, and a bunch of balloons that is tied to it.</summary>
    void AddBalloons()
    {
        var template = CreateBalloonTemplate();
        Add(Toy.Present(Palette.Honey, Palette.Plum), new(3.75f, 0, 3.5f)).AddTapResponse(sound: "box_rattle");
        var bunch = Add("Balloons", new(3.75f, .6f, 3.5f));
        bunch.Add<BalloonGroupDispenser>(dispenser =>
        {
            dispenser.connectedRigidbody = bunch.Add<PhysicsBody>(static body => body.IsDynamic = false);
            dispenser.balloonPrefab = template;
            dispenser.randomColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom, Palette.Carrot];
        });
    }

    Balloon_TRPY CreateBalloonTemplate()
    {
        var template = MakeTemplate("Balloon");
        var skin = template.AddChild("Skin");
        skin.Transform.Sizing = Sizing.Toy;
        skin.AddRenderer(StageModels.Balloon);
        skin.Add<Animator>(static animator => animator.Controller = StageModels.BalloonController);
        AddBalloonPhysics(template);
        template.Add<BaseProp>(static prop =>
        {
            prop.returnToOrigin = false;
            prop.draggingPlane = new(0, 0, -1.6f);
        });
        var popEffect = MakeTemplate(Add(StageModels.PopEffect));
        return template.Add<Balloon_TRPY>(balloon =>
        {
            balloon.floatSpeed = .65f;
            balloon.popPSystem = popEffect.Require<ParticleSystem>();
            balloon.cord = template.AddChild("String").Add<LineRenderer>(static line =>
            {
                line.Width = .025f;
                line.Colour = Palette.Milk;
            });
        });
    }

    static void AddBalloonPhysics(SceneObject balloon)
    {
        balloon.Add<SphereCollider>(static collider =>
        {
            collider.Radius = .39f;
            collider.Centre = new(0, .46f, 0);
        });
        balloon.Add<PhysicsBody>(static body =>
        {
            body.IsDynamic = false;
            body.UsesGravity = false;
            body.Drag = .6f;
            body.FrozenAxes = Axes.MoveZ | Axes.Rotate;
        });
    }

    /// <summary>Adds the toy camera that the player taps, and three cameras that take the photos.</summary>
    void AddToyCamera()
    {
        var photoCamera = Add("Photo camera", new(1.85f, 0, -3));
        photoCamera.WithBoxCollider(new(1, 1.3f, .8f), new(0, .65f, 0));
        // The camera is low, so that it does not cover the number of the third step.
        var cameraOnTripod = photoCamera.AddChild("On its legs");
        Add(StageModels.Tripod, scale: .42f, parent: cameraOnTripod.Transform);
        var cameraBody = Add(Toy.PhotoCamera(Palette.Lagoon), new(0, .44f, 0), yaw: -32, scale: 1.4f, parent: cameraOnTripod.Transform);
        cameraOnTripod.DisableColliders();
        var photos = AddCanvas("Photos", new(1280, 720), distance: 2.5f).AddPhotos<TRPY_RenderTexturePhotoEffect>(
            this.AddPhotoCamera(new(0, 3, -7.5f), new(0, 1.5f, 1)),
            this.AddPhotoCamera(new(-1.8f, 2.5f, -5), new(-.6f, 1.6f, 1.4f)),
            this.AddPhotoCamera(new(2, 2.2f, -5), new(.7f, 1.5f, 1.4f)));
        photos.cameraObject = cameraOnTripod;
        photos.props = [party.trophy, .. party.cars.Select(static car => car.carProp)];
        party.photoEffect = photos;
        photoCamera.Add<SnapHappy_TRPY>(component =>
        {
            component.draggingPlane = photoCamera.Transform.Position;
            component.cameraTransform = cameraBody.Transform;
            component.photoEffect = photos;
        });
    }
}
