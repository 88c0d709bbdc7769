using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Textures of the three courses of the maze, seen from above.</summary>
static class CourseScenery
{
    public static MazeTheme[] Sand => field ??=
    [
        new("Desert", CreatePebbles(0xFFC98F4E), (16, CreateSmall(Toy.Cactus(), "boing")), (9, CreateSmall(Toy.BallCactus(), "boing")),
            (9, CreateSmall(Toy.Boulder(new(0xD98A4E)), "stone_knock")),
            (14, CreatePebbles(0xFFC98F4E, CreateLarge(Toy.Mesa(), "stone_knock")))),
        new("Beach", CreatePebbles(0xFFE8A56A), (12, CreateSmall(Toy.Palm(), "leaves_rustle")), (9, CreateSmall(Toy.SandCastle(), "pop")),
            (8, CreateSmall(Toy.Parasol(), "boing")), (14, CreatePebbles(0xFFE8A56A, CreateLarge(Toy.BeachHut(), "wood_knock")))),
    ];

    public static MazeTheme[] Snow => field ??=
    [
        new("Forest in winter", CreatePebbles(0xFF9CC0EA), (18, CreateSmall(Toy.SnowFir(), "leaves_rustle")),
            (9, CreateSmall(Toy.Snowman(), "vo_character_laugh")),
            (14, CreatePebbles(0xFF9CC0EA, CreateLarge(Toy.Cabin(), "wood_knock")))),
        new("Far north", CreatePebbles(0xFF8FB4E4), (10, CreateSmall(Toy.SnowFir(rings: 3), "leaves_rustle")),
            (16, CreateSmall(Toy.Animal("penguin"), "penguin", yaw: 172)),
            (14, CreatePebbles(0xFF8FB4E4, CreateLarge(Toy.Igloo(), "snow")))),
    ];

    public static MazeTheme[] Lawn => field ??=
    [
        new("Garden", CreateFlowers(0xFFFFF4DC), (14, CreateSmall(Toy.Tree(), "leaves_rustle")),
            (8, CreateSmall(Toy.AppleTree(), "leaves_rustle")), (8, CreateSmall(Toy.Hive(), "bee")),
            (14, CreateFlowers(0xFFFFB8CC, CreateLarge(Toy.House(), "wood_knock")))),
        new("Paddock", CreateFlowers(0xFFFFE08A),
            (12, CreateSmall(Toy.Bush(), "leaves_rustle")), (10, CreateSmall(PitModels.CreateTyres(3, Palette.Poppy), SFX.rcrs_boing)),
            (8, CreateSmall(Toy.Animal("sheep"), "sheep", yaw: 150)),
            (14, CreateFlowers(0xFFFFE08A, CreateLarge(Toy.Tent(), "cloth_flap")))),
    ];

    /// <summary>Texture of the goal: a chequered arch with a star.</summary>
    public static Texture Goal { get; } = new Portrait(new Toy
    {
        Name = "Goal", Model = Model.Create(static mesh =>
        {
            mesh.ForBothSides(1.3f, x =>
            {
                for (int i = 0; i < 5; i++)
                    mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk).AddStandingBox(x, i * .62f, 0, new(.5f, .62f, .5f), .1f);
            });
            mesh.SetPaint(Palette.Night).AddBox(0, 3.6f, 0, new(3.8f, 1.3f, .4f), .14f);
            for (int i = 0; i < 24; i++)
            {
                int column = i % 8;
                int row = i / 8;
                if ((column + row) % 2 != 0) continue;
                mesh.SetPaint(Palette.Milk).AddBox((column - 3.5f) * .44f, 3.2f + row * .4f, -.2f, new(.44f, .4f, .1f), .01f, steps: 1);
            }
            using (mesh.PushTransform(new Vector3(0, .1f, -.2f), scale: 1.05f)) mesh.AddModel(Toy.Star().Model!);
        }),
    }) { Width = 384, Yaw = 0, Pitch = 24 }.CreateTexture();

    /// <summary>
    /// Texture of the background of the selection screen, with three parking bays. Each bay shows the ground of its course.
    /// </summary>
    public static Texture Panel { get; } = Texture.FromDrawing(1128, 456, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        uint[] grounds = [0xFFF0C88C, 0xFFEAF4FF, 0xFF8CCB6B];
        uint[] rims = [0xFFC98B4A, 0xFFA4C4E6, 0xFF4E8F45];
        for (int i = 0; i < 3; i++)
        {
            var bay = SKRect.Create(12 + i * 372, 14, 360, 428);
            paint.Color = new(rims[i]);
            canvas.DrawRoundRect(bay, 56, 56, paint);
            bay.Inflate(-14, -14);
            paint.Color = new(grounds[i]);
            canvas.DrawRoundRect(bay, 44, 44, paint);
            // A chequered line under the car.
            for (int square = 0; square < 22; square++)
            {
                int column = square % 11;
                int row = square / 11;
                paint.Color = (column + row) % 2 == 0 ? new(0xFF25305C) : new(0xFFFFFAEE);
                canvas.DrawRect(SKRect.Create(bay.Left + 23 + column * 26, 344 + row * 26, 26, 26), paint);
            }
        }
    });

    /// <summary>Texture of an object's shadow, which is centred below the object.</summary>
    public static Texture Shadow { get; } = RoadTileSet.CreateShadowTexture(74, 45, 20);

    public static MazeVehicleSprites UnderCar { get; } = new(RoadTileSet.CreateShadowTexture(65, 24, 6.5f),
        RoadTileSet.CreateShadowTexture(62, 14, 11), RoadTileSet.CreateShadowTexture(62, 14, 11));

    /// <summary>Texture of an arrow that points to the right.</summary>
    public static Texture Arrow { get; } = Texture.FromDrawing(256, 256, static canvas =>
    {
        canvas.Scale(2.56f);
        using var arrow = SKPath.ParseSvgPathData("M20 20L52 50L20 80L36 80L68 50L36 20zM48 20L80 50L48 80L62 80L94 50L62 20z");
        using var paint = new SKPaint { IsAntialias = true, Color = new(0xFFFFD23E) };
        using var rim = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 9, StrokeJoin = SKStrokeJoin.Round,
            Color = new(0xFF25305C) };
        canvas.DrawPath(arrow, rim);
        canvas.DrawPath(arrow, paint);
    });

    static MazeObstacle CreateSmall(Toy toy, string sound, float yaw = 8) => new(RenderPicture(toy, 192, yaw), sound);

    static MazeObstacle CreateLarge(Toy toy, string sound) => new(RenderPicture(toy, 384, 8), sound);

    static Texture RenderPicture(Toy toy, int width, float yaw) =>
        new Portrait(toy) { Width = width, Yaw = yaw, Pitch = 38 }.CreateTexture();

    // Pebbles and flowers are flat, so that most of the ground is visible.
    static MazeObstacle CreatePebbles(uint colour, MazeObstacle? large = null) => new(Texture.FromDrawing(96, 96, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(colour) };
        foreach (var (x, y, size) in new[] { (34, 40, 9), (58, 52, 12), (44, 64, 6) }) canvas.DrawOval(x, y, size, size * .7f, paint);
    }), "pop") { IsFlat = true, Large = large };

    static MazeObstacle CreateFlowers(uint petals, MazeObstacle? large = null) => new(Texture.FromDrawing(96, 96, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (x, y) in new[] { (36, 40), (60, 58) })
        {
            paint.Color = new(petals);
            foreach (var direction in Angle.Directions(5)) canvas.DrawCircle(x + direction.X * 8, y + direction.Y * 8, 6, paint);
            paint.Color = new(0xFFF0A23C);
            canvas.DrawCircle(x, y, 5, paint);
        }
    }), "leaves_rustle") { IsFlat = true, Large = large };
}
