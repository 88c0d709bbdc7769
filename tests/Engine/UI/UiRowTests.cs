namespace Toybox.Engine.Tests;

public sealed class UiRowTests
{
    readonly UiRect screen = UiScreen.Open();

    [Fact]
    public void Row_aligns_its_items_or_stretches_them()
    {
        var parent = screen.AddChild("Row", new(400, 100));
        var row = parent.Add<UiRow>(row =>
        {
            row.Padding = new(10, 20, 30, 0);
            row.Spacing = 5;
            row.Align = Align.Centre;
        });
        UiRect a = parent.AddChild("A", new(50, 40));
        UiRect b = parent.AddChild("B", new(60, 200), anchor: Vector2.One);
        UiRect free = parent.AddChild("Free", new(10));
        free.IgnoresLayout = true;
        parent.UpdateLayout();
        Assert.Equal(["132.5 20 50 40", "187.5 0 60 80"], UiAreas.Describe(a, b));

        a.StretchWeight = 1;
        row.FillsCrossAxis = true;
        parent.UpdateLayout();
        Assert.Equal(["10 0 295 80", "310 0 60 80", "195 45 10 10"], UiAreas.Describe(a, b, free));

        a.Object.IsActive = false;
        row.Align = Align.UpperLeft;
        World.Step();
        Assert.Equal(["10 0 60 80"], UiAreas.Describe(b));
    }

    [Fact]
    public void Layout_is_not_repeated_without_a_change()
    {
        var parent = screen.AddChild("Row", new(400, 100));
        parent.Add<UiRow>();
        var item = parent.AddChild("Item", new(50));

        World.Step();
        item.AnchoredPosition += new Vector2(0, 9);
        var moved = item.AnchoredPosition;
        World.Step();

        Assert.Equal(moved, item.AnchoredPosition);
    }
}
