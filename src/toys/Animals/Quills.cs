namespace Toybox.Toys.Animals;

/// <summary>Quills on an animal's back, such as a hedgehog's. They cover an ellipsoid and slant backwards.</summary>
/// <param name="Size">Half extents of the ellipsoid.</param>
sealed record Quills(Vector3 Size, int Count, float Length, Paint Paint, float Thickness = .085f)
{
    const int Sides = 5;

    /// <summary>Adds the quills to a mesh. The lowest level of detail has a third as many, but thicker quills.</summary>
    public void Draw(MeshBuilder mesh)
    {
        bool isFar = mesh.Level == DetailLevel.Far;
        float thickness = isFar ? Thickness * 1.5f : Thickness;
        mesh.Paint = Paint;
        foreach (var position in Sdf.PointsOnSphere(isFar ? Count / 3 : Count))
            if (!IsBare(position)) AddQuill(mesh, position, thickness);
    }

    // Returns whether a position on the unit sphere has no quills, as on the belly and the face.
    static bool IsBare(Vector3 spherePosition) => spherePosition.Y < -.35f || spherePosition.Z > .62f;

    void AddQuill(MeshBuilder mesh, Vector3 spherePosition, float thickness)
    {
        Vector3 direction = Vector3.Normalize(spherePosition / Size + new Vector3(0, .1f, -.9f));
        Vector3 foot = spherePosition * Size - direction * thickness;
        Vector3 side = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitY));
        Vector3 up = Vector3.Cross(direction, side);
        uint tip = mesh.AddVertex(foot + direction * (Length + thickness), direction);
        var spokes = Angle.Directions(Sides).Select(spoke => side * spoke.X + up * spoke.Y);
        uint[] ring = [.. spokes.Select(spoke => mesh.AddVertex(foot + spoke * thickness, spoke))];
        for (int i = 0; i < Sides; i++) mesh.AddTriangle(ring[i], ring[(i + 1) % Sides], tip);
    }
}
