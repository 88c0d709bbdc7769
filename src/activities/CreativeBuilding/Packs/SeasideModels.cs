using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class SeasideModels
{
    public static readonly ModelPlan Goldfish = CutoutModel.CreatePlan("Fish", "fish_bubbles", "9 aaaabbbccc", static model =>
    {
        model.AddLimb(Scarlet, FromSvgPath("M-12 48Q0 70 18 44Z"));
        model.AddBody(Scarlet, FromSvgPath("M26 27L48 48Q42 27 48 6Z"));
        model.AddBody(Ginger, FromSvgPath("M-49 27C-36-8 12-10 34 27C12 62-36 62-49 27Z"));
        model.AddPrint(Snow, Stroke(5, "M-18 54Q-10 27-18 0"), Stroke(5, "M8 52Q15 27 8 2"));
        model.AddPatch(Scarlet, FromSvgPath("M-6 24L8 30Q10 20 4 14Z"));
        model.AddEye(-31, 33, radius: 6);
        model.AddPrint(Blossom, Disc(-26, 22, 3));
        model.AddLine(Night, 1.2f, "M-45 23q6-6 12-2");
    });

    public static readonly ModelPlan Crab = CutoutModel.CreatePlan("Crab", "crab", "3 aaaabbbb | 4 aaaaaaaa | 3 .aa..bb.", static model =>
    {
        model.AddLimb(Poppy, WithMirrorImage(Stroke(3.4f, "M26 16Q42 18 45 2")), WithMirrorImage(Stroke(3.4f, "M22 9Q33 10 35 2")));
        model.AddLimb(Scarlet, WithMirrorImage(Stroke(5, "M28 28Q42 30 42 44") + (Oval(42, 53, 10, 12) - FromSvgPath("M42 52L36 68H48Z"))));
        model.AddBody(Scarlet, Oval(0, 22, 35, 21), WithMirrorImage(Box(12, 34, 18, 52)), WithMirrorImage(Disc(15, 53, 8)));
        model.AddEyes(0, 53, 15, radius: 6.4f);
        model.AddCheeks(0, 28, 20, radius: 4);
        model.AddPrint(Berry, Symmetric("M0 31H10Q9 22 0 22Z"));
    });

    public static readonly ModelPlan Sailboat = CutoutModel.CreatePlan("Sailing boat", "boat_bell",
        "3 aaabbbccc | 5 aaaabbbbb | 5 ..aabbb..", static model =>
    {
        model.AddLimb(Scarlet, FromSvgPath("M-1 76V88L16 82Z"));
        model.AddBody(Azure, FromSvgPath("M-32 0H32Q42 6 46 18H-46Q-42 6-32 0Z"));
        model.AddBody(Toffee, Box(-3, 18, 1, 80), Box(-16, 18, 10, 23));
        model.AddBody(Snow, FromSvgPath("M3 24H42Q32 56 3 76Z"));
        model.AddBody(Honey, FromSvgPath("M-7 23H-40L-7 70Z"));
        model.AddPrint(Scarlet, Box(3, 30, 50, 37), Box(3, 52, 50, 59));
        model.AddPrint(Snow, Band(13.5f, 18), Row(Disc(-24, 7.5f, 3.2f), 3, 24));
        model.AddEyes(-17, 36, 4, radius: 3);
        model.AddSmile(-17, 31, 3);
    });

    public static readonly ModelPlan Whale = CutoutModel.CreatePlan("Whale", "whale",
        "3 aaabbbcccc | 4 aaaabbb.cc | 3 .aaa...bbb", static model =>
    {
        model.AddBody(Azure, FromSvgPath("M-34 0H10C32 0 45 16 44 44H35C34 28 26 26 19 30C12 46-46 52-49 22Q-50 4-34 0Z") & Band(0, 42));
        model.AddBody(Azure, FromSvgPath("M35 42Q22 44 21 57Q34 58 39 50Q44 58 56 57Q54 44 44 42Z"));
        model.AddBody(Frost, FromSvgPath("M-28 42V52Q-32 58-42 54Q-40 68-25 60Q-10 68-8 54Q-18 58-22 52V42Z"));
        model.AddPrint(Frost, FromSvgPath("M-52 16Q-20 6 30 6V-2H-52Z"));
        model.AddPatch(Ocean, Oval(-2, 13, 10, 4.6f, angle: -35));
        model.AddEye(-27, 28, radius: 5.4f);
        model.AddPrint(Blossom, Disc(-17, 22, 2.8f));
        model.AddLine(Night, 1.2f, "M-48 22q8-6 16-2");
    });

    public static readonly ModelPlan Lighthouse = CutoutModel.CreatePlan("Lighthouse", "ship_horn",
        "2 aaabbbccc | 3 ..aaaaabb | 2 ..aaaaa.. | 2 ..aaaaa.. | 1 ..aaaaa.. | 2 ...aaa... | 2 ...aaa...", static model =>
    {
        model.AddLimb(Cream, WithMirrorImage(FromSvgPath("M8 66L40 76V58Z")));
        model.AddBody(Grey, Fluff(0, 2, 46, 14, 13) & Band(0, 12), Box(-22, 4, 40, 12));
        model.AddBody(Scarlet, Symmetric("M0 12H20L13 54H0Z"), Symmetric("M0 72H17L3 83H0Z"), Disc(0, 85, 2.4f));
        model.AddBody(Snow, Symmetric("M0 12H20L13 54H0Z") & Band(30, 42));
        model.AddBody(Night, Box(-19, 54, 19, 60, cornerRadius: 1), Box(-11, 60, 11, 72));
        model.AddLight(Honey, Box(-9, 61, 9, 71));
        model.AddPrint(Night, Box(-5, 8, 5, 25, cornerRadius: 5) & Band(12, 30), Disc(0, 36, 3.2f), Disc(0, 48, 2.6f));
        model.AddEyes(0, 67, 4, radius: 2.4f);
        model.AddSmile(0, 63.8f, 2);
        model.AddLimb(Ginger, FromSvgPath("M44 25L51 24L44 22.5Z"));
        model.AddBody(Snow, FromSvgPath("M26 21L33 13H41Q46 18 43 22Z"), Disc(41, 24, 4.2f));
        model.AddPrint(Grey, Oval(35, 17.5f, 5, 2, angle: -20));
        model.AddPrint(Night, Disc(42, 25, .9f));
        model.AddPrint(Rose, Star(-29, 6, 4));
    });
}
