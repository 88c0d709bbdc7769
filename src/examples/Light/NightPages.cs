namespace Toybox.Examples;

/// <summary>Gallery pages with night, winter and space landscapes.</summary>
static class NightPages
{
    public static void Register()
    {
        LightPage.Register("Night", LightingPresets.Night, new LandBackdrop(Pattern.Grass(), Skyline.Firs()), page =>
        {
            page.AddToy(Toy.Moon(), new(16, 13, 40), scale: 1.5f);
            page.AddToy(Weather.Fireflies, default);
            page.AddToy(Toy.Tent(), new(7, 0, 6), yaw: 20);
            page.AddToy(Toy.Log(length: 2), new(-.3f, 0, -.5f), yaw: 20);
            page.AddToy(new Flame { Range = 8 }, new(-.3f, .55f, -.8f), scale: 1.2f);
            page.AddFriends(Characters.Camper, "bear");
        }, hasHalfSizeVersion: true);
        LightPage.Register("Snow", LightingPresets.Snow, new LandBackdrop(Pattern.Snow(), Skyline.Mountains()), page =>
        {
            page.AddToy(Weather.Snow, default);
            page.AddToy(Toy.SnowFir(), new(9, 0, 7));
            page.AddFriends(Characters.WinterChild, "reindeer");
        }, hasHalfSizeVersion: true);
        LightPage.Register("Polar night", LightingPresets.PolarNight,
            new LandBackdrop(Pattern.Snow(), Skyline.Mountains() with { Height = .7f }), page =>
        {
            page.AddToy(Toy.Igloo(), new(8, 0, 6), yaw: 20);
            page.AddGlowingToy(Toy.Lantern(), new(0, 0, -1), Palette.Honey, reach: 5, scale: 1.4f);
            page.AddFriends(Characters.Winter, "polar bear");
        });
        LightPage.Register("Space", LightingPresets.Space,
            new LandBackdrop(Pattern.Craters(new(0xB8B0D0)), Skyline.Hills(new(0x9890C0), new(0x605898)) with { Height = .5f }), page =>
        {
            page.AddToy(Toy.Planet(hasRing: true), new(10, 7, 16), scale: 1.4f);
            page.AddFriends(Characters.Astronaut, "alien");
        });
        LightPage.Register("A whole day", LightingPresets.Night, new LandBackdrop(Pattern.Grass(), Skyline.Hills()), page =>
        {
            page.CycleLighting(LightingPresets.Dawn, LightingPresets.Noon, LightingPresets.Golden, LightingPresets.Sunset,
                LightingPresets.Night);
            page.AddToy(Toy.House(), new(7, 0, 8));
            page.AddFriends(Characters.Mei, "sheep");
        });
    }
}
