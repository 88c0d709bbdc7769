using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class BathModels
{
    public static readonly ModelPlan RubberDuck = CutoutModel.Model("Rubber duck", "rubber_duck_squeak",
        "3 aaaaaaaa | 3 aaaaabbb | 6 aaaaa...", static model =>
    {
        model.Limb(Carrot, Oval(-37, 52, 11, 3.6f, -8), Oval(-35, 47, 8, 2.6f, 10));
        model.Limb(Honey, Shape("M24 28L46 46Q48 26 34 16Z"));
        model.Body(Honey, Box(-36, 0, 39, 36, 17), Disc(-13, 52, 19));
        model.Patch(Ginger, Shape("M-8 24Q8 34 28 28Q22 22 24 20Q10 8-8 24Z"));
        model.Print(Blossom, Disc(-11, 47, 3.6f));
        model.Eye(-19, 56, 5);
        model.Patch(Snow, Fluff(-10, 72, 12, 7, 6));
    });

    public static readonly ModelPlan Frog = CutoutModel.Model("Frog", "frog", "2 aaaabbbb | 3 aaaabbbb | 6 aaaaaaaa", static model =>
    {
        model.Body(Leaf, Both(Oval(28, 15, 11, 15, -20)), Both(Box(20, 0, 44, 5, 2.5f)));
        model.Body(Lime, Oval(0, 17, 24, 20) & Band(0, 40), Oval(0, 45, 34, 16), Both(Disc(17, 60, 11)));
        model.Print(Cream, Oval(0, 14, 13, 13));
        model.Print(Green, Both(Stroke(4, "M18 24L15 4h-4")));
        model.Cheeks(0, 44, 25, 4);
        model.Eyes(0, 61, 17, 7.4f);
        model.Line(Night, 1.3f, "M-17 45q17-15 34 0");
        model.Print(Pine, Both(Disc(3, 50, 1)));
    });

    public static readonly ModelPlan Submarine =
        CutoutModel.Model("Submarine", "sonar", "3 aaabbbccc | 4 aaabbbccc | 5 ...aaa...", static model =>
    {
        model.Limb(Grey, Stroke(3, "M38 22H48"));
        model.Limb(Honey, Oval(49, 22, 2.6f, 13));
        model.Body(Scarlet, Shape("M-24 0H10Q34 2 44 22Q34 40 10 42H-24C-52 40-52 2-24 0Z"));
        model.Body(Honey, Box(-14, 36, 14, 56, 5) & Band(42, 60));
        model.Body(Grey, Stroke(5, "M3 58V68H-9"));
        model.Print(Snow, Band(0, 8), Dots(7.5f, 0, 29, 24, 27));
        model.Print(Palette.Sky, Dots(5, 0, 29, 24, 27), Row(Disc(-6, 49, 2.4f), 2, 12));
        model.Eye(-28, 28, 5.6f);
        model.Line(Night, 1.2f, "M-42 15q8-5 16 0");
        model.Limb(Frost, Disc(-14, 72, 3) + Disc(-18, 77, 4));
    });

    public static readonly ModelPlan Octopus = CutoutModel.Model("Octopus", "octopus_bubbles",
        "4 aaabbccddd | 2 .aaaabbbb. | 4 ..aaaaaa.. | 3 ..aaaaaa..", static model =>
    {
        model.Body(Lilac, Both(Stroke(9, "M18 30Q26 6 38 6T44 16")), Both(Stroke(9, "M7 30Q6 4 14 5")), Oval(0, 51, 29, 26),
            Box(-24, 24, 24, 40, 6));
        model.Limb(Lilac, Both(Stroke(7, "M20 30Q44 24 42 44")));
        model.Print(Petal, Both(Dots(1.7f, 27, 12, 34, 6, 42, 8, 8, 16, 10, 7)), Dots(3, -12, 67, 2, 70, 14, 66));
        model.Face(0, 48, 1.45f);
    });

    public static readonly ModelPlan Bathtub = CutoutModel.Model("Bathtub", "water_splash",
        "2 .aa....bb. | 4 aaaaabbbbb | 2 aabbbcccdd | 4 .aaaa..bb.", static model =>
    {
        model.Limb(Grey, Stroke(3.4f, "M43 38V70Q45 80 34 78"));
        model.Limb(Azure, Shape("M38 80L28 84L22 74L34 72Z"));
        model.Limb(Toffee, Dots(5.5f, -33, 71, -7, 71));
        model.Body(Honey, Both(Shape("M20 12H36Q34 6 38 0H27Z")));
        model.Body(Snow, Symmetric("M0 12H32Q46 14 47 31H51V36H0Z"));
        model.Print(Azure, Band(30, 36));
        model.Print(Blossom, Row(Heart(-30, 21, 4), 3, 30));
        model.Body(Frost, Fluff(0, 37, 48, 12, 17) & Band(36, 48), Box(-36, 40, 38, 48, 4));
        model.Print(Snow, Row(Disc(-36, 41, 2.6f), 4, 23), Row(Disc(-26, 43, 1.6f), 3, 23));
        model.Body(Toffee, Oval(-20, 59, 17, 15) & Band(48, 80));
        model.Print(Cream, Oval(-20, 55, 7, 5.5f));
        model.Eyes(-20, 64, 7.5f, 3.2f);
        model.Snout(-20, 57.5f, Night, .75f);
        model.Body(Honey, Oval(30, 52, 9, 5) & Band(48, 60), Disc(25, 60, 5));
        model.Limb(Carrot, Oval(19, 59.5f, 3.4f, 1));
        model.Print(Night, Disc(24, 61, 1));
    });
}
