namespace Mobbi.VyxWater;

/// <summary>
/// Spring-based simulation of a water surface in a side view. The points of the surface spread ripples to their neighbours.
/// </summary>
/// <param name="segmentCount">Number of segments between the points.</param>
sealed class WaterSurface(int segmentCount)
{
    readonly Point[] points = new Point[segmentCount + 1];

    /// <summary>Sets the surface to the shape of the idle waves. The velocities of its points do not change.</summary>
    public void SetShape(IdleWaves waves)
    {
        for (int i = 1; i < segmentCount; i++) points[i].Height = waves[i];
    }

    /// <summary>Returns the height of a point above the surface at rest, in units.</summary>
    public float GetHeight(int index) => points[index].Height;

    /// <summary>Pushes a segment of the surface up or down. Returns false if the segment is the first one or out of range.</summary>
    /// <param name="velocity">Vertical velocity, in units per second. Negative values push the surface down.</param>
    public bool TryPush(int segment, float velocity)
    {
        if (segment < 1 || segment >= segmentCount) return false;
        points[segment].Velocity = velocity;
        points[segment + 1].Velocity = velocity;
        return true;
    }

    /// <summary>Applies the spring forces that pull each point back to the idle waves.</summary>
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

    /// <summary>Spreads ripples: each point accelerates its neighbours in proportion to their height difference.</summary>
    /// <param name="fraction">Fraction of the height difference that is passed on.</param>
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

    /// <summary>Moves a point of the surface by its velocity, and its neighbours along with it.</summary>
    /// <param name="timeStep">Time step in seconds.</param>
    /// <param name="rippleStrength">Multiplier for the movement of the neighbours.</param>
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
        /// <summary>Height above the surface at rest, in units.</summary>
        public float Height;

        /// <summary>Vertical velocity, in units per second.</summary>
        public float Velocity;

        /// <summary>Velocity that this point adds to its left neighbour in the current physics step, in units per second.</summary>
        public float LeftPush;

        /// <summary>Velocity that this point adds to its right neighbour in the current physics step, in units per second.</summary>
        public float RightPush;
    }
}
