namespace Toybox.Examples;

/// <summary>Gallery pages with streets and squares.</summary>
static class StreetPages
{
    public static void Register()
    {
        LightPage.Register("Morning", LightingPresets.Morning, new StreetBackdrop(),
            page => page.AddToy(Toy.CakeVan(), new(0, 0, 2), yaw: 115));
        LightPage.Register("Blue hour", LightingPresets.BlueHour,
            new StreetBackdrop { SquarePaving = Pattern.Cobbles(new(0xB8A098)) }, page =>
        {
            page.AddToy(Toy.FairyLights(width: 30), new(0, 10, 6));
            page.AddToy(Toy.RoundTable(), new(0, 0, 1));
            page.AddGlowingToy(Toy.Lantern(), new(0, 1.6f, .5f), new(0xFFC878), reach: 10);
            page.AddFriends(Characters.Waiter, "cat");
        });
        LightPage.Register("Sunset", LightingPresets.Sunset, new LandBackdrop(Pattern.Slabs(new(0xC0B0B0)), Skyline.Town()), page =>
            page.AddFriends(Characters.Builder, "dog"));
    }
}
