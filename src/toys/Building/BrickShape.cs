using System.Collections.Concurrent;
using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Toys.Building;

/// <summary>
/// Shape of a brick: its model, and the positions of its pegs and holes. The origin is at the centre of the underside. Widths and depths
/// are in pegs, heights in layers. All bricks of the same shape share one instance.
/// </summary>
public sealed class BrickShape
{
    // Characters for the places on top of a custom shape.
    const char VisiblePeg = 'o';
    const char InvisiblePeg = '-';

    static readonly ConcurrentDictionary<(string Name, int Width, int Depth, int Layers), BrickShape> cache = [];

    BrickShape(string name, int width, int depth, int layers, Action<MeshBuilder> draw)
    {
        Name = name;
        Width = width;
        Layers = layers;
        Model = Model.Create(draw);
        Size = new(GetFrontSize(width, layers), depth * Grid.PegSpacing - Grid.Gap);
        Holes = [.. Enumerable.Range(0, width).Select(i => (i - (width - 1) / 2f) * Grid.PegSpacing)];
        Pegs = Holes;
    }

    /// <summary>Creates a custom shape that is two pegs deep.</summary>
    /// <param name="pegs">One character for each peg position from left to right: "o" for a visible peg, "-" for a place that holds other
    /// bricks without a visible peg, and any other character for a smooth place.</param>
    /// <param name="draw">Draws everything except the pegs. Its second argument is the width and height of the brick, in world
    /// units.</param>
    public BrickShape(string name, string pegs, int layers, Action<MeshBuilder, Vector2> draw)
        : this(name, pegs.Length, depth: 2, layers, mesh =>
        {
            draw(mesh, GetFrontSize(pegs.Length, layers));
            DrawVisiblePegs(mesh, pegs, layers * Grid.LayerHeight);
        }) => Pegs = [.. Holes.Where((_, i) => pegs[i] is VisiblePeg or InvisiblePeg)];

    public string Name { get; }

    public Model Model { get; }

    /// <summary>Width of the brick, in pegs.</summary>
    public int Width { get; }

    public int Layers { get; }

    /// <summary>Height of the brick in world units, which is also the local y position of a brick on top of it.</summary>
    public float Height => Layers * Grid.LayerHeight;

    public Vector3 Size { get; }

    /// <summary>Local x positions of the brick's pegs, from left to right. Empty if no other brick fits on top.</summary>
    public IReadOnlyList<float> Pegs { get; private init; }

    /// <summary>Local x positions of the holes in the brick's underside, from left to right.</summary>
    public IReadOnlyList<float> Holes { get; private init; }

    /// <summary>Half the width and the full height of the opening below an arch-shaped brick. Zero for no opening.</summary>
    Vector2 OpeningExtent { get; init; }

    /// <summary>
    /// Outline of the brick as seen from the front, for collisions. The outline is slightly smaller than the brick, so that neighbouring
    /// bricks do not touch.
    /// </summary>
    public Vector2[] SideOutline
    {
        get
        {
            const float Clearance = .03f;
            float right = Size.X / 2 - Clearance;
            float top = Size.Y - Clearance;
            Vector2[] walls = [new(right, Clearance), new(right, top), new(-right, top), new(-right, Clearance)];
            if (OpeningExtent == default) return walls;
            float openingRight = OpeningExtent.X + Clearance;
            float openingTop = OpeningExtent.Y + Clearance;
            return
            [
                .. walls, new(-openingRight, Clearance), new(-openingRight, openingTop), new(openingRight, openingTop),
                new(openingRight, Clearance),
            ];
        }
    }

    static Vector2 GetFrontSize(int width, int layers) =>
        new(width * Grid.PegSpacing - Grid.Gap, layers * Grid.LayerHeight - Grid.Gap);

    /// <summary>Adds the pegs, the holes and the collision outline of this brick shape to a brick.</summary>
    public void AddConnectors(KiroBrick brick)
    {
        var sceneObject = brick.Object;
        brick.polygonCollider2d = sceneObject.Add<Silhouette>(side => side.Corners = SideOutline);
        brick.pegs = [.. Pegs.Select(x => sceneObject.AddChild("Peg", new(x, Height, 0)).Transform)];
        brick.holes = [.. Holes.Select(x => sceneObject.AddChild("Hole", new(x, 0, 0)).Transform)];
    }

    /// <summary>Adds attach points to the top of a brick, on which small figures can stand.</summary>
    /// <param name="at">Local x positions of the attach points. If empty, there is an attach point between each two neighbouring
    /// pegs.</param>
    public void AddAttachPoints(KiroBrick brick, params IReadOnlyList<float> at)
    {
        var positions = at.Count > 0 ? at : FindSeats();
        foreach (float x in positions)
        {
            var place = brick.Object.AddChild("Place", new(x, Height, 0), new(0, 180, 0));
            brick.attachpoints.Add(place.Add<AttachPoint>());
        }
    }

    public static BrickShape Brick(int width, int layers = 2, int depth = 2) => GetOrCreate("Brick", width, depth, layers, () =>
        new("Brick", width, depth, layers, mesh => mesh.AddBrick(width, depth, layers * Grid.LayerHeight)));

    /// <summary>Returns the shape of a tile: a brick with a smooth top, on which no other brick fits.</summary>
    public static BrickShape Tile(int width, int layers = 1, int depth = 2) => GetOrCreate("Tile", width, depth, layers, () =>
        new("Tile", width, depth, layers, mesh => mesh.AddBrick(width, depth, layers * Grid.LayerHeight, hasPegs: false)) { Pegs = [] });

    public static BrickShape Round(int width = 2, int layers = 2) => GetOrCreate("Round brick", width, depth: width, layers, () =>
        new("Round brick", width, width, layers, mesh => mesh.AddRoundBrick(width, layers * Grid.LayerHeight)));

    /// <summary>Returns the shape of a pointed cone, on which no other brick fits.</summary>
    public static BrickShape Cone(int width = 2, int layers = 3) => GetOrCreate("Cone", width, depth: width, layers, () =>
        new("Cone", width, width, layers, mesh => mesh.AddCone(width, layers * Grid.LayerHeight)) { Pegs = [] });

    /// <summary>Returns the shape of an arch. Other bricks fit below it, between its two ends.</summary>
    public static BrickShape Arch(int width = 4, int layers = 4) => GetOrCreate("Arch", width, depth: 2, layers, () =>
    {
        float height = layers * Grid.LayerHeight;
        float end = (width - 1) / 2f * Grid.PegSpacing;
        return new("Arch", width, depth: 2, layers, mesh =>
        {
            for (int row = -1; row <= 1; row += 2)
                using (mesh.PushTransform(0, 0, row * Grid.PegSpacing / 2)) mesh.AddArch(width, height);
        })
        { Holes = [-end, end], OpeningExtent = new((width / 2f - 1) * Grid.PegSpacing, height - Grid.LayerHeight) };
    });

    /// <summary>
    /// Returns the local x positions on top of the brick where figures can sit: between each two neighbouring pegs, or on the peg if there
    /// is only one.
    /// </summary>
    internal IReadOnlyList<float> FindSeats() =>
        Pegs.Count < 2 ? Pegs : [.. Pegs.Zip(Pegs.Skip(1), static (previous, next) => (previous + next) / 2)];

    static void DrawVisiblePegs(MeshBuilder mesh, string pegs, float height)
    {
        mesh.Paint = Paint.Tinted;
        for (int i = 0; i < pegs.Length; i++)
        {
            if (pegs[i] != VisiblePeg) continue;
            float x = (i - (pegs.Length - 1) / 2f) * Grid.PegSpacing;
            using (mesh.PushTransform(x, 0, 0)) mesh.AddPegs(width: 1, depth: 2, height);
        }
    }

    static BrickShape GetOrCreate(string name, int width, int depth, int layers, Func<BrickShape> create) =>
        cache.GetOrAdd((name, width, depth, layers), _ => create());
}
