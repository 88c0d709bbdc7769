namespace Toybox.Engine.Tests;

public sealed class UiColumnTests
{
    [Fact]
    public void Column_adapts_its_height_to_its_texts()
    {
        var parent = UiScreen.Open().AddChild("Column", new(300, 10), anchor: new(.5f, 1));
        parent.FitsHeight = true;
        parent.Add<UiColumn>(column =>
        {
            column.Padding = new(10);
            column.Spacing = 8;
            column.FillsCrossAxis = true;
        });
        var text = parent.AddChild("Text").Add<UiLabel>(label =>
        {
            label.Text = "one two three four five six seven eight nine ten";
            label.FontSize = 20;
        });
        var picture = parent.AddChild("Picture", new(100, 50));
        World.Step();
        Assert.Equal(2, text.Lines.Count);
        Assert.Equal(["10 10 280 52", "10 70 280 50"], UiAreas.Describe(text.Rect, picture));
        Assert.Equal(130, parent.Height);

        // UpdateLayout applies a new text immediately.
        text.Text += "\nand more";
        parent.UpdateLayout();
        Assert.Equal(["10 10 280 78", "10 96 280 50"], UiAreas.Describe(text.Rect, picture));

        picture.RequestedHeight = 30;
        parent.UpdateLayout();
        Assert.Equal(136, parent.Height);
    }
}
