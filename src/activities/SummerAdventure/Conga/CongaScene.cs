using Mobbi.Paths;
using Mobbi.Tottle.AI;
using Toybox.Toys.Animals;
using Toybox.Toys.People;
using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Sub-scene of the conga line, in a gorge at sunset. The dancers are behind the river. Above the river hangs a vine, on which the player
/// recreates the pattern of dancers shown on the panel.
/// </summary>
sealed class CongaScene : AdventureSubScene
{
    /// <summary>Z coordinate of the conga line.</summary>
    const float LineDepth = 3;

    /// <summary>Z coordinate of the far shore of the river.</summary>
    const float FarShore = 2;

    /// <summary>Z coordinate of the near shore of the river.</summary>
    const float NearShore = -2.5f;

    /// <summary>
    /// Z coordinate of the stump and the slide. They stand in the river, because dancers run off the screen in front of it.
    /// </summary>
    const float PerchDepth = -1.9f;

    /// <summary>Height of all conga dancers, regardless of their species, in units.</summary>
    const float DancerHeight = 1.9f;

    /// <summary>Height of the visible part of the pattern panel's plate, in canvas units.</summary>
    const float VisiblePlateHeight = 190;

    /// <summary>Total height of the pattern panel's plate, whose upper part is above the screen, in canvas units.</summary>
    const float PlateHeight = VisiblePlateHeight + 60;

    static readonly (CongaAnimalID Id, string Species)[] species =
    [
        (CongaAnimalID.Jaguar, "jaguar"),
        (CongaAnimalID.Llama, "llama"),
        (CongaAnimalID.Monkey, "monkey"),
        (CongaAnimalID.Sloth, "sloth"),
        (CongaAnimalID.Toucan, "toucan"),
    ];

    static readonly Appearance[] children = [Characters.Zuri, Characters.Tom, Characters.Mei];

    /// <summary>Indices of the points on the vine's line renderer at which dancers can hang, from left to right.</summary>
    static readonly int[] vinePoints = [10, 16, 22, 28, 34];

    CongaVineSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 4.2f, -13.5f), new(0, 2.3f, 0));
        SetSoundscape("conga", ambience: "jungle");
        LightingZone.Lighting = LightingPresets.Sunset with
        {
            SkyTop = new(0x7A3F9E), SkyMiddle = new(0xF0588C), SkyBottom = new(0xFFB056), FogColour = new(0xF0809A), FogRange = new(6, 42),
            SkyGlowPosition = new(0, .12f), SunDirection = Vector3.Normalize(new(.45f, .6f, -.75f)), SideLight = new(.46f, .38f, .52f),
        };
        game = AddController<CongaVineSceneController>();
        AddGorge();
        AddRiver();
        AddVine();
        AddPerches();
        AddLine();
        AddPanel();
        game.offScreenPosition = AddMarker("Beside the picture", new(-8, 0, CongaAnimal.FrontDepth));
        game.confettiController = AddConfettiCannons();
        AddPhotographer();
    }

    void AddPhotographer()
    {
        Camera middle = this.AddPhotoCamera(new(0, 3, -9), new(0, 1.8f, 2));
        Camera left = this.AddPhotoCamera(new(-2.6f, 3.2f, -5.2f), new(-1.5f, 3, 0));
        Camera right = this.AddPhotoCamera(new(2.6f, 3.4f, -5.6f), new(1.2f, 3, 0));
        game.vineController.camera1 = middle.Transform;
        game.vineController.camera2 = left.Transform;
        game.vineController.camera3 = right.Transform;
        AddSnapHappy(ViewSettings, new(4.15f, 0, CongaAnimal.FrontDepth - .1f), SA_SnapHappy.Position.Right, middle, left, right);
    }

    void AddGorge()
    {
        Colour moss = new(0x4F8A6A);
        Add(new FloorPanel(Pattern.Strewn(moss, new(0x6FA67C))) { FrontZ = FarShore / ToyScale, BackZ = 34 });
        Add(new FloorPanel(Pattern.Strewn(moss.Mix(Palette.Night, .15f), new(0x5C9070))) { FrontZ = -32, BackZ = NearShore / ToyScale });
        Add("Far bank", new(0, 0, FarShore)).AddRenderer(RiverToys.CreateBank(new(0x3E6E5C)));
        Add("Near bank", new(0, 0, NearShore), new(0, 180, 0)).AddRenderer(RiverToys.CreateBank(new(0x355F55)));
        Add(Skyline.Trees(new(0x8E3F72), new(0xE0708C)) with { Height = 1.5f }, new(0, -.2f, 15));
        foreach (float side in (float[])[-1, 1])
        {
            Add("Tree", new(side * 6.1f, 0, .9f), new(0, 40 * side, 0)).AddRenderer(JungleToys.Tree);
            Add("Tree", new(side * 8.4f, 0, 6.5f), new(0, 100 * side, 0), scale: 1.15f).AddRenderer(JungleToys.Tree);
        }
        Scatter(Toy.BroadLeaf(new(0x3C7F6C)), sound: "leaves_rustle", scale: 1.5f, (-5.2f, 5.8f), (3.4f, 6.4f), (-1, 7.4f));
        Scatter(Toy.BroadLeaf(new(0x2A5B58)), sound: "leaves_rustle", scale: 1.3f, (-5.9f, -3.6f), (6.2f, -3.4f));
    }

    void AddRiver()
    {
        var splashes = AddSplashes();
        this.AddRiver(NearShore, FarShore, new(0x2B8F86), new(0x2FC7A4), splashes);
        this.AddFoam(NearShore + .6f, FarShore - .5f);
        AddCrocodile(splashes);
        AddFish(2.2f, -.4f, yaw: 0);
        AddFish(-4, .6f, yaw: 12);
        AddFish(.6f, 1.1f, yaw: -8);
    }

    /// <summary>Adds the crocodile. Only its back and its eyes are above the water.</summary>
    void AddCrocodile(SA_SplashController splashes)
    {
        var crocodile = Add("Crocodile", new(-1.5f, 0, -.5f));
        var body = Add(Toy.Animal("crocodile"), new(0, -.52f, 0), yaw: 130, scale: 1.7f, crocodile.Transform);
        body.Require<Animator>().Controller = CrocodileIncidental.Controller;
        crocodile.Add<CrocodileIncidental>(incidental =>
        {
            incidental.animator = body.Require<Animator>();
            incidental.splashController = splashes;
            incidental.particles = Add(ParticleEffect.Ripples, new(-1.5f, .03f, -.5f)).Require<ParticleSystem>();
        });
    }

    /// <summary>
    /// Adds a shoal of fish. It is above the water surface, because it would not be visible through the translucent material.
    /// </summary>
    void AddFish(float x, float z, float yaw)
    {
        var shoal = Add("Fish", new(x, .02f, z), new(0, yaw, 0));
        var renderer = shoal.AddRenderer(JungleToys.Shoal, RenderRole.Backdrop);
        game.fishShoals.Add(shoal.Add<FishShoal>(fishShoal => fishShoal.fishShoalMesh = renderer));
    }

    void AddVine()
    {
        var vine = Add("Vine", new(0, 4.35f, .4f));
        var renderer = AddVineRenderer(vine);
        game.vineRenderer = renderer;
        vine.AddTouchArea(new Vector3(11, .6f, .3f), new(0, .1f, .2f));
        vine.AddTapInput().OnTouchOrLenientTap += renderer.HandleTouch;
        vine.Add<PlayingField>();
        // Dancers on the vine swing back and forth. This touch area prevents a touch that misses them from changing the sub-scene.
        Add("Air below the vine", new(0, 2.6f, 13)).AddTouchArea(new Vector3(24, 5, .1f)).Add<PlayingField>();
        for (int point = 2; point < renderer.smoothness - 1; point += 3) AddLeaf(renderer, point);
        game.vineController = vine.Add<VineController>();
        foreach (int point in vinePoints) game.vineController.attachPoints.Add(AddVinePoint(renderer, point));
    }

    /// <summary>Adds a leaf at a point of the vine's line renderer. Its rotation depends on the index of the point.</summary>
    void AddLeaf(VineRenderer vine, int point)
    {
        float yaw = point * 77 % 50 - 25;
        float roll = point % 2 * 30 - 15;
        var leaf = Add("Leaf", vine.GetRestPoint(point), new(0, yaw, roll));
        leaf.AddRenderer(JungleToys.Leaf);
        vine.riders.Add((leaf.Transform, point));
    }

    static VineRenderer AddVineRenderer(SceneObject vine)
    {
        var path =
            vine.Add<WayPath>(static path => path.points = [new(-6, .85f, 0), new(-2.6f, -.2f, 0), new(2.6f, -.2f, 0), new(6, .85f, 0)]);
        var line = vine.Add<LineRenderer>();
        line.Width = .17f;
        line.IsTube = true;
        line.Colour = new Colour(0x8FDB3C);
        return vine.Add<VineRenderer>(renderer =>
        {
            renderer.lineRenderer = line;
            renderer.path = path;
        });
    }

    VineAttachPoint AddVinePoint(VineRenderer renderer, int index)
    {
        var point = AddSeat<VineAttachPoint>("Point of the vine", renderer.GetRestPoint(index), triggersSit: false);
        point.vineRenderer = renderer;
        // Distance from the vine to the dancer's feet, as a fraction of the dancer's height. Some dancers hang by their hands, quadrupeds
        // by their chins, and the toucan by its beak.
        (CongaAnimalID, float)[] hangingDepths =
        [
            (CongaAnimalID.Human, .8f), (CongaAnimalID.Monkey, .98f), (CongaAnimalID.Sloth, .98f),
            (CongaAnimalID.Jaguar, .62f), (CongaAnimalID.Llama, .52f), (CongaAnimalID.Toucan, .74f),
        ];
        foreach (var (id, depth) in hangingDepths)
            point.hangTransforms[id] = point.Object.AddChild($"Place of a {id}", new(0, -depth * DancerHeight, 0)).Transform;
        renderer.riders.Add((point.Transform, index));
        return point;
    }

    void AddPerches()
    {
        AddStump();
        AddSlide();
    }

    void AddStump()
    {
        const float X = -4.3f;
        Add("Stump", new(X, 0, PerchDepth)).AddRenderer(JungleToys.Perch);
        var stump = AddSeat<AttachPoint>("Top of the stump", new(X, JungleToys.PerchHeight, PerchDepth), triggersSit: false);
        // The snap distance is larger than usual, because a dancer released next to the stump or above it would fall through it.
        stump.snapDistance = .16f;
        game.sharedSceneAttachPoints.Add(stump);
    }

    void AddSlide()
    {
        var slide = Add("Leaf to slide on", new(1.3f, 0, PerchDepth));
        slide.AddRenderer(JungleToys.Slide);
        var top = AddSeat<SlideAttachPoint>("Top of the leaf", slide.Transform.Position + JungleToys.SlideTop, yaw: -90);
        top.path = slide.Add<WayPath>(static path =>
            path.points = [JungleToys.SlideTop, new(1.1f, 1.25f, 0), new(.7f, .35f, 0), JungleToys.SlideEnd]);
        top.startSeekPoint = AddMarker("Where one bounces to", new(.1f, 0, CongaAnimal.FrontDepth));
        game.sharedSceneAttachPoints.Add(top);
    }

    void AddLine()
    {
        const int PositionCount = 9;
        const float Spacing = 2.15f;
        var line = Add<CongaLine>(name: "Conga line");
        game.congaLine = line;
        for (int i = 0; i < PositionCount; i++)
        {
            float x = (i - (PositionCount - 1) / 2) * Spacing;
            float z = LineDepth + .25f * MathF.Cos(i * 1.4f);
            line.congaLinePositions.Add(AddSeat<CongaLinePosition>("Place in the line", new(x, 0, z), yaw: 145, triggersSit: false));
            if (i > 0) line.congaLinePositions[i - 1].next = line.congaLinePositions[i];
        }
        var floor = AddAgentBounds(new(-4, 0, CongaAnimal.FrontDepth), width: 40, depth: .9f);
        foreach (var child in children)
            line.animals.Add(AddDancer(Toy.Person(child), CongaAnimalID.Human, originalHeight: Toy.Person(child).Bounds.Max.Y));
        foreach (var (id, kind) in species)
        {
            float height = AnimalCatalogue.GetModel(kind).RestBounds.Max.Y;
            for (int i = 0; i < 3; i++) line.animals.Add(AddDancer(Toy.AnimalFigure(kind), id, height));
        }
        LetDancersAvoidEachOther(line.animals, floor);
    }

    /// <summary>Adds a conga dancer, which is scaled to <see cref="DancerHeight"/>.</summary>
    /// <param name="originalHeight">Height of the figure before scaling, in toy units.</param>
    CongaAnimal AddDancer(Toy toy, CongaAnimalID id, float originalHeight)
    {
        var body = Add(toy, new(0, 20, LineDepth), FacingCamera, DancerHeight / ToyScale / originalHeight);
        body.Require<Animator>().Controller = CongaAnimators.GetController(body);
        body.Add<SteeredAiAgent>();
        var previousTouchArea = body.AddChild("Where it was");
        previousTouchArea.IsActive = false;
        var scale = body.Transform.Scale;
        previousTouchArea.AddTouchArea(new Vector3(1.5f, DancerHeight, .1f) / scale, new(0, DancerHeight / 2 / scale.Y, 0));
        return body.AddFigure<CongaAnimal>(dancer =>
        {
            dancer.animalID = id;
            dancer.previousTouchArea = previousTouchArea;
        });
    }

    // Makes dancers avoid each other when they run off the screen.
    static void LetDancersAvoidEachOther(List<CongaAnimal> dancers, AgentBounds floor)
    {
        var obstacles = dancers.ConvertAll(static dancer => dancer.Add<AgentObstacle>(static obstacle => obstacle.radius = .3f));
        foreach (var dancer in dancers)
        {
            var agent = dancer.Require<SteeredAiAgent>();
            agent.Bounds = floor;
            agent.AvoidDistance = 1.2f;
            agent.AvoidBuffer = .2f;
            agent.AddObstacles(obstacles.Where(obstacle => obstacle.Object != agent.Object));
        }
    }

    /// <summary>
    /// Adds the panel that shows the pattern of dancers. Its canvas is closer to the camera than usual, but behind the navigation buttons.
    /// </summary>
    void AddPanel()
    {
        var canvas = AddCanvas("Panel", new(2048, 1536), distance: 4);
        var panel = canvas.Add<CongaVineUIPanelController>();
        game.congaVineUIPanelController = panel;
        AddPanelGroup(canvas, panel);
        AddTab(panel);
        AddPlate(panel);
        panel.animalOptions =
        [
            .. species.Select(static kind => CreateOption(kind.Id, Toy.AnimalFigure(kind.Species))),
            .. children.Select(static child => CreateOption(CongaAnimalID.Human, Toy.Person(child))),
        ];
        panel.levelSettings =
        [
            new(AnimalAmount: 3, AnimalVariation: 3),
            new(AnimalAmount: 3, AnimalVariation: 3),
            new(AnimalAmount: 3, AnimalVariation: 3),
            new(AnimalAmount: 4, AnimalVariation: 4),
            new(AnimalAmount: 4, AnimalVariation: 3, RandomPairs: true),
            new(AnimalAmount: 5, AnimalVariation: 4, RandomPairs: true),
            new(AnimalAmount: 5, AnimalVariation: 3, RandomPairs: true),
            new(AnimalAmount: 5, AnimalVariation: 2, RandomPairs: true, RandomThrees: true),
        ];

        static AnimalOption CreateOption(CongaAnimalID id, Toy toy)
        {
            Portrait head = new(toy) { Width = 192, CloseUpJoint = Joint.Head, Margin = .02f };
            return new(id, head.CreateTexture(), toy.Name);
        }
    }

    /// <summary>Adds the group that holds the pattern panel's plate and tab, and slides in and out.</summary>
    static void AddPanelGroup(UiRoot canvas, CongaVineUIPanelController panel)
    {
        var group = canvas.Rect.AddChild("Panel", new(1040, PlateHeight), new(0, 0), new(.5f, 1));
        panel.panelGroup = group;
        group.Pivot = new(.5f, 1);
        group.Add<UiImage>().Colour = RgbaColour.Clear;
        group.Add<CongaVine_SwipePanel>().uiPanelController = panel;
    }

    /// <summary>Adds the tab below the pattern panel's plate, with an arrow that shows in which direction the panel moves.</summary>
    static void AddTab(CongaVineUIPanelController panel)
    {
        var tab = panel.panelGroup.AddPanel("Tab", new(0xFF9A4D), new(170, 130), new(190, -VisiblePlateHeight + 5), new(.5f, 1));
        tab.TouchMargin = 20;
        panel.dropDownArrowButton = tab.Rect.Add<UiButton>();
        panel.upArrow = AddArrow(angle: 90);
        panel.downArrow = AddArrow(angle: -90);

        SceneObject AddArrow(float angle)
        {
            var arrow = tab.Rect.AddImage("Arrow", UiTextures.Arrow, new(70), new(0, -22));
            arrow.ReceivesTouches = false;
            arrow.Transform.LocalEulerAngles = new(0, 0, angle);
            return arrow.Object;
        }
    }

    /// <summary>Adds the plate of the pattern panel, with a row of images that show the dancers' heads.</summary>
    static void AddPlate(CongaVineUIPanelController panel)
    {
        const float HeadSize = 158;
        var plate = panel.panelGroup.AddPanel("Plate", new(0xFFF1D6), new(1000, PlateHeight), new(0, 60), new(.5f, 1)).Rect;
        plate.Pivot = new(.5f, 1);
        panel.panelButton = plate.Add<UiButton>();
        var row = plate.AddChild("Heads", new(5 * HeadSize + 60, HeadSize), new(0, 16), new(.5f, 0));
        row.Pivot = new(.5f, 0);
        row.FitsWidth = true;
        row.Add<UiRow>().Spacing = 15;
        for (int i = 0; i < CongaPattern.VinePointCount; i++)
        {
            var slot = row.AddImage("Head", UiTextures.Disc, new(HeadSize));
            slot.ReceivesTouches = false;
            panel.slots.Add(slot);
        }
    }
}
