namespace Mobbi.VyxWater;

/// <summary>
/// Simulates the surface of water in a side view. The surface is a row of points on springs, which spread ripples to their neighbours.
/// </summary>
/// <param name="segmentCount">Number of segments between the points.</param>
sealed class WaterSurface(int segmentCount)
{
    readonly Column[] columns = new Column[segmentCount + 1];

    /// <summary>Gives the surface the shape of a wave, without changing the velocities of its points.</summary>
    /// <param name="waveHeights">Heights of the wave at the points of one wavelength, in units.</param>
    public void SetShape(float[] waveHeights)
    {
        for (int i = 1; i < segmentCount; i++) columns[i].Height = waveHeights[i % waveHeights.Length];
    }

    /// <summary>Returns the height of a point relative to the surface at rest, in units.</summary>
    public float GetHeight(int index) => columns[index].Height;

    /// <summary>Pushes a segment of the surface up or down. Returns false if the segment is at the edge or outside.</summary>
    /// <param name="velocity">Vertical velocity in units per second. Negative if the surface is pushed down.</param>
    public bool TryPush(int segment, float velocity)
    {
        if (segment < 1 || segment >= segmentCount) return false;
        columns[segment].Velocity = velocity;
        columns[segment + 1].Velocity = velocity;
        return true;
    }

    /// <summary>Accelerates each point towards its height on a wave.</summary>
    /// <param name="waveHeights">Heights of the wave at the points of one wavelength, in units.</param>
    /// <param name="damping">Fraction of its velocity that each point loses.</param>
    public void ApplySpringForces(float[] waveHeights, float stiffness, float damping)
    {
        for (int i = 0; i < columns.Length; i++)
        {
            ref var column = ref columns[i];
            float offsetFromWave = column.Height - waveHeights[i % waveHeights.Length];
            column.Velocity += -stiffness * offsetFromWave - column.Velocity * damping;
        }
    }

    /// <summary>Spreads ripples: each point accelerates its neighbours by a fraction of the height difference.</summary>
    public void SpreadRipples(float fraction)
    {
        for (int i = 1; i < segmentCount; i++)
        {
            ref var column = ref columns[i];
            column.LeftDelta = fraction * (column.Height - columns[i - 1].Height);
            columns[i - 1].Velocity += column.LeftDelta;
            column.RightDelta = fraction * (column.Height - columns[i + 1].Height);
            columns[i + 1].Velocity += column.RightDelta;
        }
    }

    /// <summary>Moves a point by its velocity, and its neighbours by the ripples that spread from it.</summary>
    /// <param name="rippleStrength">Number of times that ripples spread in each physics step.</param>
    public void Move(int index, float timeStep, int rippleStrength)
    {
        ref var column = ref columns[index];
        column.Height += timeStep * column.Velocity;
        columns[index - 1].Height += timeStep * column.LeftDelta * rippleStrength;
        columns[index + 1].Height += timeStep * column.RightDelta * rippleStrength;
    }

    /// <summary>Point of the water surface.</summary>
    struct Column
    {
        /// <summary>Height relative to the surface at rest, in units.</summary>
        public float Height;

        /// <summary>Vertical velocity, in units per second.</summary>
        public float Velocity;

        /// <summary>Change in velocity that ripples cause at the left neighbour, in units per second.</summary>
        public float LeftDelta;

        /// <summary>Change in velocity that ripples cause at the right neighbour, in units per second.</summary>
        public float RightDelta;
    }
}
