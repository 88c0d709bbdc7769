using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>
/// Sub-scene of the construction yard maze, floodlit at night and seen from above. A sandy road leads the vehicle past obstacles to its
/// depot.
/// </summary>
sealed class MazeYardScene : MazeScene
{
    static readonly Colour ground = new(0x4E5B9C);

    protected override void Build()
    {
        SetUpNight();
        var game = AddGame();
        game.idleScenery = AddYard();
        game.confettiParticles = AddConfetti();
        // The smoke is white and blue, because yellow smoke would look olive in the blue light.
        game.smokeParticles.StartColourChoices = [Palette.Milk, Palette.Sky.Mix(Palette.Milk, .5f)];
        game.loopingAudio = AddEngineSound(game);
        SetUpSelectionScreen(game);
    }

    void SetUpNight()
    {
        LightingZone.Lighting = LightingPresets.Night with
        {
            Vignette = .55f, SunDirection = Vector3.Normalize(new(-.2f, .4f, -.9f)), SunLight = new(.55f, .56f, .74f),
        };
        ViewSettings.musicLoop = SiteSounds.GetTune("night");
        ViewSettings.ambientLoop = Sound.GetClip("ambience_night");
    }

    MazeController AddGame()
    {
        var truck = RenderSprites(Toy.Dumper(Palette.Poppy, Palette.Honey));
        var digger = RenderSprites(Toy.Digger(Palette.Honey, Palette.Honey));
        var bulldozer = RenderSprites(Toy.Bulldozer(Palette.Lime, Palette.Honey));
        var game = AddMaze<MazeController, MazeSelectionScreen, MazeArrowPanel>(new()
        {
            Vehicles = [truck, digger, bulldozer],
            UnderVehicle = MazeLighting.Beams,
            Themes = YardObstacles.Themes,
            Goal = new Portrait(Depot.Toy) { Width = 384, Yaw = 0, Pitch = 25, Lighting = MazeLighting.Lighting }.CreateTexture(),
            Road = RoadPictures.All,
            Shadow = MazeLighting.Shadow,
            LightPool = MazeLighting.LightPool,
            Arrow = MazeLighting.Arrow,
            Panel = GaragePictures.Bays,
            ButtonColour = Palette.Carrot,
        });
        game.digger = digger;
        game.bulldozer = bulldozer;
        return game;
    }

    /// <summary>Adds the sound source for the vehicle's engine, which is silent until the vehicle moves.</summary>
    static SoundSource AddEngineSound(MazeController game)
    {
        var engine = game.Add<SoundSource>();
        engine.Clip = Sound.GetClip("digger_engine_loop");
        engine.Loops = true;
        engine.Volume = 0;
        return engine;
    }

    static MazeVehicleSprites RenderSprites(Toy toy) => MazeVehicleSprites.FromPortrait(new(toy)
    {
        Width = 512,
        Margin = .05f,
        Lighting = MazeLighting.Lighting,
        Customise = AddDriver,
    });

    static void AddDriver(SceneObject vehicle)
    {
        var seat = vehicle.GetAllInChildren<SocketMarker>(includeInactive: true).First(static socket => socket.Kind == SocketKind.Seat);
        var pose = new Pose();
        SeatedClips.Steering.Apply(pose, 0);
        var driver = vehicle.Scene.Add(Toy.RoundPerson(Characters.Worker), scale: .85f, parent: seat.Transform);
        driver.Require<RiggedModelRenderer>().ApplyPose(pose);
    }

    /// <summary>Adds the construction yard around the maze. Returns the parent of the objects that are visible without a maze.</summary>
    SceneObject AddYard()
    {
        AddGround(Pattern.Sand(ground));
        LightingZone.ShadowBounds = new(new(-22, -10, -4), new(22, 10, 3));
        // In a narrow view, the floodlights are outside, and only their light is visible.
        float sideOffset = Mobbi.Utils.IsWideScreenDevice() ? 0 : 2.4f;
        // The floodlights are near the upper and lower edge, because the road can enter the board anywhere between them.
        AddFloodlight(x: -10.9f - sideOffset, y: 5.7f, yaw: -20);
        AddFloodlight(x: 12.2f + sideOffset, y: 6.3f, yaw: 20);
        AddFloodlight(x: -10.9f - sideOffset, y: -8.2f, yaw: -20);
        AddOnGround(Toy.RoundPerson(Characters.Worker), x: -13.5f, y: -8.4f, yaw: 160, sound: "vo_hello", size: .75f);
        AddOnGround(SiteCabin.Toy, x: 12.7f, y: 3.9f, yaw: 12, sound: "wood_knock", size: .95f);
        // This tree is only visible in a very wide view.
        AddOnGround(Toy.Fir(), x: 17.8f, y: 4.4f, yaw: 0, sound: "bush_ontap");
        AddOnGround(Toy.Fir(), x: -17.4f, y: -7.8f, yaw: 0, sound: "bush_ontap");
        return AddForecourt();
    }

    void AddFloodlight(float x, float y, float yaw)
    {
        var lamp = AddOnGround(YardToys.Floodlight, x, y, yaw, sound: "light_switch").AddChild("Lamp", new(0, 2, -2));
        var glow = lamp.Add<Glow>();
        // Disables the halo, which the edge of the board would cut off. The light on the ground replaces it.
        glow.Radius = 0;
        glow.Range = 14;
        glow.Intensity = 2;
        var halo = Add("Halo", new(x, y + 2, 1.3f)).Add<SpriteRenderer>();
        halo.Texture = MazeLighting.Halo;
        halo.Size = new(10);
    }

    SceneObject AddForecourt()
    {
        var pipes = YardToys.CreatePipes(YardToys.Concrete);
        var cone = Toy.TrafficCone(Palette.Carrot);
        var forecourt = Add("Forecourt");

        AddObject(pipes, x: -7, y: 5.3f, sound: "metal_knock", yaw: 24, size: .9f);
        AddObject(Toy.RoadBarrier(Palette.Carrot), x: -2.6f, y: 5.2f, sound: "cone");
        AddObject(YardToys.Planks, x: 2, y: 5.3f, sound: "wood_knock", yaw: 20, size: .9f);
        AddObject(YardToys.SandHeap, x: 6.8f, y: 5.2f, sound: "site_scoop", size: .95f);

        AddObject(YardToys.SandHeap, x: -7, y: -7.8f, sound: "site_scoop", size: 1.1f);
        AddObject(cone, x: -3.7f, y: -7.4f, sound: "cone", size: 1.3f);
        AddObject(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), x: -.4f, y: -7.6f, sound: "metal_knock", yaw: 125);
        AddObject(cone, x: 3, y: -7.4f, sound: "cone", size: 1.3f);
        AddObject(pipes, x: 7, y: -7.8f, sound: "metal_knock", yaw: -24);
        return forecourt;

        void AddObject(Toy toy, float x, float y, string sound, float yaw = 0, float size = 1) =>
            AddOnGround(toy, x, y, yaw, sound, size, forecourt);
    }

    void SetUpSelectionScreen(MazeController game)
    {
        var screen = (MazeSelectionScreen)game.selectionScreenContainer;
        screen.controller = game;
        AddLightAndShadow(x: -600, floorY: -45);
        AddLightAndShadow(x: 0, floorY: -120);
        AddLightAndShadow(x: 600, floorY: -120);
        var beam = screen.Require<UiRect>().AddImage("Beam", GaragePictures.Beam, screen.selectionPanelImage.Rect.Size);
        beam.ReceivesTouches = false;
        beam.Add<LinkedOpacity>().source = screen.selectionPanelImage;
        screen.honkClips = ["truck_horn", "digger_horn", "tractor_horn"];
        screen.dropClips = ["thud_big", "thud", "thud_big"];

        void AddLightAndShadow(int x, int floorY)
        {
            AddBayPicture(screen, MazeLighting.LightPool, new(620, 800), new(x, 30));
            AddBayPicture(screen, MazeLighting.Shadow, new(760, 360), new(x, floorY));
        }
    }
}
