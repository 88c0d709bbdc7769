namespace Toybox.Examples;

/// <summary>Registers the gallery pages with all lighting presets and backdrops.</summary>
static class LightPages
{
    public static void Register()
    {
        AddLandPages();
        AddStreetPages();
        AddRoomPages();
        AddOtherPages();
    }

    static void AddLandPages()
    {
        AddPage("Dawn", LightingPresets.Dawn,
            new LandBackdrop(Pattern.Strewn(new(0xDCB070), new(0xFFE490)), Skyline.Hills(new(0xB8C870), new(0xB890B8))), page =>
        {
            page.AddToy(Toy.Barn(), new(5, 0, 9));
            page.AddFriends(Characters.Farmer, "cow");
        });
        AddPage("Noon", LightingPresets.Noon, new LandBackdrop(Pattern.Sand(), Skyline.Sea()) { BackZ = 11 }, page =>
        {
            page.AddToy(Toy.Palm(), new(8, 0, 6));
            page.AddFriends(Characters.Swimmer, "crab");
        });
        AddPage("After rain", LightingPresets.AfterRain,
            new LandBackdrop(Pattern.Cobbles(new(0x9CA8B8)) with { Gloss = 1 }, Skyline.Trees()), page =>
        {
            page.AddToy(Toy.Rainbow(radius: 11), new(6, 1, 27));
            page.AddFriends(Characters.Amara, "pig");
        });
        AddPage("Golden", LightingPresets.Golden, new LandBackdrop(Pattern.Sand(new(0xECB878)), Skyline.Mesas()), page =>
        {
            page.AddToy(Toy.Cactus(), new(8, 0, 5));
            page.AddFriends(Characters.Explorer, "camel");
        });
        AddPage("Autumn", LightingPresets.Golden,
            new LandBackdrop(Pattern.Grass(new(0xA8BC58), Palette.Carrot), Skyline.Trees(new(0xF08C30), new(0xD06858))), page =>
        {
            page.AddToy(Weather.CreateLeaves(Palette.Carrot, Palette.Honey, Palette.Poppy), default);
            page.AddFriends(Characters.Leo, "fox");
        });
        AddPage("Night", LightingPresets.Night, new LandBackdrop(Pattern.Grass(), Skyline.Firs()), page =>
        {
            page.AddToy(Toy.Moon(), new(16, 13, 40), scale: 1.5f);
            page.AddToy(Weather.Fireflies, default);
            page.AddToy(Toy.Tent(), new(7, 0, 6), yaw: 20);
            page.AddToy(Toy.Log(length: 2), new(-.3f, 0, -.5f), yaw: 20);
            page.AddToy(new Flame { Range = 8 }, new(-.3f, .55f, -.8f), scale: 1.2f);
            page.AddFriends(Characters.Camper, "bear");
        }, hasHalfSizeVersion: true);
        AddPage("Snow", LightingPresets.Snow, new LandBackdrop(Pattern.Snow(), Skyline.Mountains()), page =>
        {
            page.AddToy(Weather.Snow, default);
            page.AddToy(Toy.SnowFir(), new(9, 0, 7));
            page.AddFriends(Characters.WinterChild, "reindeer");
        }, hasHalfSizeVersion: true);
        AddPage("Polar night", LightingPresets.PolarNight,
            new LandBackdrop(Pattern.Snow(), Skyline.Mountains() with { Height = .7f }), page =>
        {
            page.AddToy(Toy.Igloo(), new(8, 0, 6), yaw: 20);
            page.AddGlowingToy(Toy.Lantern(), new(0, 0, -1), Palette.Honey, reach: 5, scale: 1.4f);
            page.AddFriends(Characters.Winter, "polar bear");
        });
        AddPage("Space", LightingPresets.Space,
            new LandBackdrop(Pattern.Craters(new(0xB8B0D0)), Skyline.Hills(new(0x9890C0), new(0x605898)) with { Height = .5f }), page =>
        {
            page.AddToy(Toy.Planet(hasRing: true), new(10, 7, 16), scale: 1.4f);
            page.AddFriends(Characters.Astronaut, "alien");
        });
        AddPage("A whole day", LightingPresets.Night, new LandBackdrop(Pattern.Grass(), Skyline.Hills()), page =>
        {
            page.CycleLighting(LightingPresets.Dawn, LightingPresets.Noon, LightingPresets.Golden, LightingPresets.Sunset,
                LightingPresets.Night);
            page.AddToy(Toy.House(), new(7, 0, 8));
            page.AddFriends(Characters.Mei, "sheep");
        });
    }

    static void AddStreetPages()
    {
        AddPage("Morning", LightingPresets.Morning, new StreetBackdrop(), page => page.AddToy(Toy.CakeVan(), new(0, 0, 2), yaw: 115));
        AddPage("Blue hour", LightingPresets.BlueHour, new StreetBackdrop { SquarePaving = Pattern.Cobbles(new(0xB8A098)) }, page =>
        {
            page.AddToy(Toy.FairyLights(width: 30), new(0, 10, 6));
            page.AddToy(Toy.RoundTable(), new(0, 0, 1));
            page.AddGlowingToy(Toy.Lantern(), new(0, 1.6f, .5f), new(0xFFC878), reach: 10);
            page.AddFriends(Characters.Waiter, "cat");
        });
        AddPage("Sunset", LightingPresets.Sunset, new LandBackdrop(Pattern.Slabs(new(0xC0B0B0)), Skyline.Town()), page =>
            page.AddFriends(Characters.Builder, "dog"));
    }

    static void AddRoomPages()
    {
        AddKitchenPage();
        AddDiscoPage();
        AddBathroomPage();
        AddBedroomPage();
        AddSurgeryPage();
        AddWorkshopPage();
    }

    static void AddKitchenPage()
    {
        var kitchen = new RoomBackdrop(Pattern.Checks(new(0xFFF4DC), new(0xF0C8A0)), Pattern.Plain(new(0xFCECB8)))
        {
            LowerPattern = Pattern.Tiles(new(0xA0DCC4)),
            LowerHeight = 5,
            Windows =
                [new(-6, SillHeight: 6, Height: 5) { IsArched = true }, new(7, Width: 6, Height: 10, SillHeight: 0) { Panes = (2, 3) }],
        };
        AddPage("Kitchen", LightingPresets.RoomByDay, kitchen, page =>
        {
            page.AddToy(Toy.Cooker(Palette.Poppy), new(-8, 0, 6));
            page.AddFriends(Characters.Cook, "cat");
        });
    }

    static void AddDiscoPage()
    {
        var disco = new RoomBackdrop(Pattern.Boards(new(0xE0A860)), Pattern.Stripes(new(0xF8A088), new(0xFCDC90)));
        AddPage("Disco", LightingPresets.RoomByLamp.Mix(LightingPresets.RoomByNight, .55f), disco, page =>
        {
            var projector = page.Add(Toy.DiscoBall(), new(0, 9, 1), scale: 1.6f).Add<Projector>();
            projector.FirstColour = new(0xE080FF);
            projector.Intensity = 1.6f;
            page.AddFriends(Characters.Dancer, "puppy");
        });
    }

    static void AddBathroomPage()
    {
        var bathroom = new RoomBackdrop(Pattern.Tiles(new(0xB8D8E8)), Pattern.Waves(new(0xD8F2F4), new(0xBCE8F0)))
        {
            LowerPattern = Pattern.Tiles(new(0x68CCD8), Palette.Milk),
            Windows = [new(6)],
            View = Skyline.Town(),
        };
        AddPage("Bathroom", LightingPresets.RoomByDay.WithSky(LightingPresets.Sunset), bathroom, page =>
        {
            page.AddToy(Toy.Bath(), new(-7, 0, 5));
            page.AddFriends(Characters.Bather, "duck");
        });
    }

    static void AddBedroomPage()
    {
        var bedroom = new RoomBackdrop(Pattern.Boards(new(0xC89868)), Pattern.Dots(new(0xA8B4E8), new(0xBCC6F0)))
        {
            LowerPattern = Pattern.Boards(new(0x8894D0)) with { IsRotated = true, SecondColour = new(0x94A0D8) },
            Windows = [new(6) { Curtains = Palette.Blossom }],
        };
        AddPage("Bedroom", LightingPresets.RoomByNight, bedroom, page =>
        {
            page.AddToy(Toy.Bed(), new(-7, 0, 4), yaw: -60);
            page.AddGlowingToy(Toy.TableLamp(), new(0, 0, 2), new(0xFFC878), reach: 9);
            page.Add<Projector>(new Vector3(0, 5, -2) * page.ToyScale).ProjectsStars = true;
            page.AddFriends(Characters.SleepyChild, "teddy");
        }, hasHalfSizeVersion: true);
    }

    static void AddSurgeryPage()
    {
        var surgery = new RoomBackdrop(Pattern.Plain(new(0xB8E0D0)), Pattern.Folds(new(0xFCC4A4))) { HasSkirting = false };
        AddPage("Curtain", LightingPresets.RoomByDay, surgery, page => page.AddFriends(Characters.Doctor, "rabbit"));
    }

    static void AddWorkshopPage()
    {
        var workshop = new RoomBackdrop(Pattern.Slabs(new(0xA8B0C0)), Pattern.Bricks(new(0xD07860)))
        {
            Trim = new(0x50688C),
            Windows = [new(0, Width: 16, Height: 5, SillHeight: 5.5f) { Panes = (6, 2) }],
            View = Skyline.Town(),
        };
        AddPage("Workshop", LightingPresets.RoomByLamp, workshop, page => page.AddFriends(Characters.Mechanic, "dalmatian"));
    }

    static void AddOtherPages()
    {
        AddPage("Shallows", LightingPresets.Shallows, new SeaBackdrop(), page =>
        {
            page.AddToy(Toy.BranchCoral(), new(8, 0, 3));
            page.AddToy(Toy.Animal("clownfish"), new(3, 5, 0), yaw: 120, scale: 1.5f);
            page.AddFriends(Characters.Diver, "octopus");
        });
        AddPage("Open sea", LightingPresets.OpenSea,
            new SeaBackdrop { Ground = Pattern.Sand(new(0x88B0D0)), Reef = Skyline.Reef() with { Height = .6f } },
            page => page.AddToy(Toy.Animal("whale"), new(0, 4, 0), yaw: 130, scale: 1.7f));
        var deepSea = new SeaBackdrop
        {
            Ground = Pattern.Sand(new(0xA898D0)),
            Reef = Skyline.Reef(new(0x8060C0), new(0x504098)),
            Weed = new() { Colour = new(0x40A0B0), BerryColour = new(0x90FFE0) },
        };
        AddPage("Deep sea", LightingPresets.DeepSea, deepSea, page =>
        {
            page.AddGlowingToy(Toy.Animal("jellyfish"), new(0, 4, 0), new(0xFF88D8), reach: 8, scale: 1.4f);
            page.AddGlowingToy(Toy.Animal("jellyfish"), new(8, 6, 4), new(0x70E0FF), reach: 8);
            page.AddFriends(Characters.Diver, "turtle");
        }, hasHalfSizeVersion: true);
        var cave = new RoomBackdrop(Pattern.Sand(new(0x70A8A8)), Pattern.Rock(new(0x286878), new(0x409098))) { HasSkirting = false };
        AddPage("Cave", LightingPresets.OpenSea with { Vignette = .7f }, cave, page =>
        {
            page.AddToy(Weather.Specks, default);
            page.AddToy(new Seaweed { BerryColour = Palette.Honey }, new(9, 0, 5));
            page.AddGlowingToy(Toy.Star(), new(0, .5f, 1), Palette.Honey, reach: 9, scale: 1.3f);
            page.AddFriends(Characters.Diver, "seahorse");
        });
        AddPage("High sky", LightingPresets.HighSky, new SkyBackdrop(), page => page.AddToy(Toy.Airliner(), new(0, 3, 4), yaw: 110));
        var table = new TableBackdrop(Pattern.Gingham(Palette.Poppy)) { ClothSize = new(20, 12) };
        AddPage("Table", LightingPresets.RoomByDay, table, page =>
        {
            page.AddToy(Toy.Pizza(), default, scale: 4);
            page.AddToy(Toy.Tomato(), new(7, 0, 2), scale: 2.5f);
        }, TableBackdrop.CameraPosition);
    }

    /// <summary>Adds a page with the given lighting to the gallery.</summary>
    /// <param name="cameraPosition">Position of the camera, or null for the default position.</param>
    /// <param name="hasHalfSizeVersion">Whether to add a second page on which everything is half as large.</param>
    static void AddPage(string name, LightingPreset lighting, IPrefab backdrop, Action<LightPage> addContent,
        Vector3? cameraPosition = null, bool hasHalfSizeVersion = false)
    {
        Register($"Examples/Light/{name}", toyScale: 1);
        if (hasHalfSizeVersion) Register($"Examples/Light/{name} at half size", toyScale: .5f);

        void Register(string path, float toyScale) =>
            Scenes.Register(path, () => new LightPage(lighting, backdrop, addContent, toyScale, cameraPosition));
    }
}
