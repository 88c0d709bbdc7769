namespace Toybox.Examples;

/// <summary>Gallery pages with sky and tabletop backdrops.</summary>
static class OtherPages
{
    public static void Register()
    {
        LightPage.Register("High sky", LightingPresets.HighSky, new SkyBackdrop(),
            page => page.AddToy(Toy.Airliner(), new(0, 3, 4), yaw: 110));
        var table = new TableBackdrop(Pattern.Gingham(Palette.Poppy)) { ClothSize = new(20, 12) };
        LightPage.Register("Table", LightingPresets.RoomByDay, table, page =>
        {
            page.AddToy(Toy.Pizza(), default, scale: 4);
            page.AddToy(Toy.Tomato(), new(7, 0, 2), scale: 2.5f);
        }, TableBackdrop.CameraPosition);
    }
}
