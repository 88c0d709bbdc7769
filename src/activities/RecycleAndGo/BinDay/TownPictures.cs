using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.RecycleAndGo;

/// <summary>Textures for the bin truck maze: vehicles, bins and the selection screen.</summary>
static class TownPictures
{
    public static MazeVehicleSprites TruckShadows { get; } = new(MazeShadow.CreateTexture(centreY: 65, width: 25, height: 7),
        MazeShadow.CreateTexture(centreY: 62, width: 15, height: 12),
        MazeShadow.CreateTexture(centreY: 62, width: 15, height: 12));

    /// <summary>Arrow pointing right, for the maze's buttons.</summary>
    public static Texture Arrow { get; } = Texture.FromDrawing(width: 256, height: 256, static canvas =>
    {
        canvas.Scale(2.56f);
        using var arrow = SKPath.ParseSvgPathData("M18 40H50V22L84 50L50 78V60H18z");
        using var fill = new SKPaint { IsAntialias = true, Color = new(0xFFFFFAEE) };
        using var outline = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 12, StrokeJoin = SKStrokeJoin.Round, Color = new(0xFFEC8812),
        };
        canvas.DrawPath(arrow, outline);
        canvas.DrawPath(arrow, fill);
    });

    /// <summary>Background of the selection screen: a yard with a parking space in the colour of each bin truck.</summary>
    public static Texture SelectionPanel { get; } = Texture.FromDrawing(width: 1128, height: 456, static canvas =>
    {
        const int SpacePitch = 354, SpaceWidth = 340, SpaceHeight = 376;
        using var paint = new SKPaint { IsAntialias = true };
        DrawPanel(new(6, 6, 1122, 450), 0xFFC98F78, cornerRadius: 64);
        DrawPanel(new(18, 16, 1110, 438), 0xFFFBF4EA, cornerRadius: 54);
        // The spaces are darker than the white cabs of the trucks.
        (uint Border, uint Ground)[] colours = [(0xFF7FA9E2, 0xFFBCD3F2), (0xFF9CCFAE, 0xFFC6E4D0), (0xFFFFD765, 0xFFFFE9A8)];
        foreach (var (i, (border, ground)) in colours.Index())
        {
            DrawPanel(SKRect.Create(40 + i * SpacePitch, 40, SpaceWidth, SpaceHeight), border, cornerRadius: 36);
            DrawPanel(SKRect.Create(54 + i * SpacePitch, 54, SpaceWidth - 28, SpaceHeight - 28), ground, cornerRadius: 26);
        }

        void DrawPanel(SKRect area, uint colour, float cornerRadius)
        {
            paint.Color = new(colour);
            canvas.DrawRoundRect(area, cornerRadius, cornerRadius, paint);
        }
    });

    /// <summary>Creates the sprites of a bin truck with its driver.</summary>
    public static MazeVehicleSprites CreateTruckSprites(Colour colour) =>
        MazeVehicleSprites.FromPortrait(new(Toy.RubbishLorry(colour, Palette.Milk.Mix(colour, .15f)))
        {
            Width = 512,
            Margin = .05f,
            Customise = AddDriver,
        });

    static void AddDriver(SceneObject truck)
    {
        var seat = truck.GetAllInChildren<SocketMarker>(includeInactive: true).First(static socket => socket.Kind == SocketKind.Seat);
        var pose = new Pose();
        SeatedClips.Steering.Apply(pose, 0);
        var driver = truck.Scene.Add(Toy.RoundPerson(Characters.Worker), scale: .85f, parent: seat.Transform);
        driver.Require<RiggedModelRenderer>().ApplyPose(pose);
    }

    /// <summary>Creates a texture of a full bin with an open lid.</summary>
    public static Texture CreateBin(Colour colour) =>
        new Portrait(Toy.RecyclingBin(colour)) { Width = 384, Yaw = 12, Pitch = 24 }.CreateTexture();
}
