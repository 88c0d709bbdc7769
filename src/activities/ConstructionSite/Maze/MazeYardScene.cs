using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>The floodlit yard at night, seen from above: bright roads lead a vehicle through dark land to its depot.</summary>
sealed class MazeYardScene : MazeScene
{
    static readonly Colour ground = new(0x3C4788), paths = new(0xCAD6FC);

    protected override float WallSize => MazePlots.PictureSize;

    protected override float VehicleSize => 2.8f;

    protected override float GoalSize => 2.3f;

    protected override void Build()
    {
        Stage.Mood = Moods.Night with { Vignette = .55f, SunWay = Vector3.Normalize(new(-.3f, .5f, -.8f)), SunLight = new(.8f, .8f, .9f) };
        Data.musicLoop = SiteSounds.TuneOf("night");
        Data.ambientLoop = Sound.Clip("ambience_night");
        AddYard();

        var game = AddMaze<MazeController, MazeSelectionScreen, MazeArrowPanel>(
            [Vehicle("Truck", Toy.Dumper(Palette.Poppy, Palette.Honey)), Vehicle("Digger", Toy.Digger(Palette.Honey, Palette.Honey)),
                Vehicle("Bulldozer", Toy.Bulldozer(Palette.Lime, Palette.Honey))], paths, Palette.Carrot);
        game.board.endPiece = new Portrait(YardToys.Depot) { Width = 384, Yaw = 0, Pitch = 25, Rim = 10 }.Take();
        AddHeadlights(game.board.draggablePiecePrefab);
        game.board.mazeThemeFilledPieces = YardToys.Themes;
        game.markings = AddMarkings(game.board);
        game.markings.picture = YardToys.Tracks;
        game.markings.size = new(Cell, .6f * Cell);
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

    static void AddHeadlights(SceneObject vehicle)
    {
        var holder = vehicle.GetBelow<UiImage>(inactive: true)!.Rect.Transform.Parent!.Get<UiRect>()!;
        holder.Size = new(5.6f * Cell);
        var light = holder.With<UiImage>();
        light.Picture = YardToys.Light;
        light.ReceivesTouches = false;
        holder.With<VehicleLight>();
    }

    static Picture Vehicle(string name, Toy toy)
    {
        var picture = new Portrait(toy)
        {
            Width = 512,
            Yaw = 108,
            Pitch = 18,
            Margin = .05f,
            Rim = 14,
            Dress = static thing =>
            {
                var seat = thing.GetAllBelow<SpotMark>(inactive: true).First(static mark => mark.Kind == SpotKind.Seat);
                var pose = new Pose();
                FigureClips.Steering.Apply(pose, 0);
                thing.Scene.Add(Toy.RoundPerson(Folk.Worker), scale: .85f, parent: seat.Transform).Get<PuppetRenderer>()!.Show(pose);
            },
        }.Take();
        picture.Name = name;
        return picture;
    }

    // The ground stands upright behind the board, and what is on it leans toward the viewer: that reads as a look from above.
    void AddYard()
    {
        Add(new Walling(Pattern.Strewn(ground, ground.Mix(Palette.Milk, .08f))) { HasSkirting = false, High = 30 }, new(0, -15, 1.5f));
        Add(YardToys.Fence, new(0, 0, 1.4f));
        Stage.Shaded = new(new(-22, -10, -4), new(22, 10, 3));
        foreach (int side in new[] { -1, 1 })
        {
            var light = OnGround(YardToys.Floodlight, side * 10.9f, side < 0 ? -7.2f : 2.4f, side * 20, "light_switch");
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
