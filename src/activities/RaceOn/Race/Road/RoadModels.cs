namespace Mobbi.RacingCars;

/// <summary>
/// Models and paths of the road segments, in world units. Each segment begins and ends in the centre, pointing straight ahead.
/// </summary>
static class RoadModels
{
    public const float Length = 40;
    public const float LaneWidth = 3.5f;
    public const float Width = 3 * LaneWidth + .9f;

    const float GroundExtent = 46;
    const float KerbWidth = .55f;
    const int SegmentCount = 30;

    static readonly Colour sand = new(0xE9AC66);
    static readonly Colour dust = new(0xE09D58);
    static readonly Colour asphalt = new(0x77748C);
    static readonly Colour line = new(0xF6F1E6);

    /// <summary>Returns the control points of a path with bends.</summary>
    /// <param name="bends">Sideways offset of each bend, in units. Negative to the left.</param>
    public static Vector3[] CreatePath(params ReadOnlySpan<float> bends)
    {
        var points = new List<Vector3> { new(0, 0, -Length / 2) };
        float bendLength = Length / (bends.Length + 1);
        float previousX = 0;
        for (int i = 0; i <= bends.Length; i++)
        {
            float nextX = i < bends.Length ? bends[i] : 0;
            float startZ = -Length / 2 + i * bendLength;
            float middleZ = startZ + bendLength / 2;
            points.AddRange([new(previousX, 0, middleZ), new(nextX, 0, middleZ), new(nextX, 0, startZ + bendLength)]);
            previousX = nextX;
        }
        return [.. points];
    }

    /// <summary>Returns the centre of the road and the direction to its right side.</summary>
    /// <param name="progress">Fraction of the path, from 0 to 1.</param>
    public static (Vector3 Middle, Vector3 Right) Sample(Vector3[] path, float progress)
    {
        int curveCount = (path.Length - 1) / 3;
        int curve = Math.Min((int)(progress * curveCount), curveCount - 1);
        int first = 3 * curve;
        float t = progress * curveCount - curve;
        var direction = WayPath.Bezier.GetFirstDerivative(path[first], path[first + 1], path[first + 2], path[first + 3], t).Normalized();
        var middle = WayPath.Bezier.GetPoint(path[first], path[first + 1], path[first + 2], path[first + 3], t);
        return (middle, new(direction.Z, 0, -direction.X));
    }

    /// <summary>Returns the model of a road segment with its kerbs and the ground beside it.</summary>
    public static Model CreateModel(Vector3[] path) => BackdropParts.CreateModel(mesh =>
    {
        AddStrip(sand, new(-GroundExtent, 0, 0), new(GroundExtent, 0, 0), isStraight: true);
        // Patches of darker dust.
        for (int i = 0; i < 14; i++)
        {
            float x = (i * 37 % 29 - 14) * 2.9f;
            float z = (i * 23 % 19 - 9) * 2;
            if (MathF.Abs(x) > 12) AddPatch(mesh, dust, new(x, .012f, z), 2.5f + i % 3, 1 + i % 2 * .6f);
        }
        AddStrip(asphalt, new(-Width / 2, .03f, 0), new(Width / 2, .03f, 0));
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            float inner = side * Width / 2;
            float outer = side * (Width / 2 + KerbWidth);
            Vector3 left = new(MathF.Min(inner, outer), .07f, 0);
            Vector3 right = new(MathF.Max(inner, outer), .07f, 0);
            AddStrip(Palette.Poppy, left, right, static i => i % 2 == 0);
            AddStrip(line, left, right, static i => i % 2 == 1);
            // Dashed line between two lanes.
            AddStrip(line, new(side * LaneWidth / 2 - .09f, .045f, 0), new(side * LaneWidth / 2 + .09f, .045f, 0), static i => i % 4 < 2);
        }

        AddPennants(mesh, path);

        // Left and right are the edges of the strip, relative to the centre of the road.
        void AddStrip(Colour colour, Vector3 left, Vector3 right, Func<int, bool>? isIncluded = null, bool isStraight = false)
        {
            // Adjacent road segments overlap slightly, so that there is no gap.
            const float Overlap = .01f;
            mesh.SetPaint(((Paint)colour).WithGloss(.12f));
            int pieces = isStraight ? 1 : SegmentCount;
            for (int i = 0; i < pieces; i++)
            {
                if (isIncluded?.Invoke(i) == false) continue;
                var near = Sample(path, i / (float)pieces);
                var far = Sample(path, (i + 1) / (float)pieces);
                if (isStraight)
                {
                    near = (new(0, 0, -Length / 2 - Overlap), Vector3.UnitX);
                    far = (new(0, 0, Length / 2 + Overlap), Vector3.UnitX);
                }
                AddQuad(mesh, OffsetPoint(near, left), OffsetPoint(near, right), OffsetPoint(far, right), OffsetPoint(far, left));
            }
        }
    });

    // Adds small flags along both kerbs, which make the speed visible.
    static void AddPennants(MeshBuilder mesh, Vector3[] path)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lagoon, Palette.Ocean, Palette.Carrot];
        for (int i = 0; i < 10; i++)
        {
            var (centre, right) = Sample(path, (i + .5f) / 10);
            mesh.ForBothSides(Width / 2 + 1.5f, sideOffset =>
            {
                using var _ = mesh.PushTransform(centre + right * sideOffset);
                mesh.SetPaint(Palette.Milk).AddTube(.045f, 4, default, new(0, 1.5f, 0));
                var colour = colours[(i + (sideOffset > 0 ? 2 : 0)) % 5];
                using (mesh.PushTransform(.02f, 0, 0))
                    mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.03f, new(0, .95f), new(.75f, 1.2f), new(0, 1.45f)), .06f, .02f);
            });
        }
    }

    /// <summary>Model of the ground behind the starting grid.</summary>
    public static readonly Model Apron = CreateModel(CreatePath(0));

    static Vector3 OffsetPoint((Vector3 Middle, Vector3 Right) sample, Vector3 offset) =>
        sample.Middle + sample.Right * offset.X + new Vector3(0, offset.Y, 0);

    static void AddPatch(MeshBuilder mesh, Colour colour, Vector3 position, float width, float depth)
    {
        mesh.SetPaint(((Paint)colour).WithGloss(.1f));
        AddQuad(mesh, position + new Vector3(-width, 0, -depth), position + new Vector3(width, 0, -depth * .6f),
            position + new Vector3(width * .8f, 0, depth), position + new Vector3(-width * .7f, 0, depth * .8f));
    }

    static void AddQuad(MeshBuilder mesh, Vector3 nearLeft, Vector3 nearRight, Vector3 farRight, Vector3 farLeft) =>
        mesh.AddQuad(mesh.AddVertex(nearLeft, Vector3.UnitY), mesh.AddVertex(farLeft, Vector3.UnitY),
            mesh.AddVertex(farRight, Vector3.UnitY), mesh.AddVertex(nearRight, Vector3.UnitY));
}
