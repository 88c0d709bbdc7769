namespace Toybox;

/// <summary>Extension method that computes the bounding box of a <see cref="Shape"/>.</summary>
static class ShapeBounds
{
    const float LargestHalfSize = 8;
    const float SmallestHalfSize = .07f;

    // Distance from a cube's centre within which its surface is searched, in half sizes. The corners are at 1.73. The distances of some
    // shapes are too long, so large cubes have a margin. The smallest cubes leave out the corners, since the box need not be exact.
    const float DivisibleReach = 2.2f;
    const float SmallestReach = 1.2f;

    // Directions from the centre of a cube to the centres of its octants.
    static readonly Vector3[] octants =
        [new(-1, -1, -1), new(1, -1, -1), new(-1, 1, -1), new(1, 1, -1), new(-1, -1, 1), new(1, -1, 1), new(-1, 1, 1), new(1, 1, 1)];

    /// <summary>
    /// Computes the bounding box of a shape, by recursively subdividing the cubes that may contain its surface, as in an octree.
    /// </summary>
    public static Bounds FindBounds(this Shape shape)
    {
        Vector3 min = new(float.MaxValue);
        Vector3 max = new(float.MinValue);
        Search(Vector3.Zero, LargestHalfSize);
        return min.X > max.X ? default : new(min, max);

        // Extends the bounding box by the part of the surface inside a cube.
        void Search(Vector3 centre, float halfSize)
        {
            var cubeMin = centre - new Vector3(halfSize);
            var cubeMax = centre + new Vector3(halfSize);
            bool isKnown = Vector3.Min(cubeMin, min) == min && Vector3.Max(cubeMax, max) == max;
            if (isKnown) return;
            bool isDivisible = halfSize > SmallestHalfSize;
            float reach = halfSize * (isDivisible ? DivisibleReach : SmallestReach);
            if (MathF.Abs(shape(centre)) > reach) return;
            if (isDivisible)
            {
                foreach (var octant in octants) Search(centre + octant * (halfSize / 2), halfSize / 2);
                return;
            }
            min = Vector3.Min(min, cubeMin);
            max = Vector3.Max(max, cubeMax);
        }
    }
}
