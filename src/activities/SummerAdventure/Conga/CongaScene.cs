using Mobbi.Paths;
using Mobbi.Tottle.AI;
using Toybox.Toys.Animals;
using Toybox.Toys.People;
using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// A gorge at sunset: behind the river dances a line of animals and children, and over it hangs a vine for those whom the panel shows.
/// </summary>
sealed class CongaScene : AdventureSubScene
{
    /// <summary>How far from the viewer the line is, and the shores of the river.⧉3</summary>
    const float LineDepth = 3;
    const float FarShore = 2;
    const float NearShore = -2.5f;

    /// <summary>Stump and slide stand in the shallows: before them, dancers run home.</summary>
    const float PerchDepth = -1.9f;

    /// <summary>How high a dancer is, whatever its kind.</summary>
    const float DancerHeight = 1.9f;

    static readonly (CongaAnimalID Id, string Species)[] species =
        [(CongaAnimalID.Jaguar, "jaguar"), (CongaAnimalID.Llama, "llama"), (CongaAnimalID.Monkey, "monkey"),
            (CongaAnimalID.Sloth, "sloth"), (CongaAnimalID.Toucan, "toucan")];

    static readonly Appearance[] children = [Characters.Zuri, Characters.Tom, Characters.Mei];

    /// <summary>The points of the line where somebody can hang, from left to right.</summary>
    static readonly int[] vinePoints = [10, 16, 22, 28, 34];

    CongaVineSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 4.2f, -13.5f), new(0, 2.3f, 0));
        SetSoundscape("conga", around: "jungle");
        LightingZone.Lighting = LightingPresets.Sunset with
        {
            SkyTop = new(0x7A3F9E), SkyMiddle = new(0xF0588C), SkyBottom = new(0xFFB056), FogColour = new(0xF0809A), FogRange = new(6, 42),
            SkyGlowPosition = new(0, .12f), SunDirection = Vector3.Normalize(new(.45f, .6f, -.75f)), SideLight = new(.46f, .38f, .52f),
        };
        game = AddController<CongaVineSceneController>();
        AddGorge();
        River();
        Vine();
        AddPerches();
        Line();
        AddPanel();
        game.offScreenPosition = Mark("Beside the picture", new(-8, 0, CongaAnimal.FrontDepth));
        game.confettiController = Confetti();
        Camera camera = this.AddPhotoCamera(new(0, 3, -9), new(0, 1.8f, 2));
        Camera left = this.AddPhotoCamera(new(-2.6f, 3.2f, -5.2f), new(-1.5f, 3, 0));
        Camera right = this.AddPhotoCamera(new(2.6f, 3.4f, -5.6f), new(1.2f, 3, 0));
        game.vineController.camera1 = camera.Transform;
        game.vineController.camera2 = left.Transform;
        game.vineController.camera3 = right.Transform;
        AddSnapHappy(Data, new(4.15f, 0, CongaAnimal.FrontDepth - .1f), SA_SnapHappy.Position.Right, camera, left, right);
    }

    void AddGorge()
    {
        Colour moss = new(0x4F8A6A);
        Add(new FloorPanel(Pattern.Strewn(moss, new(0x6FA67C))) { FrontZ = 2 * FarShore, Back = 34 });
        Add(new FloorPanel(Pattern.Strewn(moss.Mix(Palette.Night, .15f), new(0x5C9070))) { FrontZ = -32, Back = 2 * NearShore });
        Add("Far bank", new(0, 0, FarShore)).AddRenderer(RiverToys.Bank(new(0x3E6E5C)));
        Add("Near bank", new(0, 0, NearShore), new(0, 180, 0)).AddRenderer(RiverToys.Bank(new(0x355F55)));
        Add(Skyline.Trees(new(0x8E3F72), new(0xE0708C)) with { Height = 1.5f }, new(0, -.2f, 15));
        foreach (float side in (float[])[-1, 1])
        {
            Add("Tree", new(side * 6.1f, 0, .9f), new(0, 40 * side, 0)).AddRenderer(JungleToys.Tree);
            Add("Tree", new(side * 8.4f, 0, 6.5f), new(0, 100 * side, 0), 1.15f).AddRenderer(JungleToys.Tree);
        }
        Scatter(Toy.BroadLeaf(new(0x3C7F6C)), "leaves_rustle", 1.5f, (-5.2f, 5.8f), (3.4f, 6.4f), (-1, 7.4f));
        Scatter(Toy.BroadLeaf(new(0x2A5B58)), "leaves_rustle", 1.3f, (-5.9f, -3.6f), (6.2f, -3.4f));
    }

    void River()
    {
        var splashes = AddSplashes();
        AddWater(NearShore, FarShore, new(0x2B8F86), new(0x2FC7A4), splashes);
        AddFoam(NearShore + .6f, FarShore - .5f);
        // It lies deep in the water: only its back and its eyes are above.
        var crocodile = Add("Crocodile", new(-1.5f, 0, -.5f));
        var body = Add(Toy.Animal("crocodile"), new(0, -.52f, 0), 130, 1.7f, crocodile.Transform);
        body.Require<Animator>().Controller = CrocodileIncidental.Controller;
        crocodile.Add<CrocodileIncidental>(it =>
        {
            it.animator = body.Require<Animator>();
            it.splashController = splashes;
            it.particles = Add(ParticleEffect.Ripples, new(-1.5f, .03f, -.5f)).Require<ParticleSystem>();
        });
        foreach (var (x, z, yaw) in ((float, float, float)[])[(2.2f, -.4f, 0), (-4, .6f, 12), (.6f, 1.1f, -8)])
        {
            // What is half clear shows only above the water.
            var shoal = Add("Fish", new(x, .02f, z), new(0, yaw, 0));
            var renderer = shoal.AddRenderer(JungleToys.Shoal, RenderRole.Backdrop);
            game.fishShoals.Add(shoal.Add<FishShoal>(it => it.fishShoalMesh = renderer));
        }
    }

    void Vine()
    {
        var vine = Add("Vine", new(0, 4.35f, .4f));
        var path = vine.Add<WayPath>(static path =>
            path.points = [new(-6, .85f, 0), new(-2.6f, -.2f, 0), new(2.6f, -.2f, 0), new(6, .85f, 0)]);
        var line = vine.Add<LineRenderer>();
        line.Width = .17f;
        line.IsTube = true;
        line.Colour = new Colour(0x8FDB3C);
        var renderer = game.vineRenderer = vine.Add<VineRenderer>(it => (it.lineRenderer, it.path) = (line, path));
        vine.Touchable(new Vector3(11, .6f, .3f), new(0, .1f, .2f));
        vine.Add<MobbiTouchInput>(static input => input.isDraggable = input.isLongPressable = false).OnPlainTouch += renderer.HandleTouch;
        vine.Add<PlayingField>();
        // Who hangs there swings about, and a finger that misses him stays.
        Add("Air below the vine", new(0, 2.6f, 13)).Touchable(new Vector3(24, 5, .1f)).Add<PlayingField>();
        for (int i = 2; i < renderer.smoothness - 1; i += 3)
        {
            var leaf = Add("Leaf", renderer.RestPointAt(i), new(0, i * 77 % 50 - 25, i % 2 * 30 - 15));
            leaf.AddRenderer(JungleToys.Leaf);
            renderer.riders.Add((leaf.Transform, i));
        }
        var controller = game.vineController = vine.Add<VineController>();
        foreach (int index in vinePoints)
        {
            var point = Seat<VineAttachPoint>("Point of the vine", renderer.RestPointAt(index), isSeat: false);
            point.vineRenderer = renderer;
            // They hang by their hands, and those on four legs by their chins; a toucan holds on with its beak.
            foreach (var (id, reach) in ((CongaAnimalID, float)[])[(CongaAnimalID.Human, .8f), (CongaAnimalID.Monkey, .98f),
                (CongaAnimalID.Sloth, .98f), (CongaAnimalID.Jaguar, .62f),
                (CongaAnimalID.Llama, .52f), (CongaAnimalID.Toucan, .74f)])
                point.hangTransforms[id] = point.Object.AddChild($"Place of a {id}", new(0, -reach * DancerHeight, 0)).Transform;
            renderer.riders.Add((point.Transform, index));
            controller.attachPoints.Add(point);
        }
    }

    void AddPerches()
    {
        Add("Stump", new(-4.3f, 0, PerchDepth)).AddRenderer(JungleToys.Perch);
        var stump = Seat<AttachPoint>("Top of the stump", new(-4.3f, JungleToys.PerchHeight, PerchDepth), isSeat: false);
        // Whoever is let go a little beside or above it would fall right through it.
        stump.snapDistance = .16f;
        game.sharedSceneAttachPoints.Add(stump);
        var slide = Add("Leaf to slide on", new(1.3f, 0, PerchDepth));
        slide.AddRenderer(JungleToys.Slide);
        var top = Seat<SlideAttachPoint>("Top of the leaf", slide.Transform.Position + JungleToys.SlideTop, yaw: -90);
        top.path = slide.Add<WayPath>(static path =>
            path.points = [JungleToys.SlideTop, new(1.1f, 1.25f, 0), new(.7f, .35f, 0), JungleToys.SlideEnd]);
        top.startSeekPoint = Mark("Where one bounces to", new(.1f, 0, CongaAnimal.FrontDepth));
        game.sharedSceneAttachPoints.Add(top);
    }

    void Line()
    {
        var line = game.congaLine = Add<CongaLine>(name: "Conga line");
        const int Places = 9;
        const float Apart = 2.15f;
        for (int i = 0; i < Places; i++)
        {
            float x = (i - (Places - 1) / 2) * Apart;
            line.congaLinePositions.Add(Seat<CongaLinePosition>("Place in the line", new(x, 0, LineDepth + .25f * MathF.Cos(i * 1.4f)),
                yaw: 145, isSeat: false));
            if (i > 0) line.congaLinePositions[i - 1].next = line.congaLinePositions[i];
        }
        var floor = AddAgentBounds(new(-4, 0, CongaAnimal.FrontDepth), 40, .9f);
        foreach (var appearance in children) Dancer(Toy.Person(appearance), CongaAnimalID.Human,
            DancerHeight / ToySize / HeightOf(appearance));
        foreach (var (id, kind) in species)
            for (int i = 0; i < 3; i++) Dancer(Toy.AnimalFigure(kind), id, DancerHeight / ToySize / Species.Get(kind).RestBounds.Max.Y);
        // On their way home they steer around each other.
        var obstacles = line.animals.ConvertAll(static animal => animal.Add<AgentObstacle>(static it => it.radius = .3f));
        for (int i = 0; i < obstacles.Count; i++)
        {
            var agent = line.animals[i].Require<SteeredAiAgent>();
            agent.Bounds = floor;
            agent.AvoidDistance = 1.2f;
            agent.AvoidBuffer = .2f;
            agent.AddObstacles(obstacles.Where(obstacle => obstacle.Object != agent.Object));
        }

        void Dancer(Toy toy, CongaAnimalID id, float size)
        {
            var body = Add(toy, new(0, 20, LineDepth), FacingCamera, size);
            body.Require<Animator>().Controller = CongaMoves.ControllerFor(body);
            body.Add<SteeredAiAgent>();
            var formerPlace = body.AddChild("Where it was");
            formerPlace.IsActive = false;
            formerPlace.Touchable(new Vector3(1.5f, DancerHeight, .1f) / body.Transform.Scale,
                new(0, DancerHeight / 2 / body.Transform.Scale.Y, 0));
            line.animals.Add(body.WithFigure<CongaAnimal>(dancer => (dancer.animalID, dancer.previousTouchArea) = (id, formerPlace)));
        }
    }

    static float HeightOf(Appearance appearance) => Toy.Person(appearance).Bounds.Max.Y;

    void AddPanel()
    {
        const float Head = 158, Height = 190;
        // Below the buttons that lead home and on.
        var canvas = AddCanvas("Panel", new(2048, 1536), distance: 4);
        var panel = game.congaVineUIPanelController = canvas.Add<CongaVineUIPanelController>();
        var group = panel.panelGroup = canvas.Rect.Add("Panel", new(1040, Height + 60), new(0, 0), new(.5f, 1));
        group.Pivot = new(.5f, 1);
        group.Add<UiImage>().Colour = Tint.Clear;
        group.Add<CongaVine_SwipePanel>().uiPanelController = panel;
        var tab = group.AddPanel("Tab", new(0xFF9A4D), new(170, 130), new(190, -Height + 5), new(.5f, 1));
        tab.TouchMargin = 20;
        panel.dropDownArrowButton = tab.Rect.Add<UiButton>();
        (panel.upArrow, panel.downArrow) = (Arrow(90), Arrow(-90));
        var plate = group.AddPanel("Plate", new(0xFFF1D6), new(1000, Height + 60), new(0, 60), new(.5f, 1)).Rect;
        plate.Pivot = new(.5f, 1);
        panel.panelButton = plate.Add<UiButton>();
        var row = plate.Add("Heads", new(5 * Head + 60, Head), new(0, 16), new(.5f, 0));
        row.Pivot = new(.5f, 0);
        row.FitsWidth = true;
        row.Add<UiRow>().Spacing = 15;
        for (int i = 0; i < CongaPattern.VinePoints; i++)
        {
            var slot = row.AddImage("Head", UiTextures.Disc, new(Head));
            slot.ReceivesTouches = false;
            panel.slots.Add(slot);
        }
        panel.animalOptions =
        [
            .. species.Select(static kind => Option(kind.Id, Toy.AnimalFigure(kind.Species))),
            .. children.Select(static appearance => Option(CongaAnimalID.Human, Toy.Person(appearance))),
        ];
        panel.levelSettings =
        [
            new(3, 3), new(3, 3), new(3, 3), new(4, 4), new(4, 3, RandomPairs: true), new(5, 4, RandomPairs: true),
            new(5, 3, RandomPairs: true), new(5, 2, RandomPairs: true, RandomThrees: true),
        ];

        SceneObject Arrow(float angle)
        {
            var sign = tab.Rect.AddImage("Arrow", UiTextures.Arrow, new(70), new(0, -22));
            sign.ReceivesTouches = false;
            sign.Transform.LocalAngles = new(0, 0, angle);
            return sign.Object;
        }

        static AnimalOption Option(CongaAnimalID id, Toy toy) =>
            new(id, new Portrait(toy) { Width = 192, CloseUp = Joint.Head, Margin = .02f }.Take(), toy.Name);
    }
}
