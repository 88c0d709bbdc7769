using Mobbi.UI;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>
/// Parallax landscape behind the title page and the main menu, with layers of sky, clouds and hills, by day and by night.
/// </summary>
static class Land
{
    // Unscaled width of a layer, in units.
    const float StripLength = 24;

    static readonly RgbaColour dayTop = new Colour(0x5DB7EE);
    static readonly RgbaColour dayLow = new Colour(0xFFF3D6);
    static readonly RgbaColour nightTop = new Colour(0x262F66);
    static readonly RgbaColour nightLow = new Colour(0x7B6AB0);

    static readonly Texture day = DrawSky(dayTop, dayLow, stars: 0);
    static readonly Texture night = DrawSky(nightTop, nightLow, stars: 70);

    // Layers of the landscape. Depth is the distance behind the carousel, and Foot the height of the lower edge. Layers with a negative
    // speed move in the direction of a drag.
    static readonly (string Name, float Depth, float Foot, float Size, float Speed)[] strips =
    [
        ("Clouds", 36, -1.2f, 1.75f, -.5f), ("Far hills", 30, -10.4f, 2.1f, -.7f), ("Hills", 22, -8.3f, 1.75f, -1.3f),
        ("Meadow", 14, -6.1f, 1.35f, -2.6f),
    ];

    public static MainMenuBackgroundElementsDefault AddLand(this Scene scene, Camera camera)
    {
        var land = scene.Add<MainMenuBackgroundElementsDefault>(name: "Land");
        land.mainCamera = camera;
        land.skyColors = new() { topColorDay = dayTop, bottomColorDay = dayLow, topColorNight = nightTop, bottomColorNight = nightLow };
        land.layers = [AddLayer(scene, land, "Sky", 44, -6, new(120, 20), 0, 1, day, night)];
        for (int i = 0; i < strips.Length; i++)
        {
            var (name, depth, foot, size, speed) = strips[i];
            Texture byDay = Assets.Get<Texture>($"Pictures/Land/{name} day")!;
            Texture byNight = Assets.Get<Texture>($"Pictures/Land/{name} night")!;
            land.layers.Add(AddLayer(scene, land, name, depth, foot,
                new Vector2(StripLength, StripLength * byDay.Height / byDay.Width) * size, speed, 3, byDay, byNight));
        }
        land.Object.Add<NightMode>(nightMode => nightMode.Land = land);
        return land;
    }

    static MainMenuSceneryLayer AddLayer(Scene scene, Component land, string name, float depth, float foot, Vector2 size, float speed,
        int tiles, Texture byDay, Texture byNight)
    {
        var layer = scene.Add(name, new(0, foot, depth), parent: land.Transform).Add<MainMenuSceneryLayer>();
        layer.speed = speed;
        for (int i = 0; i < tiles; i++)
        {
            var tile = scene.Add($"{name} {i + 1}", new((i - tiles / 2) * size.X, 0, 0), parent: layer.Transform);
            var sprite = tile.Add<SpriteRenderer>();
            sprite.Texture = byDay;
            sprite.Size = size;
            sprite.Pivot = new(.5f, 0);
            sprite.SortingOrder = -(int)depth;
            layer.parallaxingElements.Add(tile.Add<MainMenuSceneryLayerElement>(element =>
            {
                element.backgroundSpriteRenderer = sprite;
                element.dayTime = byDay;
                element.nightTime = byNight;
            }));
        }
        return layer;
    }

    static Texture DrawSky(RgbaColour top, RgbaColour bottom, int stars) => Texture.FromDrawing(1024, 256, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        SKColor[] gradient = [ToSkia(top), ToSkia(RgbaColour.Lerp(top, bottom, .35f)), ToSkia(bottom)];
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 256), gradient, SKShaderTileMode.Clamp);
        canvas.DrawPaint(paint);
        paint.Shader = null;
        var random = new Random(3);
        for (int i = 0; i < stars; i++)
        {
            paint.Color = new(255, 246, 214, (byte)random.Next(120, 255));
            canvas.DrawCircle(random.Next(1024), random.Next(150), .5f + random.NextSingle(), paint);
        }

        static SKColor ToSkia(RgbaColour tint) => new((byte)(tint.Red * 255), (byte)(tint.Green * 255), (byte)(tint.Blue * 255));
    });
}
