namespace Mobbi.FamilyCamping;

/// <summary>Scene of a pool below a waterfall on a golden evening. The bank is on the left.</summary>
sealed class SwimScene : SubScene
{
    /// <summary>Height of the water surface, in units.</summary>
    const float Level = -.12f;

    /// <summary>X coordinate of the shore.</summary>
    const float ShoreX = -1.1f;

    /// <summary>Z coordinate of the plane in which figures are dragged.</summary>
    const float FrontZ = -.9f;

    static readonly Colour rock = new(0x8C94B8);
    static readonly Colour pool = new(0x20B8CC);
    static readonly Toy crag = OutdoorScenery.CreateCrag(rock, new(0x7880AC), new(0x9CA4C4));

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Golden;
        Data.SetCamera(new(0, 3.1f, -10.2f), new(0, 1.45f, 1));
        Data.fourToThreeScreenCamOffset = 1.8f;
        Data.ambientLoop = CampingSounds.Book.GetClip("falls_loop");
        var swim = AddController<SwinController>();
        swim.riverHeight = Level;
        var splashes = CampingSplashController.AddTo(this);
        AddPool(splashes);
        AddBanks();

        Add(Toy.PicnicBlanket(Palette.Poppy, Palette.Milk), new(-3.9f, .02f, .5f), yaw: 10, scale: .85f).DisableColliders();
        Add(Toy.RubberRing(), new(3.5f, Level - .08f, .9f), scale: 1.15f).DisableColliders().TriggerAnimation("Wobble")
            .SetBool("IsAnimating", true);
        Add(Toy.Stump(), new(-1.3f, 0, 2.5f), scale: 1.3f).AddTapResponse("sfx_wood_knock");
        BaseSnapPeg[] pegs =
        [
            this.AddPeg(new(-3.9f, .06f, .5f), 150, isSeat: true), this.AddPeg(new(-2.25f, 0, -1), 140),
            this.AddPeg(new(-1.3f, .55f, 2.5f), 150), this.AddPeg(new(3.5f, Level, .9f), 205, isSeat: true),
        ];
        var water = Add("Above the pool").AddTouchArea(new(30, 20, 1), new(ShoreX + 15, 0, FrontZ));
        swim.swimmingCharacters =
            [.. Family.All.Select((appearance, i) =>
                this.AddSwimmer<SwimCharacter>(appearance.WithSwimsuit(), CamperMoves.InWater, pegs[i], pegs, splashes))];
        foreach (var bather in swim.swimmingCharacters)
        {
            bather.water = water;
            bather.boardingDraggablePlane = new(0, 0, FrontZ);
            bather.idleWaterLevel += Level;
        }
    }

    void AddPool(SplashController splashes)
    {
        Add(new FloorPanel(Pattern.Cobbles(new(0x3FA8A0), new(0x56B8A0))) { Width = 56, FrontZ = -14, IsSolid = false }, new(0, -1.05f, 0));
        var water = this.AddWater(BackdropParts.CreateModel(static mesh => mesh.AddBoxTop(30, 14, .01f)), pool, .66f, new(4, Level, 0));
        water.AddTouchArea(new(18, .1f, 12), new(ShoreX + 5, -.05f, 0));
        water.Add<CampingFunRiver>().splashController = splashes;

        AddWaterfall(new(1.9f, Level, 3.9f), splashes);
        this.AddCopies(Toy.Lily(), "sfx_plop", parent: null, Level, (3.4f, -2.05f, 1.9f), (5.5f, 2.6f, 1.5f), (.2f, -2.9f, 1.1f),
            (6.3f, -.6f, 1.4f));
        this.AddCopies(Toy.Lily(Palette.Milk), "sfx_plop", parent: null, Level, (2.3f, -2.8f, 1), (-.3f, 2.2f, 1.2f));
        Add(Toy.Animal("frog"), new(3.87f, Level + .1f, -2.08f), yaw: 215, scale: .65f).AddTapResponse("vo_frog", "Jump");
    }

    void AddWaterfall(Vector3 foot, SplashController splashes)
    {
        const float Height = 3.7f;
        const float Width = 1.9f;
        foreach (var (x, y, z) in new[] { (0, -1f, 1.55f), (-2.3f, -1.7f, 1.7f), (2.4f, -1.35f, 1.5f), (5, -2.7f, 1.9f) })
        {
            Add(crag, foot + new Vector3(x, y, z), x * 3);
            if (x != 0)
                this.AddCopies(Toy.Bush(Palette.Lime), OutdoorScenery.RustleSound, parent: null, y + 4.45f,
                    (foot.X + x, foot.Z + z + .7f, 1.1f));
        }
        var fall = Add("Waterfall", foot);
        fall.AddModel("Stream", BackdropParts.CreateModel(static mesh =>
        {
            for (int i = -3; i <= 3; i++)
            {
                float x = i * Width / 7;
                mesh.Paint = new Colour(0x4CC4F0).Mix(Palette.Milk, i * i % 3 * .22f).WithGlow(.35f, coloured: true)
                    with { AlwaysLit = 255 };
                mesh.AddTube(.21f, 8, new(x * .85f, Height, 2.2f), new(x * .9f, Height - .05f, .9f), new(x, Height - .9f, .25f),
                    new(x * 1.1f, -.2f, 0));
            }
        }));
        // Foam on the pool around the foot of the waterfall.
        fall.AddModel("Froth", BackdropParts.CreateModel(static mesh =>
        {
            for (int i = -6; i <= 6; i++)
            {
                float x = i / 6f;
                float size = .24f + .07f * (i * i % 3);
                mesh.Paint = Palette.Milk.Mix(Palette.Sky, i * i % 2 * .12f).WithGloss(.2f);
                mesh.AddSphere(new(x * Width * .66f, 0, -.42f * MathF.Sqrt(1.1f - x * x)),
                    new Vector3(size * 1.25f, size * .8f, size), detail: 5);
            }
        }));
        fall.AddTouchArea(new(Width, Height, .2f), new(0, Height / 2, -.1f));
        fall.Add<CampingFunRiver>().splashController = splashes;

        var streaks = this.AddSpray(ParticleEffect.Rain, foot + new Vector3(0, Height - .6f, -.2f));
        streaks.StartColours = [Palette.Milk];
        streaks.Shape = EmissionShape.Box(new(2 * Width - .3f, .1f, 0));
        streaks.Speed = 0;
        streaks.Stretch = .1f;
        streaks.Prewarms = true;
        var foam = this.AddSpray(ParticleEffect.Smoke, foot + new Vector3(0, .1f, -.25f));
        foam.Model = null;
        foam.Texture = OutdoorScenery.Puff;
        foam.StartColours = [Palette.Milk];
        foam.Shape = EmissionShape.Box(new(2 * Width + .6f, .4f, 0));
        foam.Speed = (.2f, .7f);
        foam.Size = (.8f, 1.3f);
        foam.Lifetime = (.8f, 1.2f);
        foam.Rate = 22;
        foam.Prewarms = true;
    }

    void AddBanks()
    {
        Add("Banks").AddModel("Turf", BackdropParts.CreateModel(static mesh =>
        {
            var edge = Outline.RoundedClosed(1.3f, 6, new(-22, -8), new(ShoreX - 1.2f, -8), new(ShoreX - .25f, -2.6f),
                new(ShoreX - .4f, .4f),
                new(ShoreX + .5f, 3.2f), new(.4f, 5.4f), new(7, 5), new(9.5f, 1), new(22, 0), new(22, 10), new(-22, 10));
            mesh.AddSheet(edge, grown: .2f, top: -.04f, new Colour(0xF0CE8C), thickness: 1.1f);
            mesh.AddSheet(edge, grown: -.3f, top: 0, new Colour(0xA4C452), thickness: .2f);
        }));
        Add(Skyline.Trees(new(0xE8A848), new(0xE09878)) with { Height = .85f }, new(0, 0, 9));
        this.AddCopies(Toy.Boulder(rock), OutdoorScenery.Knock, (-2.6f, 5, 1.2f), (8, 3.8f, 1.3f));
        this.AddCopies(Toy.AutumnTree(), OutdoorScenery.RustleSound, (-5.6f, 4.6f, 1.6f), (8.6f, 6.6f, 1.7f), (-9, 3, 1.4f));
        this.AddCopies(OutdoorScenery.Reeds, OutdoorScenery.RustleSound, parent: null, Level, (6.6f, 3.2f, 1.2f), (7.3f, 2.4f, 1),
            (-.4f, 3.6f, .9f));
        this.AddCopies(Toy.Daisy(), OutdoorScenery.BoingSound, (-3.7f, -2.2f, .6f), (-3, -2.6f, .5f), (-4.4f, -1.6f, .55f));
        Add(Toy.Towels(), new(-5, 0, 1.4f), yaw: 20, scale: 1.1f).AddTapResponse("sfx_cloth");
        Add(Weather.Specks);
    }
}
