using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>
/// Sub-scene of the maze in the floodlit yard at night, seen from above. A sandy road leads the vehicle past obstacles to its depot.
/// </summary>
sealed class MazeYardScene : MazeScene
{
    static readonly Colour ground = new(0x4E5B9C);

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night with { Vignette = .55f, SunDirection = Vector3.Normalize(new(-.2f, .4f, -.9f)),
            SunLight = new(.55f, .56f, .74f) };
        Data.musicLoop = SiteSounds.TuneOf("night");
        Data.ambientLoop = Sound.GetClip("ambience_night");

        var game = AddMaze<MazeController, MazeSelectionScreen, MazeArrowPanel>(new()
        {
            Vehicles =
            [
                RenderSprites("Truck", Toy.Dumper(Palette.Poppy, Palette.Honey)),
                RenderSprites("Digger", Toy.Digger(Palette.Honey, Palette.Honey)),
                RenderSprites("Bulldozer", Toy.Bulldozer(Palette.Lime, Palette.Honey)),
            ],
            UnderVehicle = HeadlightSprites.Beams,
            Themes = YardToys.Themes,
            Goal = new Portrait(YardToys.Depot) { Width = 384, Yaw = 0, Pitch = 25, Lighting = HeadlightSprites.Lighting }.CreateTexture(),
            Road = RoadPictures.All,
            Shadow = HeadlightSprites.Shadow,
            LightPool = HeadlightSprites.Pool,
            Arrow = HeadlightSprites.Arrow,
            Panel = YardToys.Garage,
            ButtonColour = Palette.Carrot,
        });
        game.idleScenery = AddYard();
        game.confettiParticles = AddConfetti();
        // The smoke is white and blue, because yellow smoke would look olive in the blue light.
        game.smokeParticles.StartColours = [Palette.Milk, Palette.Sky.Mix(Palette.Milk, .5f)];
        game.loopingAudio = game.Add<SoundSource>();
        game.loopingAudio.Clip = Sound.GetClip("digger_engine_loop");
        game.loopingAudio.Loops = true;
        game.loopingAudio.Volume = 0;

        var choice = (MazeSelectionScreen)game.selectionScreenContainer;
        choice.controller = game;
        foreach (var (x, floor) in new[] { (-600, -45), (0, -120), (600, -120) })
        {
            AddBehindVehicle(choice, HeadlightSprites.Pool, new(620, 800), new(x, 30));
            AddBehindVehicle(choice, HeadlightSprites.Shadow, new(760, 360), new(x, floor));
        }
        var beam = choice.Require<UiRect>().AddImage("Beam", YardToys.Beam, choice.selectionPanelImage.Rect.Size);
        beam.ReceivesTouches = false;
        beam.Add<LinkedOpacity>().source = choice.selectionPanelImage;
        choice.honkClips = ["truck_horn", "digger_horn", "tractor_horn"];
        choice.dropClips = ["thud_big", "thud", "thud_big"];
    }

    static MazeVehicleSprites RenderSprites(string name, Toy toy)
    {
        var vehicle = MazeVehicleSprites.FromPortrait(new(toy)
        {
            Width = 512,
            Margin = .05f,
            Lighting = HeadlightSprites.Lighting,
            Customise = static sceneObject =>
            {
                var seat = sceneObject.GetAllInChildren<SocketMarker>(inactive: true).First(static mark => mark.Kind == SocketKind.Seat);
                var pose = new Pose();
                FigureClips.Steering.Apply(pose, 0);
                sceneObject.Scene.Add(Toy.RoundPerson(Characters.Worker), scale: .85f, parent: seat.Transform)
                    .Require<RiggedModelRenderer>().ApplyPose(pose);
            },
        });
        vehicle.Right.Name = name;
        return vehicle;
    }

    SceneObject AddYard()
    {
        AddGround(Pattern.Sand(ground));
        LightingZone.ShadowBounds = new(new(-22, -10, -4), new(22, 10, 3));
        // In a narrow view, the floodlights are outside, and only their light is visible.
        float sideOffset = Mobbi.Utils.IsWideScreenDevice() ? 0 : 2.4f;
        // The floodlights are near the upper and lower edge, because the road can enter the board anywhere between them.
        foreach (var (x, y, yaw) in new[] { (-10.9f - sideOffset, 5.7f, -20f), (12.2f + sideOffset, 6.3f, 20f),
            (-10.9f - sideOffset, -8.2f, -20f) })
        {
            var glow = AddOnGround(YardToys.Floodlight, x, y, yaw, "light_switch").AddChild("Lamp", new(0, 2, -2)).Add<Glow>();
            // Disables the halo, which the edge of the board would cut off. The light on the ground replaces it.
            glow.Radius = 0;
            glow.Range = 14;
            glow.Intensity = 2;
            var halo = Add("Halo", new(x, y + 2, 1.3f)).Add<SpriteRenderer>();
            halo.Texture = HeadlightSprites.Halo;
            halo.Size = new(10);
        }
        AddOnGround(Toy.RoundPerson(Characters.Worker), -13.5f, -8.4f, 160, "vo_hello", size: .75f);
        AddOnGround(YardToys.Cabin, 12.7f, 3.9f, 12, "wood_knock", size: .95f);
        // This tree is only visible in a very wide view.
        AddOnGround(Toy.Fir(), 17.8f, 4.4f, 0, "bush_ontap");
        AddOnGround(Toy.Fir(), -17.4f, -7.8f, 0, "bush_ontap");

        Toy pipes = YardToys.CreatePipes(YardToys.Concrete);
        Toy cone = Toy.TrafficCone(Palette.Carrot);
        var forecourt = Add("Forecourt");
        Stand(pipes, -7, 5.3f, 24, .9f, "metal_knock");
        Stand(Toy.RoadBarrier(Palette.Carrot), -2.6f, 5.2f, 0, 1, "cone");
        Stand(YardToys.Planks, 2, 5.3f, 20, .9f, "wood_knock");
        Stand(YardToys.SandHeap, 6.8f, 5.2f, 0, .95f, "site_scoop");
        Stand(YardToys.SandHeap, -7, -7.8f, 0, 1.1f, "site_scoop");
        Stand(cone, -3.7f, -7.4f, 0, 1.3f, "cone");
        Stand(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), -.4f, -7.6f, 125, 1, "metal_knock");
        Stand(cone, 3, -7.4f, 0, 1.3f, "cone");
        Stand(pipes, 7, -7.8f, -24, 1, "metal_knock");
        return forecourt;

        void Stand(Toy toy, float x, float y, float yaw, float size, string sound) =>
            AddOnGround(toy, x, y, yaw, sound, size, forecourt);
    }
}
