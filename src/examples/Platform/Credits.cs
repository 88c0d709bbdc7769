namespace Toybox.Examples;

/// <summary>Who has made the app, as parents read it.</summary>
sealed class Credits : Scene
{
    protected override void Build()
    {
        Add<Camera>(new(0, 3, -12), "Camera");
        Add<Stage>();
        var root = Add<UiRoot>(name: "Screen");
        root.ReferenceSize = new(1280, 720);
        var plate = root.Rect.AddPanel("Plate", Palette.Milk, new(1000, 640)).Rect;
        new Mobbi.CreditsDesign().Furnish(plate.Add("Credits").Object);
    }
}
