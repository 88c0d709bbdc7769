using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.RecycleAndGo;

/// <summary>Obstacles between the streets of the bin truck maze.</summary>
static class TownObstacles
{
    static readonly Colour plaster = new(0xFFF1DC);
    static readonly Colour hedge = new(0x5E9E6E);
    static readonly Colour glass = new(0xFFE29A);

    /// <summary>Themes of the maze, each with its own obstacles. Weeds fill the remaining tiles.</summary>
    public static MazeTheme[] Themes => field ??=
    [
        new("Terraces", Weeds,
            (Percent: 18, CreateHouseObstacle(Palette.Poppy)),
            (Percent: 12, CreateObstacle(Toy.Bush(), sound: "bush_ontap")),
            (Percent: 16, Hedge)),
        new("Gardens", Weeds,
            (Percent: 12, CreateHouseObstacle(new(0xE2703F))),
            (Percent: 12, CreateObstacle(Toy.Tree(), sound: "bush_ontap")),
            (Percent: 20, Hedge),
            (Percent: 6, CreateObstacle(Toy.Hive(), sound: "bee"))),
        new("Market square", Weeds,
            (Percent: 14, Shop),
            (Percent: 12, CreateObstacle(Toy.FlowerTub(), sound: "bush_ontap")),
            (Percent: 8, CreateObstacle(Toy.LampPost(), sound: "metal_knock")),
            (Percent: 12, Hedge)),
    ];

    /// <summary>Shadow texture for obstacles in the maze.</summary>
    public static Texture Shadow { get; } = MazeShadow.CreateTexture(centreY: 74, width: 45, height: 20);

    public static Toy CreateHouse(Colour roof) => new() { Name = "House", Model = Model.Create(mesh => DrawHouse(mesh, roof)) };

    static void DrawHouse(MeshBuilder mesh, Colour roof)
    {
        Paint walls = plaster.WithGloss(.1f);
        Paint tiles = roof.WithGloss(.2f);
        Paint door = Palette.Cocoa;
        Paint litWindow = glass.Unlit();
        Paint chimney = plaster.Mix(roof, .5f);

        mesh.SetPaint(walls).AddStandingBox(0, 0, 0, new(2.7f, 1.8f, 2), edgeRadius: .1f);
        mesh.SetPaint(tiles)
            .AddExtruded(mesh.RoundedOutline(.12f, new(-1.75f, 1.7f), new(1.75f, 1.7f), new(0, 3.2f)), thickness: 2.4f, edgeRadius: .1f);
        mesh.SetPaint(door).AddStandingBox(-.65f, 0, -1, new(.62f, 1.15f, .12f), edgeRadius: .06f);
        mesh.SetPaint(litWindow).AddStandingBox(.6f, .65f, -1, new(.8f, .7f, .1f), edgeRadius: .05f);
        mesh.SetPaint(chimney).AddStandingBox(.95f, 2.2f, .4f, new(.4f, 1.1f, .4f), edgeRadius: .06f);
    }

    static MazeObstacle CreateHouseObstacle(Colour roof) =>
        CreateObstacle(CreateHouse(roof), sound: "wood_knock") with { Large = CreateLargeObstacle(Toy.House()) };

    static MazeObstacle Shop => field ??=
        CreateObstacle(Toy.Bench(), sound: "wood_knock") with { Large = CreateLargeObstacle(Toy.PizzaShop()) };

    static MazeObstacle Hedge => field ??= CreateObstacle(new() { Name = "Hedge", Model = Model.Create(DrawHedge) }, sound: "bush_ontap");

    static void DrawHedge(MeshBuilder mesh)
    {
        mesh.SetPaint(hedge.WithGloss(.1f)).AddStandingBox(new(3, 1.5f, 1.5f), edgeRadius: .45f, steps: 3);
        foreach (var (x, y) in new[] { (-.9f, .9f), (.3f, .5f), (1, 1.1f) })
            mesh.SetPaint(Palette.Blossom).AddSphere(new(x, y, -.74f), radius: .14f, detail: 3);
    }

    // Maze obstacle of low weeds, which leave most of the ground visible.
    static MazeObstacle Weeds =>
        field ??= new(Texture.FromDrawing(width: 96, height: 96, DrawWeeds), Sound: "bush_ontap") { IsFlat = true };

    static void DrawWeeds(SKCanvas canvas)
    {
        using var stalk = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, StrokeCap = SKStrokeCap.Round, Color = new(0xFF9DB582),
        };
        foreach (var (x, lean) in new[] { (38, -9), (46, 1), (54, 9) }) canvas.DrawLine(x, 58, x + lean, 40, stalk);
    }

    static MazeObstacle CreateObstacle(Toy toy, string sound) => new(TakePicture(toy, width: 192), sound);

    static MazeObstacle CreateLargeObstacle(Toy toy) => new(TakePicture(toy, width: 384), Sound: "wood_knock");

    static Texture TakePicture(Toy toy, int width) => new Portrait(toy) { Width = width, Yaw = 8, Pitch = 38 }.CreateTexture();
}
