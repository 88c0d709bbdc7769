namespace Mobbi.UnderTheSea;

/// <summary>Creates the model of the rock around a tunnel.</summary>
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

    /// <summary>Adds the wall of the tunnel to the mesh. Each quad has a single colour, so that the wall looks faceted.</summary>
    static void DrawWall(MeshBuilder mesh, IReadOnlyList<TunnelWall.Point> wall)
    {
        for (int i = 1; i < wall.Count; i++)
            for (int j = 1; j < crossSections.Length; j++)
            {
                var a = GetVertex(wall[i - 1], crossSections[j - 1]);
                var b = GetVertex(wall[i], crossSections[j - 1]);
                var c = GetVertex(wall[i], crossSections[j]);
                var d = GetVertex(wall[i - 1], crossSections[j]);
                mesh.Paint = a.Colour.Mix(c.Colour, .5f).WithGloss(0);
                bool facesBackward = Vector3.Dot(Vector3.Cross(c.Position - a.Position, d.Position - b.Position), c.Normal) >= 0;
                if (facesBackward) (b, d) = (d, b);
                mesh.AddQuad(Add(a), Add(b), Add(c), Add(d));
            }

        uint Add(Vertex vertex) => mesh.AddVertex(vertex.Position, vertex.Normal);
    }

    static Vertex GetVertex(TunnelWall.Point point, CrossSection section)
    {
        // The unevenness is the same at the borders of all pieces, so that adjacent pieces fit together.
        var phase = point.Position / CaveRock.HalfCell * MathF.Tau;
        float unevenness = MathF.Sin(phase.X + section.Z) * MathF.Cos(phase.Y + 2 * section.Z);
        float offset = section.IsFront ? section.Offset : section.Offset + .3f * unevenness;
        // Tilts the normals at the front and the back of the wall towards the camera.
        float normalZ = section.IsFront ? -1.2f : .25f * unevenness;
        if (section.IsBack) normalZ = -.5f;
        // There is sand on the floor of the tunnel.
        float sandAmount = Math.Clamp(-2 * point.Inward.Y - .8f, 0, 1);
        return new(
            new(point.Position + point.Inward * offset, section.Z),
            Vector3.Normalize(new(-point.Inward, normalZ)),
            section.IsRim ? CaveRock.Rim : CaveRock.Stone.Mix(CaveRock.Rim, .4f + .4f * unevenness).Mix(sand, sandAmount));
    }

    /// <summary>Adds the front face of the rock beside the tunnel. The face bulges in the middle.</summary>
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

    /// <summary>Point of the tunnel wall's cross-section.</summary>
    /// <param name="Offset">Distance by which the wall recedes into the rock at this z coordinate, in units.</param>
    readonly record struct CrossSection(float Z, float Offset)
    {
        public bool IsRim => Z < -6;

        public bool IsFront => Z <= -5;

        public bool IsBack => Z > 5;
    }

    readonly record struct Vertex(Vector3 Position, Vector3 Normal, Colour Colour);
}
