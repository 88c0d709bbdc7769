using Mobbi;
using Mobbi.UI;
using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

namespace Toybox.Framework.Tests;

public sealed class CoverFlowTests
{
    readonly CoverFlowLayout layout;
    readonly CoverFlowView view;
    readonly List<float> chosen = [];
    readonly List<string> drags = [];

    public CoverFlowTests()
    {
        World.Start();
        Screen.Resize(1280, 720);
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -9);
        var ground = new SceneObject("Ground");
        ground.Add<BoxCollider>().Size = new(30, 2, .1f);
        var template = new SceneObject("Cell", isActive: false);
        template.Add<BoxCollider>();
        var cell = template.Add<MainMenuCoverFlowCell>(cell => cell.spriteRenderer = template.Add<SpriteRenderer>());
        var flow = new SceneObject("Row", isActive: false);
        layout = flow.Add<CoverFlowLayout>();
        layout.pool = flow.Add<CoverFlowCellPool>();
        layout.OnCurrentIndexSet += chosen.Add;
        view = flow.Add<CoverFlowView>();
        view.inputCamera = camera;
        view.layout = layout;
        view.template = cell;
        view.OnDragStart += () => drags.Add("start");
        view.OnDragEnd += () => drags.Add("end");
        flow.Add<CarouselSetup>(setup => (setup.coverFlowView, setup.coverFlowLayout) = (view, layout));
    }

    void Open(int count)
    {
        view.data = [.. Enumerable.Range(0, count)
            .Select(id => new CoverFlowCellData { model = new() { iapProductId = (MobbiIAPProductID)id } })];
        view.Object.IsActive = true;
        World.Step();
    }

    string Cells => string.Join(' ', view.Transform.Children.Select(child => child.Object.Get<MainMenuCoverFlowCell>()!)
        .OrderBy(cell => cell.Transform.Position.X)
        .Select(cell => cell.Data!.model.iapProductId == (MobbiIAPProductID)cell.Index ? $"{cell.Index}" : $"{cell.Index}!"));

    static void Drag(float progress, float height = 360)
    {
        var from = new Vector2(640, height);
        Pointers.Press(1, from);
        for (int i = 0; i <= 20; i++)
        {
            Pointers.Move(1, from - new Vector2(1280 * progress * i / 20, 0));
            World.Step();
        }
        Pointers.Release(1);
        World.Simulate(1);
    }

    [Theory]
    [InlineData(4 / 3f, .35f, 4)]
    [InlineData(2.16f, .75f, 2.25f)]
    [InlineData(16 / 9f, .5651f, 3.0591f)]
    public void The_row_fits_every_screen(float ratio, float gap, float stretch)
    {
        Assert.Equal((gap, stretch), (CarouselSetup.GetCentralGap(ratio), CarouselSetup.GetDragOffsetMultiplier(ratio)), new Near());
        Open(9);
        float way = layout.centralGap * layout.dragOffsetMultiplier;
        var places = view.Transform.Children.Select(child => child.Position).OrderBy(position => position.X).ToArray();
        Assert.Equal([new(-way - layout.dragOffsetMultiplier, 0, -1.5f), new(-way, 0, -1.5f), new(0, 0, -2)], places[..3]);
    }

    [Theory]
    // How many there are, how far the finger goes, what stands in the middle then, and what is there.
    [InlineData(9, 0, 0, "7 8 0 1 2")]
    [InlineData(9, .7f, 2, "0 1 2 3 4")]
    [InlineData(9, -.4f, 8, "6 7 8 0 1")]
    [InlineData(3, -.9f, 0, "0 1 2")]
    [InlineData(3, .9f, 2, "0 1 2")]
    public void A_drag_brings_others_to_the_middle(int count, float progress, float index, string cells)
    {
        Open(count);
        if (progress != 0) Drag(progress);
        Assert.Equal(index, layout.CurrentIndex);
        Assert.Equal(cells, Cells);
        Assert.Equal(index, CarouselSetup.LastMenuIndex);
        Assert.Equal(progress == 0 ? [] : ["start", "end"], drags);
    }

    [Fact]
    public void A_tap_brings_a_neighbour_to_the_middle()
    {
        Open(9);
        var neighbour = view.Transform.Children.Select(child => child.Object.Require<MainMenuCoverFlowCell>())
            .First(cell => cell.Index == 1);
        view.HandleCellTap(neighbour);
        World.Simulate(1);
        Assert.Equal(1, layout.CurrentIndex);
        Assert.Equal("8 0 1 2 3", Cells);
        Assert.Equal([0, 1], chosen);
        Assert.Equal(["end"], drags);
        // Far away from the row no drag begins.
        Drag(.5f, height: 20);
        Assert.Equal(1, layout.CurrentIndex);
    }

    [Theory]
    // Beside the row, and on it.
    [InlineData(20)]
    [InlineData(360)]
    public void A_thumb_that_holds_the_screen_does_not_hold_the_row(float height)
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
    public void The_land_follows_the_drag_and_never_ends()
    {
        Open(5);
        var layer = new SceneObject("Layer").Add<MainMenuSceneryLayer>(layer => layer.speed = 2);
        for (int i = 0; i < 3; i++)
        {
            var tile = layer.Object.AddChild($"Tile {i}", new((i - 1) * 10, 0, 0));
            layer.parallaxingElements.Add(tile.Add<MainMenuSceneryLayerElement>(element =>
                (element.backgroundSpriteRenderer = tile.Add<SpriteRenderer>()).Size = new(10, 2)));
        }
        var land = new SceneObject("Land").Add<MainMenuBackgroundElementsDefault>(land => land.layers = [layer]);
        var scenery = land.Object.Add<MainMenuScenery>(scenery =>
            (scenery.menuView, scenery.activeBackground, scenery.overallSpeedMultiplier) = (view, land, 0));
        scenery.IsEnabled = false;
        scenery.IsEnabled = true;
        view.StartDrag(new(640, 360));
        view.UpdateDrag(new(640 - 256, 360));
        Assert.Equal([-9.8f, .2f, 10.2f], Places());
        for (int i = 0; i < 27; i++) layer.Move(.1f);
        Assert.Equal([14.8f, -5.2f, 4.8f], Places());
        for (int i = 0; i < 60; i++) layer.Move(-.1f);
        Assert.Equal([-3.2f, 6.8f, -13.2f], Places());

        float[] Places() => [.. layer.parallaxingElements.Select(tile => MathF.Round(tile.Transform.LocalPosition.X, 2))];
    }

    sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < .001f;

        public int GetHashCode((float, float) pair) => 0;
    }
}
