namespace Toybox.Toys.Vehicles;

/// <summary>Draws round window frames on the surface of a vehicle's hull. The z axis points forward.</summary>
sealed class WindowRims(MeshBuilder mesh, Shape hull, float thickness)
{
    /// <summary>Adds a round window frame to each side of the vehicle.</summary>
    /// <param name="y">Height of the window's centre.</param>
    public void AddToSides(float y, float z, float radius)
    {
        AddToSide(-1);
        AddToSide(1);

        void AddToSide(float side) => Add(radius, offset => hull.FindSurfacePoint(new(0, y + offset.Y, z + offset.X), new(side, 0, 0)));
    }

    /// <summary>Adds a round window frame to the front of the vehicle.</summary>
    /// <param name="y">Height of the window's centre.</param>
    public void AddToFront(float y, float radius) =>
        Add(radius, offset => hull.FindSurfacePoint(new(offset.X, y + offset.Y, 0), Vector3.UnitZ));

    void Add(float radius, Func<Vector2, Vector3> findPointOnHull)
    {
        var directions = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(20, min: 12));
        mesh.AddTube(thickness, segments: 8, [.. directions.Select(direction => findPointOnHull(direction * radius))]);
    }
}
