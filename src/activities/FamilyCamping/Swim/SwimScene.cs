namespace Mobbi.FamilyCamping;

/// <summary>Sub-scene of a pool below a waterfall on a golden evening, with the bank on the left.</summary>
sealed class SwimScene : SubScene
{
    /// <summary>Height of the water surface, in units.</summary>
    const float Level = -.12f;

    /// <summary>X coordinate of the shore, in units.</summary>
    const float ShoreX = -1.1f;

    /// <summary>Z coordinate of the plane in which characters are dragged, in units.</summary>
    const float FrontZ = -.9f;

    static readonly Colour rock = new(0x8C94B8);
    static readonly Colour pool = new(0x20B8CC);
    static readonly Toy crag = Crag.Create(rock, new(0x7880AC), new(0x9CA4C4));

    static readonly Vector3 blanketPosition = new(-3.9f, 0, .5f);
    static readonly Vector3 stumpPosition = new(-1.3f, 0, 2.5f);
    static readonly Vector3 ringPosition = new(3.5f, Level, .9f);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        ViewSettings.SetCamera(new(0, 3.1f, -10.2f), new(0, 1.45f, 1));
        ViewSettings.fourToThreeScreenCamOffset = 1.8f;
        ViewSettings.ambientLoop = CampingSounds.Book.GetClip("falls_loop");
        var controller = AddController<SwinController>();
        controller.riverHeight = Level;
        var splashes = CampingSplashController.AddTo(this);
        AddPool(splashes);
        AddWaterfall(splashes);
        AddLilies();
        AddBanks();
        AddFurniture();
        AddFamily(controller, splashes);
    }

    void AddFurniture()
    {
        Add(Toy.PicnicBlanket(Palette.Poppy, Palette.Milk), blanketPosition with { Y = .02f }, yaw: 10, scale: .85f).DisableColliders();
        var ring = Add(Toy.RubberRing(), ringPosition with { Y = Level - .08f }, scale: 1.15f).DisableColliders();
        ring.TriggerAnimation("Wobble").SetBool("IsAnimating", true);
        Add(Toy.Stump(), stumpPosition, scale: 1.3f).AddTapResponse(sound: "sfx_wood_knock");
    }

    void AddFamily(SwinController controller, SplashController splashes)
    {
        BaseSnapPeg[] pegs =
        [
            this.AddPeg<BaseSnapPeg>(blanketPosition with { Y = .06f }, yaw: 150, isSeat: true),
            this.AddPeg<BaseSnapPeg>(new(-2.25f, 0, -1), yaw: 140),
            this.AddPeg<BaseSnapPeg>(stumpPosition with { Y = .55f }, yaw: 150),
            this.AddPeg<BaseSnapPeg>(ringPosition, yaw: 205, isSeat: true),
        ];
        var water = Add("Pool touch area").AddTouchArea(new(30, 20, 1), new(ShoreX + 15, 0, FrontZ));
        controller.swimmingCharacters = [.. Family.All.Select((appearance, i) => AddSwimCharacter(appearance, pegs[i]))];
        foreach (var character in controller.swimmingCharacters)
        {
            character.water = water;
            character.boardingDraggablePlane = new(0, 0, FrontZ);
            character.idleWaterLevel += Level;
        }

        SwimCharacter AddSwimCharacter(Appearance appearance, BaseSnapPeg start) =>
            this.AddSwimmer<SwimCharacter>(appearance.WithSwimsuit(), CamperAnimators.InWater, start, pegs, splashes);
    }

    void AddPool(SplashController splashes)
    {
        FloorPanel ground = new(Pattern.Cobbles(new(0x3FA8A0), new(0x56B8A0))) { Width = 56, FrontZ = -14, IsSolid = false };
        Add(ground, new(0, -1.05f, 0));
        var surface = BackdropParts.CreateModel(static mesh => mesh.AddBoxTop(width: 30, depth: 14, edgeRadius: .01f));
        var water = this.AddWater(surface, pool, opacity: .66f, new(4, Level, 0));
        water.AddTouchArea(new(18, .1f, 12), new(ShoreX + 5, -.05f, 0));
        water.Add<CampingFunRiver>().splashController = splashes;
    }

    void AddWaterfall(SplashController splashes)
    {
        Vector3 foot = new(1.9f, Level, 3.9f);
        AddCliff(foot);
        this.AddWaterfall(foot, splashes);
    }

    void AddLilies()
    {
        AddOnWater(Toy.Lily(), sound: "sfx_plop", (X: 3.4f, Z: -2.05f, Size: 1.9f), (X: 5.5f, Z: 2.6f, Size: 1.5f),
            (X: .2f, Z: -2.9f, Size: 1.1f), (X: 6.3f, Z: -.6f, Size: 1.4f));
        AddOnWater(Toy.Lily(Palette.Milk), sound: "sfx_plop", (X: 2.3f, Z: -2.8f, Size: 1), (X: -.3f, Z: 2.2f, Size: 1.2f));
        // The frog sits on the largest lily.
        Add(Toy.Animal("frog"), new(3.87f, Level + .1f, -2.08f), yaw: 215, scale: .65f).AddTapResponse(sound: "vo_frog", movement: "Jump");
    }

    void AddOnWater(Toy toy, string sound, params (float X, float Z, float Size)[] spots) =>
        this.AddCopies(toy, sound, parent: null, y: Level, spots);

    // Adds the rock wall from which the waterfall falls, with a bush on each section except the middle one.
    void AddCliff(Vector3 waterfallFoot)
    {
        const float BushHeight = 4.45f;
        Vector3[] offsets = [new(0, -1, 1.55f), new(-2.3f, -1.7f, 1.7f), new(2.4f, -1.35f, 1.5f), new(5, -2.7f, 1.9f)];
        foreach (var offset in offsets)
        {
            Add(crag, waterfallFoot + offset, yaw: offset.X * 3);
            bool isBehindWaterfall = offset.X == 0;
            if (isBehindWaterfall) continue;
            this.AddCopies(Toy.Bush(Palette.Lime), OutdoorScenery.RustleSound, parent: null, y: offset.Y + BushHeight,
                (X: waterfallFoot.X + offset.X, Z: waterfallFoot.Z + offset.Z + .7f, Size: 1.1f));
        }
    }

    void AddBanks()
    {
        Add("Banks").AddModel("Turf", BackdropParts.CreateModel(DrawTurf));
        Add(Skyline.Trees(new(0xE8A848), new(0xE09878)) with { Height = .85f }, new(0, 0, 9));
        this.AddCopies(Toy.Boulder(rock), OutdoorScenery.StoneKnockSound, (X: -2.6f, Z: 5, Size: 1.2f), (X: 8, Z: 3.8f, Size: 1.3f));
        this.AddCopies(Toy.AutumnTree(), OutdoorScenery.RustleSound, (X: -5.6f, Z: 4.6f, Size: 1.6f), (X: 8.6f, Z: 6.6f, Size: 1.7f),
            (X: -9, Z: 3, Size: 1.4f));
        AddOnWater(OutdoorPlants.Reeds, OutdoorScenery.RustleSound, (X: 6.6f, Z: 3.2f, Size: 1.2f), (X: 7.3f, Z: 2.4f, Size: 1),
            (X: -.4f, Z: 3.6f, Size: .9f));
        this.AddCopies(Toy.Daisy(), OutdoorScenery.BoingSound, (X: -3.7f, Z: -2.2f, Size: .6f), (X: -3, Z: -2.6f, Size: .5f),
            (X: -4.4f, Z: -1.6f, Size: .55f));
        Add(Toy.Towels(), new(-5, 0, 1.4f), yaw: 20, scale: 1.1f).AddTapResponse(sound: "sfx_cloth");
        Add(Weather.Specks);
    }

    // Adds the banks of the pool to the mesh: grass above a strip of sand.
    static void DrawTurf(MeshBuilder mesh)
    {
        var edge = Outline.RoundedClosed(radius: 1.3f, steps: 6,
            new(-22, -8), new(ShoreX - 1.2f, -8), new(ShoreX - .25f, -2.6f), new(ShoreX - .4f, .4f), new(ShoreX + .5f, 3.2f),
            new(.4f, 5.4f), new(7, 5), new(9.5f, 1), new(22, 0), new(22, 10), new(-22, 10));
        mesh.AddFlatLayer(edge, margin: .2f, top: -.04f, new Colour(0xF0CE8C), thickness: 1.1f);
        mesh.AddFlatLayer(edge, margin: -.3f, top: 0, new Colour(0xA4C452), thickness: .2f);
    }
}
