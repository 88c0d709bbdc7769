using Mobbi.UI;
using SkiaSharp;

namespace Toybox.Game;

/// <summary>
/// Parallax landscape behind the title screen and the main menu, with day and night versions of its sky, clouds and hills.
/// </summary>
static class Land
{
    // Unscaled width of a landscape layer, in units.
    const float StripLength = 24;

    static readonly RgbaColour dayTop = new Colour(0x5DB7EE);
    static readonly RgbaColour dayBottom = new Colour(0xFFF3D6);
    static readonly RgbaColour nightTop = new Colour(0x262F66);
    static readonly RgbaColour nightBottom = new Colour(0x7B6AB0);

    static readonly LayerTextures skyTextures =
        new(Day: DrawSky(dayTop, dayBottom, starCount: 0), Night: DrawSky(nightTop, nightBottom, starCount: 70));

    /// <summary>Layers of the parallax landscape, from back to front.</summary>
    static readonly LayerStyle[] styles =
    [
        new("Clouds", Depth: 36, Bottom: -1.2f, Scale: 1.75f, Speed: -.5f),
        new("Far hills", Depth: 30, Bottom: -10.4f, Scale: 2.1f, Speed: -.7f),
        new("Hills", Depth: 22, Bottom: -8.3f, Scale: 1.75f, Speed: -1.3f),
        new("Meadow", Depth: 14, Bottom: -6.1f, Scale: 1.35f, Speed: -2.6f),
    ];

    /// <summary>Settings of a parallax layer.</summary>
    /// <param name="Depth">Distance behind the carousel, in units.</param>
    /// <param name="Bottom">Height of the layer's lower edge, in units.</param>
    /// <param name="Speed">Scroll speed. Layers with a negative speed follow the direction of a drag.</param>
    readonly record struct LayerStyle(string Name, float Depth, float Bottom, float Scale, float Speed);

    /// <summary>Day and night textures of a parallax layer.</summary>
    readonly record struct LayerTextures(Texture Day, Texture Night);

    /// <summary>Adds the main camera, facing the menu's landscape.</summary>
    /// <param name="height">Height of the camera, in units.</param>
    public static Camera AddLandCamera(this Scene scene, float height)
    {
        var camera = scene.Add<Camera>(new(0, height, -9), name: "Camera");
        camera.IsMain = true;
        camera.FieldOfView = 26.5f;
        camera.FocusRange = new(0, 400);
        return camera;
    }

    public static MainMenuBackgroundElementsDefault AddLand(this Scene scene, Camera camera)
    {
        var land = scene.Add<MainMenuBackgroundElementsDefault>(name: "Land");
        land.mainCamera = camera;
        land.skyColors = new()
        {
            topColorDay = dayTop,
            bottomColorDay = dayBottom,
            topColorNight = nightTop,
            bottomColorNight = nightBottom,
        };
        var sky = new LayerStyle("Sky", Depth: 44, Bottom: -6, Scale: 1, Speed: 0);
        land.layers = [AddLayer(scene, land, sky, skyTextures, tileSize: new(120, 20), tileCount: 1)];
        foreach (var style in styles)
        {
            var textures = LoadTextures(style.Name);
            var tileSize = new Vector2(StripLength, StripLength * textures.Day.Height / textures.Day.Width) * style.Scale;
            land.layers.Add(AddLayer(scene, land, style, textures, tileSize, tileCount: 3));
        }
        land.Object.Add<NightMode>(nightMode => nightMode.Land = land);
        return land;
    }

    static LayerTextures LoadTextures(string layer) => new(
        Day: Assets.Get<Texture>($"Pictures/Land/{layer} day")!,
        Night: Assets.Get<Texture>($"Pictures/Land/{layer} night")!);

    /// <summary>Adds a parallax layer made of identical tiles side by side.</summary>
    static MainMenuSceneryLayer AddLayer(Scene scene, Component land, LayerStyle style, LayerTextures textures,
        Vector2 tileSize, int tileCount)
    {
        var layer = scene.Add(style.Name, new(0, style.Bottom, style.Depth), parent: land.Transform).Add<MainMenuSceneryLayer>();
        layer.speed = style.Speed;
        for (int i = 0; i < tileCount; i++)
        {
            float x = (i - tileCount / 2) * tileSize.X;
            var tile = scene.Add($"{style.Name} {i + 1}", new(x, 0, 0), parent: layer.Transform);
            layer.parallaxingElements.Add(AddSprite(tile, textures, tileSize, sortingOrder: -(int)style.Depth));
        }
        return layer;
    }

    static MainMenuSceneryLayerElement AddSprite(SceneObject tile, LayerTextures textures, Vector2 size, int sortingOrder)
    {
        var sprite = tile.Add<SpriteRenderer>();
        sprite.Texture = textures.Day;
        sprite.Size = size;
        sprite.Pivot = new(.5f, 0);
        sprite.SortingOrder = sortingOrder;
        return tile.Add<MainMenuSceneryLayerElement>(element =>
        {
            element.backgroundSpriteRenderer = sprite;
            element.dayTime = textures.Day;
            element.nightTime = textures.Night;
        });
    }

    static Texture DrawSky(RgbaColour top, RgbaColour bottom, int starCount) => Texture.FromDrawing(width: 1024, height: 256, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        SKColor[] gradient = [ToSkia(top), ToSkia(RgbaColour.Lerp(top, bottom, .35f)), ToSkia(bottom)];
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 256), gradient, SKShaderTileMode.Clamp);
        canvas.DrawPaint(paint);
        paint.Shader = null;
        var random = new Random(3);
        for (int i = 0; i < starCount; i++)
        {
            paint.Color = new(255, 246, 214, (byte)random.Next(120, 255));
            canvas.DrawCircle(random.Next(1024), random.Next(150), .5f + random.NextSingle(), paint);
        }

        static SKColor ToSkia(RgbaColour tint) => new((byte)(tint.Red * 255), (byte)(tint.Green * 255), (byte)(tint.Blue * 255));
    });
}
