namespace Mobbi;

/// <summary>
/// Tiles side by side around the origin of what they hang on, in order from left to right, that scroll without end either way.
/// </summary>
public static class ScrollingTiles
{
    /// <param name="furnish">Puts the scenery on a tile, around its middle; it is told which tile it is.</param>
    public static ParallaxingElement[] AddTiles(this SceneObject layer, float width, Action<ParallaxingElement, int> furnish,
        int count = 3) =>
    [
        .. Enumerable.Range(0, count).Select(i =>
        {
            var tile = layer.AddChild($"Tile {i + 1}", new((i - (count - 1) / 2f) * width, 0, 0)).Add<ParallaxingElement>();
            furnish(tile, i);
            return tile;
        }),
    ];

    /// <summary>Hangs a thing on the tile, with its local place, that is there on about two rounds of three.</summary>
    public static void AddOptional(this ParallaxingElement tile, SceneObject sceneObject)
    {
        sceneObject.Transform.SetParent(tile.Transform, keepWorld: false);
        tile.randomElements = [.. tile.randomElements, sceneObject.Transform];
    }

    /// <summary>Hangs things on the tile, with their local places, of which one is seen at a time.</summary>
    public static void AddOneOf(this ParallaxingElement tile, bool mayBeEmpty, params SceneObject[] things)
    {
        var spot = tile.Object.AddChild("One of several").Add<SceneryVariants>();
        spot.randomObjects = things;
        spot.overrideEnabled = !mayBeEmpty;
        foreach (var sceneObject in things)
        {
            sceneObject.Transform.SetParent(spot.Transform, keepWorld: false);
            sceneObject.IsActive = sceneObject == things[0];
        }
        tile.AddOptional(spot.Object);
    }

    public static void Move(ParallaxingElement[] tiles, float way)
    {
        foreach (var tile in tiles) tile.Transform.LocalPosition = tile.Transform.LocalPosition.Add(x: way);
    }

    /// <summary>Tiles that have gone too far join the other end of their ring, and show other things.</summary>
    public static void Wrap(ParallaxingElement[] tiles, float width)
    {
        float end = tiles.Length * width / 2;
        for (int i = 0; i < tiles.Length; i++)
        {
            float x = tiles[i].Transform.LocalPosition.X;
            if (MathF.Abs(x) <= end) continue;
            int side = MathF.Sign(x);
            var neighbour = tiles[Utils.Mod(i + side, tiles.Length)].Transform;
            tiles[i].Transform.LocalPosition = neighbour.LocalPosition.Add(x: -side * width);
            tiles[i].Redraw();
        }
    }
}
