using System.Collections.Concurrent;

namespace Toybox.Toys.Building;

/// <summary>
/// Brick shape: the model of a brick, and the positions of its pegs and holes. The origin is at the centre of the underside. Widths and
/// depths are in pegs, heights in layers. Bricks of the same shape share one instance.
/// </summary>
public sealed class BrickShape
{
    // Characters in the peg pattern of a custom shape.
    const char VisiblePeg = 'o';
    const char InvisiblePeg = '-';

    static readonly ConcurrentDictionary<(string Name, BrickDimensions Dimensions), BrickShape> standardShapes = [];

    readonly BrickDimensions dimensions;
    readonly Vector2? opening;

    /// <summary>Creates a brick shape and builds its model.</summary>
    /// <param name="hasPeg">Returns whether a column has a peg. The argument is the index of the column, from the left.</param>
    /// <param name="opening">Size of the opening below an arch, or null for a brick that is not an arch.</param>
    BrickShape(string name, BrickDimensions dimensions, Func<int, bool> hasPeg, Action<MeshBuilder, BrickShape> draw,
        Vector2? opening = null)
    {
        this.dimensions = dimensions;
        this.opening = opening;
        Name = name;
        Model = Model.Create(mesh => draw(mesh, this));
        var columns = dimensions.GetPegPositions();
        Pegs = [.. columns.Where((_, column) => hasPeg(column))];
        Holes = IsArch ? [columns[0], columns[^1]] : columns;
    }

    /// <summary>Creates a custom brick shape, two pegs deep.</summary>
    /// <param name="pegs">Peg pattern from left to right, with one character per column: "o" for a visible peg, "-" for an invisible peg,
    /// "." for none.</param>
    /// <param name="draw">Draws the brick without its pegs. The second argument is the width and height of the brick, in units.</param>
    public BrickShape(string name, string pegs, int layers, Action<MeshBuilder, Vector2> draw)
        : this(name, new(pegs.Length, layers), hasPeg: column => pegs[column] is VisiblePeg or InvisiblePeg, (mesh, brick) =>
        {
            draw(mesh, brick.Size.AsVector2());
            brick.DrawPegs(mesh, [.. brick.Holes.Where((_, column) => pegs[column] == VisiblePeg)]);
        })
    {
    }

    public string Name { get; }

    public Model Model { get; }

    /// <summary>Width of the brick, in pegs.</summary>
    public int Width => dimensions.Width;

    /// <summary>Depth of the brick, in pegs.</summary>
    public int Depth => dimensions.Depth;

    public int Layers => dimensions.Layers;

    /// <summary>Height of the brick in units, and also the local y position of a brick stacked on top.</summary>
    public float Height => dimensions.Height;

    public Vector3 Size => dimensions.Size;

    /// <summary>Local x positions of the pegs, from left to right. Empty if nothing can be stacked on top.</summary>
    public IReadOnlyList<float> Pegs { get; }

    /// <summary>Local x positions of the holes in the underside, from left to right.</summary>
    public IReadOnlyList<float> Holes { get; }

    /// <summary>
    /// 2D collision outline of the brick in front view. Slightly smaller than the brick, so that neighbouring bricks do not collide.
    /// </summary>
    public Vector2[] SideOutline => BrickOutline.Create(Size.AsVector2(), opening);

    /// <summary>Whether the brick is narrower at the top than at the bottom, such as a roof or a cone.</summary>
    internal bool IsPointed => Pegs.Count < Holes.Count;

    /// <summary>Whether the brick is an arch. Arches have holes only at their two ends.</summary>
    internal bool IsArch => opening.HasValue;

    public static BrickShape Brick(int width, int layers = 2, int depth = 2) => GetOrCreate("Brick", new(width, layers, depth),
        static (mesh, brick) => mesh.AddBrick(brick.Width, brick.Depth, brick.Height));

    /// <summary>Returns the shape of a tile: a brick with a smooth top, without pegs.</summary>
    public static BrickShape Tile(int width, int layers = 1, int depth = 2) => GetOrCreate("Tile", new(width, layers, depth),
        static (mesh, tile) => mesh.AddBrick(tile.Width, tile.Depth, tile.Height, hasPegs: false), hasPegs: false);

    public static BrickShape Round(int width = 2, int layers = 2) => GetOrCreate("Round brick", new(width, layers, Depth: width),
        static (mesh, brick) => mesh.AddRoundBrick(brick.Width, brick.Height));

    /// <summary>Returns the shape of a pointed cone, without pegs.</summary>
    public static BrickShape Cone(int width = 2, int layers = 3) => GetOrCreate("Cone", new(width, layers, Depth: width),
        static (mesh, cone) => mesh.AddCone(cone.Width, cone.Height), hasPegs: false);

    /// <summary>Returns the shape of an arch, with room for other bricks between its ends.</summary>
    public static BrickShape Arch(int width = 4, int layers = 4) => standardShapes.GetOrAdd(("Arch", new(width, layers)), static key =>
    {
        var (name, dimensions) = key;
        Vector2 opening = new((dimensions.Width - 2) * Grid.PegSpacing, dimensions.Height - Grid.LayerHeight);
        return new(name, dimensions, hasPeg: static _ => true, DrawArches, opening);
    });

    /// <summary>Returns the local x positions where figures can sit on the brick: between neighbouring pegs, or on a single peg.</summary>
    internal IReadOnlyList<float> FindSeats() =>
        Pegs.Count < 2 ? Pegs : [.. Pegs.Zip(Pegs.Skip(1), static (previous, next) => (previous + next) / 2)];

    // Draws the arches of a brick one behind the other. Each arch is one peg deep.
    static void DrawArches(MeshBuilder mesh, BrickShape arch)
    {
        for (int row = -1; row <= 1; row += 2)
            using (mesh.PushTransform(0, 0, row * Grid.PegSpacing / 2)) mesh.AddArch(arch.Width, arch.Height);
    }

    void DrawPegs(MeshBuilder mesh, float[] positions)
    {
        mesh.Paint = Paint.Tinted;
        foreach (float x in positions)
            using (mesh.PushTransform(x, 0, 0)) mesh.AddPegs(width: 1, Depth, Height);
    }

    static BrickShape GetOrCreate(string name, BrickDimensions dimensions, Action<MeshBuilder, BrickShape> draw, bool hasPegs = true) =>
        standardShapes.GetOrAdd((name, dimensions), _ => new(name, dimensions, hasPeg: _ => hasPegs, draw));
}
