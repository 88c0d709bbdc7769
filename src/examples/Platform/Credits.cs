using Mobbi;

namespace Toybox.Examples;

/// <summary>Example scene that shows the app's credits, as in the parents' area.</summary>
sealed class Credits : SubScene
{
    protected override void Build()
    {
        var plate = this.AddScreen().AddPanel("Plate", Palette.Milk, new(1000, 640)).Rect;
        new CreditsPrefab().Build(plate.AddChild("Credits").Object);
    }
}
