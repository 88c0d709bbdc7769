using System.Collections.Concurrent;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Rock around the tunnel through a cave piece. Its walls determine the model, the colliders, and the lines that block the view of a coin.
/// </summary>
sealed class TunnelRock
{
    static readonly Colour sand = new(0xF0D4A4);

    // Cross-section of the tunnel's wall, from front to back.
    static readonly CrossSection[] crossSections =
    [
        new(CaveRock.FrontZ, 1.3f), new(-5.6f, .6f), new(-4, .15f), new(-1.5f, 0),
        new(1.5f, 0), new(4, -.2f), new(CaveRock.HalfCell, -.9f),
    ];

    // Cached rocks by the open sides and width of the cave piece. All caves consist of the same few pieces.
    static readonly ConcurrentDictionary<(Openings Openings, int CellsWide), TunnelRock> rocks = [];

    readonly List<TunnelWall> walls;
    readonly Model model;

    TunnelRock(List<TunnelWall> walls)
    {
        this.walls = walls;
        var builder = new MeshBuilder();
        foreach (var wall in walls)
        {
            DrawWall(builder, wall.Points);
            DrawFront(builder, wall.Points);
        }
        var mesh = builder.Build();
        model = Model.Create(_ => mesh);
    }

    /// <summary>Point of the tunnel wall's cross-section.</summary>
    /// <param name="Offset">Distance by which the wall recedes into the rock at this z coordinate, in units.</param>
    readonly record struct CrossSection(float Z, float Offset);

    readonly record struct Vertex(Vector3 Position, Vector3 Normal, Colour Colour);

    /// <summary>Adds the model of the rock and its wall colliders to a cave piece.</summary>
    /// <param name="openings">Open sides of the piece.</param>
    /// <param name="cellsWide">Width of the piece, in cells.</param>
    /// <returns>The outlines of the walls.</returns>
    public static Vector2[][] AddTo(SceneObject piece, Openings openings, int cellsWide = 1)
    {
        var rock = rocks.GetOrAdd((openings, cellsWide), static key => new(TunnelWall.CreateAll(key.Openings, key.CellsWide)));
        foreach (var wall in rock.walls) AddColliders(piece, wall.Points);
        piece.AddRenderer(rock.model, RenderRole.Backdrop);
        return [.. rock.walls.Select(static wall => wall.Points.Select(static point => point.Position).ToArray())];
    }

    static void AddColliders(SceneObject piece, IReadOnlyList<TunnelWall.Point> wall)
    {
        for (int i = 0; i + 2 < wall.Count; i += 2)
        {
            Vector2 start = wall[i].Position;
            Vector2 section = wall[i + 2].Position - start;
            Vector2 centre = start + section / 2 + wall[i + 1].Inward * .5f;
            float angle = float.RadiansToDegrees(MathF.Atan2(section.Y, section.X));
            var collider = piece.AddChild("Wall", new(centre, 0), new(0, 0, angle)).Add<BoxCollider>();
            collider.Size = new(section.Length() + .1f, 1, 6);
            collider.Friction = 0;
        }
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
        bool isRim = section.Z < -6;
        bool isFront = section.Z <= -5;
        bool isBack = section.Z > 5;
        // The unevenness is the same at the borders of all pieces, so that adjacent pieces fit together.
        var phase = point.Position / CaveRock.HalfCell * MathF.Tau;
        float unevenness = MathF.Sin(phase.X + section.Z) * MathF.Cos(phase.Y + 2 * section.Z);
        float offset = isFront ? section.Offset : section.Offset + .3f * unevenness;
        // Tilts the normals at the front and the back of the wall towards the camera.
        float normalZ = isFront ? -1.2f : .25f * unevenness;
        if (isBack) normalZ = -.5f;
        // There is sand on the floor of the tunnel.
        float sandAmount = Math.Clamp(-2 * point.Inward.Y - .8f, 0, 1);
        return new(
            new(point.Position + point.Inward * offset, section.Z),
            Vector3.Normalize(new(-point.Inward, normalZ)),
            isRim ? CaveRock.Rim : CaveRock.Stone.Mix(CaveRock.Rim, .4f + .4f * unevenness).Mix(sand, sandAmount));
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
}
