using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class BathModels
{
    public static readonly ModelPlan RubberDuck = CutoutModel.CreatePlan("Rubber duck", voice: "rubber_duck_squeak", rows:
        [
            new(Layers: 3, Bricks: "aaaaaaaa"),
            new(Layers: 3, Bricks: "aaaaabbb"),
            new(Layers: 6, Bricks: "aaaaa..."),
        ], static model =>
    {
        var upperBill = Oval(-37, 52, radiusX: 11, radiusY: 3.6f, angle: -8);
        var lowerBill = Oval(-35, 47, radiusX: 8, radiusY: 2.6f, angle: 10);
        model.AddBackPart(Carrot, upperBill, lowerBill);

        var tail = FromSvgPath("M24 28L46 46Q48 26 34 16Z");
        model.AddBackPart(Honey, tail);

        var body = Box(-36, 0, 39, 36, cornerRadius: 17);
        var head = Disc(-13, 52, radius: 19);
        model.AddBody(Honey, body, head);

        var wing = FromSvgPath("M-8 24Q8 34 28 28Q22 22 24 20Q10 8-8 24Z");
        model.AddFrontPart(Ginger, wing);
        var cheek = Disc(-11, 47, radius: 3.6f);
        model.AddPrint(Blossom, cheek);
        model.AddEye(-19, 56, radius: 5);
        var foam = Fluff(-10, 72, radiusX: 12, radiusY: 7, bumps: 6);
        model.AddFrontPart(Snow, foam);
    });

    public static readonly ModelPlan Frog = CutoutModel.CreatePlan("Frog", voice: "frog", rows:
        [
            new(Layers: 2, Bricks: "aaaabbbb"),
            new(Layers: 3, Bricks: "aaaabbbb"),
            new(Layers: 6, Bricks: "aaaaaaaa"),
        ], static model =>
    {
        var hindLegs = WithMirrorImage(Oval(28, 15, radiusX: 11, radiusY: 15, angle: -20));
        var feet = WithMirrorImage(Box(20, 0, 44, 5, cornerRadius: 2.5f));
        model.AddBody(Leaf, hindLegs, feet);

        var body = Oval(0, 17, radiusX: 24, radiusY: 20) & Band(0, 40);
        var head = Oval(0, 45, radiusX: 34, radiusY: 16);
        var eyeBumps = WithMirrorImage(Disc(17, 60, radius: 11));
        model.AddBody(Lime, body, head, eyeBumps);

        var belly = Oval(0, 14, radiusX: 13, radiusY: 13);
        model.AddPrint(Cream, belly);
        var frontLegs = WithMirrorImage(Stroke(width: 4, "M18 24L15 4h-4"));
        model.AddPrint(Green, frontLegs);
        model.AddCheeks(0, 44, 25, radius: 4);
        model.AddEyes(0, 61, apart: 17, radius: 7.4f);
        model.AddLine(Night, width: 1.3f, "M-17 45q17-15 34 0");
        var nostrils = WithMirrorImage(Disc(3, 50, radius: 1));
        model.AddPrint(Pine, nostrils);
    });

    public static readonly ModelPlan Submarine = CutoutModel.CreatePlan("Submarine", voice: "sonar", rows:
        [
            new(Layers: 3, Bricks: "aaabbbccc"),
            new(Layers: 4, Bricks: "aaabbbccc"),
            new(Layers: 5, Bricks: "...aaa..."),
        ], static model =>
    {
        var propellerShaft = Stroke(width: 3, "M38 22H48");
        model.AddBackPart(Grey, propellerShaft);
        var propeller = Oval(49, 22, radiusX: 2.6f, radiusY: 13);
        model.AddBackPart(Honey, propeller);
        var hull = FromSvgPath("M-24 0H10Q34 2 44 22Q34 40 10 42H-24C-52 40-52 2-24 0Z");
        model.AddBody(Scarlet, hull);
        var tower = Box(-14, 36, 14, 56, cornerRadius: 5) & Band(42, 60);
        model.AddBody(Honey, tower);
        var periscope = Stroke(width: 5, "M3 58V68H-9");
        model.AddBody(Grey, periscope);

        var keel = Band(0, 8);
        (float X, float Y)[] portholeCentres = [(0, 29), (24, 27)];
        var portholeFrames = Dots(radius: 7.5f, portholeCentres);
        model.AddPrint(Snow, keel, portholeFrames);

        var portholes = Dots(radius: 5, portholeCentres);
        var towerWindows = Row(Disc(-6, 49, radius: 2.4f), count: 2, offsetX: 12);
        model.AddPrint(Palette.Sky, portholes, towerWindows);
        model.AddEye(-28, 28, radius: 5.6f);
        model.AddLine(Night, width: 1.2f, "M-42 15q8-5 16 0");

        var bubbles = Disc(-14, 72, radius: 3) + Disc(-18, 77, radius: 4);
        model.AddBackPart(Frost, bubbles);
    });

    public static readonly ModelPlan Octopus = CutoutModel.CreatePlan("Octopus", voice: "octopus_bubbles", rows:
        [
            new(Layers: 4, Bricks: "aaabbccddd"),
            new(Layers: 2, Bricks: ".aaaabbbb."),
            new(Layers: 4, Bricks: "..aaaaaa.."),
            new(Layers: 3, Bricks: "..aaaaaa.."),
        ], static model =>
    {
        var outerArms = WithMirrorImage(Stroke(width: 9, "M18 30Q26 6 38 6T44 16"));
        var innerArms = WithMirrorImage(Stroke(width: 9, "M7 30Q6 4 14 5"));
        var head = Oval(0, 51, radiusX: 29, radiusY: 26);
        var body = Box(-24, 24, 24, 40, cornerRadius: 6);
        model.AddBody(Lilac, outerArms, innerArms, head, body);

        var raisedArms = WithMirrorImage(Stroke(width: 7, "M20 30Q44 24 42 44"));
        model.AddBackPart(Lilac, raisedArms);

        var suckers = WithMirrorImage(Dots(radius: 1.7f, (27, 12), (34, 6), (42, 8), (8, 16), (10, 7)));
        var spots = Dots(radius: 3, (-12, 67), (2, 70), (14, 66));
        model.AddPrint(Petal, suckers, spots);
        model.AddFace(0, 48, size: 1.45f);
    });

    public static readonly ModelPlan Bathtub = CutoutModel.CreatePlan("Bathtub", voice: "water_splash", rows:
        [
            new(Layers: 2, Bricks: ".aa....bb."),
            new(Layers: 4, Bricks: "aaaaabbbbb"),
            new(Layers: 2, Bricks: "aabbbcccdd"),
            new(Layers: 4, Bricks: ".aaaa..bb."),
        ], static model =>
    {
        DrawShower(model);
        DrawBearEars(model);
        DrawTub(model);
        DrawFoam(model);
        DrawBathingBear(model);
        DrawBathingDuck(model);
    });

    static void DrawShower(CutoutModel model)
    {
        var pipe = Stroke(width: 3.4f, "M43 38V70Q45 80 34 78");
        model.AddBackPart(Grey, pipe);
        var head = FromSvgPath("M38 80L28 84L22 74L34 72Z");
        model.AddBackPart(Azure, head);
    }

    static void DrawBearEars(CutoutModel model)
    {
        var ears = Dots(radius: 5.5f, (-33, 71), (-7, 71));
        model.AddBackPart(Toffee, ears);
    }

    static void DrawTub(CutoutModel model)
    {
        var feet = WithMirrorImage(FromSvgPath("M20 12H36Q34 6 38 0H27Z"));
        model.AddBody(Honey, feet);
        var tub = Symmetric("M0 12H32Q46 14 47 31H51V36H0Z");
        model.AddBody(Snow, tub);
        var rim = Band(30, 36);
        model.AddPrint(Azure, rim);
        var hearts = Row(Heart(-30, 21, radius: 4), count: 3, offsetX: 30);
        model.AddPrint(Blossom, hearts);
    }

    static void DrawFoam(CutoutModel model)
    {
        var foam = Fluff(0, 37, radiusX: 48, radiusY: 12, bumps: 17) & Band(36, 48);
        var foamBase = Box(-36, 40, 38, 48, cornerRadius: 4);
        model.AddBody(Frost, foam, foamBase);

        var largeBubbles = Row(Disc(-36, 41, radius: 2.6f), count: 4, offsetX: 23);
        var smallBubbles = Row(Disc(-26, 43, radius: 1.6f), count: 3, offsetX: 23);
        model.AddPrint(Snow, largeBubbles, smallBubbles);
    }

    static void DrawBathingBear(CutoutModel model)
    {
        var head = Oval(-20, 59, radiusX: 17, radiusY: 15) & Band(48, 80);
        model.AddBody(Toffee, head);
        var muzzle = Oval(-20, 55, radiusX: 7, radiusY: 5.5f);
        model.AddPrint(Cream, muzzle);
        model.AddEyes(-20, 64, apart: 7.5f, radius: 3.2f);
        model.AddSnout(-20, 57.5f, Night, size: .75f);
    }

    static void DrawBathingDuck(CutoutModel model)
    {
        var body = Oval(30, 52, radiusX: 9, radiusY: 5) & Band(48, 60);
        var head = Disc(25, 60, radius: 5);
        model.AddBody(Honey, body, head);

        var bill = Oval(19, 59.5f, radiusX: 3.4f, radiusY: 1);
        model.AddBackPart(Carrot, bill);
        var eye = Disc(24, 61, radius: 1);
        model.AddPrint(Night, eye);
    }
}
