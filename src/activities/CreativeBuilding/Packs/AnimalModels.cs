using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class AnimalModels
{
    public static readonly ModelPlan Cat = CutoutModel.CreatePlan("Cat", voice: "cat_meow", rows:
        [
            new(Layers: 3, Bricks: "aaaaaa"),
            new(Layers: 3, Bricks: "aaaa"),
            new(Layers: 6, Bricks: "aaaaaa"),
        ], static model =>
    {
        var tail = Stroke(width: 7, "M20 6Q44 4 40 22T42 40");
        var ears = WithMirrorImage(FromSvgPath("M6 66L24 82L25 56Z"));
        model.AddBackPart(Ginger, tail, ears);

        var body = Symmetric("M0 0H22C32 8 22 30 14 40H0Z");
        var head = Symmetric("M0 36H12C34 38 32 70 0 70Z");
        model.AddBody(Ginger, body, head);

        var innerEars = WithMirrorImage(FromSvgPath("M15 69L22 76L22 66Z"));
        model.AddPrint(Blossom, innerEars);

        var belly = Oval(0, 17, radiusX: 11, radiusY: 15);
        var muzzle = Oval(0, 45, radiusX: 10, radiusY: 6);
        model.AddPrint(Cream, belly, muzzle);

        var upperStripes = WithMirrorImage(FromSvgPath("M28 26L15 24L28 20Z"));
        var lowerStripes = WithMirrorImage(FromSvgPath("M29 14L18 12L29 8Z"));
        var foreheadStripes = Row(Oval(-6, 68, radiusX: 1.4f, radiusY: 5), count: 3, offsetX: 6);
        model.AddPrint(Toffee, upperStripes, lowerStripes, foreheadStripes);

        var paws = WithMirrorImage(Oval(10, 5, radiusX: 7, radiusY: 4.5f));
        model.AddFrontPart(Snow, paws);
        var collar = Band(30, 35);
        model.AddPrint(Scarlet, collar);
        model.AddBall(Honey, 0, 29, radiusX: 3.6f);
        model.AddEyes(0, 55, apart: 11, radius: 5.2f);
        model.AddSnout(0, 48, Rose);
        var whiskers = WithMirrorImage(Stroke(width: .8f, "M14 47L24 49M14 44L23 43"));
        model.AddPrint(Cocoa, whiskers);
    });

    public static readonly ModelPlan Pig = CutoutModel.CreatePlan("Pig", voice: "pig_oink", rows:
        [
            new(Layers: 2, Bricks: ".aa..bb."),
            new(Layers: 7, Bricks: "aaaaabbb"),
            new(Layers: 2, Bricks: ".aaa...."),
        ], static model =>
    {
        DrawPigBody(model);
        DrawPigEarsAndSpots(model);
        DrawPigFace(model);
        DrawHat(model);
    });

    static void DrawPigBody(CutoutModel model)
    {
        var tail = Stroke(width: 2.4f, "M36 38C50 34 50 48 44 46S44 36 52 40");
        model.AddBackPart(Rose, tail);

        var frontLeg = Box(-28, 0, -12, 20, cornerRadius: 3);
        var backLeg = Box(12, 0, 28, 20, cornerRadius: 3);
        var body = Box(-40, 12, 39, 54, cornerRadius: 17);
        model.AddBody(Blossom, frontLeg, backLeg, body);

        var trotters = Band(0, 4);
        model.AddPrint(Rose, trotters);
    }

    static void DrawPigEarsAndSpots(CutoutModel model)
    {
        var leftEar = FromSvgPath("M-26 50Q-40 62-44 44Q-36 40-26 50Z");
        var rightEar = FromSvgPath("M-4 50Q10 62 13 44Q5 40-4 50Z");
        model.AddFrontPart(Rose, leftEar, rightEar);

        var largeSpot = Oval(26, 26, radiusX: 6, radiusY: 4.5f);
        var smallSpot = Disc(20, 36, radius: 2.5f);
        model.AddPrint(Toffee, largeSpot, smallSpot);
    }

    static void DrawPigFace(CutoutModel model)
    {
        model.AddEyes(-15, 40, apart: 11, radius: 4.6f);
        model.AddSmile(-15, 21, width: 7);

        var snout = Oval(-15, 30, radiusX: 9, radiusY: 6);
        model.AddFrontPart(Rose, snout);

        var leftNostril = Oval(-18.5f, 30, radiusX: 1.5f, radiusY: 2.4f);
        var rightNostril = Oval(-11.5f, 30, radiusX: 1.5f, radiusY: 2.4f);
        model.AddPrint(Berry, leftNostril, rightNostril);
    }

    static void DrawHat(CutoutModel model)
    {
        var hatBrim = Box(-29, 54, -1, 59, cornerRadius: 2);
        var hat = Box(-23, 55, -7, 68, cornerRadius: 4);
        model.AddBody(Honey, hatBrim, hat);

        var hatBand = Box(-24, 59, -6, 62);
        model.AddPrint(Scarlet, hatBand);
    }

    public static readonly ModelPlan Dog = CutoutModel.CreatePlan("Dog", voice: "dog_bark", rows:
        [
            new(Layers: 2, Bricks: ".aa..bb."),
            new(Layers: 4, Bricks: ".aabbbcc"),
            new(Layers: 6, Bricks: "aaaaa..."),
        ], static model =>
    {
        var tail = Stroke(width: 6, "M32 28Q44 34 42 50");
        model.AddBackPart(Toffee, tail);

        var frontLeg = Box(-28, 0, -12, 20, cornerRadius: 4);
        var backLeg = Box(12, 0, 28, 20, cornerRadius: 4);
        var body = Box(-30, 12, 37, 36, cornerRadius: 9);
        var neck = Box(-28, 28, -2, 42);
        var head = Box(-36, 36, 6, 72, cornerRadius: 15);
        model.AddBody(Biscuit, frontLeg, backLeg, body, neck, head);

        var paws = Band(0, 5.5f);
        var muzzle = Oval(-15, 46, radiusX: 12, radiusY: 8.5f);
        model.AddPrint(Snow, paws, muzzle);

        var backSpot = Oval(6, 35, radiusX: 11, radiusY: 10);
        var flankSpot = Oval(29, 21, radiusX: 5, radiusY: 4);
        var eyePatch = Oval(-6, 59, radiusX: 7.5f, radiusY: 8);
        model.AddPrint(Toffee, backSpot, flankSpot, eyePatch);

        var leftEar = Oval(-39, 56, radiusX: 6, radiusY: 13, angle: -14);
        var rightEar = Oval(9, 56, radiusX: 6, radiusY: 13, angle: 14);
        model.AddFrontPart(Cocoa, leftEar, rightEar);

        var collar = Box(-32, 30, -9, 35);
        model.AddPrint(Azure, collar);
        model.AddBall(Honey, -19, 28, radiusX: 3.2f);
        var tongue = Oval(-15, 41, radiusX: 3.2f, radiusY: 4);
        model.AddPrint(Rose, tongue);
        model.AddEyes(-15, 58, apart: 8.5f, radius: 4.6f);
        model.AddSnout(-15, 50, Night, size: 1.35f);
    });

    public static readonly ModelPlan Sheep = CutoutModel.CreatePlan("Sheep", voice: "sheep_baa", rows:
        [
            new(Layers: 2, Bricks: "..aa..bb."),
            new(Layers: 3, Bricks: "aaabbbccc"),
            new(Layers: 6, Bricks: "aaaaabbbb"),
        ], static model =>
    {
        var tail = Fluff(45, 40, radiusX: 7, radiusY: 7, bumps: 5);
        model.AddBackPart(Snow, tail);

        var farLegs = Row(Box(-23, 0, -17, 20, cornerRadius: 2), count: 2, offsetX: 40);
        var nearLegs = Row(Box(-13, 0, -7, 20, cornerRadius: 2), count: 2, offsetX: 40);
        model.AddBody(Coal, farLegs, nearLegs);

        var wool = Fluff(3, 36, radiusX: 43, radiusY: 27, bumps: 13) - Band(-5, 12);
        model.AddBody(Snow, wool);
        model.AddLine(Frost, width: 1.4f, "M14 48q4-6 9 0M26 38q4-6 9 0M-4 23q4-6 9 0M22 23q4-6 9 0M-32 24q4-6 9 0");

        var leftEar = Oval(-42, 52, radiusX: 8, radiusY: 4, angle: 25);
        var rightEar = Oval(-4, 52, radiusX: 8, radiusY: 4, angle: -25);
        var head = Oval(-23, 47, radiusX: 15, radiusY: 16);
        model.AddFrontPart(Coal, leftEar, rightEar, head);
        model.AddCheeks(-23, 42, 10, radius: 2.4f);
        model.AddEyes(-23, 50, apart: 6.5f, radius: 4.2f);
        model.AddSmile(-23, 39, width: 4, Snow);
        model.AddBall(Blossom, -23, 42.5f, radiusX: 2.8f, radiusY: 2);

        var forelock = Fluff(-23, 63, radiusX: 12, radiusY: 7, bumps: 7);
        model.AddFrontPart(Snow, forelock);
    });

    public static readonly ModelPlan Cow = CutoutModel.CreatePlan("Cow", voice: "cow_moo", rows:
        [
            new(Layers: 2, Bricks: ".aa.bb.cc"),
            new(Layers: 3, Bricks: ".aabbbccc"),
            new(Layers: 3, Bricks: "aaaabbbcc"),
            new(Layers: 5, Bricks: "aaaa....."),
        ], static model =>
    {
        DrawCowTailAndEars(model);
        DrawHorns(model);
        DrawCowBody(model);
        DrawUdder(model);
        DrawSpots(model);
        DrawCowFace(model);
    });

    static void DrawCowTailAndEars(CutoutModel model)
    {
        var tail = Stroke(width: 2.4f, "M42 42Q52 40 51 24");
        model.AddBackPart(Snow, tail);

        var tailTuft = Oval(51, 21, radiusX: 3, radiusY: 5);
        var leftEar = Oval(-47, 66, radiusX: 8, radiusY: 4, angle: 15);
        var rightEar = Oval(-3, 66, radiusX: 8, radiusY: 4, angle: -15);
        model.AddBackPart(Coal, tailTuft, leftEar, rightEar);
    }

    static void DrawHorns(CutoutModel model)
    {
        var leftHorn = FromSvgPath("M-38 70Q-46 76-41 85Q-38 78-31 75Z");
        var rightHorn = FromSvgPath("M-12 70Q-4 76-9 85Q-12 78-19 75Z");
        model.AddBackPart(Biscuit, leftHorn, rightHorn);
    }

    static void DrawCowBody(CutoutModel model)
    {
        var frontLeg = Box(-32, 0, -18, 20, cornerRadius: 2);
        var backLeg = Box(28, 0, 42, 20, cornerRadius: 2);
        var body = Box(-34, 12, 44, 48, cornerRadius: 10);
        var head = Box(-42, 38, -8, 77, cornerRadius: 13);
        model.AddBody(Snow, frontLeg, backLeg, body, head);
    }

    static void DrawUdder(CutoutModel model)
    {
        var udder = Oval(8, 13, radiusX: 12, radiusY: 9) - Band(11, 30);
        var leftTeat = Box(0, 0, 4, 8, cornerRadius: 2);
        var rightTeat = Box(9, 0, 13, 8, cornerRadius: 2);
        model.AddBody(Blossom, udder, leftTeat, rightTeat);
    }

    static void DrawSpots(CutoutModel model)
    {
        var frontHoof = Box(-34, 0, -16, 5);
        var backHoof = Box(26, 0, 44, 5);
        FlatShape[] spots =
        [
            Fluff(10, 42, radiusX: 13, radiusY: 12, bumps: 5),
            Fluff(35, 25, radiusX: 9, radiusY: 8, bumps: 4),
            Oval(-8, 20, radiusX: 7, radiusY: 5),
        ];
        var eyePatch = Oval(-14, 68, radiusX: 11, radiusY: 11);
        model.AddPrint(Coal, frontHoof, backHoof);
        model.AddPrint(Coal, spots);
        model.AddPrint(Coal, eyePatch);
    }

    static void DrawCowFace(CutoutModel model)
    {
        model.AddEyes(-25, 63, apart: 8, radius: 4.6f);
        model.AddBall(Honey, -25, 25, radiusX: 4.5f, radiusY: 5);

        var muzzle = Box(-42, 37, -8, 55, cornerRadius: 9);
        model.AddFrontPart(Blossom, muzzle);

        var leftNostril = Oval(-31, 49, radiusX: 2, radiusY: 2.6f);
        var rightNostril = Oval(-19, 49, radiusX: 2, radiusY: 2.6f);
        model.AddPrint(Berry, leftNostril, rightNostril);
        model.AddSmile(-25, 43.5f, width: 6);
    }
}
