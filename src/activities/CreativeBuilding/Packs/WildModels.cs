using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class WildModels
{
    public static readonly ModelPlan Monkey = CutoutModel.CreatePlan("Monkey", "monkey", "3 aaabbb | 3 aaaaaa | 7 aaaaaa", static model =>
    {
        model.AddLimb(Toffee, Stroke(4, "M20 8C46 2 50 30 40 32S34 22 40 22"), WithMirrorImage(Disc(28, 56, 9)),
            Stroke(6, "M-14 30Q-32 24-36 34"));
        model.AddLimb(Honey, FromSvgPath("M-40 28Q-54 40-42 54Q-44 40-34 34Z"));
        model.AddPrint(Cream, WithMirrorImage(Disc(30, 56, 5)));
        model.AddBody(Toffee, Oval(0, 18, 20, 22) & Band(0, 50), WithMirrorImage(Oval(18, 8, 10, 8)), Oval(0, 56, 25, 21));
        model.AddPrint(Cream, Oval(0, 17, 11, 13), WithMirrorImage(Oval(20, 6, 6, 4)),
            Oval(-8, 60, 10, 10) + Oval(8, 60, 10, 10) + Oval(0, 48, 17, 9.5f));
        model.AddEyes(0, 60, 8, radius: 4.4f);
        model.AddPrint(Cocoa, WithMirrorImage(Disc(2, 52, 1)));
        model.AddSmile(0, 47.5f, 8);
    });

    public static readonly ModelPlan Lion = CutoutModel.CreatePlan("Lion", "lion_roar", "2 aaabbb | 2 aaabbb | 10 aaaaaa", static model =>
    {
        model.AddLimb(Honey, Stroke(3.6f, "M20 6Q42 4 42 22"));
        model.AddLimb(Toffee, Oval(42, 26, 4.5f, 6.5f));
        model.AddBody(Honey, Symmetric("M0 0H25Q28 14 16 28H0Z"));
        model.AddPrint(Cream, Oval(0, 15, 8, 10));
        model.AddPrint(Ginger, WithMirrorImage(Stroke(1, "M10 1V12M16 1V4M20 1V4")));
        model.AddBody(Carrot, Fluff(0, 53, 33, 31, 12) - Band(0, 24));
        model.AddBody(Honey, Oval(0, 52, 21, 19), WithMirrorImage(Disc(16, 68, 6)));
        model.AddPrint(Toffee, WithMirrorImage(Disc(16.5f, 68.5f, 3)));
        model.AddPrint(Cream, WithMirrorImage(Oval(5, 43, 6.5f, 5.5f)));
        model.AddEyes(0, 57, 9, radius: 4.4f);
        model.AddSnout(0, 48, Cocoa, size: 1.25f);
    });

    public static readonly ModelPlan Zebra = CutoutModel.CreatePlan("Zebra", "zebra",
        "3 ..aa..bb. | 2 .aaaabbbb | 3 .aaaabbbb | 5 aaaa.....", static model =>
    {
        model.AddLimb(Coal, Stroke(2.4f, "M38 40Q48 38 47 24") + Oval(47, 21, 3, 5), Fluff(-12, 62, 15, 19, 12));
        model.AddLimb(Snow, Oval(-16, 78, 3.6f, 7, angle: -10));
        model.AddBody(Snow, Row(Box(-22, 0, -9, 24, cornerRadius: 2), 2, 40), Box(-27, 18, 40, 46, cornerRadius: 12),
            FromSvgPath("M-27 36L-24 62H-6L2 42Z"), Box(-34, 50, -6, 75, cornerRadius: 11), Box(-48, 49, -22, 66, cornerRadius: 8));
        model.AddPrint(Coal, Band(0, 5), Band(9, 12), Row(FromSvgPath("M0 48L3.5 24L7 48Z"), 4, 9.5f),
            Row(FromSvgPath("M-28 27L-10 29L-28 32Z"), 2, 0, offsetY: 9),
            Row(FromSvgPath("M2 50L-16 53L2 56Z"), 3, -1, offsetY: 8), Box(-52, 46, -38, 68));
        model.AddEye(-25, 65, radius: 4.6f);
        model.AddSmile(-43, 55, 3.4f, Snow);
        model.AddPrint(Blossom, Disc(-27, 56, 2.6f));
    });

    public static readonly ModelPlan Elephant = CutoutModel.CreatePlan("Elephant", "elephant",
        "3 ...aa..bb. | 3 ..aaabbbcc | 5 .aaaabbbcc", static model =>
    {
        model.AddLimb(Grey, Stroke(2.4f, "M44 42Q52 38 51 26") + Oval(51, 24, 2.4f, 4), Stroke(9, "M-34 44C-44 26-54 32-52 46T-55 62"));
        model.AddBody(Grey, Box(-20, 0, 0, 26, cornerRadius: 3), Box(20, 0, 40, 26, cornerRadius: 3),
            Box(-24, 18, 46, 60, cornerRadius: 19), Disc(-22, 49, 18) - Band(0, 36));
        model.AddPrint(Snow, Row(Disc(-16, 1.5f, 2.5f), 3, 6), Row(Disc(24, 1.5f, 2.5f), 3, 6));
        model.AddPrint(Scarlet, Box(12, 41, 36, 70, cornerRadius: 4));
        model.AddPrint(Honey, Row(Disc(16, 45, 1.5f), 4, 5.4f));
        model.AddPatch(new(0x8490AC), Oval(-5, 48, 13, 18, angle: -10));
        model.AddPrint(Petal, Oval(-4, 48, 8, 12.5f, angle: -10));
        model.AddPatch(Snow, FromSvgPath("M-29 40Q-34 33-43 34Q-34 28-25 37Z"));
        model.AddEye(-28, 53, radius: 4.8f);
    });

    public static readonly ModelPlan Giraffe = CutoutModel.CreatePlan("Giraffe", "giraffe",
        "4 ..aa..bb | 1 ..aaabbb | 2 ..aabbcc | 2 ..aa.... | 2 ..aa.... | 3 aaaa....", static model =>
    {
        model.AddLimb(Toffee, Stroke(2, "M34 38Q44 36 43 24") + Oval(43, 21, 2.6f, 4.4f),
            Row(Stroke(2, "M-16 80V87") + Disc(-16, 88, 2.4f), 2, 8), Row(Disc(-2, 46, 3), 5, -.2f, offsetY: 6.2f));
        model.AddLimb(Honey, Oval(0, 79, 6, 2.6f, angle: 30));
        model.AddBody(Honey, Row(Box(-15, 0, -5, 28, cornerRadius: 1), 2, 40), Box(-19, 24, 38, 42, cornerRadius: 8), Box(-17, 32, -4, 74),
            Box(-25, 66, -3, 83, cornerRadius: 8), Box(-39, 66, -14, 78, cornerRadius: 6));
        model.AddPrint(Toffee, Band(0, 4), Dots(3.6f, -10, 36, 9, 36, 28, 36), Oval(-11, 48, 3.6f, 3.2f), Oval(-8, 60, 3, 3.4f),
            Dots(2.2f, -10, 16, 30, 16, 0, 27, 19, 27));
        model.AddPrint(Cream, Box(-42, 64, -30, 80));
        model.AddPrint(Cocoa, Disc(-35, 74, 1));
        model.AddEye(-17, 76, radius: 3.8f);
        model.AddSmile(-30, 70.5f, 3.4f);
    });
}
