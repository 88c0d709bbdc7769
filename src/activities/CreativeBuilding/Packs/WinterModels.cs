using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class WinterModels
{
    public static readonly ModelPlan Cocoa = CutoutModel.Model("Cup of cocoa", "drink", "4 aaaaaa | 4 aaaaaa | 4 aaaaaa", static model =>
    {
        model.Limb(Scarlet, Stroke(7, "M26 40C52 46 50 12 24 14"));
        model.Limb(Rose, Stroke(3.5f, "M10 56L18 76h9"));
        model.Body(Scarlet, Box(-29, 0, 29, 70, 13) & Band(0, 48));
        model.Body(Toffee, Box(-27, 48, 27, 53, 2));
        model.Body(Snow, Fluff(0, 54, 24, 16, 9) & Band(53, 80));
        model.Print(Snow, Row(Star(-17, 13, 5.5f, 6, .45f), 3, 17));
        model.Print(Toffee, Dots(1.2f, -10, 60, 0, 64, 9, 59));
        model.Face(0, 36, 1.25f);
    });

    public static readonly ModelPlan Penguin =
        CutoutModel.Model("Penguin", "penguin", "3 aaabbb | 4 aaaaaa | 4 aaaaaa | 3 .aaaa.", static model =>
    {
        model.Limb(Coal, Both(Oval(32, 28, 6, 16, 32)));
        model.Body(Coal, Symmetric("M0 1H16C36 8 30 44 24 56Q22 64 17 67H0Z"));
        model.Print(Snow, Oval(0, 20, 20, 19), Oval(-8, 53, 10.5f, 10) + Oval(8, 53, 10.5f, 10));
        model.Patch(Ginger, Both(Oval(13, 3.5f, 9, 3)));
        model.Print(Scarlet, Band(34, 41), Box(9, 22, 17, 36));
        model.Cheeks(0, 48, 14, 2.6f);
        model.Eyes(0, 56, 8, 4);
        model.Ball(Ginger, 0, 49.5f, 5, 3.2f);
        model.Body(Azure, Symmetric("M0 66H19Q18 80 0 80Z"));
        model.Print(Snow, Band(66, 70.5f));
        model.Ball(Scarlet, 0, 81, 4.5f);
    });

    public static readonly ModelPlan Snowman =
        CutoutModel.Model("Snowman", "hohoho", "4 aaabbb | 4 aaabbb | 4 .aaaa. | 2 .aaaa.", static model =>
    {
        model.Limb(Toffee, Both(Stroke(2, "M20 36L42 46M35 43L38 52M35 43L44 39")));
        model.Body(Snow, Oval(0, 14, 29, 18) & Band(0, 40), Oval(0, 37, 23, 14), Oval(0, 60, 18, 14));
        model.Print(Green, Band(42, 48), Box(-17, 30, -9, 44));
        model.Balls(Coal, 2.4f, 4, 36, 4, 29, 4, 17);
        model.Cheeks(0, 57, 12, 2.4f);
        model.Eyes(0, 64, 7, 3.6f);
        model.Print(Coal, Dots(.9f, -7, 55, -3.6f, 52.6f, 0, 52, 3.6f, 52.6f, 7, 55));
        model.Patch(Carrot, Shape("M-1 61L14 58.5L-1 57Z"));
        model.Body(Coal, Box(-20, 72, 20, 76, 1), Box(-12, 73, 12, 87, 2));
        model.Print(Scarlet, Box(-13, 76.5f, 13, 79.5f));
    });

    public static readonly ModelPlan Fir = CutoutModel.Model("Snowy fir", "jingles",
        "2 ...aa... | 3 aaaabbbb | 3 .aabbcc. | 3 ..aaaa.. | 3 ...aa...", static model =>
    {
        var tree = Symmetric("M0 12H41L23 30H32L15 48H23L5 67H0Z");
        model.Body(Toffee, Box(-8, 0, 8, 13));
        model.Body(Leaf, tree);
        model.Print(Snow, Band(12, 20) - Drips(16.5f, 12, 1.6f), Band(30, 38) - Drips(34.5f, 12, 1.6f));
        model.Balls(Scarlet, 3, -18, 23, 9, 41, 22, 22);
        model.Balls(Honey, 3, 0, 24, -11, 41);
        model.Face(0, 55, .75f);
        model.Body(Honey, Star(0, 75, 12.5f) - Band(0, 66));
    });

    public static readonly ModelPlan Cabin = CutoutModel.Model("Snowy house", "doorbell",
        "3 aaabbccc | 3 aaabbccc | 3 aaaabbbb | 3 ..aaaa.. | 2 ...aa...", static model =>
    {
        model.Body(Scarlet, Box(-38, 0, 38, 36), Symmetric("M0 36H40L10 72H0Z"));
        model.Print(Poppy, Row(Box(-44, 8, 44, 9), 5, 0, 9));
        model.Body(Snow, Stroke(8, "M-44 38L-8 69H8L44 38") & Band(36, 72));
        model.Print(Snow, Both(Box(15, 11, 34, 31, 2)), Box(-9, -5, 9, 30, 7), Disc(0, 53, 9));
        model.Light(Honey, Both(Row(Box(17, 13, 23.7f, 20.3f), 2, 8.3f)), Both(Row(Box(17, 21.7f, 23.7f, 29), 2, 8.3f)), Disc(0, 53, 6.5f));
        model.Print(Leaf, Box(-7, -5, 7, 28, 6));
        model.Ball(Honey, 3.6f, 12, 1.5f);
        model.Body(Toffee, Box(-7, 72, 7, 80));
        model.Body(Snow, Box(-9, 79, 9, 83, 2));
        model.Limb(Frost, Disc(4, 85, 4) + Disc(11, 87, 5));
    });
}
