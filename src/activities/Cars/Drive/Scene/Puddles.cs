using SkiaSharp;
using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Extension method that adds puddles to the road.</summary>
static class Puddles
{
    static readonly Texture[] shapes = [.. new[] { 5, 11, 17 }.Select(DrawPuddle)];

    /// <summary>Adds a puddle that splashes when the car drives through it.</summary>
    public static SceneObject AddPuddle(this Scene scene, Vector3 position, DB_MudSplatter mud)
    {
        var puddle = scene.Add<DB_MudPuddle>(position);
        puddle.mudSplatter = mud;
        puddle.mudSprites = shapes;
        puddle.mudPuddleSprite = puddle.Object.AddChild("Mud", angles: new(90, 0, 0)).Add<SpriteRenderer>();
        puddle.mudPuddleSprite.Size = new(2.6f, 1.5f);
        puddle.Add<BoxCollider>(static trigger =>
        {
            trigger.Size = new(.8f, 1, 1);
            trigger.IsTrigger = true;
        });
        return puddle.Object;
    }

    /// <summary>Draws a puddle with a random outline: an oval with smaller ovals around it, and a lighter area inside.</summary>
    static Texture DrawPuddle(int seed) => Texture.FromDrawing(width: 256, height: 144, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        DrawArea(ScreenSplat.MudColor, inset: 0);
        DrawArea(ScreenSplat.MudColor.Mix(Palette.Straw, .3f), inset: 9);

        // Draws an area of the puddle: the outer area or the lighter one inside. The seed is always the same, so that both areas have the
        // same outline.
        void DrawArea(Colour colour, float inset)
        {
            const int Bumps = 9;
            var random = new Random(seed);
            paint.Color = new(colour.Red, colour.Green, colour.Blue);
            canvas.DrawOval(128, 72, 86 - inset, 44 - inset, paint);
            for (int i = 0; i < Bumps; i++)
            {
                float angle = (i + random.NextSingle() * .6f) * MathF.Tau / Bumps;
                float size = 18 + 16 * random.NextSingle();
                canvas.DrawOval(128 + 82 * MathF.Cos(angle), 72 + 38 * MathF.Sin(angle), size - inset, size * .7f - inset, paint);
            }
        }
    });
}
