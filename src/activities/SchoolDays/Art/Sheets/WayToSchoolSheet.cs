using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Drawing of the way to school, with trees, flowers and a puddle.</summary>
static class WayToSchoolSheet
{
    /// <summary>Adds the drawing and its stickers to a sticker game.</summary>
    public static void AddTo(StickerGame game) => game.AddSheet(CrayonPicture.Draw(Draw),
    [
        game.CreateButton(Toy.School(), SFX.sd_sticker_school, size: 460),
        game.CreateButton(Toy.House(), SFX.sd_sticker_house, size: 420, yaw: 205),
        game.CreateButton(RainClothes.Raincoat, SFX.sd_sticker_raincoat),
        game.CreateButton(RainClothes.Boots, SFX.sd_sticker_boots, size: 330),
        game.CreateButton(Toy.Cloud(), SFX.sd_cloud_rain),
        game.CreateButton(Toy.SchoolBus(), SFX.sd_schoolbus_beep, size: 440, yaw: 235),
        game.CreateButton(Toy.Animal("puppy"), SFX.sd_mobbi_pug_bark, size: 330),
        game.CreateButton(PaintSplat.Toy, SFX.sd_sticker_messysplat, size: 330),
        game.CreateNumberButton(1),
        game.CreateNumberButton(2),
        game.CreateNumberButton(3),
    ]);

    static void Draw(CrayonPicture crayon)
    {
        const string Meadow = "M40 560 C260 470 420 540 640 490 S1000 470 1190 540 V810 H40 Z";
        crayon.FillArea(Meadow, Palette.Lime.Mix(Palette.Milk, .35f), slant: 12);
        const string Path = "M560 812 C590 690 700 650 660 590 C640 550 600 530 610 500 L670 496 "
            + "C676 530 760 560 770 610 C780 690 760 740 800 812 Z";
        crayon.FillArea(Path, Palette.Straw.Mix(Palette.Carrot, .15f), slant: 80);
        const string Puddle = "M300 700 C320 660 450 660 470 700 C480 740 300 745 300 700 Z";
        crayon.FillArea(Puddle, Palette.Sky.Mix(Palette.Milk, .2f), slant: 0);
        CrayonSun.Draw(crayon, 1060, 180, Palette.Honey);
        DrawTree(crayon, 150, 500);
        DrawTree(crayon, 930, 480);
        DrawFlower(crayon, 220, 770, Palette.Poppy);
        DrawFlower(crayon, 1040, 660, Palette.Poppy);
        DrawFlower(crayon, 900, 760, Palette.Poppy);
        DrawFlower(crayon, 1120, 750, Palette.Poppy);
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
}
