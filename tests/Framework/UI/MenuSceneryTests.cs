using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class MenuSceneryTests : CarouselTestBase
{
    readonly MainMenuSceneryLayer layer = AddLayerWithThreeTiles();

    static MainMenuSceneryLayer AddLayerWithThreeTiles()
    {
        const float TileWidth = 10;
        var layer = new SceneObject(name: "Layer").Add<MainMenuSceneryLayer>(layer => layer.speed = 2);
        for (int i = -1; i <= 1; i++)
        {
            var tile = layer.Object.AddChild($"Tile {i}", new(i * TileWidth, 0, 0));
            var renderer = tile.Add<SpriteRenderer>();
            renderer.Size = new(TileWidth, 2);
            layer.parallaxingElements.Add(tile.Add<MainMenuSceneryLayerElement>(element => element.backgroundSpriteRenderer = renderer));
        }
        return layer;
    }

    float[] TilePositions => [.. layer.parallaxingElements.Select(tile => MathF.Round(tile.Transform.LocalPosition.X, 2))];

    [Fact]
    public void Scenery_follows_the_drag_of_the_menu()
    {
        Open(5);
        var land = new SceneObject(name: "Land").Add<MainMenuBackgroundElementsDefault>(land => land.layers = [layer]);
        var scenery = land.Object.Add<MainMenuScenery>(scenery =>
        {
            scenery.menuView = view;
            scenery.activeBackground = land;
            scenery.overallSpeedMultiplier = 0;
        });
        scenery.IsEnabled = false;
        scenery.IsEnabled = true;

        view.StartDrag(new(640, 360));
        view.UpdateDrag(new(640 - 256, 360));
        Assert.Equal([-9.8f, .2f, 10.2f], TilePositions);
    }

    [Fact]
    public void Tiles_are_repeated_endlessly_in_both_directions()
    {
        for (int i = 0; i < 27; i++) layer.Move(.1f);
        Assert.Equal([14.6f, -5.4f, 4.6f], TilePositions);

        for (int i = 0; i < 60; i++) layer.Move(-.1f);
        Assert.Equal([-3.4f, 6.6f, -13.4f], TilePositions);
    }
}
