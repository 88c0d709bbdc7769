using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>
/// An engine shed in lamplight, seen from the front: a board with pegs, a tray with gears, and a train that wants to be pushed.
/// </summary>
sealed class GearsScene : ParkPlace
{
    const float Radius = .59f;
    const float LargeRadius = .885f;
    const float TrayRadius = .5f;

    const float BoardHeight = 2.62f;
    const float BoardLeft = -1.1f;
    const float TrackHeight = 5.35f;
    const float TrackDepth = .9f;
    const float GearDepth = -.14f;

    // Between gears that do not mesh there is room to see that. With less than the big one is larger by, small pegs would not reach its
    // peg.
    const float Gap = .32f;

    static readonly Colour[] colours = [Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom];

    // Steps from the middle of the board where a peg may stand that nothing meshes with.
    static readonly (float X, float Y)[] decoyPegs =
        [(-6, 3), (-6, 0), (-6, -3), (-3, 3), (-3, -3), (0, 3), (0, -3), (3, 3), (3, -3), (6, 3), (6, 0), (6, -3)];

    GearsPuzzleController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 3.52f, -11.8f), new(0, 3.52f, 0));
        SetSoundscape("clockwork", around: "shed");
        LightingZone.Lighting = LightingPresets.RoomByLamp;
        Add(new RoomBackdrop(Pattern.Slabs(new(0x9A8C98)), Pattern.Plain(new(0xE9D3BE))) { Back = 3.4f, HasSkirting = false });
        // Whoever looks after the engine watches until the tray is there.
        Add(Toy.Person(Characters.Mechanic), new(4.1f, 0, .85f), yaw: FacingCamera + 45, scale: 1.5f).WithTapResponse("vo_character_laugh");
        Add(Toy.Spanner(GearToys.Brass), new(4.1f, 3.1f, 1.55f), yaw: FacingCamera, scale: 1.8f).WithTapResponse("sfx_metal_knock");
        Add(Toy.PottedPlant(), new(-5.75f, 0, .6f), scale: .8f).WithTapResponse("sfx_leaves_rustle");
        game = AddController<GearsPuzzleController>();
        game.levelSettings = [new(1, 0, 0), new(1, 2, 0), new(1, 1, 0), new(1, 2, 1), new(1, 3, 1), new(1, 4, 1)];
        game.oneShotAudio = game.Object.Add<SoundSource>();
        game.gearClickAudio = FindSound("gear_click");
        game.fireworkEmitter = Add<CelebrationEffect>(name: "Fireworks");
        game.fireworkEmitter.emissionDelay = .1f;
        game.fireworkEmitter.transitionData = Data;
        AddBoard();
        AddGears();
        AddTray();
        AddRailway();
        AddSmoke();
    }

    void AddBoard()
    {
        var board = Add("Board", new(BoardLeft, BoardHeight, 0)).Transform;
        AddPanelSounds(Add(GearToys.Board, parent: board), GearToys.BoardSize);
        game.gearBoardGroup = board;
        game.pegsParent = Add("Pegs", parent: board).Transform;
        game.gearsParent = Add("Gears", new(0, 0, GearDepth), parent: board).Transform;
        game.distractorPegs = [.. decoyPegs.Select(at =>
            Add("Spot",
            GearsPuzzleController.ToBoardPosition(at.X * GearsPuzzleController.MinMovement.X, at.Y * GearsPuzzleController.MinMovement.Y),
                parent: game.pegsParent).Transform)];
        game.smallPegPrefab = Peg("Peg", Radius);
        Add(GearToys.Peg, scale: 1.2f, parent: game.smallPegPrefab.Transform);
        game.smallPegPrefab.Object.Touchable(.55f);
        game.largePegPrefab = Peg("Big peg", LargeRadius);
        Add(GearToys.Hub, new(0, 0, -.3f), yaw: FacingCamera, scale: 1.2f, parent: game.largePegPrefab.Transform);
        game.turnIndicator =
            Add("This way round", new(0, 0, -.04f), parent: game.pegsParent).AddRenderer(GearToys.Arrows, new(2.7f)).Transform;
    }

    static void AddPanelSounds(SceneObject panel, Vector2 size) =>
        panel.WithBox(new(size, .4f), new(0, 0, .25f), isTrigger: true).Add<PlayingField>();

    GearPeg Peg(string name, float radius)
    {
        var peg = AddTemplate(name);
        return peg.Add<GearPeg>(it =>
        {
            it.gearSize = radius + Radius + Gap;
            it.pegTransforms =
                [.. Angle.Directions(12).Select(direction => peg.AddChild("Spot", new(direction * (radius + Radius), 0)).Transform)];
            it.selectedOptionImage = AddRim(peg, Palette.Honey, .6f);
        });
    }

    void AddGears()
    {
        game.largeGearPrefab = Gear<LargeGear>("Big gear", Palette.Poppy, 12, LargeRadius);
        game.largeGearPrefab.GearSize = LargeRadius;
        game.smallGearPrefab = Small(colours[0]);
    }

    SmallGear Small(Colour colour)
    {
        var gear = Gear<SmallGear>("Small gear", colour, 8, Radius);
        gear.GearSize = 1.1f * Radius;
        gear.gearOutline = AddRim(gear.gearCanvas.Object, Palette.Milk, Radius + .1f);
        return gear;
    }

    T Gear<T>(string name, Colour colour, int teeth, float radius) where T : BoardGear, new()
    {
        var gear = AddTemplate(name);
        gear.Touchable(radius + .06f);
        var visual = gear.AddChild("Look");
        Wheel(colour, teeth, radius, visual.Transform);
        var input = gear.Add<MobbiTouchInput>();
        return gear.Add<T>(it =>
        {
            it.touchInput = input;
            it.gearCanvas = visual.Transform;
            it.CogTips =
                [.. Angle.Directions(teeth,
                HalfToothAngle(teeth)).Select(direction => gear.AddChild("Tip", new(direction * radius, 0)).Transform)];
        });
    }

    // The small ones have a gap at their top.
    static float HalfToothAngle(int teeth) => teeth == 8 ? 180f / teeth : 0;

    /// <summary>Its middle is where the parent is.</summary>
    SceneObject Wheel(Colour colour, int teeth, float radius, Transform parent)
    {
        var turned = Add("Wheel", default, new(0, 0, HalfToothAngle(teeth)), parent: parent);
        float scale = radius / (teeth * .1f * ToySize);
        var wheel = Add(Toy.Gear(colour, teeth), new(0, -(teeth * .1f + .09f) * ToySize * scale, 0), scale: scale, parent: turned.Transform)
            .Untouchable();
        wheel.Get<Animator>()?.Remove();
        return turned;
    }

    static SceneObject AddRim(SceneObject parent, Colour colour, float radius)
    {
        var rim = parent.AddPart("Selected", GearToys.Ring(radius, .045f)).WithModel(GearToys.Ring(radius, .045f), colour);
        rim.IsActive = false;
        return rim;
    }

    void AddTray()
    {
        var tray = Add("Tray", new(3.82f, BoardHeight, 0)).Transform;
        AddPanelSounds(Add(GearToys.Tray, parent: tray), GearToys.TraySize);
        game.selectionPanelGroup = tray;
        var gears = colours.Select(Small).ToList();
        game.gearUIOptions = [.. Enumerable.Range(0, 4).Select(i =>
        {
            var option = Add($"Gear {i + 1} of the tray", parent: tray);
            option.Touchable(.58f);
            var input = option.Add<MobbiTouchInput>();
            return option.Add<GearUIOption>(it =>
            {
                it.touchInput = input;
                it.selectedOptionImage = AddRim(option, Palette.Milk, TrayRadius + .1f).Require<ModelRenderer>();
                it.gearOptions = [.. colours.Select((colour, k) =>
                {
                    var visual = Wheel(colour, 8, TrayRadius, option.Transform);
                    visual.Transform.LocalPosition = new(0, 0, GearDepth);
                    return new GearUIOption.GearOption(AddTemplate(visual), colour.Mix(Palette.Milk, .4f), gears[k]);
                })];
            });
        })];
    }

    void AddRailway()
    {
        var railway = Add("Railway", new(0, TrackHeight, TrackDepth)).Transform;
        Add(GearToys.Track, parent: railway);
        foreach (float side in (float[])[-1, 1])
            Add(GearToys.House, new(side * 7.25f, TrackHeight - .1f, TrackDepth - .75f)).WithTapResponse("sfx_wood_knock");
        // Where the train has won.
        var flag = Add(Toy.Flag(Palette.Poppy, Palette.Milk, Palette.Poppy), new(4.2f, 0, .8f), scale: 1.05f, parent: railway);
        flag.Get<Animator>()?.Remove();
        flag.Add<GearsFlag>();
        var train = Add("Train", parent: railway);
        train.Touchable(new(3.4f, 1.5f, 1), new(0, .7f, 0));
        var (engine, wagon) = AddCarriages(train.Transform, Palette.Ocean, .6f);
        game.train = train.Add<GearPuzzle_Train>(it =>
        {
            it.stopPoint = Mark("Stop", new(-2.6f, TrackHeight, TrackDepth));
            it.endPoint = Mark("End of the track", new(2.8f, TrackHeight, TrackDepth));
            it.wheelTransforms = [.. Wheels(engine), .. Wheels(wagon)];
            // Degrees a unit: as a wheel of half its size would roll.
            it.wheelSpeedMultiplier = 260;
            it.chimneyPivot = AddChimney(engine).Add<GearPuzzle_Chimney>(static chimney =>
            {
                chimney.smokeParticleTime = AddPuffs(chimney.Transform);
                chimney.smokeParticleDistance = AddPuffs(chimney.Transform);
            });
            it.driverArmPivot = Passenger(Characters.TrainDriver, engine, new(0, 1.02f, -1.75f), Joint.ArmRight);
            it.kidArmPivot = Passenger(Characters.Zuri, wagon, new(0, 1.1f, 0), Joint.ArmLeft, 1);
            it.kidWaveTarget = new(0, 0, -130);
            it.driverWaveTarget = new(0, 0, 130);
        });
    }

    static IEnumerable<Transform> Wheels(SceneObject toy)
    {
        var body = toy.Require<RiggedModelRenderer>();
        return ((Joint[])[Joint.WheelFrontLeft, Joint.WheelFrontRight, Joint.WheelBackLeft, Joint.WheelBackRight])
            .Select(joint => body[joint]!);
    }

    Transform Passenger(Appearance appearance, SceneObject parent, Vector3 position, Joint arm, float scale = .8f)
    {
        var person = Add(Toy.Person(appearance), position, yaw: 90, scale, parent.Transform).Untouchable();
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

    /// <summary>Enough puffs to hide the whole board, and not the train that leaves.</summary>
    void AddSmoke()
    {
        game.smokeParticles = [.. Enumerable.Range(0, 20).Select(i =>
        {
            // None is so low that the floor would cut it off.
            var puff = Add("Puff", new(BoardLeft + (i % 5 - 2) * 1.75f, 1.25f + i / 5 * .9f, -1.2f - .05f * (i % 3)));
            return AddTemplate(puff).AddRenderer(GearToys.Puff, new(2.3f), order: i);
        })];
    }
}
