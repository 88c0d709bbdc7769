using SkiaSharp;

namespace Toybox.Toys.Thoughts;

/// <summary>
/// Textures for thought and speech bubbles. The bubbles are cream-coloured, with a blue outline and soft shading at the bottom.
/// </summary>
public static class BubbleArt
{
    /// <summary>Height-to-width ratio of thought and speech bubbles.</summary>
    public const float AspectRatio = .84f;

    /// <summary>Maximum size of the picture in a thought or speech bubble, relative to the width of the bubble.</summary>
    public const float PictureFraction = .62f;

    const uint RimColour = 0xFF5AA6DC;
    const uint ShadeColour = 0xFFD9ECF8;
    const uint FillColour = 0xFFFFFDF7;

    public static Texture Cloud { get; } = Draw(width: 768, AspectRatio, rim: .028f, path =>
    {
        float[] puffRadii = [.3f, .27f, .29f];
        path.AddOval(new(-.74f, -.58f, .74f, .58f));
        for (int i = 0; i < 9; i++)
        {
            var direction = Angle.Direction(i * 40 + 12);
            path.AddCircle(direction.X * .64f, direction.Y * .48f, puffRadii[i % 3]);
        }
    });

    public static Texture Puff { get; } = Draw(width: 128, 1, rim: .11f, path => path.AddCircle(0, 0, radius: .84f));

    /// <summary>Texture of a speech bubble. Its tail points to the lower left.</summary>
    public static Texture Speech { get; } = Draw(width: 768, AspectRatio, rim: .028f, path =>
    {
        path.AddRoundRect(new SKRect(-.86f, -.78f, .86f, .56f), .5f, .5f);
        path.MoveTo(-.05f, .5f);
        path.QuadTo(-.28f, .79f, -.62f, .79f);
        path.QuadTo(-.44f, .68f, -.44f, .4f);
        path.Close();
    });

    /// <summary>
    /// Particle effect for a thought or speech bubble that bursts into small clouds. At scale 1, it fits a bubble that is three units wide.
    /// </summary>
    public static ParticleEffect Burst { get; } = new("Burst", system =>
    {
        system.Texture = Puff;
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Rate = 0;
        system.Duration = .1f;
        system.Bursts.Add(new(0, 18));
        system.Shape = EmissionShape.Sphere(radius: .8f, isHollow: true);
        system.Speed = (2, 4.5f);
        system.Drag = 4;
        system.Size = (.4f, .95f);
        system.Lifetime = (.35f, .6f);
        system.SizeOverLife = KeyframeCurve.Linear((0, 1), (.3f, 1.05f), (1, 0));
        system.SortingOrder = PictureBubble.SortingOrder;
    });

    /// <summary>Draws the texture of a thought or speech bubble.</summary>
    /// <param name="rim">Width of the blue outline, relative to half the width of the texture.</param>
    /// <param name="addOutline">Adds the shape of the bubble to a path. The x coordinates range from -1 to 1, and y points down.</param>
    static Texture Draw(int width, float aspectRatio, float rim, Action<SKPathBuilder> addOutline) =>
        Texture.FromDrawing(width, (int)(width * aspectRatio), canvas =>
    {
        const float ShadeHeight = .035f;
        canvas.Translate(width / 2f, width * aspectRatio / 2);
        canvas.Scale(width / 2f);
        using var builder = new SKPathBuilder();
        addOutline(builder);
        using var path = builder.Detach();
        using var rimPaint = new SKPaint
        {
            IsAntialias = true,
            Color = new(RimColour),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 2 * rim,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using var shadePaint = new SKPaint { IsAntialias = true, Color = new(ShadeColour) };
        using var fillPaint = new SKPaint { IsAntialias = true, Color = new(FillColour) };
        canvas.DrawPath(path, rimPaint);
        canvas.DrawPath(path, shadePaint);
        canvas.ClipPath(path, antialias: true);
        canvas.Translate(-rim, -ShadeHeight - rim);
        canvas.DrawPath(path, fillPaint);
    });
}
