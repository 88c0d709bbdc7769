using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>Scene with a gear puzzle in an engine shed: a board with pegs, a tray with gears, and a train that the gears push.</summary>
sealed class GearsScene : ParkPlace
{
    /// <summary>Radius of the small gears on the board, in units.</summary>
    const float SmallRadius = .59f;

    /// <summary>Radius of the large gears on the board, in units.</summary>
    const float LargeRadius = .885f;

    /// <summary>Radius of the small gears in the tray, in units.</summary>
    const float TrayRadius = .5f;

    const int SmallTeeth = 8;
    const int LargeTeeth = 12;

    const float BoardHeight = 2.62f;
    const float BoardLeft = -1.1f;
    const float TrackHeight = 5.35f;
    const float TrackZ = .9f;
    const float GearZ = -.14f;

    // Minimum gap between two gears that do not mesh, in units. It must be larger than the difference between the two radii, so that the
    // large gear's peg counts as near to the small pegs next to it.
    const float Gap = .32f;

    static readonly Colour[] colours = [Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom];

    // Positions of the distractor pegs, in grid steps from the centre of the board.
    static readonly (float X, float Y)[] distractorPegPositions =
        [(-6, 3), (-6, 0), (-6, -3), (-3, 3), (-3, -3), (0, 3), (0, -3), (3, 3), (3, -3), (6, 3), (6, 0), (6, -3)];

    GearsPuzzleController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 3.52f, -11.8f), new(0, 3.52f, 0));
        SetSoundscape("clockwork", ambience: "shed");
        LightingZone.Lighting = LightingPresets.RoomByLamp;
        Add(new RoomBackdrop(Pattern.Slabs(new(0x9A8C98)), Pattern.Plain(new(0xE9D3BE))) { WallZ = 3.4f, HasSkirting = false });
        AddScenery();
        game = AddController<GearsPuzzleController>();
        game.levelSettings =
        [
            new(RedGears: 1, YellowGears: 0, DistractorPegs: 0),
            new(RedGears: 1, YellowGears: 2, DistractorPegs: 0),
            new(RedGears: 1, YellowGears: 1, DistractorPegs: 0),
            new(RedGears: 1, YellowGears: 2, DistractorPegs: 1),
            new(RedGears: 1, YellowGears: 3, DistractorPegs: 1),
            new(RedGears: 1, YellowGears: 4, DistractorPegs: 1),
        ];
        game.oneShotAudio = game.Object.Add<SoundSource>();
        game.gearClickAudio = FindSound("gear_click");
        AddFireworks();
        AddBoard();
        AddGears();
        AddTray();
        AddRailway();
        AddSmoke();
    }

    void AddScenery()
    {
        // The tray hides the mechanic as soon as it appears.
        Add(Toy.Person(Characters.Mechanic), new(4.1f, 0, .85f), yaw: FacingCamera + 45, scale: 1.5f)
            .AddTapResponse(sound: "vo_character_laugh");
        Add(Toy.Spanner(ParkToys.Brass), new(4.1f, 3.1f, 1.55f), yaw: FacingCamera, scale: 1.8f).AddTapResponse(sound: "sfx_metal_knock");
        Add(Toy.PottedPlant(), new(-5.75f, 0, .6f), scale: .8f).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    void AddFireworks()
    {
        var fireworks = Add<CelebrationEffect>(name: "Fireworks");
        game.fireworkEmitter = fireworks;
        fireworks.emissionDelay = .1f;
        fireworks.transitionData = ViewSettings;
    }

    void AddBoard()
    {
        var board = Add("Board", new(BoardLeft, BoardHeight, 0)).Transform;
        AddPanelSounds(Add(GearToys.Board, parent: board), GearToys.BoardSize);
        game.gearBoardGroup = board;
        game.pegsParent = Add("Pegs", parent: board).Transform;
        game.gearsParent = Add("Gears", new(0, 0, GearZ), parent: board).Transform;
        game.distractorPegs = [.. distractorPegPositions.Select(AddDistractorPeg)];
        AddPegs();
        var arrows = Add("This way round", new(0, 0, -.04f), parent: game.pegsParent).AddRenderer(GearToys.Arrows, new(2.7f));
        game.turnIndicator = arrows.Transform;
    }

    void AddPegs()
    {
        game.smallPegPrefab = AddPeg("Peg", SmallRadius);
        Add(GearToys.Peg, scale: 1.2f, parent: game.smallPegPrefab.Transform);
        game.smallPegPrefab.Object.AddTouchArea(.55f);
        game.largePegPrefab = AddPeg("Big peg", LargeRadius);
        Add(GearToys.Hub, new(0, 0, -.3f), yaw: FacingCamera, scale: 1.2f, parent: game.largePegPrefab.Transform);
    }

    Transform AddDistractorPeg((float X, float Y) steps)
    {
        var gridStep = GearsPuzzleController.MinMovement;
        var position = GearsPuzzleController.ToBoardPosition(steps.X * gridStep.X, steps.Y * gridStep.Y);
        return Add("Spot", position, parent: game.pegsParent).Transform;
    }

    static void AddPanelSounds(SceneObject panel, Vector2 size) =>
        panel.WithBoxCollider(new(size, .4f), new(0, 0, .25f), isTrigger: true).Add<PlayingField>();

    GearPeg AddPeg(string name, float radius)
    {
        var prefab = MakeTemplate(name);
        float meshingDistance = radius + SmallRadius;
        return prefab.Add<GearPeg>(peg =>
        {
            peg.gearSize = meshingDistance + Gap;
            peg.pegTransforms = [.. Angle.Directions(12).Select(AddMeshingPosition)];
            peg.selectedOptionImage = AddRim(prefab, Palette.Honey, radius: .6f);
        });

        Transform AddMeshingPosition(Vector2 direction) => prefab.AddChild("Spot", new(direction * meshingDistance, 0)).Transform;
    }

    void AddGears()
    {
        game.largeGearPrefab = AddGear<LargeGear>("Big gear", Palette.Poppy, LargeTeeth, LargeRadius);
        game.largeGearPrefab.GearSize = LargeRadius;
        game.smallGearPrefab = AddSmallGear(colours[0]);
    }

    SmallGear AddSmallGear(Colour colour)
    {
        var gear = AddGear<SmallGear>("Small gear", colour, SmallTeeth, SmallRadius);
        gear.GearSize = 1.1f * SmallRadius;
        gear.gearOutline = AddRim(gear.gearCanvas.Object, Palette.Milk, SmallRadius + .1f);
        return gear;
    }

    T AddGear<T>(string name, Colour colour, int teeth, float radius) where T : BoardGear, new()
    {
        var prefab = MakeTemplate(name);
        prefab.AddTouchArea(radius + .06f);
        var visual = prefab.AddChild("Look");
        AddWheel(colour, teeth, radius, visual.Transform);
        var input = prefab.Add<MobbiTouchInput>();
        return prefab.Add<T>(gear =>
        {
            gear.touchInput = input;
            gear.gearCanvas = visual.Transform;
            var toothDirections = Angle.Directions(teeth, GetModelRotation(teeth));
            gear.CogTips = [.. toothDirections.Select(direction => prefab.AddChild("Tip", new(direction * radius, 0)).Transform)];
        });
    }

    // Returns the rotation of a gear's model, in degrees. Small gears are rotated by half a tooth, so that they have a gap at the top,
    // where large gears have a tooth.
    static float GetModelRotation(int teeth) => teeth == SmallTeeth ? 180f / teeth : 0;

    /// <summary>Adds the model of a gear, with its centre at the position of the parent.</summary>
    SceneObject AddWheel(Colour colour, int teeth, float radius, Transform parent)
    {
        var pivot = Add("Wheel", default, new(0, 0, GetModelRotation(teeth)), parent: parent);
        float modelRadius = teeth * .1f;
        float scale = radius / (modelRadius * ToyScale);
        // The origin of the model is at its lowest tooth.
        float centreHeight = (modelRadius + .09f) * ToyScale * scale;
        var wheel = Add(Toy.Gear(colour, teeth), new(0, -centreHeight, 0), scale: scale, parent: pivot.Transform).DisableColliders();
        wheel.Get<Animator>()?.Remove();
        return pivot;
    }

    static SceneObject AddRim(SceneObject parent, Colour colour, float radius)
    {
        var ring = GearToys.CreateRing(radius, thickness: .045f);
        var rim = parent.AddPart("Selected", ring).WithModel(ring, colour);
        rim.IsActive = false;
        return rim;
    }

    void AddTray()
    {
        var tray = Add("Tray", new(3.82f, BoardHeight, 0)).Transform;
        AddPanelSounds(Add(GearToys.Tray, parent: tray), GearToys.TraySize);
        game.selectionPanelGroup = tray;
        var gears = colours.Select(AddSmallGear).ToList();
        game.gearUIOptions = [.. Enumerable.Range(0, 4).Select(i => AddTrayPlace(i, tray, gears))];
    }

    /// <summary>Adds a slot to the tray, which can hold one gear of each colour.</summary>
    /// <param name="gears">Prefabs of the gears for the board, in the order of <see cref="colours"/>.</param>
    GearUIOption AddTrayPlace(int index, Transform tray, List<SmallGear> gears)
    {
        var place = Add($"Gear {index + 1} of the tray", parent: tray);
        place.AddTouchArea(.58f);
        var input = place.Add<MobbiTouchInput>();
        return place.Add<GearUIOption>(option =>
        {
            option.touchInput = input;
            option.selectedOptionImage = AddRim(place, Palette.Milk, TrayRadius + .1f).Require<ModelRenderer>();
            option.gearOptions = [.. colours.Zip(gears, (colour, gear) => AddGearOption(place.Transform, colour, gear))];
        });
    }

    GearUIOption.GearOption AddGearOption(Transform place, Colour colour, SmallGear gear)
    {
        var visual = AddWheel(colour, SmallTeeth, TrayRadius, place);
        visual.Transform.LocalPosition = new(0, 0, GearZ);
        return new(MakeTemplate(visual), colour.Mix(Palette.Milk, .4f), gear);
    }

    void AddRailway()
    {
        var railway = Add("Railway", new(0, TrackHeight, TrackZ)).Transform;
        Add(GearToys.Track, parent: railway);
        foreach (float side in (float[])[-1, 1])
            Add(GearToys.House, new(side * 7.25f, TrackHeight - .1f, TrackZ - .75f)).AddTapResponse(sound: "sfx_wood_knock");
        // The flag marks the position from which the train leaves by itself.
        var flag = Add(Toy.Flag(Palette.Poppy, Palette.Milk, Palette.Poppy), new(4.2f, 0, .8f), scale: 1.05f, parent: railway);
        flag.Get<Animator>()?.Remove();
        flag.Add<GearsFlag>();
        AddPuzzleTrain(railway);
    }

    void AddPuzzleTrain(Transform railway)
    {
        var sceneObject = Add("Train", parent: railway);
        sceneObject.AddTouchArea(new(3.4f, 1.5f, 1), new(0, .7f, 0));
        var (engine, wagon) = AddCarriages(sceneObject.Transform, Palette.Ocean, size: .6f);
        game.train = sceneObject.Add<GearPuzzle_Train>(train =>
        {
            train.stopPoint = AddMarker("Stop", new(-2.6f, TrackHeight, TrackZ));
            train.endPoint = AddMarker("End of the track", new(2.8f, TrackHeight, TrackZ));
            train.wheelTransforms = [.. GetWheels(engine), .. GetWheels(wagon)];
            // In degrees per unit. Twice as fast as wheels of this size would roll.
            train.wheelSpeedMultiplier = 260;
            train.chimneyPivot = AddChimney(engine).Add<GearPuzzle_Chimney>(static chimney =>
            {
                chimney.smokeParticleTime = AddPuffs(chimney.Transform);
                chimney.smokeParticleDistance = AddPuffs(chimney.Transform);
            });
            train.driverArmPivot = AddPassenger(Characters.TrainDriver, engine, new(0, 1.02f, -1.75f), Joint.ArmRight);
            train.kidArmPivot = AddPassenger(Characters.Zuri, wagon, new(0, 1.1f, 0), Joint.ArmLeft, scale: 1);
            train.kidWaveTarget = new(0, 0, -130);
            train.driverWaveTarget = new(0, 0, 130);
        });
    }

    static IEnumerable<Transform> GetWheels(SceneObject carriage)
    {
        var body = carriage.Require<RiggedModelRenderer>();
        Joint[] wheels = [Joint.WheelFrontLeft, Joint.WheelFrontRight, Joint.WheelBackLeft, Joint.WheelBackRight];
        return wheels.Select(wheel => body[wheel]!);
    }

    // Returns the joint of the arm with which the passenger waves.
    Transform AddPassenger(Appearance appearance, SceneObject parent, Vector3 position, Joint arm, float scale = .8f)
    {
        var person = Add(Toy.Person(appearance), position, yaw: 90, scale, parent.Transform).DisableColliders();
        person.Get<Animator>()?.Remove();
        return person.Require<RiggedModelRenderer>()[arm]!;
    }

    static ParticleSystem AddPuffs(Transform chimney)
    {
        var smoke = ParticleEffect.Smoke.Instantiate(chimney, new(0, 1.3f, 0)).Require<ParticleSystem>();
        smoke.Size = (2.4f, 3.8f);
        smoke.Rate = 0;
        return smoke;
    }

    /// <summary>Adds the clouds that hide the board, but not the train, while the level changes.</summary>
    void AddSmoke() => game.smokeParticles = [.. Enumerable.Range(0, 20).Select(AddSmokeCloud)];

    SpriteRenderer AddSmokeCloud(int index)
    {
        const int Columns = 5;
        float x = BoardLeft + (index % Columns - 2) * 1.75f;
        // Even the lowest clouds are above the floor, which would otherwise cut them off.
        float y = 1.25f + index / Columns * .9f;
        float z = -1.2f - .05f * (index % 3);
        return MakeTemplate(Add("Puff", new(x, y, z))).AddRenderer(GearToys.Puff, new(2.3f), order: index);
    }
}
