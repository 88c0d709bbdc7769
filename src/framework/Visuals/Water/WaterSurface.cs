namespace Mobbi.VyxWater;

/// <summary>
/// Simulates the surface of water in a side view. The surface is a row of points on springs, which spread ripples to their neighbours.
/// </summary>
/// <param name="segmentCount">Number of segments between the points.</param>
sealed class WaterSurface(int segmentCount)
{
    readonly Point[] points = new Point[segmentCount + 1];

    /// <summary>Gives the surface the shape of the idle waves, without changing the velocities of its points.</summary>
    public void SetShape(IdleWaves waves)
    {
        for (int i = 1; i < segmentCount; i++) points[i].Height = waves[i];
    }

    /// <summary>Returns the height of a point relative to the surface at rest, in units.</summary>
    public float GetHeight(int index) => points[index].Height;

    /// <summary>Pushes a segment of the surface up or down. Returns false if the segment is at the edge or outside.</summary>
    /// <param name="velocity">Vertical velocity in units per second. Negative if the surface is pushed down.</param>
    public bool TryPush(int segment, float velocity)
    {
        if (segment < 1 || segment >= segmentCount) return false;
        points[segment].Velocity = velocity;
        points[segment + 1].Velocity = velocity;
        return true;
    }

    /// <summary>Accelerates each point towards its height on the idle waves.</summary>
    /// <param name="damping">Fraction of its velocity that each point loses.</param>
    public void ApplySpringForces(IdleWaves waves, float stiffness, float damping)
    {
        for (int i = 0; i < points.Length; i++)
        {
            ref var point = ref points[i];
            float offsetFromWave = point.Height - waves[i];
            point.Velocity += -stiffness * offsetFromWave - point.Velocity * damping;
        }
    }

    /// <summary>Spreads ripples: each point accelerates its neighbours by a fraction of the height difference.</summary>
    public void SpreadRipples(float fraction)
    {
        for (int i = 1; i < segmentCount; i++)
        {
            ref var point = ref points[i];
            point.LeftPush = fraction * (point.Height - points[i - 1].Height);
            points[i - 1].Velocity += point.LeftPush;
            point.RightPush = fraction * (point.Height - points[i + 1].Height);
            points[i + 1].Velocity += point.RightPush;
        }
    }

    /// <summary>Moves a point of the surface by its velocity, and passes its motion on to the neighbouring points.</summary>
    /// <param name="rippleStrength">Factor for the effect on the neighbouring points.</param>
    public void Move(int index, float timeStep, int rippleStrength)
    {
        ref var point = ref points[index];
        point.Height += timeStep * point.Velocity;
        points[index - 1].Height += timeStep * point.LeftPush * rippleStrength;
        points[index + 1].Height += timeStep * point.RightPush * rippleStrength;
    }

    /// <summary>Point of the water surface.</summary>
    struct Point
    {
        /// <summary>Height relative to the surface at rest, in units.</summary>
        public float Height;

        /// <summary>Vertical velocity, in units per second.</summary>
        public float Velocity;

        /// <summary>Velocity that this point adds to its left neighbour in the current simulation step, in units per second.</summary>
        public float LeftPush;

        /// <summary>Velocity that this point adds to its right neighbour in the current simulation step, in units per second.</summary>
        public float RightPush;
    }
}
