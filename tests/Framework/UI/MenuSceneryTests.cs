using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the parallax scenery behind the main menu. The tested layer has three tiles that repeat endlessly.</summary>
public sealed class MenuSceneryTests : CarouselTestBase
{
    const float TileWidth = 10;
    const float LayerSpeed = 2;

    readonly MainMenuSceneryLayer layer;

    public MenuSceneryTests()
    {
        layer = new SceneObject(name: "Layer").Add<MainMenuSceneryLayer>(static layer => layer.speed = LayerSpeed);
        for (int i = -1; i <= 1; i++) layer.parallaxingElements.Add(AddTile(i * TileWidth));
    }

    float[] TilePositions => [.. layer.parallaxingElements.Select(static tile => tile.Transform.LocalPosition.X)];

    [Fact]
    public void Scenery_follows_the_drag_of_the_menu()
    {
        const float DragDistance = .2f;
        Open(5);
        AddScenery();

        Vector2 centre = Screen.Size / 2;
        view.StartDrag(centre);
        view.UpdateDrag(centre - new Vector2(DragDistance * Screen.Width, 0));

        AssertTiles(-TileWidth + DragDistance, DragDistance, TileWidth + DragDistance);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(-.1f)]
    public void Tiles_are_repeated_endlessly(float movement)
    {
        for (int i = 1; i <= 100; i++)
        {
            layer.Move(movement);

            // One of the tiles is less than its width from the middle of the screen, and the others are beside it.
            float offset = -i * movement * LayerSpeed % TileWidth;
            float[] positions = [.. TilePositions.Order()];
            Assert.Equal(TileWidth, positions[1] - positions[0], .01f);
            Assert.Equal(TileWidth, positions[2] - positions[1], .01f);
            Assert.Contains(positions, position => MathF.Abs(position - offset) < .01f);
            Assert.InRange(0, positions[0] - TileWidth / 2, positions[2] + TileWidth / 2);
        }
    }

    [Fact]
    public void Tiles_change_sides_as_soon_as_they_are_off_the_screen()
    {
        for (int i = 0; i < 27; i++) layer.Move(.1f);
        AssertTiles(14.6f, -5.4f, 4.6f);

        for (int i = 0; i < 60; i++) layer.Move(-.1f);
        AssertTiles(-3.4f, 6.6f, -13.4f);
    }

    void AssertTiles(params float[] expected) =>
        Assert.All(expected.Zip(TilePositions), static pair => Assert.Equal(pair.First, pair.Second, .005f));

    MainMenuSceneryLayerElement AddTile(float x)
    {
        var tile = layer.Object.AddChild($"Tile at {x}", new(x, 0, 0));
        var renderer = tile.Add<SpriteRenderer>();
        renderer.Size = new(TileWidth, 2);
        return tile.Add<MainMenuSceneryLayerElement>(element => element.backgroundSpriteRenderer = renderer);
    }

    void AddScenery()
    {
        var land = new SceneObject(name: "Land").Add<MainMenuBackgroundElementsDefault>(land => land.layers = [layer]);
        var scenery = land.Object.Add<MainMenuScenery>(scenery =>
        {
            scenery.menuView = view;
            scenery.activeBackground = land;
            scenery.overallSpeedMultiplier = 0;
        });
        // Enables the scenery again, so that it subscribes to the events of the menu.
        scenery.IsEnabled = false;
        scenery.IsEnabled = true;
    }
}
