using Mobbi;

namespace Toybox.Examples;

/// <summary>Example scene with the credits of the app, as shown in the parents' area.</summary>
sealed class Credits : SubScene
{
    protected override void Build()
    {
        var plate = this.AddScreen().AddPanel("Plate", Palette.Milk, new(1000, 640)).Rect;
        new CreditsPrefab().Build(plate.AddChild("Credits").Object);
    }
}
