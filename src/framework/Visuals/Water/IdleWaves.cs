namespace Mobbi.VyxWater;

/// <summary>Waves that travel along the surface of a <see cref="ProceduralWater"/> while nothing disturbs it.</summary>
sealed class IdleWaves(ProceduralWater water)
{
    // Scroll offset of the waves, wrapped to one wavelength, in units.
    float wavePos;

    // Heights of the waves at the points of one wavelength, in units.
    float[] waveHeights = [];

    /// <summary>Number of surface segments that one wave covers.</summary>
    public int SegmentCount => waveHeights.Length;

    float Wavelength => 2 * water.idleWaveLength;

    /// <summary>Returns the height of the waves at a point of the water surface, in units.</summary>
    public float this[int point] => waveHeights[point % waveHeights.Length];

    /// <summary>Creates the waves, and rounds the wavelength of the water to whole surface segments.</summary>
    public void Create()
    {
        int waveSegments = Math.Max((Wavelength / water.widthSegSpacing).Rounded(), 1);
        water.idleWaveLength = water.widthSegSpacing * waveSegments / 2;
        waveHeights = new float[waveSegments];
        UpdateHeights();
    }

    public void Move(float distance)
    {
        wavePos = (wavePos + distance).Wrapped(Wavelength);
        UpdateHeights();
    }

    public void UpdateHeights()
    {
        float x = wavePos;
        for (int i = 0; i < waveHeights.Length; i++)
        {
            waveHeights[i] = water.GetTargetHeight(x);
            x += water.widthSegSpacing;
            if (x > Wavelength) x -= Wavelength;
        }
    }
}
