namespace Mobbi.OnTheRoad;

/// <summary>Textures of the three maps, with free space for stickers.</summary>
static class Maps
{
    static readonly Colour ink = new(0x5A463C);

    public static Texture Forest => MapPicture.Draw(new(0x8FBFA4), static map =>
    {
        const string Sky = "M56 56 H1184 V250 C1010 190 900 280 740 230 S450 180 300 250 S130 240 56 270 Z";
        const string Moon = "M1010 92 C960 110 950 190 1010 214 C950 226 896 186 904 134 C912 92 966 76 1010 92 Z";
        const string Lake = "M560 372 C580 320 770 316 800 366 C812 412 560 420 560 372 Z";
        const string River = "M620 800 C560 690 700 640 640 560 C600 500 660 440 640 380 "
            + "L708 372 C720 450 676 500 720 560 C780 650 690 700 760 800 Z";
        const string Road = "M90 650 C250 560 380 700 520 600 S800 520 930 600 S1100 560 1160 460";
        const string Bridge = "M618 538 C640 510 700 506 726 528 M616 632 C640 604 700 600 728 622";
        var water = new Colour(0x74B4D8);
        map.FillWatercolour(Sky, new(0x5E7FB0));
        map.FillWatercolour(Lake, water);
        map.FillWatercolour(River, water);
        map.DrawRoad(Road);
        map.DrawLine(Bridge, ink, width: 12);
        map.FillWatercolour(Moon, Palette.Honey.Mix(Palette.Milk, .4f));
        map.DrawEach(DrawStar, (180, 120), (320, 190), (470, 108), (640, 160), (790, 110), (1110, 150));
        map.DrawEach(DrawFir, (130, 360), (210, 330), (300, 380), (950, 340), (1040, 380), (1130, 340), (170, 780), (300, 790), (980, 760),
            (1080, 790));
    });

    public static Texture Desert => MapPicture.Draw(new(0xF2C988), static map =>
    {
        const string Mesas = "M56 300 L130 300 L150 190 H290 L316 300 L520 300 L536 226 H640 L660 300 "
            + "L900 300 L922 160 H1090 L1120 300 H1184 V360 H56 Z";
        const string RockLayers = "M160 230 H286 M540 258 H640 M930 200 H1084 M926 244 H1092";
        const string Oasis = "M200 720 C230 660 420 660 450 720 C440 780 210 780 200 720 Z";
        const string Road = "M90 470 C240 420 330 560 520 520 S760 640 900 590 S1060 700 1160 680";
        const string Sun = "M560 118 a52 52 0 1 0 104 0 a52 52 0 1 0 -104 0 Z";
        const string Dunes = "M700 700 q50 -34 100 0 M930 740 q60 -40 120 0 M300 430 q46 -30 92 0";
        map.FillWatercolour(Mesas, new(0xD98A5C));
        map.DrawLine(RockLayers, new(0xB4633E));
        map.FillWatercolour(Oasis, new(0x74C0CC));
        map.DrawRoad(Road);
        map.FillWatercolour(Sun, Palette.Carrot.Mix(Palette.Honey, .45f));
        map.DrawEach(DrawCactus, (140, 600), (700, 440), (980, 460), (1090, 520), (620, 760), (820, 770));
        map.DrawLine(Dunes, new(0xD9A05C));
    });

    public static Texture Beach => MapPicture.Draw(new(0xF6DFA8), static map =>
    {
        const string Sea = "M56 56 H1184 V300 C1090 360 1000 300 900 360 S700 470 560 420 S330 360 240 450 S100 470 56 540 Z";
        const string Island = "M700 180 C740 130 880 140 890 200 C880 250 720 250 700 180 Z";
        const string Meadow = "M56 700 C200 650 330 730 480 690 S760 740 900 690 S1100 690 1184 650 V800 H56 Z";
        const string Road = "M90 620 C260 560 420 640 600 570 S880 560 1160 440";
        const string Starfish = "M330 560 l12 24 26 2 -20 18 6 26 -24 -14 -24 14 6 -26 -20 -18 26 -2 Z";
        map.FillWatercolour(Sea, new(0x6CC4CE));
        map.FillWatercolour(Island, new(0xA8CF86));
        (int X, int Y)[] wavePositions = [(160, 160), (400, 260), (520, 120), (980, 170), (250, 330), (720, 330)];
        foreach (var (x, y) in wavePositions) map.DrawLine($"M{x} {y} q18 -20 36 0 t36 0 t36 0", Palette.Milk, width: 9);
        map.FillWatercolour(Meadow, new(0x9CCB8A));
        map.DrawRoad(Road);
        map.DrawEach(DrawPalm, (140, 760), (1090, 740), (960, 770), (790, 192));
        map.DrawLine(Starfish, new(0xE2785A), width: 9);
    });

    static void DrawStar(MapPicture map)
    {
        const string Rays = "M-15 0 H15 M0 -15 V15 M-9 -9 L9 9 M-9 9 L9 -9";
        map.DrawLine(Rays, Palette.Honey.Mix(Palette.Milk, .3f), width: 6);
    }

    static void DrawFir(MapPicture map)
    {
        const string Branches = "M0 -84 L40 -26 H20 L48 18 H-48 L-20 -26 H-40 Z";
        const string Trunk = "M0 20 V40";
        map.FillWatercolour(Branches, new(0x3F7F6C));
        map.DrawLine(Trunk, ink, width: 12);
    }

    static void DrawCactus(MapPicture map)
    {
        const string TrunkAndArms = "M0 40 V-50 M0 0 H-30 V-26 M0 14 H30 V-18";
        const string Highlight = "M0 34 V-48";
        map.DrawLine(TrunkAndArms, new(0x5E9A5C), width: 21);
        map.DrawLine(Highlight, new(0x8CC27E), width: 5);
    }

    static void DrawPalm(MapPicture map)
    {
        const string Trunk = "M0 30 C-4 0 4 -26 14 -50";
        const string Leaves = "M14 -50 C-14 -78 -40 -66 -48 -40 M14 -50 C40 -80 66 -66 72 -40 "
            + "M14 -50 C2 -30 -16 -20 -22 -4 M14 -50 C36 -34 46 -22 46 -4";
        map.DrawLine(Trunk, new(0xA8703E), width: 13);
        map.DrawLine(Leaves, new(0x4E9A5C), width: 13);
    }
}
