using Toybox.Toys.Animals;
using Toybox.Toys.Motion;
using Toybox.Toys.People;
using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Textures of the sticker album's landscapes, and stickers of the animals that live there.</summary>
static class AlbumSheets
{
    static readonly Colour green = new(0x6DB46C);
    static readonly Colour teal = new(0x5FB4B0);
    static readonly Colour sand = new(0xF0CF93);

    // The textures are static, because painting them takes longer than creating the rest of the sub-scene.
    static readonly Texture jungle = AlbumPage.Draw(new(0xDDF0C4), DrawJungle);
    static readonly Texture river = AlbumPage.Draw(new(0xD3ECF4), DrawRiver);
    static readonly Texture savanna = AlbumPage.Draw(new(0xFFDDA8), DrawSavanna);
    static readonly Texture nightForest = AlbumPage.Draw(new(0x6C82BE), DrawNightForest);

    /// <summary>
    /// Adds the album's landscapes and their stickers to the sticker game. The first sticker of each landscape is a photo.
    /// </summary>
    public static void AddLandscapes(AnimalStickerGame game)
    {
        game.AddSheet(jungle,
        [
            AddPhotoSticker(game, "monkey", "sloth", green),
            AddAnimalSticker("jaguar", size: 430),
            AddAnimalSticker("monkey"),
            AddAnimalSticker("sloth"),
            AddAnimalSticker("toucan", size: 360),
            AddAnimalSticker("snake", size: 340),
            AddAnimalSticker("parrot", size: 330),
            AddAnimalSticker("chameleon", size: 350),
        ]);
        game.AddSheet(river,
        [
            AddPhotoSticker(game, "hippo", "frog", teal),
            AddAnimalSticker("crocodile", size: 480),
            AddAnimalSticker("frog", size: 300),
            AddAnimalSticker("hippo", size: 430),
            AddAnimalSticker("flamingo"),
            AddAnimalSticker("tortoise", size: 340),
            AddAnimalSticker("duck", size: 320),
            AddAnimalSticker("dragonfly", size: 290),
        ]);
        game.AddSheet(savanna,
        [
            AddPhotoSticker(game, "lion", "zebra", sand),
            AddAnimalSticker("lion", size: 430),
            AddAnimalSticker("elephant", size: 480),
            AddAnimalSticker("giraffe", size: 480),
            AddAnimalSticker("zebra", size: 410),
            AddAnimalSticker("meerkat", size: 320),
            AddAnimalSticker("ostrich"),
            AddAnimalSticker("rhino", size: 430),
        ]);
        game.AddSheet(nightForest,
        [
            AddPhotoSticker(game, "bear", "fox", new(0x5A78B4)),
            AddAnimalSticker("fox"),
            AddAnimalSticker("owl", size: 330),
            AddAnimalSticker("bear", size: 430),
            AddAnimalSticker("hedgehog", size: 310),
            AddAnimalSticker("deer", size: 430),
            AddAnimalSticker("raccoon"),
            AddAnimalSticker("bat", size: 310),
        ]);

        StickerUIElement AddAnimalSticker(string species, float size = 380)
        {
            var picture = StickerPrefabs.RenderPicture(Toy.Animal(species));
            var element = game.CreateTrayButton<Sticker>(picture, size: size, name: species);
            element.stickerTemplate.clips = [GetLaugh(species)];
            return element;
        }
    }

    /// <summary>Adds a sticker with a photo of two animals, which has a white border and a strip of tape.</summary>
    static StickerUIElement AddPhotoSticker(AnimalStickerGame game, string left, string right, Colour ground)
    {
        var animals = new Portrait
        {
            Width = 320,
            Pitch = 6,
            Yaw = 0,
            Crop = (new(0, 1.35f), 2.75f),
            Customise = sceneObject =>
            {
                AddAnimal(sceneObject, left, x: -.72f, yaw: 22);
                AddAnimal(sceneObject, right, x: .72f, yaw: -22);
            },
        }.CreateTexture();
        var element = game.CreateTrayButton<PhotoSticker>(DrawFrame(ground), size: 430, name: $"Photo of {left} and {right}");
        element.stickerTemplate.clips = [GetLaugh(left), GetLaugh(right)];
        return element.WithOverlay(animals, scale: .72f, relativeHeight: .045f);
    }

    static SoundClip GetLaugh(string species) => Sound.GetClip(Voice.ForAnimal(species).GetSoundName("laugh"));

    // Adds an animal to a sticker photo, scaled to the same height as all others.
    static void AddAnimal(SceneObject parent, string species, float x, float yaw)
    {
        var animal = Toy.Animal(species).Instantiate(parent.Transform, new(x, 0, 0), 180 + yaw);
        animal.Transform.LocalScale = new(2.3f / AnimalCatalogue.GetModel(species).RestBounds.Max.Y);
    }

    static Texture DrawFrame(Colour ground) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 320 320'>
        <rect x='26' y='22' width='268' height='290' rx='10' fill='#3a2818' opacity='.22'/>
        <rect x='26' y='16' width='268' height='290' rx='10' fill='#fffdf6'/>
        <rect x='46' y='38' width='228' height='216' rx='5' fill='{ToHex(ground.Mix(Palette.Milk, .55f))}'/>
        <path d='M46 196 q58 -34 116 -6 t112 -8 V254 H46 Z' fill='{ToHex(ground)}'/>
        <rect x='118' y='4' width='84' height='30' fill='#fac45c' opacity='.88' transform='rotate(-4 160 18)'/>
        </svg>
        """, width: 320, height: 320);

    static string ToHex(Colour colour) => $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}";

    static void DrawJungle(AlbumPage page)
    {
        (int X, int Y)[] lianaLeaves = [(430, 330), (540, 380), (660, 372), (770, 300), (880, 250)];
        page.FillWatercolour("M0 420 C120 300 230 380 330 300 S560 260 680 330 S960 240 1080 320 S1300 280 1380 360 V700 H0 Z",
            new(0xA9D8A0));
        page.FillWatercolour("M0 560 C220 500 420 600 690 560 S1140 520 1380 580 V954 H0 Z", new(0x86C27C));
        page.FillWatercolour("M420 740 C440 660 900 640 980 730 C1040 810 880 870 700 866 C500 870 390 820 420 740 Z", new(0x8FD3DC));
        DrawJungleTree(page, 210, lean: 30);
        DrawJungleTree(page, 1170, lean: -36);
        page.DrawLine("M330 214 C460 390 620 400 760 300 S1000 220 1010 214", new(0x3F8A54), width: 12);
        foreach (var (x, y) in lianaLeaves) page.FillWatercolour($"M{x} {y} q16 34 -6 62 q-30 -24 6 -62 Z", new(0x6DBB5E));
        DrawFern(page, 90, 880, direction: 1);
        DrawFern(page, 1290, 880, direction: -1);
        DrawFern(page, 300, 910, direction: 1);
        DrawFern(page, 1100, 914, direction: -1);
        DrawBlossom(page, 560, 760, new(0xF28AB4));
        DrawBlossom(page, 800, 800, new(0xF28AB4));
    }

    /// <summary>Draws a tall tree with a wide crown.</summary>
    /// <param name="x">X coordinate of the foot.</param>
    /// <param name="lean">Horizontal distance from the foot to the top.</param>
    static void DrawJungleTree(AlbumPage page, int x, int lean)
    {
        int top = x + lean;
        page.FillWatercolour($"M{x - 34} 700 C{x - 10} 520 {top - 30} 330 {top - 22} 90 "
            + $"L{top + 22} 90 C{top + 22} 330 {x + 30} 520 {x + 44} 700 Z", new(0xA07A58));
        page.FillWatercolour($"M{top - 210} 190 C{top - 230} 70 {top - 60} 20 {top} 60 C{top + 80} 10 {top + 230} 70 {top + 200} 190 "
            + $"C{top + 90} 250 {top - 100} 250 {top - 210} 190 Z", new(0x4F9F63));
    }

    static void DrawRiver(AlbumPage page)
    {
        DrawMountains(page);
        page.FillWatercolour("M0 520 C240 470 420 540 620 500 L660 954 H0 Z", new(0x9CCB84));
        page.FillWatercolour("M760 500 C980 540 1160 460 1380 520 V954 H700 Z", new(0x8FC27E));
        DrawWaterfall(page);
        DrawWaves(page);
        foreach (int x in new[] { 110, 170, 240, 1160, 1230, 1290 }) DrawReed(page, x);
        DrawBlossom(page, 350, 800, Palette.Milk);
        DrawBlossom(page, 1060, 790, new(0xF7B6CF));
    }

    /// <summary>Draws the mountains of a landscape, two of which have snow on their peaks.</summary>
    static void DrawMountains(AlbumPage page)
    {
        page.FillWatercolour("M0 470 L190 230 L330 360 L520 130 L700 330 L860 200 L1060 400 L1220 280 L1380 440 V640 H0 Z", new(0xAFC2DC));
        page.FillWatercolour("M470 190 L520 130 L574 190 L548 214 L520 190 L498 216 Z "
            + "M820 236 L860 200 L906 246 L880 262 L858 244 L840 262 Z", Palette.Milk);
    }

    /// <summary>Draws the river of a landscape, which begins with a waterfall and winds towards the lower edge of the page.</summary>
    static void DrawWaterfall(AlbumPage page)
    {
        (int X, int Y)[] streaks = [(660, 420), (700, 450), (728, 420)];
        page.FillWatercolour("M630 380 L748 380 C760 520 930 600 900 700 C880 790 1010 860 1080 954 "
            + "H330 C420 860 520 790 560 700 C600 610 640 520 630 380 Z", new(0x7CCBE2));
        foreach (var (x, y) in streaks) page.DrawLine($"M{x} {y} v120", Palette.Milk, width: 9);
        // Spray at the foot of the waterfall.
        page.FillWatercolour("M600 590 C640 550 770 550 800 590 C820 620 590 624 600 590 Z", Palette.Milk, strength: .8f);
    }

    static void DrawWaves(AlbumPage page)
    {
        (int X, int Y)[] waves = [(640, 700), (760, 760), (580, 850), (800, 880)];
        foreach (var (x, y) in waves) page.DrawLine($"M{x} {y} q28 -18 56 0 t56 0", Palette.Milk, width: 7);
    }

    static void DrawReed(AlbumPage page, int x)
    {
        page.DrawLine($"M{x} 860 C{x + 4} 780 {x - 8} 740 {x + 8} 660", new(0x5D9A58), width: 10);
        page.FillWatercolour($"M{x - 6} 690 q14 -56 28 0 q0 34 -14 34 q-14 0 -14 -34 Z", new(0x9A6840));
    }

    static void DrawSavanna(AlbumPage page)
    {
        (int X, int Y)[] tufts = [(120, 800), (380, 860), (1040, 850), (1260, 780), (700, 890), (430, 640), (880, 650)];
        DrawSettingSun(page);
        DrawHillsAndPlain(page);
        DrawWaterHole(page);
        DrawAcacia(page, 230, 560, size: 1);
        DrawAcacia(page, 1150, 580, size: 1.15f);
        DrawAcacia(page, 900, 500, size: .5f);
        foreach (var (x, y) in tufts)
            page.DrawLine($"M{x} {y} q-6 -34 -26 -46 M{x} {y} v-56 M{x} {y} q6 -34 26 -46", new(0xC08A3E), width: 8);
    }

    static void DrawSettingSun(AlbumPage page) => page.FillWatercolour("M560 470 a150 150 0 1 1 300 0 Z", new(0xFF9D62));

    static void DrawHillsAndPlain(AlbumPage page)
    {
        page.FillWatercolour("M0 440 C260 400 420 450 700 430 S1180 410 1380 440 V640 H0 Z", new(0xE9B07A));
        page.FillWatercolour("M0 530 C300 490 560 560 840 520 S1220 520 1380 540 V954 H0 Z", new(0xF1CB7E));
    }

    static void DrawWaterHole(AlbumPage page) => page.FillWatercolour(
        "M520 740 C600 690 900 690 960 740 C1010 800 860 836 740 834 C600 836 470 800 520 740 Z", new(0x86C9D6));

    /// <summary>Draws an acacia with a forked trunk and a flat crown.</summary>
    static void DrawAcacia(AlbumPage page, int x, int y, float size)
    {
        using var _ = page.WithOrigin(x, y, size);
        page.FillWatercolour("M-14 60 C0 -60 -60 -120 -90 -190 L-70 -196 C-30 -120 10 -110 70 -200 L90 -190 C50 -100 20 -40 20 60 Z",
            new(0x9A6B4A));
        page.FillWatercolour("M-210 -180 C-180 -270 170 -280 210 -180 C100 -160 -110 -160 -210 -180 Z", new(0x8DAA4E));
    }

    static void DrawNightForest(AlbumPage page)
    {
        DrawNightSky(page);
        DrawFirs(page, foot: 430, count: 8, spacing: 165, size: 1.15f, new(0x5C78AE), startX: 60);
        DrawFirs(page, foot: 560, count: 7, spacing: 205, size: 1.5f, new(0x3F6A8E), startX: -30);
        page.FillWatercolour("M0 690 C300 640 620 720 900 680 S1260 670 1380 700 V954 H0 Z", new(0x4C8A88));
        DrawPath(page);
        DrawToadstool(page, 210, 800);
        DrawToadstool(page, 290, 850);
        DrawToadstool(page, 1130, 820);
        DrawFireflies(page);
    }

    /// <summary>Draws the moon and the stars of the night landscape.</summary>
    static void DrawNightSky(AlbumPage page)
    {
        (int X, int Y)[] stars =
            [(180, 160), (330, 260), (470, 120), (620, 230), (760, 130), (1130, 220), (1240, 130), (240, 330), (700, 330)];
        page.FillWatercolour("M1010 130 C940 160 930 270 1010 310 C930 330 850 270 860 200 C868 140 940 110 1010 130 Z", new(0xFFE9A8));
        foreach (var (x, y) in stars) page.DrawLine($"M{x - 9} {y} h18 M{x} {y - 9} v18", new(0xFFF3C4), width: 7);
    }

    static void DrawPath(AlbumPage page) => page.FillWatercolour("M560 954 C600 860 760 820 700 760 C660 720 700 700 720 690 "
        + "L760 690 C750 710 800 740 830 780 C860 840 820 900 860 954 Z", new(0xB9A8A0), strength: .8f);

    static void DrawToadstool(AlbumPage page, int x, int y)
    {
        page.FillWatercolour($"M{x - 10} {y} v48 h22 v-48 Z", new(0xF6E7D0));
        page.FillWatercolour($"M{x - 46} {y + 6} C{x - 40} {y - 52} {x + 44} {y - 52} {x + 48} {y + 6} Z", new(0xE7685C));
    }

    static void DrawFireflies(AlbumPage page)
    {
        (int X, int Y)[] positions = [(420, 620), (980, 640), (1190, 560), (330, 720), (900, 780)];
        foreach (var (x, y) in positions) page.FillWatercolour($"M{x - 8} {y} a8 8 0 1 0 16 0 a8 8 0 1 0 -16 0 Z", new(0xFFF0A0));
    }

    /// <summary>Draws a row of firs with different heights.</summary>
    static void DrawFirs(AlbumPage page, int foot, int count, int spacing, float size, Colour colour, int startX)
    {
        for (int i = 0; i < count; i++)
        {
            float heightFactor = (190 + 37 * i % 60) / 190f;
            using var _ = page.WithOrigin(startX + i * spacing, foot + 160, size, size * heightFactor);
            page.FillWatercolour("M0 -285 L43 -171 H25 L62 -67 H31 L78 0 H-78 L-31 -67 H-62 L-25 -171 H-43 Z", colour);
        }
    }

    /// <summary>Draws a fern with three leaves.</summary>
    /// <param name="direction">1 if the leaves bend to the right, -1 to the left.</param>
    static void DrawFern(AlbumPage page, int x, int y, int direction)
    {
        using var _ = page.WithOrigin(x, y);
        for (int i = -1; i <= 1; i++)
        {
            string upperEdge = $"M0 0 C{direction * 40 + 70 * i} -130 {direction * 90 + 130 * i} -170 "
                + $"{direction * 150 + 130 * i} {30 * i * i - 140} ";
            string lowerEdge = $"C{direction * 110 + 110 * i} -70 {direction * 60 + 60 * i} -20 0 0 Z";
            page.FillWatercolour(upperEdge + lowerEdge, new(0x3E9160), strength: .9f);
        }
    }

    static void DrawBlossom(AlbumPage page, int x, int y, Colour petals)
    {
        using var _ = page.WithOrigin(x, y);
        page.FillWatercolour("M-60 8 C-40 -16 40 -16 60 8 C30 28 -30 28 -60 8 Z", new(0x5FAE6C));
        for (int i = -1; i <= 1; i++)
        {
            string leftEdge = $"M0 6 C{34 * i - 26} -18 {40 * i - 14} -44 {38 * i} {14 * i * i - 50} ";
            string rightEdge = $"C{40 * i + 14} -34 {20 * i + 26} -14 0 6 Z";
            page.FillWatercolour(leftEdge + rightEdge, petals);
        }
    }
}
