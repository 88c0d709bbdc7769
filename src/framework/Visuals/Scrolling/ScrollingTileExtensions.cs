namespace Mobbi;

/// <summary>Extension methods that create the tiles of an endlessly scrolling layer, and fill them with scenery.</summary>
public static class ScrollingTileExtensions
{
    /// <summary>Adds a row of tiles to a scrolling layer.</summary>
    /// <param name="furnish">Adds scenery to a tile, around its centre. Receives the tile and its index.</param>
    /// <param name="width">Width of a tile, in units.</param>
    public static ParallaxingElement[] AddTiles(this SceneObject layer, float width, Action<ParallaxingElement, int> furnish, int count = 3)
    {
        var tiles = new ParallaxingElement[count];
        for (int i = 0; i < count; i++)
        {
            float x = (i - (count - 1) / 2f) * width;
            tiles[i] = layer.AddChild($"Tile {i + 1}", new(x, 0, 0)).Add<ParallaxingElement>();
            furnish(tiles[i], i);
        }
        return tiles;
    }

    /// <summary>
    /// Adds an object to the tile that is shown or hidden at random each time the tile wraps around. Keeps its local position. See
    /// <see cref="ParallaxingElement.chanceToShow"/>.
    /// </summary>
    public static void AddOptional(this ParallaxingElement tile, SceneObject sceneObject)
    {
        sceneObject.Transform.SetParent(tile.Transform, keepWorld: false);
        tile.randomElements = [.. tile.randomElements, sceneObject.Transform];
    }

    /// <summary>
    /// Adds several variants of an object to the tile, which shows one of them at random. They keep their local positions.
    /// </summary>
    /// <param name="mayBeEmpty">Whether the tile may also show none of them.</param>
    public static void AddRandomOption(this ParallaxingElement tile, bool mayBeEmpty, params SceneObject[] variants)
    {
        var selection = tile.Object.AddChild("Variant selection").Add<SceneryVariants>();
        selection.randomObjects = variants;
        selection.overrideEnabled = !mayBeEmpty;
        foreach (var variant in variants)
        {
            variant.Transform.SetParent(selection.Transform, keepWorld: false);
            variant.IsActive = variant == variants[0];
        }
        tile.AddOptional(selection.Object);
    }
}
