namespace Mobbi.RacingCars;

/// <summary>3D model of a road segment along a path, with its lanes, kerbs and roadside ground.</summary>
static class RoadModel
{
    public const float LaneWidth = 3.5f;
    public const float Width = 3 * LaneWidth + .9f;

    const float KerbWidth = .55f;

    /// <summary>Number of straight pieces used to approximate a road segment.</summary>
    const int PieceCount = 30;

    static readonly Colour asphalt = new(0x77748C);
    static readonly Colour white = new(0xF6F1E6);

    /// <summary>Creates the 3D model of a road segment with its lanes, kerbs and roadside ground.</summary>
    public static Model Create(Vector3[] path) => BackdropParts.CreateModel(mesh =>
    {
        DesertGround.Add(mesh);
        AddStrip(mesh, path, asphalt, -Width / 2, Width / 2, height: .03f);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            AddKerb(mesh, path, side);
            AddLaneDivider(mesh, path, side * LaneWidth / 2);
        }
        RoadPennants.Add(mesh, path);
    });

    /// <summary>3D model of the ground behind the starting grid.</summary>
    public static readonly Model Apron = Create(RoadPath.Create(0));

    /// <summary>Adds a red and white kerb along the road to the mesh.</summary>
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

    /// <summary>Adds a dashed line between two lanes to the mesh.</summary>
    static void AddLaneDivider(MeshBuilder mesh, Vector3[] path, float x) =>
        AddStrip(mesh, path, white, x - .09f, x + .09f, height: .045f, static piece => piece % 4 < 2);

    /// <summary>Adds a strip that follows the road to the mesh.</summary>
    /// <param name="minX">Left edge of the strip, relative to the centre of the road.</param>
    /// <param name="maxX">Right edge of the strip, relative to the centre of the road.</param>
    /// <param name="isIncluded">Returns whether the strip covers a given piece of the road segment. Null to cover all pieces.</param>
    static void AddStrip(MeshBuilder mesh, Vector3[] path, Colour colour, float minX, float maxX, float height,
        Func<int, bool>? isIncluded = null)
    {
        mesh.SetPaint(((Paint)colour).WithGloss(.12f));
        for (int i = 0; i < PieceCount; i++)
        {
            if (isIncluded?.Invoke(i) == false) continue;
            var near = RoadPath.Sample(path, i / (float)PieceCount);
            var far = RoadPath.Sample(path, (i + 1) / (float)PieceCount);
            mesh.AddFlatQuad(GetPoint(near, minX), GetPoint(near, maxX), GetPoint(far, maxX), GetPoint(far, minX));
        }

        Vector3 GetPoint((Vector3 Middle, Vector3 Right) sample, float x) => sample.Middle + sample.Right * x + new Vector3(0, height, 0);
    }
}
