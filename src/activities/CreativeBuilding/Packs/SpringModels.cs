using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class SpringModels
{
    public static readonly ModelPlan Chick =
        CutoutModel.CreatePlan("Chick", "chick_chirp", "4 aaaaaa | 3 aaaaaa | 5 aaaaaa", static model =>
    {
        model.AddLimb(Honey, WithMirrorImage(Oval(31, 41, 11, 5, angle: 35)),
            Oval(0, 74, 2.4f, 7) + WithMirrorImage(Oval(5, 73, 2, 6, angle: -30)));
        model.AddBody(Honey, Oval(0, 48, 25, 23), Oval(0, 32, 27, 16));
        model.AddBody(Snow, Symmetric("M0 0C20 0 31 14 30 38L22 29L15 38L7 29L0 38Z"));
        model.AddPrint(Palette.Sky, Dots(2.6f, -14, 12, 12, 17, 2, 7));
        model.AddPrint(Blossom, Dots(2.2f, -3, 17, 17, 9, -21, 19));
        model.AddCheeks(0, 49, 16, radius: 3.4f);
        model.AddEyes(0, 57, 10, radius: 5);
        model.AddPatch(Carrot, Symmetric("M0 45L5 50L0 53Z"));
    });

    public static readonly ModelPlan Flower = CutoutModel.CreatePlan("Flower", "flower_grow",
        "2 .aaaa. | 2 .aabb. | 3 ..aa.. | 7 aaaaaa", static model =>
    {
        model.AddLimb(Green, WithMirrorImage(FromSvgPath("M2 28Q8 44 27 41Q22 26 2 28Z")));
        model.AddBody(Carrot, Symmetric("M0 0H13L17 17H20V24H0Z"));
        model.AddPrint(Snow, Row(Disc(-8, 6, 2), 3, 8));
        model.AddBody(Green, Box(-3.5f, 24, 3.5f, 46));
        model.AddBody(Rose, Enumerable.Range(0, 7).Select(static i => Disc(0, 78, 9).Rotated(i * 360 / 7f, 0, 63.5f)).ToArray());
        model.AddBody(Honey, Oval(0, 63.5f, 13, 12));
        model.AddFace(0, 64, size: .8f);
    });

    public static readonly ModelPlan Ladybird = CutoutModel.CreatePlan("Ladybird", "ladybug", "6 aaaabbbccc | 3 ...aaabbb.", static model =>
    {
        model.AddLimb(Coal, Row(Stroke(3, "M-10 10L-13 2h-4"), 3, 21), Stroke(1.6f, "M-40 30Q-48 40-46 46") + Disc(-46, 47, 3),
            Stroke(1.6f, "M-32 32Q-34 42-30 48") + Disc(-30, 49, 3));
        model.AddBody(Scarlet, Oval(10, 8, 39, 46) & Band(7, 60));
        model.AddPrint(Coal, Dots(5.5f, 0, 26, 12, 15, 30, 26, 41, 14), Dots(4.4f, 1, 44, 19, 44));
        model.AddBody(Coal, Disc(-32, 18, 16.5f));
        model.AddCheeks(-33, 13, 10, radius: 2.4f);
        model.AddEyes(-33, 21, 6.5f, radius: 4.6f);
        model.AddSmile(-33, 12, 4.5f, Snow);
    });

    public static readonly ModelPlan Bunny = CutoutModel.CreatePlan("Bunny", "rabbit",
        "3 aaabbb | 2 aaabbb | 5 aaaaaa | 4 .aabb.", static model =>
    {
        var fur = new Colour(0xD8B898);
        model.AddLimb(Snow, Fluff(29, 10, 8, 8, 6));
        model.AddBody(fur, Oval(0, 13, 25, 21) & Band(0, 40), Oval(0, 45, 25, 16), WithMirrorImage(Oval(11, 71, 7, 17, angle: -8)));
        model.AddPrint(Blossom, WithMirrorImage(Oval(11.5f, 73, 3.4f, 11, angle: -8)));
        model.AddPrint(Snow, Oval(0, 14, 13, 13), Oval(0, 39, 9, 6));
        model.AddPatch(Snow, WithMirrorImage(Oval(16, 4.5f, 9, 4)));
        model.AddPatch(Carrot, FromSvgPath("M-20 24L2 10L-15 29Z"));
        model.AddPatch(Green, Fluff(-21, 29, 5, 4, 4));
        model.AddCheeks(0, 41, 16);
        model.AddEyes(0, 49, 10, radius: 4.4f);
        model.AddSnout(0, 42.5f, Rose, size: .9f);
    });

    public static readonly ModelPlan Butterfly = CutoutModel.CreatePlan("Butterfly", "butterfly_flutter",
        "5 aaaabbcccc | 2 aaaabbcccc | 3 aaaabbcccc | 3 aaaabbcccc", static model =>
    {
        model.AddLimb(Plum, WithMirrorImage(Stroke(1.4f, "M3 68Q5 78 11 81") + Disc(12, 82, 2.6f)));
        model.AddBody(Azure, WithMirrorImage(FromSvgPath("M8 34C30 38 46 28 42 12C38-4 12-4 8 18Z") & Band(0, 60)));
        model.AddBody(Rose, WithMirrorImage(FromSvgPath("M8 32C34 26 50 40 49 60C48 82 18 78 8 52Z")));
        model.AddPrint(Honey, WithMirrorImage(Disc(27, 15, 7)), WithMirrorImage(Oval(32, 55, 9, 11, angle: -20)),
            WithMirrorImage(Disc(20, 39, 3.5f)));
        model.AddPrint(Snow, WithMirrorImage(Disc(27, 15, 3)), WithMirrorImage(Disc(32, 55, 4.5f)));
        model.AddBody(Plum, Box(-8, 0, 8, 64, cornerRadius: 8), Oval(0, 66, 9, 7.5f));
        model.AddPrint(Lilac, Row(Box(-7.5f, 10, 7.5f, 13), 4, 0, offsetY: 12));
        model.AddEyes(0, 68, 4, radius: 3);
        model.AddSmile(0, 63.5f, 2.4f, Snow);
    });
}
