using SkiaSharp;

namespace Toybox.Toys.Effects;

/// <summary>Firework particle effect, and white textures for tinting.</summary>
public static class FireworkEffects
{
    public static IReadOnlyList<RgbaColour> Colours { get; } =
    [
        new Colour(0xFF4F5E), Palette.Honey, new Colour(0xFF9A1F), new Colour(0xFF6FC0),
        new Colour(0x9B6BFF), new Colour(0x2F9BFF), new Colour(0x5FD957),
    ];

    public static Texture Star { get; } = DrawStar(5, notch: .5f);

    public static Texture Twinkle { get; } = DrawStar(4, notch: .3f);

    public static Texture Flower { get; } = DrawStar(8, notch: .58f);

    /// <summary>
    /// Firework explosion with stars of all colours, about six units wide. Plays as soon as it is added, then removes itself.
    /// </summary>
    public static ParticleEffect Firework { get; } = new("Firework", system =>
    {
        ConfigureShell(system, Star, count: 64, speed: (8.6f, 9), size: (.45f, .7f));
        system.StartColourChoices = Colours;
        system.DestroysObject = true;
        system.Object.AddChild("Heart").Add<ParticleSystem>(heart =>
        {
            ConfigureShell(heart, Twinkle, count: 26, speed: (2.5f, 4.5f), size: (.55f, .9f));
            heart.StartColourChoices = [Palette.Honey, RgbaColour.White];
            heart.Lifetime = (.6f, 1);
        });
        system.Object.AddChild("Flash").Add<ParticleSystem>(flash =>
        {
            ConfigureShell(flash, ParticleArt.Glow, count: 1, speed: 0, size: 6);
            flash.StartColourChoices = [new Colour(0xFFF4C0)];
            flash.Lifetime = .3f;
            flash.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.3f, 1), (1, 0));
        });
    });

    static void ConfigureShell(ParticleSystem system, Texture texture, int count, FloatRange speed, FloatRange size)
    {
        system.Texture = texture;
        system.SimulatesInWorld = false;
        system.Loops = false;
        system.Rate = 0;
        system.Duration = .1f;
        system.Bursts.Add(new(0, count));
        system.Shape = EmissionShape.Sphere(radius: .1f, isHollow: true);
        system.Speed = speed;
        system.Size = size;
        system.Drag = 3;
        system.Gravity = 1.6f;
        system.Lifetime = (1.1f, 1.5f);
        system.StartRotation = (0, 360);
        system.RotationSpeed = (-200, 200);
        system.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.12f, 1.15f), (.6f, .85f), (.7f, .4f), (.8f, .7f), (1, 0));
    }

    /// <summary>Draws a star with rounded tips.</summary>
    /// <param name="notch">Inner radius of the star, as a fraction of its outer radius.</param>
    static Texture DrawStar(int tipCount, float notch) => Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        canvas.Translate(64, 64);
        canvas.Scale(54);
        using var path = CreateStarPath(tipCount, notch);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = new(0xFFD8D8D8),
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = .26f,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, paint);
        canvas.Scale(.84f);
        paint.Color = SKColors.White;
        canvas.DrawPath(path, paint);
    });

    static SKPath CreateStarPath(int tipCount, float notch)
    {
        var corners = Angle.Directions(2 * tipCount, startAngle: -90).Select((direction, i) => i % 2 == 0 ? direction : direction * notch);
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. corners.Select(corner => new SKPoint(corner.X, corner.Y))]);
        return builder.Detach();
    }
}
