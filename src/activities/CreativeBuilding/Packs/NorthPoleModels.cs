using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class NorthPoleModels
{
    public static readonly ModelPlan Seal = CutoutModel.CreatePlan("Seal", voice: "seal_bark", rows:
        [
            new(Layers: 5, Bricks: "aaaabbbb"),
            new(Layers: 5, Bricks: "aaaa...."),
            new(Layers: 4, Bricks: ".aa....."),
        ], static model =>
    {
        var tail = FromSvgPath("M32 10L40 32L44 20L54 22L42 4Z");
        model.AddBackPart(Grey, tail);

        var body = FromSvgPath("M-24 0H30Q44 4 40 14C20 16 6 22-2 30V40H-34Q-42 10-24 0Z");
        var head = Oval(-19, 45, radiusX: 20, radiusY: 15.5f);
        model.AddBody(Grey, body, head);

        var belly = Oval(-22, 15, radiusX: 11, radiusY: 13);
        var muzzle = WithMirrorImage(Oval(4.5f, 39, radiusX: 6, radiusY: 4.6f)).Moved(-19, 0);
        var spots = Dots(radius: 1.8f, (10, 15), (18, 11), (24, 9));
        model.AddPrint(Frost, belly, muzzle, spots);

        var flipper = Oval(-4, 7, radiusX: 11, radiusY: 4.6f, angle: -25);
        model.AddFrontPart(new(0x7C88A4), flipper);
        model.AddEyes(-19, 49, apart: 9, radius: 4.4f);
        model.AddSnout(-19, 43, Night);
        var whiskers = WithMirrorImage(Stroke(width: .6f, "M11 41L18 43M11 38L18 37")).Moved(-19, 0);
        model.AddPrint(Night, whiskers);
        var ball = Disc(-20, 71.5f, radius: 11.5f);
        model.AddBody(Scarlet, ball);
        var star = Star(-20, 71.5f, radius: 8);
        model.AddPrint(Honey, star);
    });

    public static readonly ModelPlan Igloo = CutoutModel.CreatePlan("Igloo", voice: "ice_crack", rows:
        [
            new(Layers: 5, Bricks: "aaabbbccc"),
            new(Layers: 3, Bricks: ".aaaabbb."),
            new(Layers: 2, Bricks: "..aaaaa.."),
        ], static model =>
    {
        var flag = Stroke(width: 1.4f, "M0 54V76") + FromSvgPath("M0 76L17 70L0 64Z");
        model.AddBackPart(Scarlet, flag);
        var dome = Oval(0, 0, radiusX: 47, radiusY: 58) & Band(0, 70);
        model.AddBody(Snow, dome);
        FlatShape[] joints =
        [
            Band(14.5f, 15.5f),
            WithMirrorImage(Stroke(width: 1, "M32 0V15M27 15V30M22 30V48")),
            Stroke(width: 1, "M-6 30V48M0 48V58"),
        ];
        model.AddPrint(Palette.Sky, joints);
        var entrance = Box(-14, -14, 14, 29, cornerRadius: 14) & Band(0, 30);
        model.AddBody(Frost, entrance);
        var doorway = Box(-10, -14, 10, 24, cornerRadius: 10);
        model.AddPrint(Night, doorway);
        var cub = Disc(0, 8, radius: 7) + WithMirrorImage(Disc(5.5f, 14, radius: 2.6f));
        model.AddPrint(Snow, cub);

        var cubEyes = Dots(radius: 1, (-2.8f, 10), (2.8f, 10));
        var cubNose = Oval(0, 6.5f, radiusX: 1.8f, radiusY: 1.3f);
        model.AddPrint(Night, cubEyes, cubNose);
    });

    public static readonly ModelPlan PolarBear = CutoutModel.CreatePlan("Polar bear", voice: "bear_growl", rows:
        [
            new(Layers: 2, Bricks: ".aaa..bbb"),
            new(Layers: 3, Bricks: ".aaaabbbb"),
            new(Layers: 6, Bricks: "aaaaabbcc"),
        ], static model =>
    {
        var ears = Dots(radius: 6, (-38, 64), (-8, 64));
        var tail = Disc(46, 36, radius: 5);
        model.AddBackPart(Snow, ears, tail);

        var innerEars = Dots(radius: 3, (-39, 65), (-7, 65));
        model.AddPrint(Petal, innerEars);

        var legs = Row(Box(-32, 0, -10, 22, cornerRadius: 4), count: 2, offsetX: 50);
        var body = Box(-33, 12, 44, 50, cornerRadius: 17);
        var head = Oval(-23, 48, radiusX: 21, radiusY: 18);
        model.AddBody(Snow, legs, body, head);

        var claws = Row(Row(Stroke(width: .8f, "M-27 0V4"), count: 3, offsetX: 5), count: 2, offsetX: 50);
        model.AddPrint(Grey, claws);

        var scarf = Oval(-22, 33, radiusX: 24, radiusY: 12) & Band(0, 30);
        var scarfEnd = Box(-14, 13, -6, 27, cornerRadius: 1);
        model.AddPrint(Scarlet, scarf, scarfEnd);

        var scarfStripe = Box(-14, 15.5f, -6, 17.5f);
        model.AddPrint(Cream, scarfStripe);
        var muzzle = Oval(-23, 42, radiusX: 10, radiusY: 8);
        model.AddPrint(Cream, muzzle);
        model.AddCheeks(-23, 44, 15, radius: 2.6f);
        model.AddEyes(-23, 54, apart: 9, radius: 3.8f);
        model.AddSnout(-23, 45.5f, Night, size: 1.25f);
    });

    public static readonly ModelPlan Reindeer = CutoutModel.CreatePlan("Reindeer", voice: "jingles", rows:
        [
            new(Layers: 3, Bricks: ".aa...bb."),
            new(Layers: 3, Bricks: ".aaaabbbb"),
            new(Layers: 5, Bricks: "aaaa....."),
            new(Layers: 3, Bricks: "aabb....."),
        ], static model =>
    {
        DrawReindeerBody(model);
        DrawHarness(model);
        DrawReindeerFace(model);
    });

    static void DrawReindeerBody(CutoutModel model)
    {
        var tail = Oval(39, 36, radiusX: 6, radiusY: 3.6f, angle: 45);
        model.AddBackPart(Snow, tail);

        var leftEar = Oval(-44, 59, radiusX: 7, radiusY: 3.4f, angle: -20);
        var rightEar = Oval(-6, 59, radiusX: 7, radiusY: 3.4f, angle: 20);
        model.AddBackPart(Toffee, leftEar, rightEar);

        var frontLeg = Box(-30, 0, -20, 22, cornerRadius: 1);
        var backLeg = Box(20, 0, 30, 22, cornerRadius: 1);
        var body = Box(-33, 18, 36, 36, cornerRadius: 8);
        var head = Oval(-25, 51, radiusX: 16, radiusY: 16);
        model.AddBody(Toffee, frontLeg, backLeg, body, head);

        var antlers = WithMirrorImage(Stroke(width: 3, "M7 65Q8 76 20 86M9 73L20 72L24 76M13 79L10 87")).Moved(-25, 0) - Band(0, 66);
        model.AddBody(Cream, antlers);
        var hooves = Band(0, 4);
        model.AddPrint(Cocoa, hooves);
    }

    static void DrawHarness(CutoutModel model)
    {
        var saddlecloth = Box(-8, 22, 18, 42, cornerRadius: 3);
        model.AddPrint(Scarlet, saddlecloth);
        var fringe = Row(Disc(-3.5f, 25.5f, radius: 1.7f), count: 4, offsetX: 5.7f);
        model.AddPrint(Honey, fringe);
        var collar = Oval(-25, 39, radiusX: 17, radiusY: 10) & Band(0, 36);
        model.AddPrint(Green, collar);
        model.AddBall(Honey, -25, 27.5f, radiusX: 3.4f);
    }

    static void DrawReindeerFace(CutoutModel model)
    {
        var muzzle = Oval(-25, 44, radiusX: 10, radiusY: 7);
        var spots = Dots(radius: 1.6f, (22, 30), (28, 27));
        model.AddPrint(Cream, muzzle, spots);
        model.AddEyes(-25, 56, apart: 7, radius: 3.8f);
        model.AddSmile(-25, 42, width: 4);
        model.AddBall(Cocoa, -25, 47, radiusX: 4, radiusY: 3);
    }

    public static readonly ModelPlan FatherChristmas = CutoutModel.CreatePlan("Father Christmas", voice: "santa_hohoho", rows:
        [
            new(Layers: 2, Bricks: ".aaabbb."),
            new(Layers: 2, Bricks: ".aabbcc."),
            new(Layers: 2, Bricks: ".aabbcc."),
            new(Layers: 5, Bricks: ".aaaaaa."),
            new(Layers: 3, Bricks: ".aaaaaa."),
        ], static model =>
    {
        DrawArmsAndBoots(model);
        DrawCoatAndHat(model);
        DrawBeard(model);
        DrawFace(model);
    });

    static void DrawArmsAndBoots(CutoutModel model)
    {
        var arms = WithMirrorImage(Stroke(width: 8, "M22 30Q34 28 38 38"));
        model.AddBackPart(Scarlet, arms);
        var mittens = WithMirrorImage(Disc(39, 43, radius: 5));
        model.AddBackPart(Green, mittens);
        var boots = WithMirrorImage(Box(3, 0, 24, 12, cornerRadius: 4));
        model.AddBody(Coal, boots);
    }

    static void DrawCoatAndHat(CutoutModel model)
    {
        var coat = Symmetric("M0 12H30Q31 30 20 40H0Z");
        var hat = FromSvgPath("M-19 66Q-12 88 10 84Q24 82 28 72L24 70L18 74V66Z");
        model.AddBody(Scarlet, coat, hat);

        var coatTrim = Band(12, 16.5f);
        model.AddPrint(Snow, coatTrim);
        var belt = Band(25.5f, 31);
        model.AddPrint(Coal, belt);
        var buckle = Box(-5, 24.5f, 5, 32, cornerRadius: 1) - Box(-2.4f, 26.6f, 2.4f, 30);
        model.AddPrint(Honey, buckle);
    }

    static void DrawBeard(CutoutModel model)
    {
        var beard = Fluff(0, 51, radiusX: 24, radiusY: 17, bumps: 11) & Band(36, 66);
        var hatTrim = Box(-21, 66, 21, 72, cornerRadius: 2);
        var pompom = Disc(28, 71.5f, radius: 4.6f);
        model.AddBody(Snow, beard, hatTrim, pompom);
    }

    static void DrawFace(CutoutModel model)
    {
        var face = Box(-14, 51, 14, 70, cornerRadius: 6) & Band(40, 66);
        model.AddPrint(new(0xF8C4A0), face);
        var mouth = Oval(0, 47, radiusX: 3.6f, radiusY: 2.6f);
        model.AddPrint(Berry, mouth);
        var moustache = WithMirrorImage(Oval(6, 51, radiusX: 6.5f, radiusY: 2.8f, angle: -12));
        model.AddPrint(Snow, moustache);
        model.AddEyes(0, 60, apart: 6.5f, radius: 3.2f);
        model.AddBall(Rose, 0, 55, radiusX: 3);
    }
}
