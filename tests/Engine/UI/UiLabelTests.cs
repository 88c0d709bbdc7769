namespace Toybox.Engine.Tests;

public sealed class UiLabelTests
{
    [Fact]
    public void Label_reduces_its_font_size_until_the_text_fits()
    {
        World.Start();
        var rect = new SceneObject(name: "Root").Add<UiRoot>().Rect.AddChild("Label", new(200, 60));
        var label = rect.Add<UiLabel>(label =>
        {
            label.Text = "Unforgettable";
            label.FontSize = 80;
            label.ShrinksToFit = true;
        });
        Assert.Single(label.Lines);
        Assert.InRange(label.FittedFontSize, 24, 40);
        Assert.True(label.Lines[0].Width <= 200);

        label.Text = "Hi";
        Assert.Equal(46, label.FittedFontSize);
        Assert.True(label.PreferredWidth > 0);

        label.ShrinksToFit = false;
        Assert.Equal(80, label.FittedFontSize);
    }
}
