using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class AnimalModels
{
    public static readonly ModelPlan Cat = CutoutModel.CreatePlan("Cat", "cat_meow", "3 aaaaaa | 3 aaaa | 6 aaaaaa", static model =>
    {
        model.AddLimb(Ginger, Stroke(7, "M20 6Q44 4 40 22T42 40"), WithMirrorImage(FromSvgPath("M6 66L24 82L25 56Z")));
        model.AddBody(Ginger, Symmetric("M0 0H22C32 8 22 30 14 40H0Z"), Symmetric("M0 36H12C34 38 32 70 0 70Z"));
        model.AddPrint(Blossom, WithMirrorImage(FromSvgPath("M15 69L22 76L22 66Z")));
        model.AddPrint(Cream, Oval(0, 17, 11, 15), Oval(0, 45, 10, 6));
        model.AddPrint(Toffee, WithMirrorImage(FromSvgPath("M28 26L15 24L28 20Z")), WithMirrorImage(FromSvgPath("M29 14L18 12L29 8Z")),
            Row(Oval(-6, 68, 1.4f, 5), 3, 6));
        model.AddPatch(Snow, WithMirrorImage(Oval(10, 5, 7, 4.5f)));
        model.AddPrint(Scarlet, Band(30, 35));
        model.AddBall(Honey, 0, 29, 3.6f);
        model.AddEyes(0, 55, 11, radius: 5.2f);
        model.AddSnout(0, 48, Rose);
        model.AddPrint(Cocoa, WithMirrorImage(Stroke(.8f, "M14 47L24 49M14 44L23 43")));
    });

    public static readonly ModelPlan Pig = CutoutModel.CreatePlan("Pig", "pig_oink", "2 .aa..bb. | 7 aaaaabbb | 2 .aaa....", static model =>
    {
        model.AddLimb(Rose, Stroke(2.4f, "M36 38C50 34 50 48 44 46S44 36 52 40"));
        model.AddBody(Blossom, Box(-28, 0, -12, 20, cornerRadius: 3), Box(12, 0, 28, 20, cornerRadius: 3),
            Box(-40, 12, 39, 54, cornerRadius: 17));
        model.AddPrint(Rose, Band(0, 4));
        model.AddPatch(Rose, FromSvgPath("M-26 50Q-40 62-44 44Q-36 40-26 50Z"), FromSvgPath("M-4 50Q10 62 13 44Q5 40-4 50Z"));
        model.AddPrint(Toffee, Oval(26, 26, 6, 4.5f), Disc(20, 36, 2.5f));
        model.AddEyes(-15, 40, 11, radius: 4.6f);
        model.AddSmile(-15, 21, 7);
        model.AddPatch(Rose, Oval(-15, 30, 9, 6));
        model.AddPrint(Berry, Oval(-18.5f, 30, 1.5f, 2.4f), Oval(-11.5f, 30, 1.5f, 2.4f));
        model.AddBody(Honey, Box(-29, 54, -1, 59, cornerRadius: 2), Box(-23, 55, -7, 68, cornerRadius: 4));
        model.AddPrint(Scarlet, Box(-24, 59, -6, 62));
    });

    public static readonly ModelPlan Dog = CutoutModel.CreatePlan("Dog", "dog_bark", "2 .aa..bb. | 4 .aabbbcc | 6 aaaaa...", static model =>
    {
        model.AddLimb(Toffee, Stroke(6, "M32 28Q44 34 42 50"));
        model.AddBody(Biscuit, Box(-28, 0, -12, 20, cornerRadius: 4), Box(12, 0, 28, 20, cornerRadius: 4),
            Box(-30, 12, 37, 36, cornerRadius: 9), Box(-28, 28, -2, 42), Box(-36, 36, 6, 72, cornerRadius: 15));
        model.AddPrint(Snow, Band(0, 5.5f), Oval(-15, 46, 12, 8.5f));
        model.AddPrint(Toffee, Oval(6, 35, 11, 10), Oval(29, 21, 5, 4), Oval(-6, 59, 7.5f, 8));
        model.AddPatch(Cocoa, Oval(-39, 56, 6, 13, angle: -14), Oval(9, 56, 6, 13, angle: 14));
        model.AddPrint(Azure, Box(-32, 30, -9, 35));
        model.AddBall(Honey, -19, 28, 3.2f);
        model.AddPrint(Rose, Oval(-15, 41, 3.2f, 4));
        model.AddEyes(-15, 58, 8.5f, radius: 4.6f);
        model.AddSnout(-15, 50, Night, size: 1.35f);
    });

    public static readonly ModelPlan Sheep = CutoutModel.CreatePlan("Sheep", "sheep_baa",
        "2 ..aa..bb. | 3 aaabbbccc | 6 aaaaabbbb", static model =>
    {
        model.AddLimb(Snow, Fluff(45, 40, 7, 7, 5));
        model.AddBody(Coal, Row(Box(-23, 0, -17, 20, cornerRadius: 2), 2, 40), Row(Box(-13, 0, -7, 20, cornerRadius: 2), 2, 40));
        model.AddBody(Snow, Fluff(3, 36, 43, 27, 13) - Band(-5, 12));
        model.AddLine(Frost, 1.4f, "M14 48q4-6 9 0M26 38q4-6 9 0M-4 23q4-6 9 0M22 23q4-6 9 0M-32 24q4-6 9 0");
        model.AddPatch(Coal, Oval(-42, 52, 8, 4, angle: 25), Oval(-4, 52, 8, 4, angle: -25), Oval(-23, 47, 15, 16));
        model.AddCheeks(-23, 42, 10, radius: 2.4f);
        model.AddEyes(-23, 50, 6.5f, radius: 4.2f);
        model.AddSmile(-23, 39, 4, Snow);
        model.AddBall(Blossom, -23, 42.5f, 2.8f, radiusY: 2);
        model.AddPatch(Snow, Fluff(-23, 63, 12, 7, 7));
    });

    public static readonly ModelPlan Cow = CutoutModel.CreatePlan("Cow", "cow_moo",
        "2 .aa.bb.cc | 3 .aabbbccc | 3 aaaabbbcc | 5 aaaa.....", static model =>
    {
        model.AddLimb(Snow, Stroke(2.4f, "M42 42Q52 40 51 24"));
        model.AddLimb(Coal, Oval(51, 21, 3, 5), Oval(-47, 66, 8, 4, angle: 15), Oval(-3, 66, 8, 4, angle: -15));
        model.AddLimb(Biscuit, FromSvgPath("M-38 70Q-46 76-41 85Q-38 78-31 75Z"), FromSvgPath("M-12 70Q-4 76-9 85Q-12 78-19 75Z"));
        model.AddBody(Snow, Box(-32, 0, -18, 20, cornerRadius: 2), Box(28, 0, 42, 20, cornerRadius: 2),
            Box(-34, 12, 44, 48, cornerRadius: 10), Box(-42, 38, -8, 77, cornerRadius: 13));
        model.AddBody(Blossom, Oval(8, 13, 12, 9) - Band(11, 30), Box(0, 0, 4, 8, cornerRadius: 2), Box(9, 0, 13, 8, cornerRadius: 2));
        model.AddPrint(Coal, Box(-34, 0, -16, 5), Box(26, 0, 44, 5), Fluff(10, 42, 13, 12, 5), Fluff(35, 25, 9, 8, 4), Oval(-8, 20, 7, 5),
            Oval(-14, 68, 11, 11));
        model.AddEyes(-25, 63, 8, radius: 4.6f);
        model.AddBall(Honey, -25, 25, 4.5f, radiusY: 5);
        model.AddPatch(Blossom, Box(-42, 37, -8, 55, cornerRadius: 9));
        model.AddPrint(Berry, Oval(-31, 49, 2, 2.6f), Oval(-19, 49, 2, 2.6f));
        model.AddSmile(-25, 43.5f, 6);
    });
}
