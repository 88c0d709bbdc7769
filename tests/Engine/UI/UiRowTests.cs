namespace Toybox.Engine.Tests;

public sealed class UiRowTests
{
    readonly UiRect parent;
    readonly UiRow row;

    public UiRowTests()
    {
        parent = UiScreen.Open().AddChild("Row", new(400, 100));
        row = parent.Add<UiRow>(row =>
        {
            row.Padding = new(10, 20, 30, 0);
            row.Spacing = 5;
            row.Align = Align.Centre;
        });
    }

    [Fact]
    public void Items_are_aligned_together()
    {
        var (a, b) = AddItems();

        parent.UpdateLayout();

        Assert.Equal(["132.5 20 50 40", "187.5 0 60 80"], UiAreas.Describe(a, b));
    }

    [Fact]
    public void Items_can_be_stretched()
    {
        var (a, b) = AddItems();
        a.StretchWeight = 1;
        row.FillsCrossAxis = true;

        parent.UpdateLayout();

        Assert.Equal(["10 0 295 80", "310 0 60 80"], UiAreas.Describe(a, b));
    }

    [Fact]
    public void Item_can_ignore_the_layout()
    {
        AddItems();
        var free = parent.AddChild("Free", new(10));
        free.IgnoresLayout = true;

        parent.UpdateLayout();

        Assert.Equal(["195 45 10 10"], UiAreas.Describe(free));
    }

    [Fact]
    public void Inactive_item_takes_no_room()
    {
        var (a, b) = AddItems();
        row.Align = Align.UpperLeft;
        parent.UpdateLayout();

        a.Object.IsActive = false;
        World.Step();

        Assert.Equal(["10 0 60 80"], UiAreas.Describe(b));
    }

    [Fact]
    public void Layout_is_not_repeated_without_a_change()
    {
        var item = parent.AddChild("Item", new(50));

        World.Step();
        item.AnchoredPosition += new Vector2(0, 9);
        var moved = item.AnchoredPosition;
        World.Step();

        Assert.Equal(moved, item.AnchoredPosition);
    }

    (UiRect A, UiRect B) AddItems() => (parent.AddChild("A", new(50, 40)), parent.AddChild("B", new(60, 200), anchor: Vector2.One));
}
