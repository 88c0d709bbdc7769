namespace Mobbi.VyxWater;

/// <summary>Waves that roll along the surface of a <see cref="ProceduralWater"/> even when nothing disturbs it.</summary>
sealed class IdleWaves(ProceduralWater water)
{
    // Scroll offset of the waves, wrapped to one wavelength, in units.
    float scrollOffset;

    // Heights of the waves at the points of one wavelength, in units.
    float[] heights = [];

    /// <summary>Wavelength as a number of surface segments.</summary>
    public int SegmentCount => heights.Length;

    float Wavelength => 2 * water.idleWaveLength;

    /// <summary>Height of the idle waves at a point of the water surface, in units.</summary>
    public float this[int point] => heights[point % heights.Length];

    /// <summary>Creates the waves. Rounds the wavelength of the water to a whole number of surface segments.</summary>
    public void Create()
    {
        int segmentCount = Math.Max((Wavelength / water.widthSegSpacing).Rounded(), 1);
        water.idleWaveLength = water.widthSegSpacing * segmentCount / 2;
        heights = new float[segmentCount];
        UpdateHeights();
    }

    public void Move(float distance)
    {
        scrollOffset = (scrollOffset + distance).Wrapped(Wavelength);
        UpdateHeights();
    }

    public void UpdateHeights()
    {
        float x = scrollOffset;
        for (int i = 0; i < heights.Length; i++)
        {
            heights[i] = water.GetTargetHeight(x);
            x += water.widthSegSpacing;
            if (x > Wavelength) x -= Wavelength;
        }
    }
}
