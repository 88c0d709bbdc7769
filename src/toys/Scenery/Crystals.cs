namespace Toybox.Toys.Scenery;

/// <summary>Extension method that adds a faceted crystal to a mesh. Also suitable for pointed roofs.</summary>
static class Crystals
{
    /// <summary>Adds a crystal to the mesh: a faceted prism that tapers towards the top.</summary>
    /// <param name="top">Radius at the top, relative to the radius at the bottom.</param>
    /// <param name="edgeRadius">Width of the bevel at the edges.</param>
    public static void AddCrystal(this MeshBuilder mesh, float radius, float height, int sides, float top, float edgeRadius)
    {
        // Profile of an edge of the crystal, as radius and height.
        Vector2 foot = new(radius, 0);
        Vector2 shoulder = new(radius * top, height - edgeRadius);
        Vector2 tip = new(radius * top - edgeRadius, height);
        const float BevelFactor = 40;
        // Half the angle that the bevelled edge between two sides covers, in degrees.
        float bevel = edgeRadius / radius * BevelFactor;
        for (int i = 0; i < sides; i++)
        {
            float from = i * 360f / sides;
            float to = (i + 1) * 360f / sides;
            var sideNormal = GetNormal((from + to) / 2);
            AddUprightFace(from + bevel, to - bevel, sideNormal);
            AddUprightFace(to - bevel, to + bevel, GetNormal(to));
            AddShoulderFace(from + bevel, to + bevel, sideNormal);
            AddTopSector(from - bevel, to + bevel);
        }

        static Vector3 GetNormal(float angle) => new(Angle.Direction(angle).X, .35f, Angle.Direction(angle).Y);

        void AddUprightFace(float from, float to, Vector3 normal) => AddFace(from, to, foot, normal, shoulder, normal);

        void AddShoulderFace(float from, float to, Vector3 sideNormal) =>
            AddFace(from, to, shoulder, new(sideNormal.X * .8f, 1, sideNormal.Z * .8f), tip, Vector3.UnitY);

        void AddTopSector(float from, float to) => mesh.AddTriangle(
            mesh.AddVertex(new(0, height, 0), Vector3.UnitY), AddCorner(from, tip, Vector3.UnitY), AddCorner(to, tip, Vector3.UnitY));

        // Each face has its own vertices, so that the shading is flat.
        void AddFace(float from, float to, Vector2 lower, Vector3 lowerNormal, Vector2 upper, Vector3 upperNormal) => mesh.AddQuad(
            AddCorner(from, lower, lowerNormal), AddCorner(to, lower, lowerNormal),
            AddCorner(to, upper, upperNormal), AddCorner(from, upper, upperNormal));

        uint AddCorner(float angle, Vector2 profilePoint, Vector3 normal) =>
            mesh.AddVertex(Angle.Direction(angle).AtRadius(profilePoint.X, profilePoint.Y), normal);
    }
}
