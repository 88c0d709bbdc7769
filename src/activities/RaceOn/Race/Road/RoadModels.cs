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

    /// <summary>Number of straight pieces that approximate a road segment.</summary>
    const int PieceCount = 30;

    static readonly Colour sand = new(0xE9AC66);
    static readonly Colour dust = new(0xE09D58);
    static readonly Colour asphalt = new(0x77748C);
    static readonly Colour white = new(0xF6F1E6);

    /// <summary>Creates the control points of a path with bends.</summary>
    /// <param name="bends">Lateral offset of each bend, in units. Negative to the left.</param>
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

    /// <summary>Returns the centre of the road at a point of its path, and the direction to its right side.</summary>
    /// <param name="progress">Fraction of the path, from 0 to 1.</param>
    public static (Vector3 Middle, Vector3 Right) SampleRoad(Vector3[] path, float progress)
    {
        int curveCount = (path.Length - 1) / 3;
        int curve = Math.Min((int)(progress * curveCount), curveCount - 1);
        int first = 3 * curve;
        float t = progress * curveCount - curve;
        var direction = WayPath.Bezier.GetFirstDerivative(path[first], path[first + 1], path[first + 2], path[first + 3], t).Normalized();
        var middle = WayPath.Bezier.GetPoint(path[first], path[first + 1], path[first + 2], path[first + 3], t);
        return (middle, new(direction.Z, 0, -direction.X));
    }

    /// <summary>Creates the model of a road segment with its kerbs and the ground beside it.</summary>
    public static Model CreateModel(Vector3[] path) => BackdropParts.CreateModel(mesh =>
    {
        AddGround(mesh);
        AddDustPatches(mesh);
        AddStrip(mesh, path, asphalt, -Width / 2, Width / 2, height: .03f);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            AddKerb(mesh, path, side);
            AddLaneDivider(mesh, path, side * LaneWidth / 2);
        }
        AddPennants(mesh, path);
    });

    /// <summary>Model of the ground behind the starting grid.</summary>
    public static readonly Model Apron = CreateModel(CreatePath(0));

    static void AddGround(MeshBuilder mesh)
    {
        // Adjacent road segments overlap slightly, so that there is no gap.
        const float Overlap = .01f;
        const float NearZ = -Length / 2 - Overlap;
        const float FarZ = Length / 2 + Overlap;
        mesh.SetPaint(((Paint)sand).WithGloss(.12f));
        AddQuad(mesh, new(-GroundExtent, 0, NearZ), new(GroundExtent, 0, NearZ), new(GroundExtent, 0, FarZ), new(-GroundExtent, 0, FarZ));
    }

    /// <summary>Adds patches of darker dust at pseudorandom positions beside the road.</summary>
    static void AddDustPatches(MeshBuilder mesh)
    {
        const float MinDistance = 12;
        mesh.SetPaint(((Paint)dust).WithGloss(.1f));
        for (int i = 0; i < 14; i++)
        {
            float x = (i * 37 % 29 - 14) * 2.9f;
            float z = (i * 23 % 19 - 9) * 2;
            if (MathF.Abs(x) > MinDistance) AddDustPatch(mesh, new(x, .012f, z), width: 2.5f + i % 3, depth: 1 + i % 2 * .6f);
        }
    }

    static void AddDustPatch(MeshBuilder mesh, Vector3 position, float width, float depth) => AddQuad(mesh,
        position + new Vector3(-width, 0, -depth),
        position + new Vector3(width, 0, -depth * .6f),
        position + new Vector3(width * .8f, 0, depth),
        position + new Vector3(-width * .7f, 0, depth * .8f));

    /// <summary>Adds a red and white kerb along the road.</summary>
    /// <param name="side">-1 for the left side, 1 for the right side.</param>
    static void AddKerb(MeshBuilder mesh, Vector3[] path, float side)
    {
        const float Height = .07f;
        float innerX = side * Width / 2;
        float outerX = side * (Width / 2 + KerbWidth);
        float minX = MathF.Min(innerX, outerX);
        float maxX = MathF.Max(innerX, outerX);
        AddStrip(mesh, path, Palette.Poppy, minX, maxX, Height, static piece => piece % 2 == 0);
        AddStrip(mesh, path, white, minX, maxX, Height, static piece => piece % 2 == 1);
    }

    /// <summary>Adds a dashed line between two lanes.</summary>
    static void AddLaneDivider(MeshBuilder mesh, Vector3[] path, float x) =>
        AddStrip(mesh, path, white, x - .09f, x + .09f, height: .045f, static piece => piece % 4 < 2);

    /// <summary>Adds a strip that follows the road.</summary>
    /// <param name="minX">Left edge of the strip, relative to the centre of the road.</param>
    /// <param name="maxX">Right edge of the strip, relative to the centre of the road.</param>
    /// <param name="isIncluded">Returns whether the strip covers a piece of the road segment. Null if it covers all of them.</param>
    static void AddStrip(MeshBuilder mesh, Vector3[] path, Colour colour, float minX, float maxX, float height,
        Func<int, bool>? isIncluded = null)
    {
        mesh.SetPaint(((Paint)colour).WithGloss(.12f));
        for (int i = 0; i < PieceCount; i++)
        {
            if (isIncluded?.Invoke(i) == false) continue;
            var near = SampleRoad(path, i / (float)PieceCount);
            var far = SampleRoad(path, (i + 1) / (float)PieceCount);
            AddQuad(mesh, GetPoint(near, minX), GetPoint(near, maxX), GetPoint(far, maxX), GetPoint(far, minX));
        }

        Vector3 GetPoint((Vector3 Middle, Vector3 Right) sample, float x) => sample.Middle + sample.Right * x + new Vector3(0, height, 0);
    }

    /// <summary>Adds small flags along both kerbs, which make the speed visible.</summary>
    static void AddPennants(MeshBuilder mesh, Vector3[] path)
    {
        const int CountPerSide = 10;
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lagoon, Palette.Ocean, Palette.Carrot];
        for (int i = 0; i < CountPerSide; i++)
        {
            var (centre, right) = SampleRoad(path, (i + .5f) / CountPerSide);
            mesh.ForBothSides(Width / 2 + 1.5f, sideOffset =>
            {
                int colourOffset = sideOffset > 0 ? 2 : 0;
                using (mesh.PushTransform(centre + right * sideOffset)) AddPennant(mesh, colours[(i + colourOffset) % colours.Length]);
            });
        }
    }

    static void AddPennant(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .045f, segments: 4, default, new(0, 1.5f, 0));
        mesh.SetPaint(colour);
        using (mesh.PushTransform(.02f, 0, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.03f, new(0, .95f), new(.75f, 1.2f), new(0, 1.45f)), thickness: .06f, edgeRadius: .02f);
    }

    static void AddQuad(MeshBuilder mesh, Vector3 nearLeft, Vector3 nearRight, Vector3 farRight, Vector3 farLeft)
    {
        uint nearLeftIndex = mesh.AddVertex(nearLeft, Vector3.UnitY);
        uint farLeftIndex = mesh.AddVertex(farLeft, Vector3.UnitY);
        uint farRightIndex = mesh.AddVertex(farRight, Vector3.UnitY);
        uint nearRightIndex = mesh.AddVertex(nearRight, Vector3.UnitY);
        mesh.AddQuad(nearLeftIndex, farLeftIndex, farRightIndex, nearRightIndex);
    }
}
