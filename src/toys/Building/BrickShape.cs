using System.Collections.Concurrent;
using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Toys.Building;

/// <summary>
/// A kind of brick to build with: what it looks like, and where others fit. Each stands on the middle of its underside; widths and depths
/// count pegs, heights layers. Bricks of one shape share it, whatever their colours.
/// </summary>
public sealed class BrickShape
{
    static readonly ConcurrentDictionary<(string, int, int, int), BrickShape> cache = [];

    BrickShape(string name, int width, int depth, int layers, Action<MeshBuilder> draw)
    {
        (Name, Width, Layers, Model) = (name, width, layers, Model.Create(draw));
        Size = new Vector3(width * Grid.PegSpacing, Height, depth * Grid.PegSpacing) - new Vector3(Grid.Gap);
        Pegs = Holes = [.. Enumerable.Range(0, width).Select(i => (i - (width - 1) / 2f) * Grid.PegSpacing)];
    }

    /// <summary>One of your own, two pegs deep.</summary>
    /// <param name="places">From left to right: "o" carries a peg, "-" holds others without showing one, anything else is smooth.</param>
    /// <param name="draw">Draws all but the pegs, and gets the width and the height for that.</param>
    public BrickShape(string name, string places, int layers, Action<MeshBuilder, Vector2> draw)
        : this(name, places.Length, 2, layers, mesh =>
    {
        draw(mesh, new(places.Length * Grid.PegSpacing - Grid.Gap, layers * Grid.Layer - Grid.Gap));
        mesh.Paint = Paint.Tinted;
        for (int i = 0; i < places.Length; i++)
            if (places[i] == 'o')
                using (mesh.At((i - (places.Length - 1) / 2f) * Grid.PegSpacing, 0, 0)) mesh.Pegs(1, 2, layers * Grid.Layer);
    }) => Pegs = [.. Holes.Where((_, i) => places[i] is 'o' or '-')];

    public string Name { get; }

    public Model Model { get; }

    /// <summary>In pegs.</summary>
    public int Width { get; }

    public int Layers { get; }

    /// <summary>From below to where the next brick stands.</summary>
    public float Height => Layers * Grid.Layer;

    public Vector3 Size { get; }

    /// <summary>From left to right; some have none.</summary>
    public IReadOnlyList<float> Pegs { get; private init; }

    public IReadOnlyList<float> Holes { get; private init; }

    /// <summary>The opening below it, half as wide as this and so high.</summary>
    Vector2 OpeningSize { get; init; }

    /// <summary>Seen from the front, with a little air to all neighbours.</summary>
    public Vector2[] Side
    {
        get
        {
            const float Air = .03f;
            float half = Size.X / 2 - Air;
            float top = Size.Y - Air;
            Vector2[] walls = [new(half, Air), new(half, top), new(-half, top), new(-half, Air)];
            if (OpeningSize == default) return walls;
            float inner = OpeningSize.X + Air;
            float roof = OpeningSize.Y + Air;
            return [.. walls, new(-inner, Air), new(-inner, roof), new(inner, roof), new(inner, Air)];
        }
    }

    /// <summary>Lets others fit on a brick, and on nothing but its places, as this shape says.</summary>
    public void AddConnectors(KiroBrick brick)
    {
        var sceneObject = brick.Object;
        brick.polygonCollider2d = sceneObject.Add<Silhouette>(side => side.Corners = Side);
        brick.pegs = [.. Pegs.Select(x => sceneObject.AddChild("Peg", new(x, Height, 0)).Transform)];
        brick.holes = [.. Holes.Select(x => sceneObject.AddChild("Hole", new(x, 0, 0)).Transform)];
    }

    /// <summary>Gives small figures places on its top, from left to right: one between every two pegs, or those that are named.</summary>
    public void AddPlaces(KiroBrick brick, params IReadOnlyList<float> at)
    {
        if (at.Count == 0) at = Pegs.Count < 2 ? Pegs : [.. Pegs.Zip(Pegs.Skip(1), static (one, next) => (one + next) / 2)];
        foreach (float x in at)
            brick.attachpoints.Add(brick.Object.AddChild("Place", new(x, Height, 0), new(0, 180, 0)).Add<AttachPoint>());
    }

    public static BrickShape Block(int width, int layers = 2, int depth = 2) => Once("Brick", width, layers, depth, () =>
        new("Brick", width, depth, layers, mesh => mesh.Brick(width, depth, layers * Grid.Layer)));

    /// <summary>Nothing fits on its top.</summary>
    public static BrickShape Tile(int width, int layers = 1, int depth = 2) => Once("Tile", width, layers, depth, () =>
        new("Tile", width, depth, layers, mesh => mesh.Brick(width, depth, layers * Grid.Layer, pegs: false)) { Pegs = [] });

    public static BrickShape Round(int width = 2, int layers = 2) => Once("Round brick", width, layers, width, () =>
        new("Round brick", width, width, layers, mesh => mesh.RoundBrick(width, layers * Grid.Layer)));

    /// <summary>A pointed hat.</summary>
    public static BrickShape Cone(int width = 2, int layers = 3) => Once("Cone", width, layers, width, () =>
        new("Cone", width, width, layers, mesh => mesh.Cone(width, layers * Grid.Layer)) { Pegs = [] });

    /// <summary>A bridge that stands on its two ends. Others fit below it.</summary>
    public static BrickShape Arch(int width = 4, int layers = 4) => Once("Arch", width, layers, 2, () =>
    {
        float height = layers * Grid.Layer;
        float end = (width - 1) / 2f * Grid.PegSpacing;
        return new("Arch", width, 2, layers, mesh =>
        {
            for (int row = -1; row <= 1; row += 2)
                using (mesh.At(0, 0, row * Grid.PegSpacing / 2)) mesh.Arch(width, height);
        })
        { Holes = [-end, end], OpeningSize = new((width / 2f - 1) * Grid.PegSpacing, height - Grid.Layer) };
    });

    static BrickShape Once(string name, int width, int layers, int depth, Func<BrickShape> make) =>
        cache.GetOrAdd((name, width, layers, depth), _ => make());
}
