using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>The sea where it is cut open, and far waves.</summary>
static class CutWater
{
    const int Waves = 15;

    /// <summary>A sheet with a rolling edge.</summary>
    /// <param name="stops">The colours from the edge down, as the stops of an SVG gradient.</param>
    public static ProceduralWater Cut(this SceneObject thing, Vector2 size, string stops)
    {
        var water = thing.With<ProceduralWater>();
        water.waterSize = size;
        water.widthSegSpacing = .4f;
        water.waterEdgeHeight = .3f;
        water.idleWaveHeight = .22f;
        water.idleWaveLength = 2.4f;
        water.splashPrefab = WaterLife.SplashCrown(hides: false);
        water.splashPoolSize = 3;
        water.waterEdgeMaterial = new();
        water.waterEdgeMaterial.Values.Set(Surface.Decal, Furnishing.Drawing(8, 256,
            $"<linearGradient id='d' x1='0' y1='0' x2='0' y2='1'>{stops}</linearGradient><rect width='8' height='256' fill='url(#d)'/>"));
        return water;
    }

    /// <summary>A row of waves that rolls by and breathes.</summary>
    public static void FarWaves(this SceneObject thing, string colour, Vector2 size, float speed)
    {
        // One wave more than is shown, for it to scroll by.
        string crests = string.Concat(Enumerable.Repeat("c32 0 32 -12 64 -12 s32 12 64 12 ", Waves + 1));
        var waves = Furnishing.Drawing(128 * (Waves + 1), 32, $"<path d='M0 16 {crests} V32 H0Z' fill='{colour}'/>");
        thing.Shows(waves, size).Values.Set(Surface.DecalScale, new Vector2(Waves / (Waves + 1f), 1));
        var layer = thing.With<WaterBGLayer>();
        layer.speed = speed / (Waves + 1);
        layer.period = 1f / (Waves + 1);
    }
}
