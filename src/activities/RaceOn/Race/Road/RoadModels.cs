namespace Mobbi.RacingCars;

/// <summary>Stretches of road, told in units of the world. Each begins and ends straight on its middle.</summary>
static class RoadModels
{
    public const float Length = 40;
    public const float LaneWidth = 3.5f;
    public const float Width = 3 * LaneWidth + .9f;

    const float Ground = 46;
    const float GroundWidth = .55f;
    const int SegmentCount = 30;

    static readonly Colour sand = new(0xE9AC66);
    static readonly Colour dust = new(0xE09D58);
    static readonly Colour asphalt = new(0x77748C);
    static readonly Colour line = new(0xF6F1E6);

    /// <summary>The joints and handles of a path that goes aside by so much, once or to both sides.</summary>
    public static Vector3[] Path(params ReadOnlySpan<float> bends)
    {
        var points = new List<Vector3> { new(0, 0, -Length / 2) };
        float step = Length / (bends.Length + 1);
        float last = 0;
        for (int i = 0; i <= bends.Length; i++)
        {
            float next = i < bends.Length ? bends[i] : 0;
            float from = -Length / 2 + i * step;
            points.AddRange([new(last, 0, from + step / 2), new(next, 0, from + step / 2), new(next, 0, from + step)]);
            last = next;
        }
        return [.. points];
    }

    /// <summary>Where the middle of the road is, and which way is right, at a share of a path.</summary>
    public static (Vector3 Middle, Vector3 Right) Sample(Vector3[] path, float progress)
    {
        int parts = (path.Length - 1) / 3;
        int part = Math.Min((int)(progress * parts), parts - 1);
        int first = 3 * part;
        float t = progress * parts - part;
        var direction = WayPath.Bezier.GetFirstDerivative(path[first], path[first + 1], path[first + 2], path[first + 3], t).Normalized();
        return (WayPath.Bezier.GetPoint(path[first], path[first + 1], path[first + 2], path[first + 3], t),
            new(direction.Z, 0, -direction.X));
    }

    public static Model Draw(Vector3[] path) => BackdropParts.Draw(mesh =>
    {
        Strip(mesh, sand, static _ => (new(-Ground, 0, 0), new(Ground, 0, 0)), isStraight: true);
        for (int i = 0; i < 14; i++)
        {
            // Patches of darker dust.
            float x = (i * 37 % 29 - 14) * 2.9f;
            float z = (i * 23 % 19 - 9) * 2;
            if (MathF.Abs(x) > 12) AddPatch(mesh, dust, new(x, .012f, z), 2.5f + i % 3, 1 + i % 2 * .6f);
        }
        Strip(mesh, asphalt, _ => (new(-Width / 2, .03f, 0), new(Width / 2, .03f, 0)));
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            float inner = side * Width / 2;
            float outer = side * (Width / 2 + GroundWidth);
            float left = MathF.Min(inner, outer);
            float right = MathF.Max(inner, outer);
            Strip(mesh, Palette.Poppy, _ => (new(left, .07f, 0), new(right, .07f, 0)), static i => i % 2 == 0);
            Strip(mesh, line, _ => (new(left, .07f, 0), new(right, .07f, 0)), static i => i % 2 == 1);
            Strip(mesh, line, _ => (new(side * LaneWidth / 2 - .09f, .045f, 0), new(side * LaneWidth / 2 + .09f, .045f, 0)),
                static i => i % 4 < 2);
        }

        AddPennants(mesh, path);

        void Strip(MeshBuilder mesh, Colour colour, Func<int, (Vector3 Left, Vector3 Right)> across, Func<int, bool>? which = null,
            bool isStraight = false)
        {
            mesh.In(((Paint)colour).Shine(.12f));
            // Neighbours overlap by a hair.
            const float Hair = .01f;
            int pieces = isStraight ? 1 : SegmentCount;
            for (int i = 0; i < pieces; i++)
            {
                if (which?.Invoke(i) == false) continue;
                var (left, right) = across(i);
                var near = Sample(path, i / (float)pieces);
                var far = Sample(path, (i + 1) / (float)pieces);
                if (isStraight)
                {
                    near = (new(0, 0, -Length / 2 - Hair), Vector3.UnitX);
                    far = (new(0, 0, Length / 2 + Hair), Vector3.UnitX);
                }
                AddQuad(mesh, OffsetPoint(near, left), OffsetPoint(near, right), OffsetPoint(far, right), OffsetPoint(far, left));
            }
        }
    });

    // Little flags along both kerbs: by them one sees how fast it goes.
    static void AddPennants(MeshBuilder mesh, Vector3[] path)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lagoon, Palette.Ocean, Palette.Carrot];
        for (int i = 0; i < 10; i++)
        {
            var (centre, right) = Sample(path, (i + .5f) / 10);
            mesh.Both(Width / 2 + 1.5f, sideOffset =>
            {
                using var _ = mesh.At(centre + right * sideOffset);
                mesh.In(Palette.Milk).AddTube(.045f, 4, default, new(0, 1.5f, 0));
                using (mesh.At(.02f, 0, 0)) mesh.In(colours[(i + (sideOffset > 0 ? 2 : 0)) % 5]).Extrude(mesh.Closed(.03f, new(0, .95f),
                    new(.75f, 1.2f),
                    new(0, 1.45f)), .06f, .02f);
            });
        }
    }

    /// <summary>The ground behind the grid.</summary>
    public static readonly Model Apron = Draw(Path(0));

    static Vector3 OffsetPoint((Vector3 Middle, Vector3 Right) at, Vector3 point) =>
        at.Middle + at.Right * point.X + new Vector3(0, point.Y, 0);

    static void AddPatch(MeshBuilder mesh, Colour colour, Vector3 position, float width, float depth)
    {
        mesh.In(((Paint)colour).Shine(.1f));
        AddQuad(mesh, position + new Vector3(-width, 0, -depth), position + new Vector3(width, 0, -depth * .6f),
            position + new Vector3(width * .8f, 0, depth), position + new Vector3(-width * .7f, 0, depth * .8f));
    }

    // Nearer left, nearer right, farther right, farther left.
    static void AddQuad(MeshBuilder mesh, Vector3 one, Vector3 two, Vector3 three, Vector3 four) =>
        mesh.AddQuad(mesh.Add(one, Vector3.UnitY), mesh.Add(four, Vector3.UnitY), mesh.Add(three, Vector3.UnitY),
        mesh.Add(two, Vector3.UnitY));
}
