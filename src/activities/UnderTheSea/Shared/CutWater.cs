namespace Mobbi.UnderTheSea;

/// <summary>Far waves.</summary>
static class CutWater
{
    const int Waves = 15;

    /// <summary>A row of waves that rolls by and breathes.</summary>
    public static void FarWaves(this SceneObject sceneObject, string colour, Vector2 size, float speed)
    {
        // One wave more than is shown, for it to scroll by.
        string crests = string.Concat(Enumerable.Repeat("c32 0 32 -12 64 -12 s32 12 64 12 ", Waves + 1));
        var waves = Furnishing.Drawing(128 * (Waves + 1), 32, $"<path d='M0 16 {crests} V32 H0Z' fill='{colour}'/>");
        sceneObject.AddRenderer(waves, size).Properties.Set(Surface.DecalScale, new Vector2(Waves / (Waves + 1f), 1));
        var layer = sceneObject.Add<WaterBGLayer>();
        layer.speed = speed / (Waves + 1);
        layer.period = 1f / (Waves + 1);
    }
}
