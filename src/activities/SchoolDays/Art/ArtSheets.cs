using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Textures of the three drawings of the art class, and the stickers for each of them.</summary>
static class ArtSheets
{
    public static void AddTo(StickerGame game)
    {
        AddWayToSchool(game);
        AddSeaside(game);
        AddNight(game);
    }

    static void AddWayToSchool(StickerGame game) => game.AddSheet(CrayonPicture.Draw(DrawWayToSchool),
    [
        game.CreateButton(Toy.School(), SFX.sd_sticker_school, size: 460),
        game.CreateButton(Toy.House(), SFX.sd_sticker_house, size: 420, yaw: 205),
        game.CreateButton(ArtToys.Raincoat, SFX.sd_sticker_raincoat),
        game.CreateButton(ArtToys.Boots, SFX.sd_sticker_boots, size: 330),
        game.CreateButton(Toy.Cloud(), SFX.sd_cloud_rain),
        game.CreateButton(Toy.SchoolBus(), SFX.sd_schoolbus_beep, size: 440, yaw: 235),
        game.CreateButton(Toy.Animal("puppy"), SFX.sd_mobbi_pug_bark, size: 330),
        game.CreateButton(ArtToys.Splat, SFX.sd_sticker_messysplat, size: 330),
        game.CreateNumberButton(1),
        game.CreateNumberButton(2),
        game.CreateNumberButton(3),
    ]);

    static void AddSeaside(StickerGame game) => game.AddSheet(CrayonPicture.Draw(DrawSeaside),
    [
        game.CreateButton(ArtToys.SunHat, SFX.sd_sticker_hat, size: 360),
        game.CreateButton(ArtToys.Sunglasses, VO.sd_sunglasses_whooo, size: 360),
        game.CreateButton(Toy.Shampoo(Palette.Carrot), SFX.sd_sticker_sunscreen_pour, size: 330),
        game.CreateButton(Toy.Animal("duck"), SFX.sd_duck_quack, size: 340),
        game.CreateButton(Toy.SailingBoat(), SFX.default_splash, size: 450),
        game.CreateButton(Toy.SandCastle(), SFX.default_brick_drop_01),
        game.CreateButton(Toy.IceCream(), VO.character_yum_yum, size: 340),
        game.CreateButton(Toy.Animal("whale"), SFX.sd_whale_spout, size: 460),
        game.CreateNumberButton(4),
        game.CreateNumberButton(5),
        game.CreateNumberButton(6),
    ]);

    static void AddNight(StickerGame game) => game.AddSheet(CrayonPicture.Draw(DrawNight),
    [
        game.CreateButton(Toy.Rocket(), SFX.sd_rocket_puff, size: 480, yaw: 180),
        game.CreateButton(Toy.FlyingSaucer(), SFX.default_harp_gliss_short, size: 420),
        game.CreateButton(Toy.GoldStar(), SFX.default_star_ping, size: 300, yaw: 0),
        game.CreateButton(Toy.Planet(), SFX.default_bubble_pop, size: 400),
        game.CreateFaceButton(Characters.Leo),
        game.CreateFaceButton(Characters.Mei),
        game.CreateButton(Toy.Animal("cat"), SFX.sd_cat_correct, size: 350),
        game.CreateButton(Toy.Animal("owl"), SFX.sd_birdsong_correct, size: 330),
        game.CreateNumberButton(7),
        game.CreateNumberButton(8),
        game.CreateNumberButton(9),
    ]);

    static StickerUIElement CreateButton(this StickerGame game, Toy toy, string sound, float size = 390, float? yaw = null)
    {
        var picture = StickerPrefabs.RenderPicture(toy, yaw);
        return game.CreateTrayButton<Sticker>(picture, sound, size, name: toy.Name);
    }

    /// <summary>
    /// Creates the button for a number sticker of the art class. Numbers are never mirrored, because they would be hard to read.
    /// </summary>
    static StickerUIElement CreateNumberButton(this StickerGame game, int number)
    {
        var picture = StickerPrefabs.RenderPicture(ArtToys.CreateNumber(number), yaw: 0);
        string spokenNumber = SceneController_ARTC.GetNumberWord(number);
        return game.CreateTrayButton<Sticker>(picture, spokenNumber, size: 330, mirrorable: false, name: $"Number {number}");
    }

    static StickerUIElement CreateFaceButton(this StickerGame game, Appearance appearance)
    {
        var picture = StickerPrefabs.RenderPicture(Toy.Person(appearance), closeUp: Joint.Head);
        return game.CreateTrayButton<Sticker>(picture, VO.sd_sticker_faces, size: 360, name: $"Face of {appearance.Name}");
    }

    /// <summary>Draws the picture of the way to school, with trees, flowers and a puddle.</summary>
    static void DrawWayToSchool(CrayonPicture crayon)
    {
        const string Meadow = "M40 560 C260 470 420 540 640 490 S1000 470 1190 540 V810 H40 Z";
        crayon.FillArea(Meadow, Palette.Lime.Mix(Palette.Milk, .35f), slant: 12);
        const string Path = "M560 812 C590 690 700 650 660 590 C640 550 600 530 610 500 L670 496 "
            + "C676 530 760 560 770 610 C780 690 760 740 800 812 Z";
        crayon.FillArea(Path, Palette.Straw.Mix(Palette.Carrot, .15f), slant: 80);
        const string Puddle = "M300 700 C320 660 450 660 470 700 C480 740 300 745 300 700 Z";
        crayon.FillArea(Puddle, Palette.Sky.Mix(Palette.Milk, .2f), slant: 0);
        DrawSun(crayon, 1060, 180, Palette.Honey);
        DrawTree(crayon, 150, 500);
        DrawTree(crayon, 930, 480);
        DrawFlower(crayon, 220, 770, Palette.Poppy);
        DrawFlower(crayon, 1040, 660, Palette.Poppy);
        DrawFlower(crayon, 900, 760, Palette.Poppy);
        DrawFlower(crayon, 1120, 750, Palette.Poppy);
    }

    /// <summary>Draws the picture of a beach with the sea, birds and a towel.</summary>
    static void DrawSeaside(CrayonPicture crayon)
    {
        const string Sea = "M40 380 C240 350 420 400 640 372 S1010 352 1190 384 V590 C1000 640 840 560 640 600 S240 620 40 570 Z";
        crayon.FillArea(Sea, Palette.Sky.Mix(Palette.Milk, .15f), slant: 4);
        const string Beach = "M40 590 C240 640 440 620 640 616 S1000 660 1190 606 V812 H40 Z";
        crayon.FillArea(Beach, Palette.Straw.Mix(Palette.Honey, .2f), slant: 24);
        DrawWaves(crayon, 430);
        DrawWaves(crayon, 500);
        DrawWaves(crayon, 560);
        const string Towel = "M760 690 L980 670 L1010 770 L780 790 Z";
        crayon.FillArea(Towel, Palette.Blossom.Mix(Palette.Milk, .25f), slant: 88);
        DrawSun(crayon, 200, 170, Palette.Carrot.Mix(Palette.Honey, .5f));
        DrawBird(crayon, 560, 150);
        DrawBird(crayon, 680, 200);
        DrawBird(crayon, 860, 130);
    }

    /// <summary>Draws the picture of the moon and stars above a row of houses.</summary>
    static void DrawNight(CrayonPicture crayon)
    {
        const string Sky = "M40 40 H1190 V812 H40 Z";
        crayon.FillArea(Sky, Palette.Ocean.Mix(Palette.Night, .35f).Mix(Palette.Milk, .18f), slant: 30);
        const string Moon = "M960 90 C890 130 880 250 960 300 C880 320 790 260 800 180 C808 110 890 70 960 90 Z";
        crayon.FillArea(Moon, Palette.Honey.Mix(Palette.Milk, .3f));
        (int X, int Y)[] stars = [(180, 170), (330, 320), (520, 130), (660, 290), (1090, 380), (1100, 130), (140, 450), (820, 430)];
        foreach (var (x, y) in stars) DrawStar(crayon, x, y);
        Colour[] wallColours = [Palette.Blossom, Palette.Lagoon, Palette.Plum, Palette.Carrot];
        for (int i = 0; i < 5; i++)
            DrawHouse(crayon, 60 + 230 * i, 640 + i * 37 % 60, wallColours[i % wallColours.Length], slant: 70 - 20 * i);
    }

    static void DrawSun(CrayonPicture crayon, int x, int y, Colour colour)
    {
        const int RayCount = 10;
        crayon.FillArea($"M{x - 62} {y} a62 62 0 1 0 124 0 a62 62 0 1 0 -124 0 Z", colour);
        Vector2 centre = new(x, y);
        for (int i = 0; i < RayCount; i++)
        {
            var direction = Angle.Direction(i * 360 / RayCount);
            var start = centre + direction * 88;
            var end = centre + direction * 128;
            crayon.DrawLine(FormattableString.Invariant($"M{start.X} {start.Y} L{end.X} {end.Y}"), colour);
        }
    }

    static void DrawTree(CrayonPicture crayon, int x, int y)
    {
        string trunk = $"M{x - 12} {y} L{x - 8} {y - 110} L{x + 14} {y - 110} L{x + 18} {y} Z";
        crayon.FillArea(trunk, Palette.Cocoa.Mix(Palette.Milk, .25f), slant: 85);
        string crown = $"M{x - 84} {y - 130} C{x - 110} {y - 230} {x + 110} {y - 250} {x + 88} {y - 130} "
            + $"C{x + 70} {y - 84} {x - 60} {y - 84} {x - 84} {y - 130} Z";
        crayon.FillArea(crown, Palette.Leaf.Mix(Palette.Milk, .3f));
    }

    static void DrawFlower(CrayonPicture crayon, int x, int y, Colour petalColour)
    {
        crayon.DrawLine($"M{x} {y} v-46", Palette.Leaf, width: 9);
        crayon.DrawLine($"M{x - 20} {y - 60} q20 -30 40 0 q0 30 -20 24 q-24 4 -20 -24", petalColour, width: 11);
        crayon.DrawLine($"M{x - 2} {y - 58} h4", Palette.Honey, width: 14);
    }

    /// <summary>Draws a row of waves on either side of the sea in the beach picture.</summary>
    static void DrawWaves(CrayonPicture crayon, int y)
    {
        const string ThreeWaves = "q30 -26 60 0 t60 0 t60 0";
        string waves = $"M{90 + y / 4} {y} {ThreeWaves} M{640 + y / 3} {y} {ThreeWaves}";
        crayon.DrawLine(waves, Palette.Ocean.Mix(Palette.Sky, .45f), width: 12);
    }

    static void DrawBird(CrayonPicture crayon, int x, int y) =>
        crayon.DrawLine($"M{x - 42} {y} q22 -34 42 0 q20 -34 42 0", Palette.Night.Mix(Palette.Milk, .4f), width: 10);

    static void DrawStar(CrayonPicture crayon, int x, int y)
    {
        string cross = $"M{x - 20} {y} H{x + 20} M{x} {y - 20} V{y + 20}";
        string diagonalCross = $"M{x - 13} {y - 13} L{x + 13} {y + 13} M{x - 13} {y + 13} L{x + 13} {y - 13}";
        crayon.DrawLine($"{cross} {diagonalCross}", Palette.Honey, width: 8);
    }

    static void DrawHouse(CrayonPicture crayon, int x, int y, Colour wallColour, float slant)
    {
        string walls = $"M{x} 810 V{y} L{x + 95} {y - 70} L{x + 190} {y} V810 Z";
        crayon.FillArea(walls, wallColour.Mix(Palette.Night, .25f), slant);
        string window = $"M{x + 70} {y + 40} h50 v52 h-50 Z";
        crayon.FillArea(window, Palette.Honey, slant: 10);
    }
}
