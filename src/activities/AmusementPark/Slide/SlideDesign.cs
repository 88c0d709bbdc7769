using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>
/// Design of a slide brick: a platform one peg wide, and a slope between two side walls. The player can attach the seat of another slide at
/// the bottom.
/// </summary>
sealed class SlideDesign
{
    public static readonly SlideDesign HighRight = new(width: 4, layers: 4, isRight: true);
    public static readonly SlideDesign HighLeft = new(width: 4, layers: 4, isRight: false);
    public static readonly SlideDesign LowRight = new(width: 3, layers: 2, isRight: true);
    public static readonly SlideDesign LowLeft = new(width: 3, layers: 2, isRight: false);

    static readonly SlideDesign[] all = [HighRight, HighLeft, LowRight, LowLeft];

    /// <summary>Creates a slide design and its brick shape.</summary>
    /// <param name="width">Number of pegs from the seat to the end of the slide.</param>
    /// <param name="layers">Height of the platform, in brick layers.</param>
    SlideDesign(int width, int layers, bool isRight)
    {
        IsRight = isRight;
        Shape = new("Slide", pegs: new('.', width), layers, Draw);
    }

    public BrickShape Shape { get; }

    /// <summary>Whether the slide descends to the right.</summary>
    public bool IsRight { get; }

    /// <summary>Returns the slide design with the given brick shape, or null if the shape is not a slide.</summary>
    public static SlideDesign? Find(BrickShape shape) => Array.Find(all, design => design.Shape == shape);

    void Draw(MeshBuilder mesh, Vector2 size)
    {
        const float Depth = 2 * Grid.PegSpacing - Grid.Gap;
        const float WallThickness = .13f;
        const float WallZ = (Depth - WallThickness) / 2;
        var wall = CreateOutline(size, heightAboveSlope: .24f, heightAbovePlatform: 0);
        AddPlate(mesh, wall, -WallZ, WallThickness);
        AddPlate(mesh, wall, WallZ, WallThickness);
        var chute = CreateOutline(size, heightAboveSlope: .02f, heightAbovePlatform: .02f);
        mesh.Paint = Palette.Milk;
        AddPlate(mesh, chute, z: 0, Depth - 2 * WallThickness);
    }

    /// <summary>Returns the side outline of a slide part, from the ground to the given heights above the slope and the platform.</summary>
    Vector2[] CreateOutline(Vector2 size, float heightAboveSlope, float heightAbovePlatform)
    {
        float halfWidth = size.X / 2;
        var upperEdge = CreateSlope(size).Reverse().Select(point => point + new Vector2(0, heightAboveSlope));
        Vector2[] outline = [new(-halfWidth, 0), new(halfWidth, 0), .. upperEdge, new(-halfWidth, size.Y + heightAbovePlatform)];
        return IsRight ? outline : Mirror(outline);
    }

    /// <summary>Returns points along a slope that descends to the right, from the platform to the end of the slide.</summary>
    static IEnumerable<Vector2> CreateSlope(Vector2 size)
    {
        const int Steps = 12;
        const float EndHeight = .2f;
        float halfWidth = size.X / 2;
        float platformEnd = -halfWidth + Grid.PegSpacing;
        for (int i = 0; i <= Steps; i++)
        {
            float progress = i / (float)Steps;
            float smoothProgress = progress * progress * (3 - 2 * progress);
            yield return new(float.Lerp(platformEnd, halfWidth, progress), float.Lerp(size.Y, EndHeight, smoothProgress));
        }
    }

    // Mirrors an outline and reverses the order of its corners, because mirroring alone would turn the front of the plate to the back.
    static Vector2[] Mirror(Vector2[] outline) =>
        [.. Enumerable.Reverse(outline).Select(static corner => corner with { X = -corner.X })];

    static void AddPlate(MeshBuilder mesh, Vector2[] outline, float z, float thickness)
    {
        using (mesh.PushTransform(0, 0, z)) mesh.AddExtruded(mesh.RoundedOutline(.04f, outline), thickness, edgeRadius: .04f);
    }
}
