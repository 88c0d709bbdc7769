using static Mobbi.FestiveFun.IcingArt;

namespace Mobbi.FestiveFun;

/// <summary>Extension method that adds the sticker sheet for decorating a cake, with pastries, chocolates and drinks.</summary>
static class CakeSheet
{
    const string SquareChocolatePath = "M16 24 H84 V76 H16Z";
    const string ZigzagPath = "M28 60 L42 38 L54 60 L68 38 L74 52";
    const string RoundChocolatePath = "M50 14 C90 14 90 84 50 84 C10 84 10 14 50 14Z";
    const string SpiralPath = "M50 48 a5 5 0 0 1 10 0 a12 12 0 0 1 -24 0 a19 19 0 0 1 38 0";
    const string ChocolateHeartPath = "M50 84 C12 58 14 22 34 22 Q46 22 50 36 Q54 22 66 22 C86 22 88 58 50 84Z";
    const string TwoStripesPath = "M30 42 H70 M36 56 H64";
    const string BunPath = "M50 10 C102 10 102 90 50 90 C-2 90 -2 10 50 10Z";
    const string CinnamonSpiralPath = "M50 50 a6 6 0 0 1 12 0 a14 14 0 0 1 -28 0 a22 22 0 0 1 44 0 a29 29 0 0 1 -58 0";
    const string HeartPath = "M50 90 C0 54 8 14 34 14 Q46 14 50 28 Q54 14 66 14 C92 14 100 54 50 90Z";
    const string HeartBorderPath = "M50 77 C17 50 20 27 35 26 Q46 27 50 42 Q54 27 65 26 C80 27 83 50 50 77Z";

    /// <summary>Adds the picture of a cake and the stickers for decorating it.</summary>
    public static void AddCake(this StickerTray tray)
    {
        string zigzagChocolate = DrawSweet(SquareChocolatePath, Cocoa) + DrawIcing(ZigzagPath, thickness: 6);
        string spiralChocolate = DrawSweet(RoundChocolatePath, Cocoa) + DrawIcing(SpiralPath, thickness: 6);
        string heartChocolate = DrawSweet(ChocolateHeartPath, Cocoa) + DrawIcing(TwoStripesPath, thickness: 6);
        string cinnamonWhirl = DrawSweet(BunPath, "#d99a55") + DrawLine(CinnamonSpiralPath, "#8a4f25", thickness: 6);
        string gingerbreadHeart = DrawSweet(HeartPath, "#b8702f") + DrawIcing(HeartBorderPath, thickness: 5);
        tray.AddSheet(StickerBackgrounds.Cake,
        [
            tray.CreateFromToy(Toy.BreadRoll(), SFX.fe_sticker_bun_01, size: 300),
            tray.CreateFromToy(Toy.Muffin(), SFX.fe_sticker_bun_02, size: 300),
            tray.CreateFromToy(Toy.CandyCane(), SFX.fe_sticker_candycane, size: 360),
            tray.CreateFromToy(Toy.Cupcake(), SFX.fe_sticker_frosted_cupcake, size: 330),
            tray.CreateFromToy(Toy.IceCream(), SFX.fe_sticker_icecream, size: 360),
            tray.CreateFromToy(Toy.Cake(Palette.Milk, Palette.Poppy), SFX.fe_sticker_christmas_cake, size: 420),
            tray.CreateFromToy(Toy.CakeSlice(Palette.Cocoa), SFX.fe_sticker_chocolate_cake, size: 330),
            tray.CreateFromToy(Toy.Mug(Palette.Poppy, Palette.Cocoa), SFX.fe_sticker_hot_chocolate, size: 320),
            tray.CreateFromToy(Toy.Mug(Palette.Leaf, Palette.Milk), SFX.fe_sticker_hot_chocolate_part_02, size: 320),
            tray.CreateFromSvg("Square chocolate", SFX.fe_sticker_chocolate_01, zigzagChocolate, size: 250),
            tray.CreateFromSvg("Round chocolate", SFX.fe_sticker_chocolate_02, spiralChocolate, size: 250),
            tray.CreateFromSvg("Chocolate heart", SFX.fe_sticker_chocolate_03, heartChocolate, size: 250),
            tray.CreateFromSvg("Cinnamon whirl", SFX.fe_sticker_cinnamon_whirl, cinnamonWhirl, size: 310),
            tray.CreateFromSvg("Gingerbread heart", SFX.fe_sticker_gingerbread_heart, gingerbreadHeart, size: 340),
            tray.CreateNumber(4),
            tray.CreateNumber(5),
            tray.CreateNumber(6),
        ]);
    }
}
