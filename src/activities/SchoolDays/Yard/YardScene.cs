namespace Mobbi.SchoolDays;

/// <summary>Schoolyard sub-scene, with a whale-shaped climbing frame, a see-saw, a swing and a toy rocket.</summary>
sealed class YardScene : SchoolSubScene
{
    // Depth of the wall, beyond the reach of the swing at full speed.
    const float WallZ = 6.4f;

    static readonly AnimatorController birdController =
        AnimalControllers.Animal.WithAliases("TapReact = Call", "Flying = isFlying", "Bounce = Jump");

    SceneController_BELL controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 5, -11.9f), new(0, 1.62f, .4f));
        SetSoundscape(tune: null, ambience: "yard");
        controller = AddController<SceneController_BELL>();
        controller.music = controller.Object.AddChild("Music").Add<SoundSource>(static music => music.Loops = true);
        AddGround();
        controller.whaleSlide = this.AddWhale(new(2.15f, 0, 1.9f), scale: 1.08f);
        controller.rocket = this.AddRocket(new(-5, 0, 3.9f));
        controller.swing = this.AddSwing(new(-2, 0, 4.1f));
        controller.swingJumpPoint = AddMarker("Swing jump point", new(-2, 0, .6f));
        AddSeeSaw(new(-3.1f, 0, -.9f));
        AddHopscotch();
        controller.discoStar = this.AddDisco(WallZ);
        this.AddFigures(controller, AddAgentBounds(new(0, 0, 1), width: 30, depth: 9));
        AddBird();
        this.AddOverlay(controller);
        controller.celebration = AddConfettiCannons();
    }

    void AddGround()
    {
        Add(new FloorPanel(Pattern.Plain(new(0xF49C84))) { BackZ = 2 * WallZ });
        Add(new FloorPanel(Pattern.Plain(new(0xFBBBA2))) { Width = 80, FrontZ = -16, BackZ = -5.6f, IsSolid = false }, new(0, .03f, 0));
        // The chalk drawing is only visible on tall screens.
        Add("Chalk", new(0, .04f, -5.1f), new(90, 0, 0)).AddRenderer(GroundDrawings.Chalk, new Vector2(9, 2.7f), order: -5);
        Add(new WallPanel(Pattern.Bricks(new(0xE8B496), new(0xF4D2BC))) { Height = 7.2f, Trim = new(0xFBEBDD) }, new(0, 0, WallZ));
        Add(Skyline.Trees(new(0x8FCFA0), new(0xB8E0D8)) with { Width = 120 }, new(0, -.6f, 36));
    }

    void AddSeeSaw(Vector3 position)
    {
        // The see-saw is turned a little, so that its riders do not get off into the same line and walk through each other.
        var toy = Add(Toy.SeeSaw(Palette.Lime, Palette.Ocean, Palette.Plum), position, yaw: -16);
        toy.Require<Animator>().Controller = ObjectControllers.GetLoopController(RideClips.Still);
        var seeSaw = toy.Add<SeeSaw_BELL>();
        controller.seeSaw = seeSaw;
        seeSaw.seeSawPivot = toy.GetOrAddJointHandle(Joint.Body);
        var seats = toy.AddAttachPoints();
        seats.Sort(static (point, other) => point.Transform.Position.X.CompareTo(other.Transform.Position.X));
        seeSaw.leftBench = seats[0];
        seeSaw.rightBench = seats[^1];
        seeSaw.leftBenchVFX = AddBurst(ParticleEffect.Dust, new(-2.6f, .2f, 0), toy.Transform);
        seeSaw.rightBenchVFX = AddBurst(ParticleEffect.Dust, new(2.6f, .2f, 0), toy.Transform);
    }

    void AddHopscotch()
    {
        const float SquareSize = .8f;
        Colour[] colours = [Palette.Lagoon, Palette.Plum, Palette.Ocean, Palette.Leaf];
        (float Column, float Row)[] squares =
            [(0, 0), (1, 0), (2, .5f), (2, -.5f), (3, 0), (4, .5f), (4, -.5f), (5, 0), (6, .5f), (6, -.5f)];
        for (int i = 0; i < squares.Length; i++)
        {
            var (column, row) = squares[i];
            int number = i + 1;
            var square = Add($"Hopscotch {number}", new(-.5f + SquareSize * column, .03f, -1.75f + SquareSize * row));
            square.Transform.Sizing = Sizing.Toy;
            square.AddRenderer(GroundDrawings.CreateHopscotchSquare(number, colours[i % colours.Length]));
            square.AddTouchArea(new Vector3(1.5f, .3f, 1.5f));
            square.Add<BricksLocalizedNumbers_BELL>().number = number;
        }
    }

    void AddBird()
    {
        var toy = Add(Toy.Animal("parrot"), yaw: 180, scale: 1.2f, name: "Bird");
        toy.Require<Animator>().Controller = birdController;
        controller.bird = toy.Add<Bird_BELL>(bird =>
        {
            bird.animator = toy.Require<Animator>();
            bird.landPosition = AddMarker("Bird landing position", new(-2, 2.36f, 4.1f));
            bird.initialPosition = AddMarker("Bird start position", new(-14, 10, 3));
        });
    }
}
