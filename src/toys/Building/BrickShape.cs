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
    static readonly ConcurrentDictionary<(string, int, int, int), BrickShape> known = [];

    BrickShape(string name, int wide, int deep, int layers, Action<MeshBuilder> draw)
    {
        (Name, Width, Layers, Model) = (name, wide, layers, Model.Of(draw));
        Size = new Vector3(wide * Grid.Pitch, Height, deep * Grid.Pitch) - new Vector3(Grid.Gap);
        Pegs = Holes = [.. Enumerable.Range(0, wide).Select(i => (i - (wide - 1) / 2f) * Grid.Pitch)];
    }

    /// <summary>One of your own, two pegs deep.</summary>
    /// <param name="places">From left to right: "o" carries a peg, "-" holds others without showing one, anything else is smooth.</param>
    /// <param name="draw">Draws all but the pegs, and gets the width and the height for that.</param>
    public BrickShape(string name, string places, int layers, Action<MeshBuilder, Vector2> draw) : this(name, places.Length, 2, layers, b =>
    {
        draw(b, new(places.Length * Grid.Pitch - Grid.Gap, layers * Grid.Layer - Grid.Gap));
        b.Paint = Paint.Tinted;
        for (int i = 0; i < places.Length; i++)
            if (places[i] == 'o')
                using (b.At((i - (places.Length - 1) / 2f) * Grid.Pitch, 0, 0)) b.Pegs(1, 2, layers * Grid.Layer);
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
    Vector2 Opening { get; init; }

    /// <summary>Seen from the front, with a little air to all neighbours.</summary>
    public Vector2[] Side
    {
        get
        {
            const float Air = .03f;
            float half = Size.X / 2 - Air, top = Size.Y - Air;
            Vector2[] walls = [new(half, Air), new(half, top), new(-half, top), new(-half, Air)];
            if (Opening == default) return walls;
            float inner = Opening.X + Air, roof = Opening.Y + Air;
            return [.. walls, new(-inner, Air), new(-inner, roof), new(inner, roof), new(inner, Air)];
        }
    }

    /// <summary>Lets others fit on a brick, and on nothing but its places, as this shape says.</summary>
    public void Fit(KiroBrick brick)
    {
        var thing = brick.Object;
        brick.polygonCollider2d = thing.Add<Silhouette>(side => side.Corners = Side);
        brick.pegs = [.. Pegs.Select(x => thing.AddChild("Peg", new(x, Height, 0)).Transform)];
        brick.holes = [.. Holes.Select(x => thing.AddChild("Hole", new(x, 0, 0)).Transform)];
    }

    /// <summary>Gives small figures places on its top, from left to right: one between every two pegs, or those that are named.</summary>
    public void AddPlaces(KiroBrick brick, params IReadOnlyList<float> at)
    {
        if (at.Count == 0) at = Pegs.Count < 2 ? Pegs : [.. Pegs.Zip(Pegs.Skip(1), static (one, next) => (one + next) / 2)];
        foreach (float x in at)
            brick.attachpoints.Add(brick.Object.AddChild("Place", new(x, Height, 0), new(0, 180, 0)).Add<AttachPoint>());
    }

    public static BrickShape Block(int wide, int layers = 2, int deep = 2) => Once("Brick", wide, layers, deep, () =>
        new("Brick", wide, deep, layers, b => b.Brick(wide, deep, layers * Grid.Layer)));

    /// <summary>Nothing fits on its top.</summary>
    public static BrickShape Tile(int wide, int layers = 1, int deep = 2) => Once("Tile", wide, layers, deep, () =>
        new("Tile", wide, deep, layers, b => b.Brick(wide, deep, layers * Grid.Layer, pegs: false)) { Pegs = [] });

    public static BrickShape Round(int wide = 2, int layers = 2) => Once("Round brick", wide, layers, wide, () =>
        new("Round brick", wide, wide, layers, b => b.RoundBrick(wide, layers * Grid.Layer)));

    /// <summary>A pointed hat.</summary>
    public static BrickShape Cone(int wide = 2, int layers = 3) => Once("Cone", wide, layers, wide, () =>
        new("Cone", wide, wide, layers, b => b.Cone(wide, layers * Grid.Layer)) { Pegs = [] });

    /// <summary>A bridge that stands on its two ends. Others fit below it.</summary>
    public static BrickShape Arch(int wide = 4, int layers = 4) => Once("Arch", wide, layers, 2, () =>
    {
        float high = layers * Grid.Layer, end = (wide - 1) / 2f * Grid.Pitch;
        return new("Arch", wide, 2, layers, b =>
        {
            for (int row = -1; row <= 1; row += 2)
                using (b.At(0, 0, row * Grid.Pitch / 2)) b.Arch(wide, high);
        })
        { Holes = [-end, end], Opening = new((wide / 2f - 1) * Grid.Pitch, high - Grid.Layer) };
    });

    static BrickShape Once(string name, int wide, int layers, int deep, Func<BrickShape> make) =>
        known.GetOrAdd((name, wide, layers, deep), _ => make());
}
