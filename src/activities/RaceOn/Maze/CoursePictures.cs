using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.RacingCars;

/// <summary>Textures shared by all courses of the racing maze: the goal, the shadows and the selection screen.</summary>
static class CoursePictures
{
    const uint White = 0xFFFFFAEE;
    const uint NightBlue = 0xFF25305C;

    /// <summary>Goal of the maze: a chequered arch with a star.</summary>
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

    /// <summary>Background of the selection screen, with three parking bays. Each bay shows the ground of its course.</summary>
    public static Texture SelectionScreenBackground { get; } = Texture.FromDrawing(width: 1128, height: 456, static canvas =>
    {
        DrawParkingBay(canvas, left: 12, ground: 0xFFF0C88C, border: 0xFFC98B4A);
        DrawParkingBay(canvas, left: 384, ground: 0xFFEAF4FF, border: 0xFFA4C4E6);
        DrawParkingBay(canvas, left: 756, ground: 0xFF8CCB6B, border: 0xFF4E8F45);
    });

    /// <summary>Shadow texture for objects in the maze.</summary>
    public static Texture Shadow { get; } = MazeShadow.CreateTexture(74, width: 45, height: 20);

    /// <summary>Shadow textures for the cars in the maze, one for each view of a car.</summary>
    public static MazeVehicleSprites CarShadow { get; } = new(MazeShadow.CreateTexture(65, width: 24, height: 6.5f),
        MazeShadow.CreateTexture(62, width: 14, height: 11), MazeShadow.CreateTexture(62, width: 14, height: 11));

    /// <summary>Yellow arrow pointing right.</summary>
    public static Texture Arrow { get; } = Texture.FromDrawing(width: 256, height: 256, static canvas =>
    {
        canvas.Scale(2.56f);
        using var arrow = SKPath.ParseSvgPathData("M20 20L52 50L20 80L36 80L68 50L36 20zM48 20L80 50L48 80L62 80L94 50L62 20z");
        using var fill = new SKPaint { IsAntialias = true, Color = new(0xFFFFD23E) };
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
        const float SquareWidth = .44f, SquareHeight = .4f;
        mesh.SetPaint(Palette.Night).AddBox(0, 3.6f, 0, new(3.8f, 1.3f, .4f), edgeRadius: .14f);
        mesh.SetPaint(Palette.Milk);
        foreach (var (column, row, isEven) in Chequers.GetSquares(Columns, rowCount: 3))
        {
            if (!isEven) continue;
            mesh.AddBox((column - (Columns - 1) / 2f) * SquareWidth, 3.2f + row * SquareHeight, -.2f,
                new(SquareWidth, SquareHeight, .1f), edgeRadius: .01f, steps: 1);
        }
    }

    /// <summary>Draws a parking bay with a chequered line for the car to stand on.</summary>
    static void DrawParkingBay(SKCanvas canvas, float left, uint ground, uint border)
    {
        const int SquareSize = 26;
        using var paint = new SKPaint { IsAntialias = true, Color = new(border) };
        var bay = SKRect.Create(left, 14, width: 360, height: 428);
        canvas.DrawRoundRect(bay, 56, 56, paint);
        bay.Inflate(-14, -14);
        paint.Color = new(ground);
        canvas.DrawRoundRect(bay, 44, 44, paint);
        foreach (var (column, row, isEven) in Chequers.GetSquares(columnCount: 11, rowCount: 2))
        {
            paint.Color = new(isEven ? NightBlue : White);
            canvas.DrawRect(SKRect.Create(bay.Left + 23 + column * SquareSize, 344 + row * SquareSize, SquareSize, SquareSize), paint);
        }
    }
}
