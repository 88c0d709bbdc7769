using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class WildModels
{
    public static readonly ModelPlan Monkey = CutoutModel.CreatePlan("Monkey", voice: "monkey", rows:
        [
            new(Layers: 3, Bricks: "aaabbb"),
            new(Layers: 3, Bricks: "aaaaaa"),
            new(Layers: 7, Bricks: "aaaaaa"),
        ], static model =>
    {
        var tail = Stroke(width: 4, "M20 8C46 2 50 30 40 32S34 22 40 22");
        var ears = WithMirrorImage(Disc(28, 56, radius: 9));
        var arm = Stroke(width: 6, "M-14 30Q-32 24-36 34");
        model.AddBackPart(Toffee, tail, ears, arm);

        var banana = FromSvgPath("M-40 28Q-54 40-42 54Q-44 40-34 34Z");
        model.AddBackPart(Honey, banana);
        var innerEars = WithMirrorImage(Disc(30, 56, radius: 5));
        model.AddPrint(Cream, innerEars);

        var body = Oval(0, 18, radiusX: 20, radiusY: 22) & Band(0, 50);
        var feet = WithMirrorImage(Oval(18, 8, radiusX: 10, radiusY: 8));
        var head = Oval(0, 56, radiusX: 25, radiusY: 21);
        model.AddBody(Toffee, body, feet, head);

        var belly = Oval(0, 17, radiusX: 11, radiusY: 13);
        var soles = WithMirrorImage(Oval(20, 6, radiusX: 6, radiusY: 4));
        var face = Oval(-8, 60, radiusX: 10, radiusY: 10) + Oval(8, 60, radiusX: 10, radiusY: 10) + Oval(0, 48, radiusX: 17, radiusY: 9.5f);
        model.AddPrint(Cream, belly, soles, face);
        model.AddEyes(0, 60, apart: 8, radius: 4.4f);

        var nostrils = WithMirrorImage(Disc(2, 52, radius: 1));
        model.AddPrint(Cocoa, nostrils);
        model.AddSmile(0, 47.5f, width: 8);
    });

    public static readonly ModelPlan Lion = CutoutModel.CreatePlan("Lion", voice: "lion_roar", rows:
        [
            new(Layers: 2, Bricks: "aaabbb"),
            new(Layers: 2, Bricks: "aaabbb"),
            new(Layers: 10, Bricks: "aaaaaa"),
        ], static model =>
    {
        var tail = Stroke(width: 3.6f, "M20 6Q42 4 42 22");
        model.AddBackPart(Honey, tail);
        var tailTuft = Oval(42, 26, radiusX: 4.5f, radiusY: 6.5f);
        model.AddBackPart(Toffee, tailTuft);
        var body = Symmetric("M0 0H25Q28 14 16 28H0Z");
        model.AddBody(Honey, body);
        var belly = Oval(0, 15, radiusX: 8, radiusY: 10);
        model.AddPrint(Cream, belly);
        var claws = WithMirrorImage(Stroke(width: 1, "M10 1V12M16 1V4M20 1V4"));
        model.AddPrint(Ginger, claws);
        var mane = Fluff(0, 53, radiusX: 33, radiusY: 31, bumps: 12) - Band(0, 24);
        model.AddBody(Carrot, mane);

        var head = Oval(0, 52, radiusX: 21, radiusY: 19);
        var ears = WithMirrorImage(Disc(16, 68, radius: 6));
        model.AddBody(Honey, head, ears);

        var innerEars = WithMirrorImage(Disc(16.5f, 68.5f, radius: 3));
        model.AddPrint(Toffee, innerEars);
        var muzzle = WithMirrorImage(Oval(5, 43, radiusX: 6.5f, radiusY: 5.5f));
        model.AddPrint(Cream, muzzle);
        model.AddEyes(0, 57, apart: 9, radius: 4.4f);
        model.AddSnout(0, 48, Cocoa, size: 1.25f);
    });

    public static readonly ModelPlan Zebra = CutoutModel.CreatePlan("Zebra", voice: "zebra", rows:
        [
            new(Layers: 3, Bricks: "..aa..bb."),
            new(Layers: 2, Bricks: ".aaaabbbb"),
            new(Layers: 3, Bricks: ".aaaabbbb"),
            new(Layers: 5, Bricks: "aaaa....."),
        ], static model =>
    {
        var tail = Stroke(width: 2.4f, "M38 40Q48 38 47 24") + Oval(47, 21, radiusX: 3, radiusY: 5);
        var mane = Fluff(-12, 62, radiusX: 15, radiusY: 19, bumps: 12);
        model.AddBackPart(Coal, tail, mane);

        var ear = Oval(-16, 78, radiusX: 3.6f, radiusY: 7, angle: -10);
        model.AddBackPart(Snow, ear);

        var legs = Row(Box(-22, 0, -9, 24, cornerRadius: 2), count: 2, offsetX: 40);
        var body = Box(-27, 18, 40, 46, cornerRadius: 12);
        var neck = FromSvgPath("M-27 36L-24 62H-6L2 42Z");
        var head = Box(-34, 50, -6, 75, cornerRadius: 11);
        var muzzle = Box(-48, 49, -22, 66, cornerRadius: 8);
        model.AddBody(Snow, legs, body, neck, head, muzzle);

        var hooves = Band(0, 5);
        var legStripes = Band(9, 12);
        var backStripes = Row(FromSvgPath("M0 48L3.5 24L7 48Z"), count: 4, offsetX: 9.5f);
        var chestStripes = Row(FromSvgPath("M-28 27L-10 29L-28 32Z"), count: 2, offsetX: 0, offsetY: 9);
        var neckStripes = Row(FromSvgPath("M2 50L-16 53L2 56Z"), count: 3, offsetX: -1, offsetY: 8);
        var nose = Box(-52, 46, -38, 68);
        model.AddPrint(Coal, hooves, legStripes, backStripes, chestStripes, neckStripes, nose);
        model.AddEye(-25, 65, radius: 4.6f);
        model.AddSmile(-43, 55, width: 3.4f, Snow);

        var cheek = Disc(-27, 56, radius: 2.6f);
        model.AddPrint(Blossom, cheek);
    });

    public static readonly ModelPlan Elephant = CutoutModel.CreatePlan("Elephant", voice: "elephant", rows:
        [
            new(Layers: 3, Bricks: "...aa..bb."),
            new(Layers: 3, Bricks: "..aaabbbcc"),
            new(Layers: 5, Bricks: ".aaaabbbcc"),
        ], static model =>
    {
        var tail = Stroke(width: 2.4f, "M44 42Q52 38 51 26") + Oval(51, 24, radiusX: 2.4f, radiusY: 4);
        var trunk = Stroke(width: 9, "M-34 44C-44 26-54 32-52 46T-55 62");
        model.AddBackPart(Grey, tail, trunk);

        var frontLeg = Box(-20, 0, 0, 26, cornerRadius: 3);
        var backLeg = Box(20, 0, 40, 26, cornerRadius: 3);
        var body = Box(-24, 18, 46, 60, cornerRadius: 19);
        var head = Disc(-22, 49, radius: 18) - Band(0, 36);
        model.AddBody(Grey, frontLeg, backLeg, body, head);

        var frontToes = Row(Disc(-16, 1.5f, radius: 2.5f), count: 3, offsetX: 6);
        var backToes = Row(Disc(24, 1.5f, radius: 2.5f), count: 3, offsetX: 6);
        model.AddPrint(Snow, frontToes, backToes);

        var blanket = Box(12, 41, 36, 70, cornerRadius: 4);
        model.AddPrint(Scarlet, blanket);
        var fringe = Row(Disc(16, 45, radius: 1.5f), count: 4, offsetX: 5.4f);
        model.AddPrint(Honey, fringe);
        var ear = Oval(-5, 48, radiusX: 13, radiusY: 18, angle: -10);
        model.AddFrontPart(new(0x8490AC), ear);
        var innerEar = Oval(-4, 48, radiusX: 8, radiusY: 12.5f, angle: -10);
        model.AddPrint(Petal, innerEar);
        var tusk = FromSvgPath("M-29 40Q-34 33-43 34Q-34 28-25 37Z");
        model.AddFrontPart(Snow, tusk);
        model.AddEye(-28, 53, radius: 4.8f);
    });

    public static readonly ModelPlan Giraffe = CutoutModel.CreatePlan("Giraffe", voice: "giraffe", rows:
        [
            new(Layers: 4, Bricks: "..aa..bb"),
            new(Layers: 1, Bricks: "..aaabbb"),
            new(Layers: 2, Bricks: "..aabbcc"),
            new(Layers: 2, Bricks: "..aa...."),
            new(Layers: 2, Bricks: "..aa...."),
            new(Layers: 3, Bricks: "aaaa...."),
        ], static model =>
    {
        var tail = Stroke(width: 2, "M34 38Q44 36 43 24") + Oval(43, 21, radiusX: 2.6f, radiusY: 4.4f);
        var horns = Row(Stroke(width: 2, "M-16 80V87") + Disc(-16, 88, radius: 2.4f), count: 2, offsetX: 8);
        var mane = Row(Disc(-2, 46, radius: 3), count: 5, offsetX: -.2f, offsetY: 6.2f);
        model.AddBackPart(Toffee, tail, horns, mane);

        var ear = Oval(0, 79, radiusX: 6, radiusY: 2.6f, angle: 30);
        model.AddBackPart(Honey, ear);

        var legs = Row(Box(-15, 0, -5, 28, cornerRadius: 1), count: 2, offsetX: 40);
        var body = Box(-19, 24, 38, 42, cornerRadius: 8);
        var neck = Box(-17, 32, -4, 74);
        var head = Box(-25, 66, -3, 83, cornerRadius: 8);
        var muzzle = Box(-39, 66, -14, 78, cornerRadius: 6);
        model.AddBody(Honey, legs, body, neck, head, muzzle);

        var hooves = Band(0, 4);
        var bodySpots = Dots(radius: 3.6f, (-10, 36), (9, 36), (28, 36));
        var lowerNeckSpot = Oval(-11, 48, radiusX: 3.6f, radiusY: 3.2f);
        var upperNeckSpot = Oval(-8, 60, radiusX: 3, radiusY: 3.4f);
        var smallSpots = Dots(radius: 2.2f, (-10, 16), (30, 16), (0, 27), (19, 27));
        model.AddPrint(Toffee, hooves, bodySpots, lowerNeckSpot, upperNeckSpot, smallSpots);

        var nose = Box(-42, 64, -30, 80);
        model.AddPrint(Cream, nose);
        var nostril = Disc(-35, 74, radius: 1);
        model.AddPrint(Cocoa, nostril);
        model.AddEye(-17, 76, radius: 3.8f);
        model.AddSmile(-30, 70.5f, width: 3.4f);
    });
}
