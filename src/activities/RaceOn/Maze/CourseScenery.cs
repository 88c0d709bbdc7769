using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Themes of the three maze courses, each with its own obstacles, seen from above.</summary>
static class CourseScenery
{
    const uint DesertBrown = 0xFFC98F4E;
    const uint BeachOrange = 0xFFE8A56A;
    const uint ForestBlue = 0xFF9CC0EA;
    const uint IceBlue = 0xFF8FB4E4;
    const uint Cream = 0xFFFFF4DC;
    const uint Pink = 0xFFFFB8CC;
    const uint Yellow = 0xFFFFE08A;

    public static MazeTheme[] Sand => field ??=
    [
        new("Desert", CreatePebbles(DesertBrown),
            (Percent: 16, CreateSmall(Toy.Cactus(), sound: "boing")),
            (Percent: 9, CreateSmall(Toy.BallCactus(), sound: "boing")),
            (Percent: 9, CreateSmall(Toy.Boulder(new(0xD98A4E)), sound: "stone_knock")),
            (Percent: 14, CreatePebbles(DesertBrown, CreateLarge(Toy.Mesa(), sound: "stone_knock")))),
        new("Beach", CreatePebbles(BeachOrange),
            (Percent: 12, CreateSmall(Toy.Palm(), sound: "leaves_rustle")),
            (Percent: 9, CreateSmall(Toy.SandCastle(), sound: "pop")),
            (Percent: 8, CreateSmall(Toy.Parasol(), sound: "boing")),
            (Percent: 14, CreatePebbles(BeachOrange, CreateLarge(Toy.BeachHut(), sound: "wood_knock")))),
    ];

    public static MazeTheme[] Snow => field ??=
    [
        new("Forest in winter", CreatePebbles(ForestBlue),
            (Percent: 18, CreateSmall(Toy.SnowFir(), sound: "leaves_rustle")),
            (Percent: 9, CreateSmall(Toy.Snowman(), sound: "vo_character_laugh")),
            (Percent: 14, CreatePebbles(ForestBlue, CreateLarge(Toy.Cabin(), sound: "wood_knock")))),
        new("Far north", CreatePebbles(IceBlue),
            (Percent: 10, CreateSmall(Toy.SnowFir(rings: 3), sound: "leaves_rustle")),
            (Percent: 16, CreateSmall(Toy.Animal("penguin"), sound: "penguin", yaw: 172)),
            (Percent: 14, CreatePebbles(IceBlue, CreateLarge(Toy.Igloo(), sound: "snow")))),
    ];

    public static MazeTheme[] Lawn => field ??=
    [
        new("Garden", CreateFlowers(Cream),
            (Percent: 14, CreateSmall(Toy.Tree(), sound: "leaves_rustle")),
            (Percent: 8, CreateSmall(Toy.AppleTree(), sound: "leaves_rustle")),
            (Percent: 8, CreateSmall(Toy.Hive(), sound: "bee")),
            (Percent: 14, CreateFlowers(Pink, CreateLarge(Toy.House(), sound: "wood_knock")))),
        new("Paddock", CreateFlowers(Yellow),
            (Percent: 12, CreateSmall(Toy.Bush(), sound: "leaves_rustle")),
            (Percent: 10, CreateSmall(TyreStack.Create(3, Palette.Poppy), SFX.rcrs_boing)),
            (Percent: 8, CreateSmall(Toy.Animal("sheep"), sound: "sheep", yaw: 150)),
            (Percent: 14, CreateFlowers(Yellow, CreateLarge(Toy.Tent(), sound: "cloth_flap")))),
    ];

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
}
