using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ParallaxTests
{
    const float TileWidth = 15;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly FakeSceneCheck sceneCheck = new SceneObject(name: "Place").Add<FakeSceneCheck>();

    [Fact]
    public void Near_scenery_scrolls_faster()
    {
        var (distantTiles, middleTiles) = AddScenery();
        play.Wait(1);
        Assert.Equal([-1.5f * TileWidth, -.5f * TileWidth, .5f * TileWidth], distantTiles.Select(tile => tile.Transform.LocalPosition.X));
        Assert.Equal(1.2f, middleTiles[0].Transform.LocalPosition.X + TileWidth, .05f);
    }

    [Fact]
    public void Tiles_repeat_without_gaps()
    {
        const float HalfRowWidth = 1.5f * TileWidth;
        var (_, tiles) = AddScenery();
        for (int i = 0; i < 100; i++)
        {
            play.Wait(1);
            var positions = tiles.Select(tile => tile.Transform.LocalPosition.X).Order().ToList();
            Assert.Equal(TileWidth, positions[1] - positions[0], .04f);
            Assert.Equal(TileWidth, positions[2] - positions[1], .04f);
            Assert.True(positions[0] >= -HalfRowWidth - .1f);
            Assert.True(positions[2] <= HalfRowWidth + .1f);
        }
    }

    [Fact]
    public void Random_element_of_a_tile_is_sometimes_hidden()
    {
        var (_, tiles) = AddScenery();
        var pebble = new SceneObject(name: "Pebble").Transform;
        tiles[2].randomElements = [pebble];
        play.WaitUntil(() => !pebble.Object.IsActive, timeout: 100);
    }

    [Fact]
    public void Scenery_stops_in_an_inactive_scene_or_at_a_speed_of_0()
    {
        var (_, tiles) = AddScenery();
        play.Wait(1);
        var startPosition = tiles[0].Transform.LocalPosition;

        sceneCheck.IsActiveScene = false;
        play.Wait(1);
        Assert.Equal(startPosition, tiles[0].Transform.LocalPosition);

        sceneCheck.IsActiveScene = true;
        ParallaxingSpeed.SceneMultiplier = 0;
        play.Wait(1);
        Assert.Equal(startPosition, tiles[0].Transform.LocalPosition);
    }

    /// <summary>
    /// Adds scenery with two parallax layers that scroll to the right, and returns their tiles. Each tile is 15 units wide.
    /// </summary>
    (ParallaxingElement[] Distant, ParallaxingElement[] Middle) AddScenery()
    {
        Transform distantLayer = new SceneObject(name: "Distant layer") { Transform = { LocalPosition = new(0, 0, 30) } }.Transform;
        Transform middleLayer = new SceneObject(name: "Middle layer") { Transform = { LocalPosition = new(0, 0, 10) } }.Transform;
        ParallaxingElement[] distantTiles = AddTiles(distantLayer);
        ParallaxingElement[] middleTiles = AddTiles(middleLayer);
        new SceneObject(name: "Scenery").Add<ParallaxingController>(scenery =>
        {
            scenery.direction = ParallaxingController.Direction.Right;
            scenery.activeSceneCheckObject = sceneCheck;
            scenery.elements.DistantBackgroundLayer = distantLayer;
            scenery.elements.DistantBackgroundElements = distantTiles;
            scenery.elements.MidgroundLayer = middleLayer;
            scenery.elements.MidgroundElements = middleTiles;
        });
        return (distantTiles, middleTiles);

        static ParallaxingElement[] AddTiles(Transform layer) =>
            [.. Enumerable.Range(-1, 3).Select(i => layer.Object.AddChild("Tile", new(TileWidth * i, 0, 0)).Add<ParallaxingElement>())];
    }
}
