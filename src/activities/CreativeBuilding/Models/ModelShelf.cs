namespace Mobbi.CreativeBuilding.Models;

/// <summary>The finished models of a book side by side, to look at.</summary>
sealed class ModelShelf(Book book) : Scene
{
    const float Apart = 9;

    protected override void Build()
    {
        int count = book.Pages.Length;
        var camera = Add<Camera>(new(0, 13.6f, -60), "Camera");
        camera.IsMain = true;
        camera.Transform.LocalAngles = new(9.5f, 0, 0);
        camera.FieldOfView = .95f * count * Apart * Screen.Height / Screen.Width;
        camera.FocusRange = new(0, 400);
        var zone = Add<LightingZone>();
        zone.Lighting = LightingPresets.Day with { FogRange = new(900, 999), SkyMiddle = Palette.Sky, SkyLow = Palette.Sky };
        zone.ShadowBounds = new(new(-count * Apart / 2, -1, -4), new(count * Apart / 2, 9, 4));
        this.Paint("Shelf", Model.Of(mesh => mesh.Body(new(count * Apart, .4f), depth: 4)), new(0, -.4f, 0), Palette.Straw);
        for (int i = 0; i < count; i++) book.Pages[i].Model.Show(Add(book.Pages[i].Model.Name, new((i - (count - 1) / 2f) * Apart, 0, 0)));
    }
}
