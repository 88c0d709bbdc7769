namespace Mobbi.CreativeBuilding.Models;

/// <summary>Debug scene that shows all finished brick models of a puzzle pack side by side.</summary>
sealed class ModelGallery(Book book) : Scene
{
    const float Spacing = 9;

    protected override void Build()
    {
        int count = book.Pages.Length;
        var camera = Add<Camera>(new(0, 13.6f, -60), name: "Camera");
        camera.IsMain = true;
        camera.Transform.LocalEulerAngles = new(9.5f, 0, 0);
        camera.FieldOfView = .95f * count * Spacing * Screen.Height / Screen.Width;
        camera.FocusRange = new(0, 400);
        var zone = Add<LightingZone>();
        zone.Lighting = LightingPresets.Day with { FogRange = new(900, 999), SkyMiddle = Palette.Sky, SkyBottom = Palette.Sky };
        zone.ShadowBounds = new(new(-count * Spacing / 2, -1, -4), new(count * Spacing / 2, 9, 4));
        this.AddBackdropPart("Shelf", Model.Create(mesh => mesh.AddBody(new(count * Spacing, .4f), depth: 4)), new(0, -.4f, 0),
            Palette.Straw);
        for (int i = 0; i < count; i++)
        {
            var model = book.Pages[i].Model;
            float x = (i - (count - 1) / 2f) * Spacing;
            model.AddRenderers(Add(model.Name, new(x, 0, 0)));
        }
    }
}
