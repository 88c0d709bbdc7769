using Toybox.Toys.Effects;
using Toybox.Toys.Household;

namespace Mobbi.SpaceExplorers;

/// <summary>Sub-scene of the lost cargo, which floats in space around the shuttle.</summary>
sealed class JunkScene : SubScene
{
    /// <summary>Z coordinate in world space at which the astronaut and the lost cargo items move, in front of the shuttle.</summary>
    const float PlayZ = -1.7f;

    static readonly AnimatorController spacewalker = AnimalControllers.Person
        .WithClips("Floating person", FindWeightlessClip)
        .With("Spacewalker", AnimatorState.While("isFlying", SpaceClips.Boosting));

    SJ_Controller game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Space with
        {
            SkyTop = new(0x0B0820), SkyMiddle = new(0x2A1250), SkyBottom = new(0x5B2478),
            SkyGlow = new(.28f, .06f, .24f), SkyGlowPosition = new(.35f, .25f),
            SkyLight = new(.3f, .27f, .5f), SideLight = new(.36f, .3f, .5f), GroundLight = new(.3f, .16f, .3f),
        };
        LookFrom(new(0, 1, -36), new(0, .3f, 0));
        ViewSettings.overrideFOV = 12.5f;
        SetSoundscape("space", ambience: "orbit");

        game = AddController<SJ_Controller>();
        AddPlanets();
        AddShuttle();
        game.markAstronautStart = AddMarker("Astronaut's place", new(1.9f, .3f, PlayZ));
        AddCargoTrigger();
        AddRock();
        game.maleAstronaut = AddAstronaut(PilotType.Male);
        game.femaleAstronaut = AddAstronaut(PilotType.Female);
        game.cargos = [.. Enum.GetValues<CargoType>().Select(AddCargo)];
        game.hidingPlaces =
        [
            new(-.4f, 2.9f, PlayZ),
            new(2.6f, 2.5f, PlayZ),
            new(4.4f, .2f, PlayZ),
            new(3, -2.1f, PlayZ),
            new(-.9f, -2.3f, PlayZ),
        ];
        AddPhotoEffect();
        SpaceToys.AddFlybys(this, z: 12);
        SpaceToys.AddStardust(this);
    }

    /// <summary>Returns the zero-gravity clip that replaces the clip of an animator state, or null to keep the original clip.</summary>
    static Clip? FindWeightlessClip(AnimatorState state)
    {
        if (state.Clip == FigureClips.Idling) return WeightlessClips.Floating;
        bool isHoldingItem = state.Clip == FigureClips.Holding && state.Name == "Idle";
        return isHoldingItem ? WeightlessClips.FloatingHolding : null;
    }

    void AddPlanets()
    {
        var ringedPlanet = Add(Toy.Planet(new(0x7A3C8E), new(0x9A5AA8)), new(5.2f, -8.6f, 22), scale: 7.2f);
        ringedPlanet.DisableColliders();
        ringedPlanet.Transform.LocalEulerAngles = new(-8, 0, -16);
        Add(Toy.Planet(new(0x4FA8C8), new(0x8FD8D0), hasRing: false), new(-6.8f, 4.2f, 24), scale: .8f).DisableColliders();
    }

    void AddShuttle()
    {
        game.shuttle = Add(SpaceToys.Shuttle, new(-2.4f, .6f, 0)).Require<SpaceShuttle>().WithoutShadows();
        var shuttle = game.shuttle.Object;
        game.shuttle.confetti = SpaceToys.AddConfetti(this, new(0, -3, -4), shuttle.Transform);
        game.cargoTargetPoint = game.shuttle.cargoThrowTarget;
        game.astronautSeat = shuttle.AddChild("Seat", new(ShuttleModels.DoorX, .35f, -.1f), new(0, 180, 0)).Transform;
        Vector3 rewardPosition = new(ShuttleModels.DoorX, 0, -2.4f);
        game.rewardParticles = [AddBurst(ParticleEffect.Stars, rewardPosition, shuttle.Transform, scale: 1.4f, seconds: .5f)];
    }

    /// <summary>Adds the trigger around the cargo bay, which detects lost items that return.</summary>
    void AddCargoTrigger()
    {
        game.cargoTrigger = Add<SpaceBoundry>(new(-3.2f, .6f, -1), name: "Around the cargo bay");
        game.cargoTrigger.Object.WithBoxCollider(new(2.5f, 2, 6), isTrigger: true);
    }

    void AddRock()
    {
        game.rock = Add("Rock", new(2.1f, .7f, 0)).Transform;
        game.rock.Sizing = Sizing.Toy;
        game.rock.Object.AddChild("Look", scale: 1.5f).WithModel(SkyModels.Rock).Add<ZeroG>();
    }

    SJ_Astronaut AddAstronaut(PilotType type)
    {
        // The figure is a child object with an offset, so that the astronaut rotates about the body's centre instead of the feet.
        var root = Add($"{type} astronaut", game.markAstronautStart.LocalPosition, new(0, FacingCamera, 0));
        root.Transform.Sizing = Sizing.Toy;
        root.Transform.LocalScale = new(1.25f);
        var figure = Add(Toy.RoundPerson(Crew.GetAppearance(type)), new(0, -1.6f, 0), yaw: 0, parent: root.Transform);
        figure.DisableColliders();
        figure.Add<PersonSounds>();
        figure.Require<Animator>().Controller = spacewalker;
        root.AddTouchArea(new(2.4f, 3.8f, 2));
        return root.Add<SJ_Astronaut>(astronaut =>
        {
            astronaut.anim = figure.Require<Animator>();
            astronaut.head = figure.AddHeadController<MobbiCharacterHead>();
            astronaut.face = figure.AddFaceController<MobbiHumanFace>();
            astronaut.shuttle = game.shuttle;
            astronaut.driftTo = game.markAstronautStart;
            // Held items are below the astronaut's face, and rotated towards the camera.
            astronaut.attachHold = root.AddChild("Hands", new(0, -.6f, 1.35f), new(0, 180, 0)).Transform;
            astronaut.draggable = root.Add<DraggableItem>();
            astronaut.draggable.draggingPlane = new(0, 0, PlayZ);
            astronaut.rocketBoots = [AddRocketBoot(root, x: -.35f), AddRocketBoot(root, x: .35f)];
            astronaut.hose = AddHose(root);
        });
    }

    BezierHose AddHose(SceneObject astronaut)
    {
        // The hose ends beside the window, so that it does not hide the pilot.
        var anchor = game.shuttle.hull.Object.AddChild("Hose's end", new(.62f, 1.7f, -.85f), new(-60, 180, 0)).Transform;
        return astronaut.AddChild("Hose", new(0, -.2f, -.9f)).AddHose<BezierHose>(anchor, new(0xFF9A3D), static hose =>
        {
            hose.width = .17f;
            hose.bend = .5f;
            hose.hoseElasticity = 0;
        });
    }

    static ParticleSystem AddRocketBoot(SceneObject astronaut, float x)
    {
        var boot = astronaut.AddChild("Boot", new(x, -1.7f, 0), new(90, 0, 0));
        return boot.Add<ParticleSystem>(static system =>
        {
            system.Model = ParticleArt.Puff;
            system.StartColourChoices = [new Colour(0xFFD24A), new Colour(0xFF8A2B), new Colour(0xFFF3C0)];
            system.PlaysOnStart = false;
            system.Rate = 26;
            system.Shape = EmissionShape.Cone(angle: 9, radius: .05f);
            system.Speed = (2, 3);
            system.Size = (.2f, .36f);
            system.Lifetime = (.25f, .4f);
            system.SizeOverLife = KeyframeCurve.Linear((0, 1), (1, 0));
        });
    }

    Cargo AddCargo(CargoType type)
    {
        var sceneObject = CargoToys.AddCargo(this, type, game.cargoTargetPoint.Position);
        sceneObject.Transform.LocalScale = new(1.2f);
        sceneObject.Require("Look").Add<ZeroG>();
        var cargo = sceneObject.Add<Cargo>();
        cargo.type = type;
        cargo.zPlane = PlayZ;
        cargo.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        cargo.holdInHandsRef = sceneObject.AddChild("Grip").Transform;
        cargo.wrap = sceneObject.Add<ScreenWrap>();
        cargo.tapParticles = AddBurst(BurstEffects.Glitter, default, sceneObject.Transform);
        cargo.draggable = sceneObject.Add<DraggableItem>();
        cargo.draggable.snappableItem = cargo;
        cargo.draggable.snapHole = cargo.SnapHole;
        sceneObject.Add<PhysicsBody>(static body =>
        {
            body.UsesGravity = false;
            body.Drag = 0;
            body.FrozenAxes = Axes.Rotate;
        });
        sceneObject.IsActive = false;
        return cargo;
    }

    /// <summary>Adds the particle effect that shows a photo when the player taps the camera among the cargo items.</summary>
    void AddPhotoEffect()
    {
        var canvas = Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        var frame = AddPhotoFrame(canvas);
        game.photoEffect = canvas.Rect.AddChild("Album").FillParent().Object.Add<PhotoEffect>(effect =>
        {
            effect.framedPicturePrefab = MakeTemplate(frame);
            effect.flashImage = canvas.Rect.AddChild("Flash").FillParent().Add<UiImage>();
            effect.canvasScaler = canvas;
            effect.aSource = canvas.Object.Add<SoundSource>();
            effect.takingPhotoAudioCLip = Sound.GetClip("camera_click");
            effect.clearPhotosClip = Sound.GetClip("photo_swish");
            effect.photos =
            [
                CreatePhoto(Toy.RoundPerson(Crew.Female), SpaceClips.Boosting, yaw: 150),
                CreatePhoto(Toy.RoundPerson(Crew.Pug), WavingClips.Waving, yaw: 175),
                CreatePhoto(Toy.Planet(new(0xD9588E), new(0xF29A6A)), pose: null, yaw: 0),
                CreatePhoto(Toy.RoundPerson(Crew.Male), FeelingClips.Cheering, yaw: 190),
            ];
        });
    }

    static SceneObject AddPhotoFrame(UiRoot canvas)
    {
        Vector2 photoSize = new(400, 280);
        Vector2 photoPosition = new(0, 8);
        var frame = canvas.Rect.AddChild("Frame", new(440, 336)).Add<UiImage>(static image => image.StyleAsPanel(Palette.Milk));
        frame.Rect.AddChild("Paper", photoSize, photoPosition).Add<UiImage>(static image => image.Colour = new Colour(0x3A2C7A));
        frame.Rect.AddChild("Photo", photoSize, photoPosition).Add<UiImage>();
        return frame.Object;
    }

    static Texture CreatePhoto(Toy toy, Clip? pose, float yaw) =>
        new Portrait(toy) { Width = 400, Height = 280, Yaw = yaw, PoseClip = pose, PoseTime = .6f }.CreateTexture();
}
