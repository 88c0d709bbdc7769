namespace Toybox.Examples;

/// <summary>Gallery pages with indoor lighting and furnished rooms.</summary>
static class RoomPages
{
    public static void Register()
    {
        AddKitchen();
        AddDisco();
        AddBathroom();
        AddBedroom();
        AddSurgery();
        AddWorkshop();
    }

    static void AddKitchen()
    {
        var kitchen = new RoomBackdrop(Pattern.Checks(new(0xFFF4DC), new(0xF0C8A0)), Pattern.Plain(new(0xFCECB8)))
        {
            LowerPattern = Pattern.Tiles(new(0xA0DCC4)),
            LowerHeight = 5,
            Windows =
                [new(-6, SillHeight: 6, Height: 5) { IsArched = true }, new(7, Width: 6, Height: 10, SillHeight: 0) { Panes = (2, 3) }],
        };
        LightPage.Register("Kitchen", LightingPresets.RoomByDay, kitchen, page =>
        {
            page.AddToy(Toy.Cooker(Palette.Poppy), new(-8, 0, 6));
            page.AddFriends(Characters.Cook, "cat");
        });
    }

    static void AddDisco()
    {
        var disco = new RoomBackdrop(Pattern.Boards(new(0xE0A860)), Pattern.Stripes(new(0xF8A088), new(0xFCDC90)));
        LightPage.Register("Disco", LightingPresets.RoomByLamp.Mix(LightingPresets.RoomByNight, .55f), disco, page =>
        {
            var projector = page.Add(Toy.DiscoBall(), new(0, 9, 1), scale: 1.6f).Add<Projector>();
            projector.FirstColour = new(0xE080FF);
            projector.Intensity = 1.6f;
            page.AddFriends(Characters.Dancer, "puppy");
        });
    }

    static void AddBathroom()
    {
        var bathroom = new RoomBackdrop(Pattern.Tiles(new(0xB8D8E8)), Pattern.Waves(new(0xD8F2F4), new(0xBCE8F0)))
        {
            LowerPattern = Pattern.Tiles(new(0x68CCD8), Palette.Milk),
            Windows = [new(6)],
            View = Skyline.Town(),
        };
        LightPage.Register("Bathroom", LightingPresets.RoomByDay.WithSky(LightingPresets.Sunset), bathroom, page =>
        {
            page.AddToy(Toy.Bath(), new(-7, 0, 5));
            page.AddFriends(Characters.Bather, "duck");
        });
    }

    static void AddBedroom()
    {
        var bedroom = new RoomBackdrop(Pattern.Boards(new(0xC89868)), Pattern.Dots(new(0xA8B4E8), new(0xBCC6F0)))
        {
            LowerPattern = Pattern.Boards(new(0x8894D0)) with { IsRotated = true, SecondColour = new(0x94A0D8) },
            Windows = [new(6) { Curtains = Palette.Blossom }],
        };
        LightPage.Register("Bedroom", LightingPresets.RoomByNight, bedroom, page =>
        {
            page.AddToy(Toy.Bed(), new(-7, 0, 4), yaw: -60);
            page.AddGlowingToy(Toy.TableLamp(), new(0, 0, 2), new(0xFFC878), reach: 9);
            page.Add<Projector>(new Vector3(0, 5, -2) * page.ToyScale).ProjectsStars = true;
            page.AddFriends(Characters.SleepyChild, "teddy");
        }, hasHalfSizeVersion: true);
    }

    static void AddSurgery()
    {
        var surgery = new RoomBackdrop(Pattern.Plain(new(0xB8E0D0)), Pattern.Folds(new(0xFCC4A4))) { HasSkirting = false };
        LightPage.Register("Curtain", LightingPresets.RoomByDay, surgery, page => page.AddFriends(Characters.Doctor, "rabbit"));
    }

    static void AddWorkshop()
    {
        var workshop = new RoomBackdrop(Pattern.Slabs(new(0xA8B0C0)), Pattern.Bricks(new(0xD07860)))
        {
            Trim = new(0x50688C),
            Windows = [new(0, Width: 16, Height: 5, SillHeight: 5.5f) { Panes = (6, 2) }],
            View = Skyline.Town(),
        };
        LightPage.Register("Workshop", LightingPresets.RoomByLamp, workshop, page => page.AddFriends(Characters.Mechanic, "dalmatian"));
    }
}
