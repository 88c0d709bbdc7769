using static Mobbi.FestiveFun.IcingArt;

namespace Mobbi.FestiveFun;

/// <summary>Extension method that adds the sticker sheet for decorating a greeting card, with winter motifs.</summary>
static class CardSheet
{
    const string Cable = "#2f6b4a";
    const string CablePath = "M4 34 Q50 66 96 34";
    const string SnowflakePath = "M50 8 V92 M14 29 L86 71 M14 71 L86 29 M38 16 L50 28 L62 16 M38 84 L50 72 L62 84 "
        + "M12 44 L28 37 L27 21 M88 56 L72 63 L73 79 M12 56 L28 63 L27 79 M88 44 L72 37 L73 21";

    /// <summary>Adds the picture of a greeting card and the stickers for decorating it.</summary>
    public static void AddCard(this StickerTray tray)
    {
        var flatPresent = Toy.Present(Palette.Leaf, Palette.Milk, width: 1.4f, height: .8f);
        var tallPresent = Toy.Present(Palette.Ocean, Palette.Blossom, width: .9f, height: 1.4f);
        string lights = DrawLine(CablePath, Cable, thickness: 4) + DrawBulbs();
        tray.AddSheet(StickerBackgrounds.Card,
        [
            tray.CreateFromSvg("Christmas lights", SFX.fe_sticker_christmas_lights, lights, size: 560),
            tray.CreateFromToy(Toy.FestiveTree(), SFX.fe_sticker_christmas_tree, size: 480),
            tray.CreateFromToy(Toy.Snowman(), SFX.fe_sticker_snowman, size: 400),
            tray.CreateFromToy(Toy.Snowman(Palette.Blossom, Palette.Plum), SFX.fe_sticker_snowwoman, size: 380),
            tray.CreateFromToy(Toy.Present(Palette.Poppy, Palette.Honey), SFX.fe_sticker_christmas_present_01, size: 270),
            tray.CreateFromToy(flatPresent, SFX.fe_sticker_christmas_present_02, size: 290),
            tray.CreateFromToy(tallPresent, SFX.fe_sticker_christmas_present_03, size: 300),
            tray.CreateFromToy(Toy.Sledge(), SFX.fe_sticker_sledge, size: 380),
            tray.CreateFromToy(Toy.Fireplace(), SFX.fe_sticker_fireplace, size: 400),
            tray.CreateFromToy(Toy.GoldStar(), SFX.fe_sticker_star, size: 260, yaw: 0),
            tray.CreateFace(Characters.WinterChild, SFX.fe_sticker_kid_01),
            tray.CreateFace(Characters.Mei, SFX.fe_sticker_kid_02),
            tray.CreateFace(Characters.Santa, SFX.fe_sticker_santa_hohoho),
            tray.CreateFromSvg("Snowflake", SFX.fe_sticker_snowflake, DrawIcing(SnowflakePath, thickness: 6), size: 260),
            tray.CreateNumber(7),
            tray.CreateNumber(8),
            tray.CreateNumber(9),
        ]);
    }

    // Draws the bulbs of a string of Christmas lights.
    static string DrawBulbs()
    {
        (string Colour, int Y)[] bulbs = [(Red, 36), (Yellow, 45), (Blue, 50), (Pink, 50), (Yellow, 45), (Red, 36)];
        return string.Concat(bulbs.Select(static (bulb, i) => DrawBulb(x: 10 + 16 * i, bulb.Y, bulb.Colour)));
    }

    static string DrawBulb(int x, int y, string colour)
    {
        string glassPath = $"M{x} {y + 5} C{x + 9} {y + 8} {x + 7} {y + 22} {x} {y + 25} C{x - 7} {y + 22} {x - 9} {y + 8} {x} {y + 5}Z";
        return $"<path d='M{x - 2} {y} h4 v5 h-4Z' fill='{Cable}'/>" + DrawSweet(glassPath, colour, gleam: false);
    }
}
