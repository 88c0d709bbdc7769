using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class WinterModels
{
    public static readonly ModelPlan Cocoa = CutoutModel.Model("Cup of cocoa", "drink", "4 aaaaaa | 4 aaaaaa | 4 aaaaaa", static d =>
    {
        d.Limb(Scarlet, Stroke(7, "M26 40C52 46 50 12 24 14"));
        d.Limb(Rose, Stroke(3.5f, "M10 56L18 76h9"));
        d.Body(Scarlet, Box(-29, 0, 29, 70, 13) & Band(0, 48));
        d.Body(Toffee, Box(-27, 48, 27, 53, 2));
        d.Body(Snow, Fluff(0, 54, 24, 16, 9) & Band(53, 80));
        d.Print(Snow, Row(Star(-17, 13, 5.5f, 6, .45f), 3, 17));
        d.Print(Toffee, Dots(1.2f, -10, 60, 0, 64, 9, 59));
        d.Face(0, 36, 1.25f);
    });

    public static readonly ModelPlan Penguin =
        CutoutModel.Model("Penguin", "penguin", "3 aaabbb | 4 aaaaaa | 4 aaaaaa | 3 .aaaa.", static d =>
    {
        d.Limb(Coal, Both(Oval(32, 28, 6, 16, 32)));
        d.Body(Coal, Symmetric("M0 1H16C36 8 30 44 24 56Q22 64 17 67H0Z"));
        d.Print(Snow, Oval(0, 20, 20, 19), Oval(-8, 53, 10.5f, 10) + Oval(8, 53, 10.5f, 10));
        d.Patch(Ginger, Both(Oval(13, 3.5f, 9, 3)));
        d.Print(Scarlet, Band(34, 41), Box(9, 22, 17, 36));
        d.Cheeks(0, 48, 14, 2.6f);
        d.Eyes(0, 56, 8, 4);
        d.Ball(Ginger, 0, 49.5f, 5, 3.2f);
        d.Body(Azure, Symmetric("M0 66H19Q18 80 0 80Z"));
        d.Print(Snow, Band(66, 70.5f));
        d.Ball(Scarlet, 0, 81, 4.5f);
    });

    public static readonly ModelPlan Snowman =
        CutoutModel.Model("Snowman", "hohoho", "4 aaabbb | 4 aaabbb | 4 .aaaa. | 2 .aaaa.", static d =>
    {
        d.Limb(Toffee, Both(Stroke(2, "M20 36L42 46M35 43L38 52M35 43L44 39")));
        d.Body(Snow, Oval(0, 14, 29, 18) & Band(0, 40), Oval(0, 37, 23, 14), Oval(0, 60, 18, 14));
        d.Print(Green, Band(42, 48), Box(-17, 30, -9, 44));
        d.Balls(Coal, 2.4f, 4, 36, 4, 29, 4, 17);
        d.Cheeks(0, 57, 12, 2.4f);
        d.Eyes(0, 64, 7, 3.6f);
        d.Print(Coal, Dots(.9f, -7, 55, -3.6f, 52.6f, 0, 52, 3.6f, 52.6f, 7, 55));
        d.Patch(Carrot, Shape("M-1 61L14 58.5L-1 57Z"));
        d.Body(Coal, Box(-20, 72, 20, 76, 1), Box(-12, 73, 12, 87, 2));
        d.Print(Scarlet, Box(-13, 76.5f, 13, 79.5f));
    });

    public static readonly ModelPlan Fir = CutoutModel.Model("Snowy fir", "jingles",
        "2 ...aa... | 3 aaaabbbb | 3 .aabbcc. | 3 ..aaaa.. | 3 ...aa...", static d =>
    {
        var tree = Symmetric("M0 12H41L23 30H32L15 48H23L5 67H0Z");
        d.Body(Toffee, Box(-8, 0, 8, 13));
        d.Body(Leaf, tree);
        d.Print(Snow, Band(12, 20) - Drips(16.5f, 12, 1.6f), Band(30, 38) - Drips(34.5f, 12, 1.6f));
        d.Balls(Scarlet, 3, -18, 23, 9, 41, 22, 22);
        d.Balls(Honey, 3, 0, 24, -11, 41);
        d.Face(0, 55, .75f);
        d.Body(Honey, Star(0, 75, 12.5f) - Band(0, 66));
    });

    public static readonly ModelPlan Cabin = CutoutModel.Model("Snowy house", "doorbell",
        "3 aaabbccc | 3 aaabbccc | 3 aaaabbbb | 3 ..aaaa.. | 2 ...aa...", static d =>
    {
        d.Body(Scarlet, Box(-38, 0, 38, 36), Symmetric("M0 36H40L10 72H0Z"));
        d.Print(Poppy, Row(Box(-44, 8, 44, 9), 5, 0, 9));
        d.Body(Snow, Stroke(8, "M-44 38L-8 69H8L44 38") & Band(36, 72));
        d.Print(Snow, Both(Box(15, 11, 34, 31, 2)), Box(-9, -5, 9, 30, 7), Disc(0, 53, 9));
        d.Light(Honey, Both(Row(Box(17, 13, 23.7f, 20.3f), 2, 8.3f)), Both(Row(Box(17, 21.7f, 23.7f, 29), 2, 8.3f)), Disc(0, 53, 6.5f));
        d.Print(Leaf, Box(-7, -5, 7, 28, 6));
        d.Ball(Honey, 3.6f, 12, 1.5f);
        d.Body(Toffee, Box(-7, 72, 7, 80));
        d.Body(Snow, Box(-9, 79, 9, 83, 2));
        d.Limb(Frost, Disc(4, 85, 4) + Disc(11, 87, 5));
    });
}
