namespace Toybox.Examples;

/// <summary>Gallery pages with underwater landscapes.</summary>
static class SeaPages
{
    public static void Register()
    {
        LightPage.Register("Shallows", LightingPresets.Shallows, new SeaBackdrop(), page =>
        {
            page.AddToy(Toy.BranchCoral(), new(8, 0, 3));
            page.AddToy(Toy.Animal("clownfish"), new(3, 5, 0), yaw: 120, scale: 1.5f);
            page.AddFriends(Characters.Diver, "octopus");
        });
        LightPage.Register("Open sea", LightingPresets.OpenSea,
            new SeaBackdrop { Ground = Pattern.Sand(new(0x88B0D0)), Reef = Skyline.Reef() with { Height = .6f } },
            page => page.AddToy(Toy.Animal("whale"), new(0, 4, 0), yaw: 130, scale: 1.7f));
        var deepSea = new SeaBackdrop
        {
            Ground = Pattern.Sand(new(0xA898D0)),
            Reef = Skyline.Reef(new(0x8060C0), new(0x504098)),
            Weed = new() { Colour = new(0x40A0B0), BerryColour = new(0x90FFE0) },
        };
        LightPage.Register("Deep sea", LightingPresets.DeepSea, deepSea, page =>
        {
            page.AddGlowingToy(Toy.Animal("jellyfish"), new(0, 4, 0), new(0xFF88D8), reach: 8, scale: 1.4f);
            page.AddGlowingToy(Toy.Animal("jellyfish"), new(8, 6, 4), new(0x70E0FF), reach: 8);
            page.AddFriends(Characters.Diver, "turtle");
        }, hasHalfSizeVersion: true);
        var cave = new RoomBackdrop(Pattern.Sand(new(0x70A8A8)), Pattern.Rock(new(0x286878), new(0x409098))) { HasSkirting = false };
        LightPage.Register("Cave", LightingPresets.OpenSea with { Vignette = .7f }, cave, page =>
        {
            page.AddToy(Weather.Specks, default);
            page.AddToy(new Seaweed { BerryColour = Palette.Honey }, new(9, 0, 5));
            page.AddGlowingToy(Toy.Star(), new(0, .5f, 1), Palette.Honey, reach: 9, scale: 1.3f);
            page.AddFriends(Characters.Diver, "seahorse");
        });
    }
}
