namespace Mobbi.UnderTheSea;

/// <summary>Creates the 3D model of the rock around a tunnel.</summary>
static class TunnelModel
{
    static readonly Colour sand = new(0xF0D4A4);

    // Cross-section of the tunnel's wall, from front to back.
    static readonly CrossSection[] crossSections =
    [
        new(CaveRock.FrontZ, 1.3f), new(-5.6f, .6f), new(-4, .15f), new(-1.5f, 0),
        new(1.5f, 0), new(4, -.2f), new(CaveRock.HalfCell, -.9f),
    ];

    public static Model Create(IEnumerable<TunnelWall> walls)
    {
        var builder = new MeshBuilder();
        foreach (var wall in walls)
        {
            DrawWall(builder, wall.Points);
            DrawFront(builder, wall.Points);
        }
        var mesh = builder.Build();
        return Model.Create(_ => mesh);
    }

    /// <summary>Adds the tunnel wall to the mesh. Each quad has a single colour, for a faceted look.</summary>
    static void DrawWall(MeshBuilder mesh, IReadOnlyList<TunnelWall.Point> wall)
    {
        for (int i = 1; i < wall.Count; i++)
            for (int j = 1; j < crossSections.Length; j++)
                DrawFacet(mesh, GetVertex(wall[i - 1], crossSections[j - 1]), GetVertex(wall[i], crossSections[j - 1]),
                    GetVertex(wall[i], crossSections[j]), GetVertex(wall[i - 1], crossSections[j]));
    }

    /// <summary>Adds a quad that faces the inside of the tunnel. The corners can be in clockwise or anticlockwise order.</summary>
    static void DrawFacet(MeshBuilder mesh, Vertex a, Vertex b, Vertex c, Vertex d)
    {
        mesh.Paint = a.Colour.Mix(c.Colour, .5f).WithGloss(0);
        bool facesBackward = Vector3.Dot(Vector3.Cross(c.Position - a.Position, d.Position - b.Position), c.Normal) >= 0;
        if (facesBackward) (b, d) = (d, b);
        mesh.AddQuad(Add(a), Add(b), Add(c), Add(d));

        uint Add(Vertex vertex) => mesh.AddVertex(vertex.Position, vertex.Normal);
    }

    static Vertex GetVertex(TunnelWall.Point point, CrossSection section)
    {
        // The unevenness is the same at the borders of all pieces, so that adjacent pieces fit together.
        var phase = point.Position / CaveRock.HalfCell * MathF.Tau;
        float unevenness = MathF.Sin(phase.X + section.Z) * MathF.Cos(phase.Y + 2 * section.Z);
        // There is sand on the floor of the tunnel.
        float sandAmount = Math.Clamp(-2 * point.Inward.Y - .8f, 0, 1);
        return new(
            new(point.Position + point.Inward * section.GetOffset(unevenness), section.Z),
            Vector3.Normalize(new(-point.Inward, section.GetNormalZ(unevenness))),
            section.IsRim ? CaveRock.Rim : CaveRock.Stone.Mix(CaveRock.Rim, .4f + .4f * unevenness).Mix(sand, sandAmount));
    }

    /// <summary>Adds the front face of the rock next to the tunnel, which bulges in the middle.</summary>
    static void DrawFront(MeshBuilder mesh, IReadOnlyList<TunnelWall.Point> wall)
    {
        var random = new Random(wall.Count);
        float rimOffset = crossSections[0].Offset;
        Vector3[] rims = [.. wall.Select(point => new Vector3(point.Position + point.Inward * rimOffset, CaveRock.FrontZ))];
        Vector3[] borders = [.. wall.Select(static point => new Vector3(point.Outer, CaveRock.FrontZ))];
        Vector3[] middles = [.. rims.Select((rim, i) => (rim + borders[i]) / 2 - new Vector3(0, 0, GetBulge(i)))];
        for (int i = 1; i < wall.Count; i++)
        {
            var colour = CaveRock.Rim.Mix(CaveRock.Stone, .35f * random.NextSingle());
            mesh.AddFrontFacet(rims[i - 1], rims[i], middles[i], middles[i - 1], colour.Mix(CaveRock.Stone, .25f));
            mesh.AddFrontFacet(middles[i - 1], middles[i], borders[i], borders[i - 1], colour);
        }

        float GetBulge(int index)
        {
            bool isEnd = index == 0 || index == wall.Count - 1;
            return isEnd ? 0 : .3f + random.NextSingle();
        }
    }

    /// <summary>Point on the cross-section of the tunnel wall.</summary>
    /// <param name="Offset">How far the wall recedes into the rock at this z coordinate, in units.</param>
    readonly record struct CrossSection(float Z, float Offset)
    {
        public bool IsRim => Z < -6;

        bool IsFront => Z <= -5;

        bool IsBack => Z > 5;

        /// <summary>
        /// Returns how far the wall recedes into the rock, in units. Includes the unevenness, except at the smooth front edge.
        /// </summary>
        /// <param name="unevenness">Local unevenness of the wall, from -1 to 1.</param>
        public float GetOffset(float unevenness) => IsFront ? Offset : Offset + .3f * unevenness;

        /// <summary>
        /// Returns the z coordinate of the wall's normal. Normals at the front and back of the wall are tilted towards the camera.
        /// </summary>
        /// <param name="unevenness">Local unevenness of the wall, from -1 to 1.</param>
        public float GetNormalZ(float unevenness)
        {
            if (IsFront) return -1.2f;
            return IsBack ? -.5f : .25f * unevenness;
        }
    }

    readonly record struct Vertex(Vector3 Position, Vector3 Normal, Colour Colour);
}
