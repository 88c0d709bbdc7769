using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Drawing of a beach with the sea, birds and a towel.</summary>
static class SeasideSheet
{
    /// <summary>Adds the drawing and its stickers to a sticker game.</summary>
    public static void AddTo(StickerGame game) => game.AddSheet(CrayonPicture.Draw(Draw),
    [
        game.CreateButton(BeachClothes.SunHat, SFX.sd_sticker_hat, size: 360),
        game.CreateButton(BeachClothes.Sunglasses, VO.sd_sunglasses_whooo, size: 360),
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

    static void Draw(CrayonPicture crayon)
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
        CrayonSun.Draw(crayon, 200, 170, Palette.Carrot.Mix(Palette.Honey, .5f));
        DrawBird(crayon, 560, 150);
        DrawBird(crayon, 680, 200);
        DrawBird(crayon, 860, 130);
    }

    /// <summary>Draws a row of waves at the left and right sides of the sea.</summary>
    static void DrawWaves(CrayonPicture crayon, int y)
    {
        const string ThreeWaves = "q30 -26 60 0 t60 0 t60 0";
        string waves = $"M{90 + y / 4} {y} {ThreeWaves} M{640 + y / 3} {y} {ThreeWaves}";
        crayon.DrawLine(waves, Palette.Ocean.Mix(Palette.Sky, .45f), width: 12);
    }

    static void DrawBird(CrayonPicture crayon, int x, int y) =>
        crayon.DrawLine($"M{x - 42} {y} q22 -34 42 0 q20 -34 42 0", Palette.Night.Mix(Palette.Milk, .4f), width: 10);
}
