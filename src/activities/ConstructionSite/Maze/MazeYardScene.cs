using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>The floodlit yard at night, seen from above: a road of sand leads a vehicle past heaps and barriers to its depot.</summary>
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

        YardVehicle[] vehicles =
        [
            YardVehicle.Of("Truck", Toy.Dumper(Palette.Poppy, Palette.Honey)),
            YardVehicle.Of("Digger", Toy.Digger(Palette.Honey, Palette.Honey)),
            YardVehicle.Of("Bulldozer", Toy.Bulldozer(Palette.Lime, Palette.Honey)),
        ];
        var game = AddMaze<MazeController, MazeSelectionScreen, MazeArrowPanel>(
            [.. vehicles.Select(static vehicle => vehicle.Right)], Palette.Milk, Palette.Carrot);
        // The yard itself is the floor.
        game.board.mazeParent!.Get<UiImage>()!.Alpha = 0;
        game.board.endPiece = new Portrait(YardToys.Depot) { Width = 384, Yaw = 0, Pitch = 25, Mood = Lamplight.Mood }.Take();
        game.board.mazeThemeFilledPieces = YardToys.Themes;
        AddView(game.board.draggablePiecePrefab, vehicles);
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
        foreach (var (x, floor) in new[] { (-600, -45), (0, -120), (600, -120) }) AddBay(choice.selectionPanelImage, x, floor);
        choice.honkClips = ["truck_horn", "digger_horn", "tractor_horn"];
        choice.dropClips = ["thud_big", "thud", "thud_big"];
    }

    static YardPlan AddPlan(MazeBoardView board)
    {
        var road = board.mazeParent!.Add("Roads").Fill().With<SandRoad>();
        road.board = board;
        // Named here, they are painted while the place is loaded, and not when the first maze is laid.
        foreach (var picture in RoadPictures.All.Concat([Lamplight.Shadow, Lamplight.Pool, Lamplight.LightUp, Lamplight.LightDown]))
            road.Get<UiRect>()!.AddPicture("Supply", picture, new(Cell)).Object.IsActive = false;
        var plan = road.With<YardPlan>();
        plan.board = board;
        plan.road = road;
        return plan;
    }

    static WayPointer AddPointer(UiRect board)
    {
        var arrow = board.AddPicture("Pointer", Lamplight.Arrow, new(1.3f * Cell));
        arrow.ReceivesTouches = false;
        arrow.Rect.AnchorLow = arrow.Rect.AnchorHigh = default;
        return arrow.With<WayPointer>();
    }

    static UiRect HolderOf(SceneObject tile) => tile.GetBelow<UiImage>(inactive: true)!.Rect.Transform.Parent!.Get<UiRect>()!;

    // The light of a lamp on wall and floor, and the shadow of the vehicle that will stand there.
    static void AddBay(UiImage panel, float x, float floor)
    {
        foreach (var (picture, size, y) in new[] { (Lamplight.Pool, new Vector2(620, 800), 30f), (Lamplight.Shadow, new Vector2(760, 360), floor) })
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

    static void AddView(SceneObject piece, YardVehicle[] vehicles)
    {
        var holder = HolderOf(piece);
        holder.Size = new(5.6f * Cell);
        holder.With<UiImage>().ReceivesTouches = false;
        holder.With<VehicleView>().vehicles = vehicles;
    }

    // The ground stands upright behind the board, and what is on it leans toward the viewer: that reads as a look from above.
    SceneObject AddYard()
    {
        Add(new Walling(Pattern.Sand(ground)) { HasSkirting = false, High = 30 }, new(0, -15, 1.5f));
        Stage.Shaded = new(new(-22, -10, -4), new(22, 10, 3));
        // A narrow picture ends beside the board: there only their light is seen.
        float aside = Mobbi.Utils.IsWideScreenDevice() ? 0 : 2.4f;
        // A street may come in at any height between the upper and the lower ones.
        foreach (var (x, y, yaw) in new[] { (-10.9f - aside, 5.7f, -20f), (12.2f + aside, 6.3f, 20f), (-10.9f - aside, -8.2f, -20f) })
        {
            var glow = OnGround(YardToys.Floodlight, x, y, yaw, "light_switch").Child("Lamp", new(0, 2, -2)).With<Glow>();
            // What shines into the air would be cut off where the board's pictures begin: the halo lies on the ground.
            glow.Radius = 0;
            glow.Reach = 14;
            glow.Brightness = 2;
            var halo = Add("Halo", new(x, y + 2, 1.3f)).With<SpriteRenderer>();
            halo.Picture = Lamplight.Halo;
            halo.Size = new(10);
        }
        OnGround(Toy.RoundPerson(Folk.Worker), -13.5f, -8.4f, 160, "vo_hello", size: .75f);
        OnGround(YardToys.Cabin, 12.7f, 3.9f, 12, "wood_knock", size: .95f);
        // Only the widest pictures reach so far.
        OnGround(Toy.Fir(), 17.8f, 4.4f, 0, "bush_ontap");
        OnGround(Toy.Fir(), -17.4f, -7.8f, 0, "bush_ontap");

        Toy pipes = YardToys.Pipes(YardToys.Concrete), cone = Toy.TrafficCone(Palette.Carrot);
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
            OnGround(toy, x, y, yaw, sound, size).Transform.Parent!.Parent = forecourt.Transform;
    }

    SceneObject OnGround(Toy toy, float x, float y, float yaw, string sound, float size = 1)
    {
        var thing = Add(toy, yaw: yaw, scale: size, parent: Add("Spot", new(x, y, 0), new(-14, 0, 0)).Transform);
        thing.With<Lively>().sound = sound;
        return thing;
    }
}
