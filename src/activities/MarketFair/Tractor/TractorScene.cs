using Mobbi.Paths;

namespace Mobbi.MarketFair;

/// <summary>
/// Tractor sub-scene: a stubble field at noon, where the player loads vegetables onto a tractor's trailers. The tents of the fair are
/// visible in the distance.
/// </summary>
sealed class TractorScene : MarketFairSubScene
{
    /// <summary>Z coordinate of loose slices, which lie in front of the trailers.</summary>
    const float LooseSliceZ = -2.4f;

    static readonly AnimatorController tractorController = ObjectControllers.GetLoopController(RideClips.Still)
        .With(new AnimatorLayer("Engine", AnimatorState.While("IsEngineRunning", RideClips.Chugging)) { IsAdditive = true });

    /// <summary>Animator controller for the driver, who holds the steering wheel with both hands.</summary>
    static readonly AnimatorController driverController = FigureControllers.Figure.With("Tractor driver",
        AnimatorState.While("IsSitting, IsIdle", SeatedClips.Steering));

    SceneController_STAT controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 4.7f, -11.2f), new(0, 1.8f, 0));
        SetSoundscape("stubble", ambience: "park");
        controller = AddController<SceneController_STAT>();
        controller.confettiEffect = AddPartyCannons();
        controller.getCameraPose = static (defaultPose, trailers) => defaultPose.PulledBack(trailers == 2 ? 2.4f : 5);
        AddScenery();
        AddTractor();
        AddDrivers();
        controller.allVegetables = [.. Harvest.All.Select(AddVegetable)];
        var canvas = AddCanvas("Menu", new(1280, 720), distance: 5);
        controller.greenCheckButton = canvas.Rect.AddRoundButton("Go", UiTextures.Tick, Palette.Leaf, size: 170, new(0, -235));
        controller.GoButtonUI = controller.greenCheckButton.Object;
    }

    void AddScenery()
    {
        var hills = Skyline.Hills(new(0xC7CF7A), new(0xA9C9A0)) with { Height = .7f };
        Add(new LandBackdrop(Pattern.Strewn(new(0xEFC866), new(0xD9A843)), hills) { Width = 120 });
        Add(new FloorPanel(Pattern.Plain(new(0xC99A62))) { Width = 120, FrontZ = -2.1f, BackZ = 2.3f, IsSolid = false }, new(0, .01f, 0));
        var tents = AddToyRoot("Fair", new(3.2f, 0, 7.6f));
        tents.AddRenderer(FairTents.Model);
        tents.AddTouchArea(new Vector3(10, 4, 2), new(0, 2, 0));
        tents.AddTapResponse(SFX.default_kids_cheer);
        AddHayRoll(x: -5.6f, z: 4.3f, size: 1.5f);
        AddHayRoll(x: -3.6f, z: 5.3f, size: 1.3f);
        AddHayRoll(x: 7.4f, z: 4.4f, size: 1.5f);
        Add(Toy.Cloud(kind: 1), new(-3.4f, 4.1f, 8)).AddTapResponse(SFX.default_cloud_puff);
        Add(FlyingPrefabs.Plane, new(1, 3.9f, 7)).Require<ScreenCrosser>().transitionData = ViewSettings;

        void AddHayRoll(float x, float z, float size) =>
            Add(Toy.HayRoll(), new(x, 0, z), yaw: 70, scale: size).AddTapResponse(sound: "sfx_hay_rustle");
    }

    void AddTractor()
    {
        var path = Add<WayPath>(name: "Lane");
        // The path is slightly curved, so that the trailers swing.
        path.points = [new(-14.8f, 0, 0), new(-.8f, 0, .8f), new(13.2f, 0, -.8f), new(27.2f, 0, 0)];
        var body = Add(Toy.Tractor(Palette.Poppy, Palette.Honey), path.points[0], yaw: 90);
        body.Require<Animator>().Controller = tractorController;
        FitCollider(body);
        body.Add<MobbiTouchInput>().isDraggable = false;
        controller.driverAttachPoint = body.AddAttachPoints()[0];
        controller.tractor = body.Add<VehiclePathFollower_STAT>(follower =>
        {
            follower.path = path;
            follower.pathFollower = body.Transform;
            follower.rotateToPath = true;
            follower.duration = 8;
            follower.animator = body.Require<Animator>();
            follower.SmokeParticles = AddBurst(ParticleEffect.Smoke, new(.5f, 3.6f, 1.9f), body.Transform, scale: 1.8f, seconds: .8f);
            follower.SmokeParticles.Rate = 12;
        });
        AddTrailers(body);
    }

    // The collider is only as high as the bonnet, so that the player can tap the driver.
    static void FitCollider(SceneObject body)
    {
        var collider = body.Require<BoxCollider>();
        collider.Size = new(3, 2.5f, 5.6f);
        collider.Centre = new(0, 1.25f, .2f);
    }

    void AddTrailers(SceneObject tractor)
    {
        foreach (var (i, toy) in TrailerToys.All.Index())
        {
            float distance = TrailerToys.FirstDistance + i * TrailerToys.Spacing;
            var trailer = tractor.AddChild("Trailer", new(0, 0, -distance));
            toy.Build(trailer);
            controller.tractor.trailers.Add(trailer.Add<TrailerRotation_STAT>(rotation => rotation.lookAtObject = tractor.Transform));
            controller.trailerBaseAttachPoints.Add(AddAttachPoint("Bed", trailer, new(0, TrailerToys.LoadHeight, 0), yaw: 90));
        }
    }

    void AddDrivers()
    {
        foreach (var appearance in (Appearance[])[Characters.Niva, Characters.Bexter])
        {
            var person = Add(Toy.Person(appearance), new(0, 0, 3), FacingCamera);
            person.Require<Animator>().Controller = driverController;
            controller.drivers.Add(person.AddFigure<MarketFairTottle>());
        }
    }

    Vegetable_STAT AddVegetable(Vegetable kind)
    {
        var sceneObject = Add(kind.Name, new(0, 8, LooseSliceZ));
        var vegetable = sceneObject.Add<Vegetable_STAT>();
        vegetable.stingSound = kind.MusicName;
        vegetable.tapSound = kind.TapSoundName;
        vegetable.targetPos = AddMarker("Slice landing point", new(0, .05f, LooseSliceZ));
        for (int i = 0; i < kind.SliceCount; i++) vegetable.pieces.Add(AddSlice(kind, i, vegetable));
        return vegetable;
    }

    Bricks_STAT AddSlice(Vegetable vegetable, int index, Vegetable_STAT parent)
    {
        var slice =
            AddToyRoot($"{vegetable.Name} slice {index + 1}", new(0, 8 + index * vegetable.SliceHeight / 2, LooseSliceZ), FacingCamera);
        slice.Transform.SetParent(parent.Transform, keepWorld: true);
        bool hasFace = index == vegetable.FaceSliceIndex;
        if (hasFace) parent.vegExpression = vegetable.AddFaceSlice(slice);
        else vegetable.AddPlainSlice(slice, index);
        bool isTop = index == vegetable.SliceCount - 1;
        if (isTop) slice.AddChild("Greens", new(0, vegetable.SliceHeight, 0)).AddRenderer(vegetable.Greens);
        // The collider includes most of the greens, so that the uppermost slice cannot land upside down.
        float width = 1.8f * vegetable.GetMaxRadius(index);
        float height = vegetable.SliceHeight + (isTop ? .7f * vegetable.GreensHeight : 0);
        slice.WithBoxCollider(new(width, height, width), new(0, height / 2, 0));
        return slice.Add<Bricks_STAT>(piece =>
        {
            piece.veggieParent = parent;
            piece.isFaceBrick = hasFace;
            piece.visibilityRenderer = slice.RequireInChildren<Renderer>();
            piece.parentBrick = parent.pieces.LastOrDefault();
            piece.parentAttachPoint = piece.parentBrick?.topAttachPoint;
            piece.topAttachPoint = AddAttachPoint("Top", slice, new(0, height, 0));
            piece.draggingPlane = new(0, 0, LooseSliceZ);
            piece.dragRotation = new(0, FacingCamera, 0);
            piece.returnToOrigin = false;
        });
    }

    static AttachPoint AddAttachPoint(string name, SceneObject parent, Vector3 position, float yaw = 0) =>
        parent.AddChild(name, position, new(0, yaw, 0)).Add<AttachPoint>();
}
