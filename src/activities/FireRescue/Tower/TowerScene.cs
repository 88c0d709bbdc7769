using Mobbi.Paths;
using Toybox.Toys.Practices;
using Toybox.Toys.Prizes;

namespace Mobbi.FireRescue;

/// <summary>Rescue training sub-scene, set on scaffolding in the fire brigade's yard early in the morning.</summary>
sealed class TowerScene : SubScene
{
    /// <summary>X position of the left end of the volunteer's platform. The same in all levels.</summary>
    const float PlatformLeft = .85f;

    /// <summary>X position of the right end of the volunteer's platform.</summary>
    const float PlatformRight = 4.25f;

    // Z position at which the figures stand on the platform beside the slide, in units.
    const float PlatformZ = -.35f;

    /// <summary>X position of the volunteer waiting on the platform.</summary>
    const float VolunteerX = 3.2f;

    /// <summary>X position where the rescuer stops on the volunteer's platform.</summary>
    const float RescueX = 2.05f;

    /// <summary>X position of the top of the slide beside the training tower.</summary>
    const float SlideX = 4.05f;

    // Control points of the slide's path, which leads down to the right, around towards the camera, and out to the left.
    static readonly Vector3[] slideLine = [new(SlideX, 2.6f, PlatformZ), new(4.9f, 2.35f, PlatformZ), new(5.3f, 1.9f, -.75f),
        new(5.3f, 1.35f, -1.35f), new(5.3f, .8f, -1.95f), new(4.9f, .25f, -2.2f), new(3.9f, .16f, -2.2f)];

    // Position high above the platform, from which the volunteer falls.
    static readonly Vector3 volunteerEntrance = new(VolunteerX, 11, PlatformZ);

    static readonly Vector3 rescuerEntrance = new(-8.2f, 0, -1.5f);

    /// <summary>Camera pose for levels with a low training tower.</summary>
    static readonly CameraPose nearPose = new(new(.85f, 4, -12.4f), new(.85f, 2.5f, 0));

    /// <summary>Camera pose for levels with a high training tower.</summary>
    static readonly CameraPose farPose = new(new(.3f, 5.2f, -16.2f), new(.3f, 3.5f, 0));

    RT_SceneController controller = null!;

    public override float ToyScale => .62f;

    protected override void Build()
    {
        ViewSettings.cameraRef.LocalPosition = nearPose.Position;
        ViewSettings.gyroPivotRef.LocalPosition = nearPose.Pivot;
        ViewSettings.fourToThreeScreenCamOffset = 4.2f;
        ViewSettings.ambientLoop = Sound.GetClip("ambience_morning_loop");
        ViewSettings.musicLoop = FireRescueSounds.GetTune("tower");
        LightingZone.Lighting = YardBuilder.Sunrise;
        YardBuilder.AddYard(this);

        controller = AddController<RT_SceneController>();
        AddSlide();
        AddRoutes();
        var pizza = TowerObjects.AddPizzaTemplate(this);
        controller.levels = [CreateFirstLevel(pizza), CreateSecondLevel(pizza), CreateThirdLevel(pizza)];
        AddPeople();
        TowerObjects.AddAlarm(this, new(PlatformRight - .1f, TowerLevelBuilder.StoreyHeight + 2.1f, 1.1f));
        AddRewards();
        AddHelicopter();
        YardBuilder.AddDog(this, controller);
    }

    /// <summary>Creates the first rescue training level, where a single ladder leads up to the fire.</summary>
    RT_Level CreateFirstLevel(RT_Pizza pizza) => new TowerLevelBuilder(this, "Level 1")
        .WithCamera(nearPose)
        .AddPlatform(floor: 1, minX: -2.6f, maxX: PlatformLeft + .1f)
        .StartRoute(x: -3.7f, minX: -4.5f, maxX: 3)
        .ClimbUp(x: -1.95f, minX: -2.3f, maxX: 0)
        .ExtinguishFire(x: .65f, maxXWithoutFire: RescueX)
        .StopAt(x: RescueX, yaw: 110)
        .AddHydrant(x: -2.9f)
        .AddHydrant(x: 1.2f)
        .AddPizza(floor: 1, x: -1.15f, pizza)
        .Build();

    /// <summary>Creates the second rescue training level, where the route leads to the top floor, past the fire, and down again.</summary>
    RT_Level CreateSecondLevel(RT_Pizza pizza) => new TowerLevelBuilder(this, "Level 2")
        .WithCamera(farPose)
        .AddPlatform(floor: 1, minX: -4.9f, maxX: -1)
        .AddPlatform(floor: 2, minX: -3, maxX: 2)
        .StartRoute(x: -5.4f, minX: -6, maxX: 3)
        .ClimbUp(x: -4.1f, minX: -4.6f, maxX: -1.6f)
        .ClimbUp(x: -2.3f, minX: -2.6f, maxX: 0)
        .ExtinguishFire(x: .1f, maxXWithoutFire: 1.6f)
        .ClimbDown(x: 1.35f, minX: 1.2f, maxX: RescueX)
        .StopAt(x: RescueX, yaw: 110)
        .AddHydrant(x: -2.6f)
        .AddHydrant(x: .6f)
        .AddPizza(floor: 1, x: -3.25f, pizza)
        .AddPizza(floor: 2, x: -1.45f, pizza)
        .Build();

    /// <summary>Creates the third rescue training level, where the route changes direction on each floor.</summary>
    RT_Level CreateThirdLevel(RT_Pizza pizza) => new TowerLevelBuilder(this, "Level 3")
        .WithCamera(farPose)
        .AddPlatform(floor: 1, minX: -4.9f, maxX: .4f)
        .AddPlatform(floor: 2, minX: -4.9f, maxX: 2)
        .StartRoute(x: -5.1f, minX: -6, maxX: 3)
        .ClimbUp(x: -.4f, minX: -4.5f, maxX: 0)
        .ClimbUp(x: -4.1f, minX: -4.6f, maxX: 0)
        .ExtinguishFire(x: .1f, maxXWithoutFire: 1.6f)
        .ClimbDown(x: 1.35f, minX: 1.2f, maxX: RescueX)
        .StopAt(x: RescueX, yaw: 110)
        .AddHydrant(x: -3)
        .AddHydrant(x: 1.4f)
        .AddPizza(floor: 1, x: -1.6f, pizza)
        .AddPizza(floor: 2, x: -2.6f, pizza)
        .Build();

    void AddSlide()
    {
        TowerLevelBuilder.AddPlatform(this, floor: 1, PlatformLeft, PlatformRight);
        var slideObject = Add("Slide");
        var path = slideObject.Add<WayPath>(static path =>
        {
            path.points = slideLine;
            path.modes = new WayPath.PathControlPointMode[path.SegmentCount + 1];
        });
        slideObject.Add<ModelRenderer>().Model = CreateSlideModel(path);
        slideObject.WithBoxCollider(new(1.7f, 2.2f, 1.6f), new(5.2f, 1.1f, -1.4f));
        slideObject.AddTapResponse(sound: "sfx_boing_small", movement: "Shake");
        controller.slide = slideObject.Add<FireRescueSlide>(slide =>
        {
            slide.path = path;
            slide.startSlidePoint = slideObject.AddChild("Start", slideLine[0]).Transform;
        });
    }

    static Model CreateSlideModel(WayPath path)
    {
        const int PathSampleCount = 28;
        var samples = Enumerable.Range(0, PathSampleCount + 1).Select(i => path.GetPoint(i / (float)PathSampleCount));
        return TowerSlideModels.CreateSlide([.. samples]);
    }

    // Adds the points at which the figures enter, and the stops on their way back from the slide.
    void AddRoutes()
    {
        controller.volunteerPoint = Add("Volunteer entry point", volunteerEntrance, new(0, 180, 0)).Add<AttachPoint>();
        controller.startPoint = Add("Rescuer entry point", rescuerEntrance, new(0, 90, 0)).Add<AttachPoint>();
        var slideEnd = AddStep(new(1.2f, 0, -2.3f));
        controller.slideStepsVolunteer = [slideEnd, AddStep(new(4.4f, 0, -3)), AddStep(new(11, 0, -3))];
        controller.slideStepsRescuer = [slideEnd, slideEnd, AddStep(new(-1.5f, 0, -2))];

        AttachPoint AddStep(Vector3 position) => Add("Step", position).Add<AttachPoint>();
    }

    void AddPeople()
    {
        Appearance[] rescuers = [Characters.Corvane, Characters.Dorvan, Characters.Flarro];
        controller.rescuers = [.. rescuers.Select(AddRescuer)];
        Appearance[] volunteers = [Characters.Grandmother, Characters.Leo, Characters.Zuri, Characters.Otto];
        controller.volunteers = [.. volunteers.Select(AddVolunteer)];
    }

    RT_Tottle AddVolunteer(Appearance appearance) =>
        Add(Toy.Person(appearance), volunteerEntrance, yaw: 180).AddFigure<RT_Tottle>();

    RT_Rescuer AddRescuer(Appearance appearance)
    {
        var person = Add(Toy.Person(appearance), rescuerEntrance, yaw: 90);
        var agent = person.AddSteering();
        // The rigid body makes the rescuer trigger the hydrants and the pizzas.
        person.Add<PhysicsBody>(static body => body.IsDynamic = false);
        person.AddTouchArea(radius: 1.2f, new(0, 1, 0));
        var foam = Add(TowerObjects.Foam, new(.35f, 1.3f, .75f), parent: person.Transform);
        // The foam sprays forward and down, towards the base of the flames.
        foam.Transform.LocalRotation = Angle.Euler(17, 0, 0);
        var hand = person.Require(HoldSockets.RightHand).Transform;
        var extinguisher = Add(Toy.FireExtinguisher(), new(0, -.75f, .1f), yaw: 90, scale: .75f, parent: hand);
        return person.AddFigure<RT_Rescuer>(rescuer =>
        {
            rescuer.agent = agent;
            rescuer.extingusher =
                extinguisher.Add<RT_Extinguisher>(newExtinguisher => newExtinguisher.foam = foam.Require<ParticleSystem>());
        });
    }

    void AddRewards()
    {
        controller.stars = this.AddStarRow(3, ViewSettings, distance: 9);
        AddConfetti();
        Toy goal = new()
        {
            Name = "Goal", Model = TowerModels.GoalArrow, CollisionShapes = [],
            Controller = ObjectControllers.GetLoopController(ObjectClips.Bobbing).WithAliases("DoSignal = Bounce"),
        };
        controller.goal = Add(goal, new(VolunteerX, TowerLevelBuilder.StoreyHeight + 2.3f, PlatformZ)).Require<Animator>();
    }

    void AddConfetti()
    {
        // The confetti is a child of the camera mark, because it is shot from the screen edges.
        var confetti = ViewSettings.cameraRef.Object.AddChild("Confetti", new(0, -1, 11)).Add<CelebrationConfetti>();
        controller.confetti = confetti;
        confetti.activeSceneCheckObject = controller.Object;
        confetti.AddCannons(this);
    }

    // Adds the helicopter that crosses the sky at intervals.
    void AddHelicopter()
    {
        // The helicopter is a child of the camera mark, so that it always flies between the buttons and the roofs.
        var copter = ViewSettings.cameraRef.Object.AddChild("Helicopter", new(0, -.4f, 22));
        var body = copter.AddChild("Body");
        var toy = Add(Toy.Helicopter(), scale: .75f, parent: body.Transform);
        copter.WithBoxCollider(new(3, 2.4f, 2));
        var hum = copter.Add<SoundSource>();
        hum.Clip = Sound.GetClip("sfx_helicopter_loop");
        hum.Loops = true;
        copter.Add<FireRescueCopterCameo>(cameo =>
        {
            cameo.propellor = toy.GetOrAddJointHandle(Joint.Rotor);
            cameo.tweeningTarget = body.Transform;
            cameo.activeSceneCheckObject = controller;
            cameo.visibiltyRenderer = toy.Get<Renderer>();
            cameo.loopAudio = hum;
            cameo.oneShotAudio = copter.Add<SoundSource>();
            cameo.tapClips = [Sound.GetClip("sfx_boing_small"), Sound.GetClip("vo_character_hello")];
            cameo.direction = ScreenCrosser2022.CameoDirection.Random;
        });
    }
}

