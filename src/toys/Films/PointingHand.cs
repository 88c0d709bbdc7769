using SkiaSharp;

namespace Toybox.Toys.Films;

/// <summary>
/// Prefab of a gloved pointing hand that shows the player where to tap or drag. The pivot is at the tip of the index finger.
/// </summary>
public sealed class PointingHand : IPrefab
{
    const int PictureSize = 320;

    static readonly SKPoint fingertip = new(138, 22);

    /// <summary>Thick line with round caps, used to draw a finger or the palm. Lengths are in pixels.</summary>
    readonly record struct Stroke(SKPoint Start, SKPoint End, float Width);

    static readonly Stroke indexFinger = new(new(138, 42), new(138, 200), Width: 50);
    static readonly Stroke middleFinger = new(new(178, 130), new(178, 200), Width: 46);
    static readonly Stroke ringFinger = new(new(214, 140), new(214, 204), Width: 42);
    static readonly Stroke littleFinger = new(new(246, 156), new(244, 206), Width: 36);
    static readonly Stroke thumb = new(new(92, 158), new(128, 214), Width: 40);
    static readonly Stroke palm = new(new(158, 214), new(216, 214), Width: 84);
    static readonly Stroke[] handStrokes = [indexFinger, middleFinger, ringFinger, littleFinger, thumb, palm];

    static readonly Texture glove = Texture.FromDrawing(PictureSize, PictureSize, static canvas =>
    {
        DrawHand(canvas, new(0xFF25305C), outlineWidth: 12, offsetY: 5);
        DrawHand(canvas, new(0xFFFFFAEE), outlineWidth: 0, offsetY: 0);
        DrawFingerCreases(canvas);
        DrawCuff(canvas);
    });

    static SKPaint CreateRoundStroke(SKColor colour, float width) =>
        new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, Color = colour, StrokeWidth = width };

    static void DrawHand(SKCanvas canvas, SKColor colour, float outlineWidth, float offsetY)
    {
        foreach (var (start, end, width) in handStrokes)
        {
            using var stroke = CreateRoundStroke(colour, width + outlineWidth);
            canvas.DrawLine(start.X, start.Y + offsetY, end.X, end.Y + offsetY, stroke);
        }
    }

    /// <summary>Draws the creases between the bent fingers.</summary>
    static void DrawFingerCreases(SKCanvas canvas)
    {
        using var crease = CreateRoundStroke(new(0x3025305C), width: 6);
        canvas.DrawLine(178, 152, 178, 178, crease);
        canvas.DrawLine(216, 160, 216, 184, crease);
    }

    static void DrawCuff(SKCanvas canvas)
    {
        using var cuff = CreateRoundStroke(new(0xFFD4382F), width: 40);
        canvas.DrawLine(142, 280, 222, 280, cuff);
    }

    public string Name => "Hand";

    public void Build(SceneObject sceneObject) => sceneObject.Add<SpriteRenderer>(hand =>
    {
        hand.Texture = glove;
        hand.Size = new(3.2f, 3.2f);
        hand.Pivot = new(fingertip.X / PictureSize, 1 - fingertip.Y / PictureSize);
        hand.FacesCamera = true;
    });
}
