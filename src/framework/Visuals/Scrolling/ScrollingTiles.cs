namespace Mobbi;

/// <summary>
/// Endless scrolling for a row of background tiles: tiles that leave the screen wrap around to the other end. The tiles must be sorted from
/// left to right, and centred on the origin of their layer. See <see cref="ScrollingTileExtensions.AddTiles"/>.
/// </summary>
public static class ScrollingTiles
{
    public static void Move(ParallaxingElement[] tiles, float distance)
    {
        foreach (var tile in tiles) tile.Transform.LocalPosition = tile.Transform.LocalPosition.Add(x: distance);
    }

    /// <summary>
    /// Wraps tiles that have left the screen around to the other end of their layer, and picks new random objects for them.
    /// </summary>
    /// <param name="width">Width of a tile, in units.</param>
    public static void Wrap(ParallaxingElement[] tiles, float width)
    {
        float maxDistance = tiles.Length * width / 2;
        for (int i = 0; i < tiles.Length; i++)
        {
            float x = tiles[i].Transform.LocalPosition.X;
            if (MathF.Abs(x) <= maxDistance) continue;
            int side = MathF.Sign(x);
            var neighbour = tiles[Utils.Mod(i + side, tiles.Length)].Transform;
            tiles[i].Transform.LocalPosition = neighbour.LocalPosition.Add(x: -side * width);
            tiles[i].ShowRandomElements();
        }
    }
}
