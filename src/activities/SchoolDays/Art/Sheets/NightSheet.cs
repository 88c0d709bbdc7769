using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Drawing of a night sky with the moon and stars above a row of houses.</summary>
static class NightSheet
{
    /// <summary>Adds the drawing and its stickers to a sticker game.</summary>
    public static void AddTo(StickerGame game) => game.AddSheet(CrayonPicture.Draw(Draw),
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

    static void Draw(CrayonPicture crayon)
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
