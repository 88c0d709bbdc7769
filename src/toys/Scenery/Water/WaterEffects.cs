using Mobbi.VyxWater;
using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>Prefabs of ripples on water, and of a cross-section of the sea.</summary>
public static class WaterEffects
{
    /// <summary>
    /// Creates a prefab of ripples: rings that spread across the water. Start them with <see cref="WaterWave.StartWaves"/>.
    /// </summary>
    /// <param name="width">Width of the largest ring.</param>
    public static InteractiveToy CreateRings(float width) => new("Rings", sceneObject =>
    {
        sceneObject.Add<MeshRenderer>(sheet =>
        {
            AddHorizontalSquare(sheet.Mesh, width);
            sheet.Texture = ParticleArt.Ring;
            sheet.SortingOrder = 1;
        });
        sceneObject.Add<WaterWave>(static waves =>
        {
            // A ring begins small in the middle of the square: the texture is tiled more densely, and the offset centres it.
            waves.startTilingValue = new(2.6f);
            waves.startOffsetValue = new(-.8f);
            waves.endTilingValue = Vector2.One;
            waves.waveDuration = 3;
            waves.waveDensity = 2;
            waves.waveGradient = new(Palette.Milk) { Opacity = KeyframeCurve.Linear((0, 0), (.25f, .8f), (1, 0)) };
            waves.startOnAwake = false;
            waves.prewarm = false;
        });
    });

    /// <summary>Turns an object into a cross-section of the sea: a sheet of water with waves along its upper edge.</summary>
    /// <param name="svgGradientStops">Colours from top to bottom, as the stops of an SVG gradient.</param>
    public static ProceduralWater AddWaterSection(this SceneObject sceneObject, Vector2 size, string svgGradientStops)
    {
        var water = sceneObject.Add<ProceduralWater>();
        water.waterSize = size;
        water.widthSegSpacing = .4f;
        water.waterEdgeHeight = .3f;
        water.idleWaveHeight = .22f;
        water.idleWaveLength = 2.4f;
        water.splashPrefab = SplashPrefabs.CreateLastingSplashCrown();
        water.splashPoolSize = 3;
        water.waterEdgeMaterial = new();
        water.waterEdgeMaterial.Properties.Set(Surface.Decal, CreateVerticalGradient(svgGradientStops));
        return water;
    }

    static void AddHorizontalSquare(DynamicMesh mesh, float width)
    {
        float half = width / 2;
        mesh.Vertices.AddRange([new(-half, 0, -half), new(-half, 0, half), new(half, 0, half), new(half, 0, -half)]);
        mesh.TextureCoordinates.AddRange([new(0, 0), new(0, 1), new(1, 1), new(1, 0)]);
        mesh.Triangles.AddRange([0, 1, 2, 0, 2, 3]);
        mesh.ApplyChanges();
    }

    static Texture CreateVerticalGradient(string svgStops) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 256'>
        <linearGradient id='d' x1='0' y1='0' x2='0' y2='1'>{svgStops}</linearGradient>
        <rect width='8' height='256' fill='url(#d)'/></svg>
        """, width: 8, height: 256);
}
