using Mobbi;
using Mobbi.UI;
using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

namespace Toybox.Framework.Tests;

public sealed class CoverFlowTests
{
    readonly CoverFlowLayout layout;
    readonly CoverFlowView view;
    readonly List<float> currentIndices = [];
    readonly List<string> drags = [];

    public CoverFlowTests()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        var camera = new SceneObject(name: "Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -9);
        var ground = new SceneObject(name: "Ground");
        ground.Add<BoxCollider>().Size = new(30, 2, .1f);
        view = CreateFlow(camera, CreateCellTemplate());
        view.OnDragStart += () => drags.Add("start");
        view.OnDragEnd += () => drags.Add("end");
        layout = view.Get<CoverFlowLayout>()!;
        layout.OnCurrentIndexSet += currentIndices.Add;
    }

    static MainMenuCoverFlowCell CreateCellTemplate()
    {
        var template = new SceneObject(name: "Cell", isActive: false);
        template.Add<BoxCollider>();
        return template.Add<MainMenuCoverFlowCell>(cell => cell.spriteRenderer = template.Add<SpriteRenderer>());
    }

    static CoverFlowView CreateFlow(Camera camera, MainMenuCoverFlowCell template)
    {
        var flow = new SceneObject(name: "Row", isActive: false);
        var layout = flow.Add<CoverFlowLayout>();
        layout.pool = flow.Add<CoverFlowCellPool>();
        var view = flow.Add<CoverFlowView>();
        view.inputCamera = camera;
        view.layout = layout;
        view.template = template;
        flow.Add<CarouselSetup>(setup =>
        {
            setup.coverFlowView = view;
            setup.coverFlowLayout = layout;
        });
        return view;
    }

    void Open(int count)
    {
        view.data =
            [.. Enumerable.Range(0, count).Select(id => new CoverFlowCellData { model = new() { iapProductId = (MobbiIAPProductID)id } })];
        view.Object.IsActive = true;
        World.Step();
    }

    MainMenuCoverFlowCell[] GetCells() => [.. view.Transform.Children.Select(child => child.Object.Get<MainMenuCoverFlowCell>()!)];

    // Returns the indices of the carousel's cells from left to right.
    string DescribeCells() => string.Join(' ', GetCells().OrderBy(cell => cell.Transform.Position.X).Select(cell => cell.Index));

    void AssertCellsShowTheirOwnData() =>
        Assert.All(GetCells(), cell => Assert.Equal((MobbiIAPProductID)cell.Index, cell.Data!.model.iapProductId));

    static void Drag(float progress, float height = 360)
    {
        const int Steps = 20;
        var start = new Vector2(Screen.Width / 2f, height);
        Pointers.Press(1, start);
        for (int i = 0; i <= Steps; i++)
        {
            Pointers.Move(1, start - new Vector2(Screen.Width * progress * i / Steps, 0));
            World.Step();
        }
        Pointers.Release(1);
        World.Simulate(1);
    }

    [Theory]
    [InlineData(4 / 3f, .35f, 4)]
    [InlineData(2.16f, .75f, 2.25f)]
    [InlineData(16 / 9f, .5651f, 3.0591f)]
    public void Row_is_adapted_to_the_aspect_ratio_of_the_screen(float ratio, float gap, float dragMultiplier)
    {
        Assert.Equal(gap, CarouselSetup.GetCentralGap(ratio), .0005f);
        Assert.Equal(dragMultiplier, CarouselSetup.GetDragOffsetMultiplier(ratio), .0005f);
        Open(9);
        float neighbourX = layout.centralGap * layout.dragOffsetMultiplier;
        var positions = view.Transform.Children.Select(child => child.Position).OrderBy(position => position.X).ToArray();
        Assert.Equal([new(-neighbourX - layout.dragOffsetMultiplier, 0, -1.5f), new(-neighbourX, 0, -1.5f), new(0, 0, -2)], positions[..3]);
    }

    [Theory]
    // Each test case consists of the number of cells, the length of the drag in screen widths, the index of the central cell afterwards,
    // and the visible cells.
    [InlineData(9, 0, 0, "7 8 0 1 2")]
    [InlineData(9, .7f, 2, "0 1 2 3 4")]
    [InlineData(9, -.4f, 8, "6 7 8 0 1")]
    [InlineData(3, -.9f, 0, "0 1 2")]
    [InlineData(3, .9f, 2, "0 1 2")]
    public void Drag_brings_another_cell_to_the_middle(int count, float progress, float index, string cells)
    {
        Open(count);
        if (progress != 0) Drag(progress);
        Assert.Equal(index, layout.CurrentIndex);
        Assert.Equal(cells, DescribeCells());
        AssertCellsShowTheirOwnData();
        Assert.Equal(index, CarouselSetup.LastMenuIndex);
        Assert.Equal(progress == 0 ? [] : ["start", "end"], drags);
    }

    [Fact]
    public void Tap_brings_a_neighbour_to_the_middle()
    {
        Open(9);
        view.HandleCellTap(GetCells().First(cell => cell.Index == 1));
        World.Simulate(1);
        Assert.Equal(1, layout.CurrentIndex);
        Assert.Equal("8 0 1 2 3", DescribeCells());
        AssertCellsShowTheirOwnData();
        Assert.Equal([0, 1], currentIndices);
        Assert.Equal(["end"], drags);

        // A drag that begins outside the carousel has no effect.
        Drag(.5f, height: 20);
        Assert.Equal(1, layout.CurrentIndex);
    }

    [Theory]
    // The finger rests outside the carousel, or on it.
    [InlineData(20)]
    [InlineData(360)]
    public void Finger_that_rests_on_the_screen_does_not_block_the_row(float height)
    {
        Open(9);
        Pointers.Press(0, new(20, height));
        World.Simulate(.5f);
        Drag(.7f);
        Assert.Equal(2, layout.CurrentIndex);

        Pointers.Release(0);
        World.Simulate(.5f);
        Assert.Equal(2, layout.CurrentIndex);
    }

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
