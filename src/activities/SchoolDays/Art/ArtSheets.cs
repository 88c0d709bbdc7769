using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Textures of the three drawings of the art class, and the stickers for each of them.</summary>
static class ArtSheets
{
    public static void AddTo(StickerGame game)
    {
        game.AddSheet(CrayonPicture.Draw(DrawWayToSchool),
        [
            Offer(Toy.School(), SFX.sd_sticker_school, size: 460), Offer(Toy.House(), SFX.sd_sticker_house, size: 420, yaw: 205),
            Offer(ArtToys.Raincoat, SFX.sd_sticker_raincoat), Offer(ArtToys.Boots, SFX.sd_sticker_boots, size: 330),
            Offer(Toy.Cloud(), SFX.sd_cloud_rain), Offer(Toy.SchoolBus(), SFX.sd_schoolbus_beep, size: 440, yaw: 235),
            Offer(Toy.Animal("puppy"), SFX.sd_mobbi_pug_bark, size: 330), Offer(ArtToys.Splat, SFX.sd_sticker_messysplat, size: 330),
            Number(1), Number(2), Number(3),
        ]);
        game.AddSheet(CrayonPicture.Draw(DrawSeaside),
        [
            Offer(ArtToys.SunHat, SFX.sd_sticker_hat, size: 360), Offer(ArtToys.Sunglasses, VO.sd_sunglasses_whooo, size: 360),
            Offer(Toy.Shampoo(Palette.Carrot), SFX.sd_sticker_sunscreen_pour, size: 330),
            Offer(Toy.Animal("duck"), SFX.sd_duck_quack, size: 340),
            Offer(Toy.SailingBoat(), SFX.default_splash, size: 450), Offer(Toy.SandCastle(), SFX.default_brick_drop_01),
            Offer(Toy.IceCream(), VO.character_yum_yum, size: 340), Offer(Toy.Animal("whale"), SFX.sd_whale_spout, size: 460),
            Number(4), Number(5), Number(6),
        ]);
        game.AddSheet(CrayonPicture.Draw(DrawNight),
        [
            Offer(Toy.Rocket(), SFX.sd_rocket_puff, size: 480, yaw: 180),
            Offer(Toy.FlyingSaucer(), SFX.default_harp_gliss_short, size: 420),
            Offer(Toy.GoldStar(), SFX.default_star_ping, size: 300, yaw: 0), Offer(Toy.Planet(), SFX.default_bubble_pop, size: 400),
            Face(Characters.Leo), Face(Characters.Mei), Offer(Toy.Animal("cat"), SFX.sd_cat_correct, size: 350),
            Offer(Toy.Animal("owl"), SFX.sd_birdsong_correct, size: 330),
            Number(7), Number(8), Number(9),
        ]);

        StickerUIElement Offer(Toy toy, string sound, float size = 390, float? yaw = null) =>
            game.CreateTrayButton<Sticker>(StickerPrefabs.RenderPicture(toy, yaw), sound, size, name: toy.Name);

        // Adds a number sticker. Numbers are never mirrored, because they would be hard to read.
        StickerUIElement Number(int number) => game.CreateTrayButton<Sticker>(
            StickerPrefabs.RenderPicture(ArtToys.CreateNumber(number), yaw: 0), SceneController_ARTC.GetNumberWord(number), size: 330,
            mirrorable: false,
            name: $"Number {number}");

        StickerUIElement Face(Appearance appearance) => game.CreateTrayButton<Sticker>(
            StickerPrefabs.RenderPicture(Toy.Person(appearance), closeUp: Joint.Head), VO.sd_sticker_faces, size: 360,
            name: $"Face of {appearance.Name}");
    }

    /// <summary>Draws the way to school, with trees, flowers and a puddle.</summary>
    static void DrawWayToSchool(CrayonPicture crayon)
    {
        crayon.FillArea("M40 560 C260 470 420 540 640 490 S1000 470 1190 540 V810 H40 Z", Palette.Lime.Mix(Palette.Milk, .35f), slant: 12);
        crayon.FillArea("M560 812 C590 690 700 650 660 590 C640 550 600 530 610 500 L670 496 C676 530 760 560 770 610 "
            + "C780 690 760 740 800 812 Z", Palette.Straw.Mix(Palette.Carrot, .15f), slant: 80);
        crayon.FillArea("M300 700 C320 660 450 660 470 700 C480 740 300 745 300 700 Z", Palette.Sky.Mix(Palette.Milk, .2f), slant: 0);
        DrawSun(crayon, 1060, 180, Palette.Honey);
        foreach (var (x, y) in new[] { (150, 500), (930, 480) })
        {
            crayon.FillArea($"M{x - 12} {y} L{x - 8} {y - 110} L{x + 14} {y - 110} L{x + 18} {y} Z",
                Palette.Cocoa.Mix(Palette.Milk, .25f), slant: 85);
            crayon.FillArea($"M{x - 84} {y - 130} C{x - 110} {y - 230} {x + 110} {y - 250} {x + 88} {y - 130} "
                + $"C{x + 70} {y - 84} {x - 60} {y - 84} {x - 84} {y - 130} Z", Palette.Leaf.Mix(Palette.Milk, .3f));
        }
        foreach (var (x, y) in new[] { (220, 770), (1040, 660), (900, 760), (1120, 750) }) DrawFlower(crayon, x, y);
    }

    /// <summary>Draws a beach with the sea, birds and a towel.</summary>
    static void DrawSeaside(CrayonPicture crayon)
    {
        crayon.FillArea("M40 380 C240 350 420 400 640 372 S1010 352 1190 384 V590 C1000 640 840 560 640 600 S240 620 40 570 Z",
            Palette.Sky.Mix(Palette.Milk, .15f), slant: 4);
        crayon.FillArea("M40 590 C240 640 440 620 640 616 S1000 660 1190 606 V812 H40 Z", Palette.Straw.Mix(Palette.Honey, .2f), slant: 24);
        foreach (int y in new[] { 430, 500, 560 })
            crayon.DrawLine($"M{90 + y / 4} {y} q30 -26 60 0 t60 0 t60 0 M{640 + y / 3} {y} q30 -26 60 0 t60 0 t60 0",
                Palette.Ocean.Mix(Palette.Sky, .45f), width: 12);
        crayon.FillArea("M760 690 L980 670 L1010 770 L780 790 Z", Palette.Blossom.Mix(Palette.Milk, .25f), slant: 88);
        DrawSun(crayon, 200, 170, Palette.Carrot.Mix(Palette.Honey, .5f));
        foreach (var (x, y) in new[] { (560, 150), (680, 200), (860, 130) })
            crayon.DrawLine($"M{x - 42} {y} q22 -34 42 0 q20 -34 42 0", Palette.Night.Mix(Palette.Milk, .4f), width: 10);
    }

    /// <summary>Draws the moon and stars above a row of houses.</summary>
    static void DrawNight(CrayonPicture crayon)
    {
        crayon.FillArea("M40 40 H1190 V812 H40 Z", Palette.Ocean.Mix(Palette.Night, .35f).Mix(Palette.Milk, .18f), slant: 30);
        crayon.FillArea("M960 90 C890 130 880 250 960 300 C880 320 790 260 800 180 C808 110 890 70 960 90 Z",
            Palette.Honey.Mix(Palette.Milk, .3f));
        foreach (var (x, y) in new[] { (180, 170), (330, 320), (520, 130), (660, 290), (1090, 380), (1100, 130), (140, 450), (820, 430) })
        {
            crayon.DrawLine($"M{x - 20} {y} H{x + 20} M{x} {y - 20} V{y + 20} M{x - 13} {y - 13} L{x + 13} {y + 13} "
                + $"M{x - 13} {y + 13} L{x + 13} {y - 13}", Palette.Honey, width: 8);
        }
        Colour[] walls = [Palette.Blossom, Palette.Lagoon, Palette.Plum, Palette.Carrot];
        for (int i = 0; i < 5; i++)
        {
            int x = 60 + 230 * i;
            int y = 640 + i * 37 % 60;
            crayon.FillArea($"M{x} 810 V{y} L{x + 95} {y - 70} L{x + 190} {y} V810 Z",
                walls[i % walls.Length].Mix(Palette.Night, .25f), 70 - 20 * i);
            crayon.FillArea($"M{x + 70} {y + 40} h50 v52 h-50 Z", Palette.Honey, slant: 10);
        }
    }

    static void DrawSun(CrayonPicture crayon, int x, int y, Colour colour)
    {
        crayon.FillArea($"M{x - 62} {y} a62 62 0 1 0 124 0 a62 62 0 1 0 -124 0 Z", colour);
        for (int angle = 0; angle < 360; angle += 36)
        {
            Vector2 direction = Angle.Direction(angle);
            Vector2 start = new Vector2(x, y) + direction * 88;
            Vector2 end = new Vector2(x, y) + direction * 128;
            crayon.DrawLine(FormattableString.Invariant($"M{start.X} {start.Y} L{end.X} {end.Y}"), colour);
        }
    }

    static void DrawFlower(CrayonPicture crayon, int x, int y)
    {
        crayon.DrawLine($"M{x} {y} v-46", Palette.Leaf, width: 9);
        crayon.DrawLine($"M{x - 20} {y - 60} q20 -30 40 0 q0 30 -20 24 q-24 4 -20 -24",
            x % 4 == 0 ? Palette.Poppy : Palette.Plum, width: 11);
        crayon.DrawLine($"M{x - 2} {y - 58} h4", Palette.Honey, width: 14);
    }
}
