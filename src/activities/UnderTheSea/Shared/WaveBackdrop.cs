namespace Mobbi.UnderTheSea;

/// <summary>Extension method that adds distant waves to an object.</summary>
static class WaveBackdrop
{
    const int WaveCount = 15;

    /// <summary>Adds a row of waves that scrolls horizontally and swells up and down.</summary>
    /// <param name="colour">SVG colour.</param>
    /// <param name="speed">Scroll speed, in waves per second.</param>
    public static void AddWaves(this SceneObject sceneObject, string colour, Vector2 size, float speed)
    {
        // The texture contains one wave more than is visible, so that it can scroll by the length of a wave.
        string crests = string.Concat(Enumerable.Repeat("c32 0 32 -12 64 -12 s32 12 64 12 ", WaveCount + 1));
        var waves =
            SeaSceneExtensions.CreateTexture(128 * (WaveCount + 1), height: 32, $"<path d='M0 16 {crests} V32 H0Z' fill='{colour}'/>");
        sceneObject.AddRenderer(waves, size).Properties.Set(Surface.DecalScale, new Vector2(WaveCount / (WaveCount + 1f), 1));
        var layer = sceneObject.Add<WaterBGLayer>();
        layer.speed = speed / (WaveCount + 1);
        layer.period = 1f / (WaveCount + 1);
    }
}
