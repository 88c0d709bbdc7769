namespace Toybox.Examples;

/// <summary>Gallery pages with daytime landscapes.</summary>
static class DayPages
{
    public static void Register()
    {
        LightPage.Register("Dawn", LightingPresets.Dawn,
            new LandBackdrop(Pattern.Strewn(new(0xDCB070), new(0xFFE490)), Skyline.Hills(new(0xB8C870), new(0xB890B8))), page =>
        {
            page.AddToy(Toy.Barn(), new(5, 0, 9));
            page.AddFriends(Characters.Farmer, "cow");
        });
        LightPage.Register("Noon", LightingPresets.Noon, new LandBackdrop(Pattern.Sand(), Skyline.Sea()) { BackZ = 11 }, page =>
        {
            page.AddToy(Toy.Palm(), new(8, 0, 6));
            page.AddFriends(Characters.Swimmer, "crab");
        });
        LightPage.Register("After rain", LightingPresets.AfterRain,
            new LandBackdrop(Pattern.Cobbles(new(0x9CA8B8)) with { Gloss = 1 }, Skyline.Trees()), page =>
        {
            page.AddToy(Toy.Rainbow(radius: 11), new(6, 1, 27));
            page.AddFriends(Characters.Amara, "pig");
        });
        LightPage.Register("Golden", LightingPresets.Golden, new LandBackdrop(Pattern.Sand(new(0xECB878)), Skyline.Mesas()), page =>
        {
            page.AddToy(Toy.Cactus(), new(8, 0, 5));
            page.AddFriends(Characters.Explorer, "camel");
        });
        LightPage.Register("Autumn", LightingPresets.Golden,
            new LandBackdrop(Pattern.Grass(new(0xA8BC58), Palette.Carrot), Skyline.Trees(new(0xF08C30), new(0xD06858))), page =>
        {
            page.AddToy(Weather.CreateLeaves(Palette.Carrot, Palette.Honey, Palette.Poppy), default);
            page.AddFriends(Characters.Leo, "fox");
        });
    }
}
