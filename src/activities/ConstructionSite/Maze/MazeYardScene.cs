using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>The floodlit yard at night, seen from above: pipes, cones and piles of bricks stand between a vehicle and its depot.</summary>
sealed class MazeYardScene : MazeScene
{
    static readonly Colour ground = new(0x44569C), paths = new(0x7490DC);

    protected override void Build()
    {
        Stage.Mood = Moods.Night with { Vignette = .55f, SunWay = Vector3.Normalize(new(-.3f, .5f, -.8f)), SunLight = new(.8f, .8f, .9f) };
        Data.musicLoop = SiteSounds.TuneOf("night");
        Data.ambientLoop = Sound.Clip("ambience_night");
        AddYard();

        var game = AddMaze<MazeController, MazeSelectionScreen, MazeArrowPanel>(
            [Vehicle("Truck", Toy.Dumper(Palette.Poppy, Palette.Honey)), Vehicle("Digger", Toy.Digger(Palette.Honey, Palette.Honey)),
                Vehicle("Bulldozer", Toy.Bulldozer(Palette.Lime, Palette.Honey))], paths, Palette.Carrot);
        game.board.endPiece = new Portrait(YardToys.Depot) { Yaw = 0, Pitch = 25 }.Take();
        Enlarge(game.board.draggablePiecePrefab);
        // Dark and all of a kind, so that the vehicle and its depot stand out.
        game.board.mazeThemeFilledPieces =
        [
            Theme("Pipes", (60, YardToys.Pipes(new(0x4A5AA6))), (40, YardToys.Pipes(new(0x3E4C92)))),
            Theme("Cones", (60, YardToys.Cone(new(0xA05468))), (40, YardToys.Cone(new(0x7E4A82)))),
            Theme("Brick piles", (60, YardToys.Bricks(new(0x84506C))), (40, YardToys.Bricks(new(0x604A86)))),
        ];
        game.confettiParticles = AddConfetti();
        game.smokeParticles = Add(Spray.Sparkles, new(0, 0, -15), scale: 2.5f).Get<ParticleSystem>()!;
        game.smokeParticles.PlaysOnStart = false;
        game.loopingAudio = game.With<SoundSource>();
        game.loopingAudio.Clip = Sound.Clip("digger_engine_loop");
        game.loopingAudio.Loops = true;
        game.loopingAudio.Volume = 0;

        var choice = (MazeSelectionScreen)game.selectionScreenContainer;
        choice.controller = game;
        choice.selectionPanelImage.Picture = YardToys.Garage;
        choice.selectionPanelImage.Slices = default;
        choice.selectionPanelImage.Colour = Tint.White;
        choice.honkClips = ["truck_horn", "digger_horn", "tractor_horn"];
        choice.dropClips = ["thud_big", "thud", "thud_big"];
    }

    /// <summary>The vehicle is larger than the path, and carries its light along.</summary>
    static void Enlarge(SceneObject vehicle)
    {
        var look = vehicle.GetBelow<UiImage>(inactive: true)!.Rect;
        look.Size = new(2.1f * Cell);
        var holder = look.Transform.Parent!.Get<UiRect>()!;
        holder.Size = new(3.6f * Cell);
        var light = holder.With<UiImage>();
        light.Picture = YardToys.Light;
        light.ReceivesTouches = false;
        holder.With<VehicleLight>();
    }

    static Picture Vehicle(string name, Toy toy)
    {
        var picture = new Portrait(toy) { Width = 512, Yaw = 108, Pitch = 18, Margin = .02f }.Take();
        picture.Name = name;
        return picture;
    }

    static FilledPieceList Theme(string name, params (int Weight, Toy Toy)[] walls) => new()
    {
        Name = name,
        FilledPieces = [.. walls.Select(static wall =>
            new WeightedObstacle(wall.Weight, new Portrait(wall.Toy) { Width = 160, Yaw = 0, Pitch = 38, Margin = 0 }.Take()))],
    };

    // The ground stands upright behind the board, and what is on it leans toward the viewer: that reads as a look from above.
    void AddYard()
    {
        Add(new Walling(Pattern.Slabs(ground)) { HasSkirting = false, High = 30 }, new(0, -15, 1.5f));
        Stage.Shaded = new(new(-22, -10, -4), new(22, 10, 3));
        foreach (int side in new[] { -1, 1 })
        {
            var light = OnGround(YardToys.Floodlight, side * 11.6f, side < 0 ? -7.2f : 2.4f, side * 20, "light_switch");
            var glow = light.Child("Beam", new(0, 4.1f, -2)).With<Glow>();
            glow.Radius = 3;
            glow.Reach = 9;
            OnGround(Toy.RoadBarrier(Palette.Carrot), side * 17.5f, -4, side * 10, "cone");
        }
        OnGround(Toy.RoundPerson(Folk.Worker), -13.6f, -7.4f, 160, "vo_hello");
        OnGround(Toy.TrafficCone(Palette.Carrot), -13, 3.2f, 0, "cone");
    }

    SceneObject OnGround(Toy toy, float x, float y, float yaw, string sound)
    {
        var thing = Add(toy, yaw: yaw, parent: Add("Spot", new(x, y, 0), new(-14, 0, 0)).Transform);
        thing.With<Lively>().sound = sound;
        return thing;
    }
}
