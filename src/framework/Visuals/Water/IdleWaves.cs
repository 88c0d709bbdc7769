namespace Mobbi.VyxWater;

/// <summary>
/// Idle waves that travel along the surface of a <see cref="ProceduralWater"/>. Their height, length and spacing are settings of the water.
/// </summary>
sealed class IdleWaves(ProceduralWater water)
{
    // Heights of the waves at the points of one wavelength, in units.
    float[] waveHeights = [];

    // Distance by which the waves have travelled, from 0 to the wavelength, in units.
    float wavePos;

    /// <summary>Number of surface segments that one wave covers.</summary>
    public int SegmentCount => waveHeights.Length;

    // Wavelength in units.
    float Wavelength => 2 * water.idleWaveLength;

    /// <summary>Returns the current height of the waves at a point of the water surface, in units.</summary>
    /// <param name="point">Index of the point, from the left.</param>
    public float this[int point] => waveHeights[point % waveHeights.Length];

    /// <summary>Rounds the wavelength of the water to whole segments, and creates the waves.</summary>
    public void Create()
    {
        int segmentCount = Math.Max((Wavelength / water.widthSegSpacing).Rounded(), 1);
        water.idleWaveLength = water.widthSegSpacing * segmentCount / 2;
        waveHeights = new float[segmentCount];
        UpdateHeights();
    }

    /// <summary>Moves the waves along the water surface.</summary>
    /// <param name="distance">Distance in units. Can be negative.</param>
    public void Move(float distance)
    {
        wavePos = (wavePos + distance).Wrapped(Wavelength);
        UpdateHeights();
    }

    /// <summary>Updates the heights of the waves at all points of the surface.</summary>
    public void UpdateHeights()
    {
        float x = wavePos;
        for (int i = 0; i < waveHeights.Length; i++)
        {
            waveHeights[i] = GetHeightAt(x);
            x += water.widthSegSpacing;
            if (x > Wavelength) x -= Wavelength;
        }
    }

    /// <summary>Returns the height of a wave at a distance from its start, in units.</summary>
    /// <param name="x">Distance from 0 to the wavelength.</param>
    public float GetHeightAt(float x)
    {
        float halfLength = water.idleWaveLength;
        float height = water.idleWaveHeight;
        return x <= halfLength
            ? Tween.QuadInOut(x, 0, height, halfLength)
            : Tween.QuadInOut(x - halfLength, height, -height, halfLength);
    }
}
