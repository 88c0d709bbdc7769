namespace Mobbi.Cars;

/// <summary>Measures the height of a mesh above a point on the ground, for example the roof height of a car.</summary>
static class MeshHeight
{
    /// <summary>Returns the height of the highest triangle of a mesh at a horizontal position, or 0 if there is no triangle.</summary>
    /// <param name="point">X and z coordinates of the position.</param>
    public static float GetAt(Mesh mesh, Vector2 point)
    {
        float maxHeight = 0;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var a = GetVertex(i);
            var b = GetVertex(i + 1);
            var c = GetVertex(i + 2);
            // Compute the barycentric coordinates of the point, which is the origin here.
            float area = Cross(a, b, c);
            float weightA = Cross(default, b, c) / area;
            float weightB = Cross(a, default, c) / area;
            float weightC = 1 - weightA - weightB;
            bool isInside = weightA >= 0 && weightB >= 0 && weightC >= 0;
            if (isInside) maxHeight = MathF.Max(maxHeight, weightA * a.Y + weightB * b.Y + weightC * c.Y);
        }
        return maxHeight;

        Vector3 GetVertex(int index) => mesh.Vertices[mesh.Indices[index]].Position - new Vector3(point.X, 0, point.Y);

        // Returns twice the signed area of a triangle, seen from above.
        static float Cross(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
    }
}
