using SkiaSharp;

namespace Mobbi.PlayHouse;

/// <summary>Soap foam textures for the sink, the bathtub and the hand-washing game.</summary>
static class FoamArt
{
    public static readonly Texture[] Heaps = [CreateHeap(seed: 1, 128, 7), CreateHeap(seed: 2, 128, 6), CreateHeap(seed: 3, 128, 8)];

    /// <summary>Creates a texture of a cluster of soap bubbles.</summary>
    /// <param name="pixels">Width and height of the texture, in pixels.</param>
    /// <param name="count">Number of bubbles.</param>
    public static Texture CreateHeap(int seed, int pixels, int count) => Texture.FromDrawing(pixels, pixels, canvas =>
    {
        const float GoldenAngle = 137.5f;
        var random = new Random(seed);
        canvas.Scale(pixels);
        for (int i = count - 1; i >= 0; i--)
        {
            float radius = (.42f + .25f * random.NextSingle()) / MathF.Sqrt(count);
            float distance = MathF.Sqrt(i / (float)count) * (.49f - radius);
            var centre = new Vector2(.5f) + Angle.Direction(i * GoldenAngle + seed * 50) * distance;
            DrawBubble(canvas, centre, radius);
        }
    });

    static void DrawBubble(SKCanvas canvas, Vector2 centre, float radius)
    {
        SKPoint highlight = new(centre.X - .3f * radius, centre.Y - .35f * radius);
        SKColor[] colours = [SKColors.White, new(0xFFF8FCFF), new(0xFFB8DCF2)];
        using var shading = SKShader.CreateRadialGradient(highlight, 1.45f * radius, colours, [0, .55f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shading };
        canvas.DrawCircle(centre.X, centre.Y, radius, paint);
    }
}
