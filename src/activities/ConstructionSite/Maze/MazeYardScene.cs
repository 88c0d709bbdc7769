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
        game.board.mazeThemeFilledPieces =
        [
            Theme("Pipes", (50, YardToys.Pipes(new(0x5868A8))), (30, YardToys.Pipes(Palette.Lagoon)), (20, YardToys.Barrier)),
            Theme("Cones", (55, YardToys.Cone), (30, YardToys.Barrier), (15, YardToys.Pipes(Palette.Lagoon))),
            Theme("Brick piles", (45, YardToys.Bricks(new(0xA86444))), (20, YardToys.Bricks(new(0x505898))), (20, YardToys.Barrier),
                (15, YardToys.Cone)),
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

    static Picture Vehicle(string name, Toy toy)
    {
        var picture = new Portrait(toy) { Width = 512, Yaw = 108, Pitch = 18 }.Take();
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
