namespace Mobbi.VyxWater;

/// <summary>Waves that travel along the surface of a <see cref="ProceduralWater"/> while nothing disturbs it.</summary>
sealed class IdleWaves(ProceduralWater water)
{
    // Distance by which the waves have travelled, wrapped to one wavelength.
    float position;

    /// <summary>Heights of the waves at the points of one wavelength, in units.</summary>
    public float[] Heights { get; private set; } = [];

    float Wavelength => 2 * water.idleWaveLength;

    /// <summary>Creates the waves, and rounds the wavelength of the water to whole surface segments.</summary>
    public void Create()
    {
        int segments = Math.Max((Wavelength / water.widthSegSpacing).Rounded(), 1);
        water.idleWaveLength = water.widthSegSpacing * segments / 2;
        Heights = new float[segments];
        UpdateHeights();
    }

    public void Move(float distance)
    {
        position = (position + distance).Wrapped(Wavelength);
        UpdateHeights();
    }

    public void UpdateHeights()
    {
        float x = position;
        for (int i = 0; i < Heights.Length; i++)
        {
            Heights[i] = water.GetTargetHeight(x);
            x += water.widthSegSpacing;
            if (x > Wavelength) x -= Wavelength;
        }
    }
}
