using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Road of a maze. Its tiles appear one after another, from the left edge of the screen to the far ends of the maze.</summary>
public sealed class MazeRoad : Component
{
    /// <summary>Width and height of a road tile's image, in cells. Slightly above 1, so that neighbouring images overlap.</summary>
    public const float PictureSize = 1.04f;

    /// <summary>Number of road tiles that appear per second along the road.</summary>
    const float TilesPerSecond = 30;

    /// <summary>Time that a road tile takes to grow to full size, in seconds.</summary>
    const float GrowthSeconds = .3f;

    public MazeBoardView board = null!;

    /// <summary>Textures of the road tiles, indexed by the <see cref="RoadSides"/> value of their open sides.</summary>
    public IReadOnlyList<Texture> tileTextures = [];

    BoardImages images = null!;

    /// <summary>Builds the road for the current maze.</summary>
    public void Build()
    {
        StopCoroutines();
        images.HideAll();
        List<(Transform Tile, float Delay)> tiles = [];
        foreach (var tile in new RoadMap(board).GetTiles()) tiles.Add((ShowTile(tile), tile.Distance / TilesPerSecond));
        RunCoroutine(GrowTiles(tiles));
    }

    protected override void OnCreated() => images = new(this.Require<UiRect>(), "Road", board.CellSize * PictureSize);

    Transform ShowTile(RoadTile tile)
    {
        var image = images.Show(tile.Position.Centre * board.CellSize);
        image.Texture = tileTextures[(int)tile.OpenSides];
        return image.Transform;
    }

    /// <summary>Coroutine that scales up the road tiles from 0, each after its own delay in seconds.</summary>
    IEnumerator<Wait> GrowTiles(List<(Transform Tile, float Delay)> tiles)
    {
        float seconds = tiles.Max(static entry => entry.Delay) + GrowthSeconds;
        yield return Over(seconds, progress =>
        {
            foreach (var (tile, delay) in tiles)
            {
                float tileProgress = (progress * seconds - delay) / GrowthSeconds;
                tile.LocalScale = new(Easing.Back.Out(Math.Clamp(tileProgress, 0, 1)));
            }
        });
    }
}
