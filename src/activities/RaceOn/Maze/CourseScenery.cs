using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Textures of the three courses of the maze, seen from above.</summary>
static class CourseScenery
{
    // Colours of pebbles and flowers.
    const uint DesertBrown = 0xFFC98F4E;
    const uint BeachOrange = 0xFFE8A56A;
    const uint ForestBlue = 0xFF9CC0EA;
    const uint IceBlue = 0xFF8FB4E4;
    const uint Cream = 0xFFFFF4DC;
    const uint Pink = 0xFFFFB8CC;
    const uint Yellow = 0xFFFFE08A;

    // Colours of chequered patterns and outlines.
    const uint White = 0xFFFFFAEE;
    const uint NightBlue = 0xFF25305C;

    // The number before each obstacle is its probability in percent.
    public static MazeTheme[] Sand => field ??=
    [
        new("Desert", CreatePebbles(DesertBrown), (16, CreateSmall(Toy.Cactus(), sound: "boing")),
            (9, CreateSmall(Toy.BallCactus(), sound: "boing")), (9, CreateSmall(Toy.Boulder(new(0xD98A4E)), sound: "stone_knock")),
            (14, CreatePebbles(DesertBrown, CreateLarge(Toy.Mesa(), sound: "stone_knock")))),
        new("Beach", CreatePebbles(BeachOrange), (12, CreateSmall(Toy.Palm(), sound: "leaves_rustle")),
            (9, CreateSmall(Toy.SandCastle(), sound: "pop")), (8, CreateSmall(Toy.Parasol(), sound: "boing")),
            (14, CreatePebbles(BeachOrange, CreateLarge(Toy.BeachHut(), sound: "wood_knock")))),
    ];

    public static MazeTheme[] Snow => field ??=
    [
        new("Forest in winter", CreatePebbles(ForestBlue),
            (18, CreateSmall(Toy.SnowFir(), sound: "leaves_rustle")),
            (9, CreateSmall(Toy.Snowman(), sound: "vo_character_laugh")),
            (14, CreatePebbles(ForestBlue, CreateLarge(Toy.Cabin(), sound: "wood_knock")))),
        new("Far north", CreatePebbles(IceBlue),
            (10, CreateSmall(Toy.SnowFir(rings: 3), sound: "leaves_rustle")),
            (16, CreateSmall(Toy.Animal("penguin"), sound: "penguin", yaw: 172)),
            (14, CreatePebbles(IceBlue, CreateLarge(Toy.Igloo(), sound: "snow")))),
    ];

    public static MazeTheme[] Lawn => field ??=
    [
        new("Garden", CreateFlowers(Cream), (14, CreateSmall(Toy.Tree(), sound: "leaves_rustle")),
            (8, CreateSmall(Toy.AppleTree(), sound: "leaves_rustle")), (8, CreateSmall(Toy.Hive(), sound: "bee")),
            (14, CreateFlowers(Pink, CreateLarge(Toy.House(), sound: "wood_knock")))),
        new("Paddock", CreateFlowers(Yellow),
            (12, CreateSmall(Toy.Bush(), sound: "leaves_rustle")),
            (10, CreateSmall(PitModels.CreateTyres(3, Palette.Poppy), SFX.rcrs_boing)),
            (8, CreateSmall(Toy.Animal("sheep"), sound: "sheep", yaw: 150)),
            (14, CreateFlowers(Yellow, CreateLarge(Toy.Tent(), sound: "cloth_flap")))),
    ];

    /// <summary>Texture of the maze's goal: a chequered arch with a star.</summary>
    public static Texture Goal { get; } = new Portrait(new Toy
    {
        Name = "Goal",
        Model = Model.Create(static mesh =>
        {
            mesh.ForBothSides(1.3f, x => AddGoalPillar(mesh, x));
            AddGoalBanner(mesh);
            using (mesh.PushTransform(new Vector3(0, .1f, -.2f), scale: 1.05f)) mesh.AddModel(Toy.Star().Model!);
        }),
    }) { Width = 384, Yaw = 0, Pitch = 24 }.CreateTexture();

    /// <summary>
    /// Texture of the background of the selection screen, with three parking bays. Each bay shows the ground of its course.
    /// </summary>
    public static Texture SelectionScreenBackground { get; } = Texture.FromDrawing(width: 1128, height: 456, static canvas =>
    {
        DrawParkingBay(canvas, left: 12, ground: 0xFFF0C88C, border: 0xFFC98B4A);
        DrawParkingBay(canvas, left: 384, ground: 0xFFEAF4FF, border: 0xFFA4C4E6);
        DrawParkingBay(canvas, left: 756, ground: 0xFF8CCB6B, border: 0xFF4E8F45);
    });

    /// <summary>Texture of the shadow below an object in the maze.</summary>
    public static Texture Shadow { get; } = MazeShadow.CreateTexture(74, width: 45, height: 20);

    /// <summary>Textures of the shadow of a car in the maze.</summary>
    public static MazeVehicleSprites CarShadow { get; } = new(MazeShadow.CreateTexture(65, width: 24, height: 6.5f),
        MazeShadow.CreateTexture(62, width: 14, height: 11), MazeShadow.CreateTexture(62, width: 14, height: 11));

    /// <summary>Texture of a yellow arrow that points to the right.</summary>
    public static Texture Arrow { get; } = Texture.FromDrawing(width: 256, height: 256, static canvas =>
    {
        canvas.Scale(2.56f);
        using var arrow = SKPath.ParseSvgPathData("M20 20L52 50L20 80L36 80L68 50L36 20zM48 20L80 50L48 80L62 80L94 50L62 20z");
        using var fill = CreateFill(0xFFFFD23E);
        using var outline = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 9,
            StrokeJoin = SKStrokeJoin.Round,
            Color = new(NightBlue),
        };
        canvas.DrawPath(arrow, outline);
        canvas.DrawPath(arrow, fill);
    });

    static MazeObstacle CreateSmall(Toy toy, string sound, float yaw = 8) => new(RenderPicture(toy, width: 192, yaw), sound);

    static MazeObstacle CreateLarge(Toy toy, string sound) => new(RenderPicture(toy, width: 384, yaw: 8), sound);

    static Texture RenderPicture(Toy toy, int width, float yaw) =>
        new Portrait(toy) { Width = width, Yaw = yaw, Pitch = 38 }.CreateTexture();

    static SKPaint CreateFill(uint colour) => new() { IsAntialias = true, Color = new(colour) };

    // Pebbles and flowers are flat, so that most of the ground is visible.
    static MazeObstacle CreatePebbles(uint colour, MazeObstacle? large = null)
    {
        var texture = Texture.FromDrawing(width: 96, height: 96, canvas =>
        {
            using var paint = CreateFill(colour);
            DrawPebble(34, 40, radius: 9);
            DrawPebble(58, 52, radius: 12);
            DrawPebble(44, 64, radius: 6);

            void DrawPebble(float x, float y, float radius) => canvas.DrawOval(x, y, radius, radius * .7f, paint);
        });
        return new(texture, Sound: "pop") { IsFlat = true, Large = large };
    }

    static MazeObstacle CreateFlowers(uint petalColour, MazeObstacle? large = null)
    {
        var texture = Texture.FromDrawing(width: 96, height: 96, canvas =>
        {
            DrawFlower(canvas, 36, 40, petalColour);
            DrawFlower(canvas, 60, 58, petalColour);
        });
        return new(texture, Sound: "leaves_rustle") { IsFlat = true, Large = large };
    }

    static void DrawFlower(SKCanvas canvas, float x, float y, uint petalColour)
    {
        using var paint = CreateFill(petalColour);
        foreach (var direction in Angle.Directions(5)) canvas.DrawCircle(x + direction.X * 8, y + direction.Y * 8, radius: 6, paint);
        paint.Color = new(0xFFF0A23C);
        canvas.DrawCircle(x, y, radius: 5, paint);
    }

    static void AddGoalPillar(MeshBuilder mesh, float x)
    {
        const float BlockHeight = .62f;
        for (int i = 0; i < 5; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk)
                .AddStandingBox(x, i * BlockHeight, 0, new(.5f, BlockHeight, .5f), edgeRadius: .1f);
        }
    }

    static void AddGoalBanner(MeshBuilder mesh)
    {
        const int Columns = 8;
        const int Rows = 3;
        mesh.SetPaint(Palette.Night).AddBox(0, 3.6f, 0, new(3.8f, 1.3f, .4f), edgeRadius: .14f);
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < Columns * Rows; i++)
        {
            int column = i % Columns;
            int row = i / Columns;
            if ((column + row) % 2 != 0) continue;
            mesh.AddBox((column - 3.5f) * .44f, 3.2f + row * .4f, -.2f, new(.44f, .4f, .1f), edgeRadius: .01f, steps: 1);
        }
    }

    /// <summary>Draws a parking bay with a chequered line on which the car stands.</summary>
    static void DrawParkingBay(SKCanvas canvas, float left, uint ground, uint border)
    {
        const int Columns = 11;
        const int Rows = 2;
        const int SquareSize = 26;
        using var paint = CreateFill(border);
        var bay = SKRect.Create(left, 14, width: 360, height: 428);
        canvas.DrawRoundRect(bay, 56, 56, paint);
        bay.Inflate(-14, -14);
        paint.Color = new(ground);
        canvas.DrawRoundRect(bay, 44, 44, paint);
        for (int i = 0; i < Columns * Rows; i++)
        {
            int column = i % Columns;
            int row = i / Columns;
            paint.Color = (column + row) % 2 == 0 ? new(NightBlue) : new(White);
            canvas.DrawRect(SKRect.Create(bay.Left + 23 + column * SquareSize, 344 + row * SquareSize, SquareSize, SquareSize), paint);
        }
    }
}
