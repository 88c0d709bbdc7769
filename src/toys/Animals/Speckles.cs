namespace Toybox.Toys.Animals;

/// <summary>Procedural pattern of irregular spots for animal coats, such as a jaguar's.</summary>
static class Speckles
{
    /// <summary>
    /// Creates a paint mask of irregular round spots, mirrored along the x axis. Based on cellular noise, with one jittered spot per grid
    /// cell.
    /// </summary>
    /// <param name="spacing">Size of a grid cell, in peg spacings.</param>
    /// <param name="radius">Radius of a spot, in peg spacings.</param>
    public static Shape Create(float spacing, float radius) => position =>
    {
        var cellPosition = new Vector3(MathF.Abs(position.X), position.Y, position.Z) / spacing;
        return GetNearestDistance(cellPosition) * spacing - radius;
    };

    static float GetNearestDistance(Vector3 cellPosition)
    {
        const float MaxDistance = 3;
        float nearestSquared = MaxDistance * MaxDistance;
        int cellX = (int)MathF.Floor(cellPosition.X);
        int cellY = (int)MathF.Floor(cellPosition.Y);
        int cellZ = (int)MathF.Floor(cellPosition.Z);
        for (int x = cellX - 1; x <= cellX + 1; x++)
            for (int y = cellY - 1; y <= cellY + 1; y++)
                for (int z = cellZ - 1; z <= cellZ + 1; z++)
                    nearestSquared = MathF.Min(nearestSquared, Vector3.DistanceSquared(cellPosition, GetSpeckle(x, y, z)));
        return MathF.Sqrt(nearestSquared);
    }

    // Returns the centre of the speckle in a grid cell. The centre is jittered within the middle half of the cell.
    static Vector3 GetSpeckle(int x, int y, int z)
    {
        uint hash = HashCell(x, y, z);
        var jitter = new Vector3(hash >> 24, hash >> 16 & 255, hash >> 8 & 255) / 255;
        return new Vector3(x, y, z) + jitter * .5f + new Vector3(.25f);
    }

    static uint HashCell(int x, int y, int z) => (uint)(x * 73856093 ^ y * 19349663 ^ z * 83492791) * 2654435761;
}
