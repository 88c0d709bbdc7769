using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class MenuSceneryTests : CarouselTestBase
{
    [Fact]
    public void Scenery_follows_the_drag_endlessly()
    {
        Open(5);
        var layer = new SceneObject(name: "Layer").Add<MainMenuSceneryLayer>(layer => layer.speed = 2);
        for (int i = 0; i < 3; i++)
        {
            var tile = layer.Object.AddChild($"Tile {i}", new((i - 1) * 10, 0, 0));
            var renderer = tile.Add<SpriteRenderer>();
            renderer.Size = new(10, 2);
            layer.parallaxingElements.Add(tile.Add<MainMenuSceneryLayerElement>(element => element.backgroundSpriteRenderer = renderer));
        }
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
        Assert.Equal([-9.8f, .2f, 10.2f], TilePositions());

        for (int i = 0; i < 27; i++) layer.Move(.1f);
        Assert.Equal([14.8f, -5.2f, 4.8f], TilePositions());

        for (int i = 0; i < 60; i++) layer.Move(-.1f);
        Assert.Equal([-3.2f, 6.8f, -13.2f], TilePositions());

        float[] TilePositions() => [.. layer.parallaxingElements.Select(tile => MathF.Round(tile.Transform.LocalPosition.X, 2))];
    }
}
