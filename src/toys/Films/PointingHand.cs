using SkiaSharp;

namespace Toybox.Toys.Films;

/// <summary>Prefab of a gloved hand that shows the player where to tap or drag. Its pivot is the tip of the index finger.</summary>
public sealed class PointingHand : IPrefab
{
    static readonly Texture glove = Texture.FromDrawing(320, 320, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        Draw(0xFF25305C, 12, 5);
        Draw(0xFFFFFAEE, 0, 0);
        // Draw lines between the bent fingers.
        paint.Color = new(0x3025305C);
        paint.StrokeWidth = 6;
        canvas.DrawLine(178, 152, 178, 178, paint);
        canvas.DrawLine(216, 160, 216, 184, paint);
        paint.Color = new(0xFFD4382F);
        paint.StrokeWidth = 40;
        canvas.DrawLine(142, 280, 222, 280, paint);

        void Draw(uint colour, float outline, float offsetY)
        {
            paint.Color = new(colour);
            Line(138, 42, 138, 200, 50);
            Line(178, 130, 178, 200, 46);
            Line(214, 140, 214, 204, 42);
            Line(246, 156, 244, 206, 36);
            Line(92, 158, 128, 214, 40);
            Line(158, 214, 216, 214, 84);

            void Line(float x, float y, float endX, float endY, float width)
            {
                paint.StrokeWidth = width + outline;
                canvas.DrawLine(x, y + offsetY, endX, endY + offsetY, paint);
            }
        }
    });

    public string Name => "Hand";

    public void Build(SceneObject sceneObject) => sceneObject.Add<SpriteRenderer>(hand =>
    {
        hand.Texture = glove;
        hand.Size = new(3.2f, 3.2f);
        hand.Pivot = new(138 / 320f, 1 - 22 / 320f);
        hand.FacesCamera = true;
    });
}
