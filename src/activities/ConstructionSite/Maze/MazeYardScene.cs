using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>The floodlit yard at night, seen from above: bright roads lead a vehicle through dark land to its depot.</summary>
sealed class MazeYardScene : MazeScene
{
    static readonly Colour ground = new(0x4E5B9C);

    protected override float WallSize => 1.3f;

    protected override float VehicleSize => 2.6f;

    protected override float GoalSize => 2.5f;

    protected override void Build()
    {
        Stage.Mood = Moods.Night with { Vignette = .55f, SunWay = Vector3.Normalize(new(-.2f, .4f, -.9f)), SunLight = new(.55f, .56f, .74f) };
        Data.musicLoop = SiteSounds.TuneOf("night");
        Data.ambientLoop = Sound.Clip("ambience_night");

        var game = AddMaze<MazeController, MazeSelectionScreen, MazeArrowPanel>(
            [Vehicle("Truck", Toy.Dumper(Palette.Poppy, Palette.Honey)), Vehicle("Digger", Toy.Digger(Palette.Honey, Palette.Honey)),
                Vehicle("Bulldozer", Toy.Bulldozer(Palette.Lime, Palette.Honey))], Palette.Milk, Palette.Carrot);
        game.board.mazeParent!.Get<UiImage>()!.Alpha = 0;
        game.board.endPiece = new Portrait(YardToys.Depot) { Width = 384, Yaw = 0, Pitch = 25, Mood = YardToys.Lamplight }.Take();
        game.board.mazeThemeFilledPieces = YardToys.Themes;
        AddHeadlights(game.board.draggablePiecePrefab);
        AddParts(game.board.wallPiecePrefab);
        game.plan = AddPlan(game.board);
        game.pointer = AddPointer(game.board.mazeParent!);
        game.plan.forecourt = AddYard();
        game.rewardStar.Get<UiRect>()!.Size = new(.6f * Cell);
        game.confettiParticles = AddConfetti();
        game.smokeParticles = Add(Spray.Sparkles, new(0, 0, -15), scale: 2.5f).Get<ParticleSystem>()!;
        game.smokeParticles.PlaysOnStart = false;
        // Yellow ones would look olive in the blue of the night.
        game.smokeParticles.StartColours = [Palette.Milk, Palette.Sky.Mix(Palette.Milk, .5f)];
        game.loopingAudio = game.With<SoundSource>();
        game.loopingAudio.Clip = Sound.Clip("digger_engine_loop");
        game.loopingAudio.Loops = true;
        game.loopingAudio.Volume = 0;

        var choice = (MazeSelectionScreen)game.selectionScreenContainer;
        choice.controller = game;
        choice.selectionPanelImage.Picture = YardToys.Garage;
        choice.selectionPanelImage.Slices = default;
        choice.selectionPanelImage.Colour = Tint.White;
        foreach (var (x, ground) in new[] { (-600, -45), (0, -120), (600, -120) }) AddBay(choice.selectionPanelImage, x, ground);
        choice.honkClips = ["truck_horn", "digger_horn", "tractor_horn"];
        choice.dropClips = ["thud_big", "thud", "thud_big"];
    }

    static YardPlan AddPlan(MazeBoardView board)
    {
        var road = board.mazeParent!.Add("Roads").Fill().With<SandRoad>();
        road.board = board;
        var plan = road.With<YardPlan>();
        plan.board = board;
        plan.road = road;
        return plan;
    }

    static WayPointer AddPointer(UiRect board)
    {
        var arrow = board.AddPicture("Pointer", YardToys.Arrow, new(1.3f * Cell));
        arrow.ReceivesTouches = false;
        arrow.Rect.AnchorLow = arrow.Rect.AnchorHigh = default;
        return arrow.With<WayPointer>();
    }

    static UiRect HolderOf(SceneObject tile) => tile.GetBelow<UiImage>(inactive: true)!.Rect.Transform.Parent!.Get<UiRect>()!;

    // The light of a lamp on wall and floor, and the shadow of the vehicle that will stand there.
    static void AddBay(UiImage panel, float x, float ground)
    {
        foreach (var (picture, size, y) in new[] { (YardToys.Pool, new Vector2(620, 800), 30f), (YardToys.Shadow, new Vector2(760, 360), ground) })
        {
            var image = panel.Rect.AddPicture("Bay", picture, size, new(x, y));
            image.ReceivesTouches = false;
            image.With<FadesAlong>().with = panel;
        }
    }

    static void AddParts(SceneObject wall)
    {
        var holder = HolderOf(wall);
        holder.Size = new(1.5f * Cell);
        holder.With<UiImage>().ReceivesTouches = false;
        holder.With<WallPart>();
    }

    static void AddHeadlights(SceneObject vehicle)
    {
        var look = vehicle.GetBelow<UiImage>(inactive: true)!;
        var holder = HolderOf(vehicle);
        holder.Size = new(5.6f * Cell);
        var light = holder.With<UiImage>();
        light.Picture = YardToys.Light;
        light.ReceivesTouches = false;
        holder.With<FadesAlong>().with = look;
    }

    static Picture Vehicle(string name, Toy toy)
    {
        var picture = new Portrait(toy)
        {
            Width = 512,
            Yaw = 108,
            Pitch = 18,
            Margin = .05f,
            Mood = YardToys.Lamplight,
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
    SceneObject AddYard()
    {
        Add(new Walling(Pattern.Sand(ground)) { HasSkirting = false, High = 30 }, new(0, -15, 1.5f));
        Stage.Shaded = new(new(-22, -10, -4), new(22, 10, 3));
        // A street may come in at any height between the upper and the lower ones.
        foreach (var (x, y, yaw) in new[] { (-10.9f, 5.7f, -20f), (12.2f, 6.3f, 20f), (-10.9f, -8.2f, -20f) })
        {
            var glow = OnGround(YardToys.Floodlight, x, y, yaw, "light_switch").Child("Lamp", new(0, 2, -2)).With<Glow>();
            // What shines into the air would be cut off where the board's pictures begin: the halo lies on the ground.
            glow.Radius = 0;
            glow.Reach = 14;
            glow.Brightness = 2;
            var halo = Add("Halo", new(x, y + 2, 1.3f)).With<SpriteRenderer>();
            halo.Picture = YardToys.Halo;
            halo.Size = new(10);
        }
        OnGround(Toy.RoundPerson(Folk.Worker), -13.5f, -8.4f, 160, "vo_hello", size: .75f);
        OnGround(YardToys.Cabin, 12.7f, 3.9f, 12, "wood_knock", size: .95f);

        var forecourt = Add("Forecourt");
        foreach (var (toy, x, y, yaw, size) in new[]
        {
            (YardToys.Pipes(new(0x5FC4C8)), -7, 5.3f, 24, .9f), (Toy.RoadBarrier(Palette.Carrot), -2.6f, 5.2f, 0, 1), (YardToys.Planks, 2, 5.3f, 20, .9f),
            (YardToys.SandHeap, 6.8f, 5.2f, 0, .95f), (YardToys.SandHeap, -7, -7.8f, 0, 1.1f), (Toy.TrafficCone(Palette.Carrot), -3.7f, -7.4f, 0, 1.3f),
            (Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), -.4f, -7.6f, 125, 1), (Toy.TrafficCone(Palette.Carrot), 3, -7.4f, 0, 1.3f), (YardToys.Pipes(new(0x5FC4C8)), 7, -7.8f, -24, 1f),
        })
            OnGround(toy, x, y, yaw, "wood_knock", size).Transform.Parent!.Parent = forecourt.Transform;
        return forecourt;
    }

    SceneObject OnGround(Toy toy, float x, float y, float yaw, string sound, float size = 1)
    {
        var thing = Add(toy, yaw: yaw, scale: size, parent: Add("Spot", new(x, y, 0), new(-14, 0, 0)).Transform);
        thing.With<Lively>().sound = sound;
        return thing;
    }
}
