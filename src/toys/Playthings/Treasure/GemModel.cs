namespace Toybox.Toys.Playthings;

/// <summary>Model of a gem that is cut like a diamond.</summary>
static class GemModel
{
    /// <summary>Draws a gem that is cut like a diamond, with facets of different brightness.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const int Sides = 8;
        Vector3 centre = new(0, .6f, 0);
        Vector3[][] rings =
        [
            CreateRing(radius: 0, y: 0),
            CreateRing(radius: .62f, y: .62f),
            CreateRing(radius: .62f, y: .68f),
            CreateRing(radius: .38f, y: .92f, startAngle: 180f / Sides),
            CreateRing(radius: 0, y: .92f, startAngle: 180f / Sides),
        ];
        for (int row = 1; row < rings.Length; row++)
        {
            var (lower, upper) = (rings[row - 1], rings[row]);
            for (int side = 0; side < Sides; side++)
            {
                int next = (side + 1) % Sides;
                mesh.Paint = colour.Mix(Palette.Milk, (side + row) % 3 * .13f);
                AddFacet(lower[side], lower[next], upper[side]);
                AddFacet(lower[next], upper[side], upper[next]);
            }
        }

        static Vector3[] CreateRing(float radius, float y, float startAngle = 0) =>
            [.. GroundPlan.PointsOnCircle(Sides, radius, y, startAngle)];

        void AddFacet(Vector3 a, Vector3 b, Vector3 c)
        {
            var normal = Vector3.Cross(b - a, c - a);
            bool isDegenerate = normal.LengthSquared() < 1e-9f;
            if (isDegenerate) return;
            normal = Vector3.Normalize(normal);
            bool pointsInward = Vector3.Dot(normal, (a + b + c) / 3 - centre) < 0;
            if (pointsInward) normal = -normal;
            mesh.AddTriangle(mesh.AddVertex(a, normal), mesh.AddVertex(b, normal), mesh.AddVertex(c, normal));
        }
    }
}
