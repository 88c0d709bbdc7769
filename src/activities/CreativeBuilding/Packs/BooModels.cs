using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class BooModels
{
    public static readonly ModelPlan Ghost = CutoutModel.CreatePlan("Ghost", voice: "ghost_hello", rows:
        [
            new(Layers: 3, Bricks: "aaaaaa"),
            new(Layers: 4, Bricks: "aaaaaa"),
            new(Layers: 6, Bricks: "aaaaaa"),
        ], static model =>
    {
        var arms = WithMirrorImage(Oval(32, 38, radiusX: 11, radiusY: 5.5f, angle: 40));
        model.AddBackPart(Snow, arms);
        var sheet = Symmetric("M0 0Q5 0 7 5Q10 9 13 5Q16 0 20 0Q24 0 25 4Q29 0 31 4Q26 24 27 50C27 86 0 78 0 78Z");
        model.AddBody(Snow, sheet);
        model.AddCheeks(0, 50, 18, radius: 3.8f);
        model.AddEyes(0, 60, apart: 10, radius: 6);
        var mouth = Oval(0, 49, radiusX: 4, radiusY: 4.6f);
        model.AddPrint(Night, mouth);
        var tongue = Oval(0, 47, radiusX: 2.6f, radiusY: 2);
        model.AddPrint(Rose, tongue);
        var bowTie = Symmetric("M0 35L10 39V29L0 33Z");
        model.AddFrontPart(Plum, bowTie);
    });

    public static readonly ModelPlan LittleGhost = CutoutModel.CreatePlan("Little ghost", voice: "giggle", rows:
        [
            new(Layers: 2, Bricks: "aa"),
            new(Layers: 4, Bricks: "aa"),
        ], static model =>
    {
        var sheet = Symmetric("M0 0Q3 0 4 2Q5 4 7 2Q9 0 10 2V24C10 40 0 37 0 37Z");
        model.AddBody(Snow, sheet);
        model.AddFace(0, 24, size: .6f);
    });

    public static readonly ModelPlan Pumpkin = CutoutModel.CreatePlan("Pumpkin", voice: "pumpkin_boing", rows:
        [
            new(Layers: 5, Bricks: "aaaabbbb"),
            new(Layers: 5, Bricks: "aaaabbbb"),
            new(Layers: 3, Bricks: "...aa..."),
        ], static model =>
    {
        var leaf = FromSvgPath("M2 62Q14 76 26 66Q14 58 2 62Z");
        model.AddBackPart(Green, leaf);
        var sideRibs = WithMirrorImage(Oval(22, 30, radiusX: 20, radiusY: 29));
        model.AddBody(Carrot, sideRibs);
        var middleRib = Oval(0, 30, radiusX: 26, radiusY: 30);
        model.AddBody(Ginger, middleRib);
        var stalk = FromSvgPath("M-7 60H6Q3 68 7 74L-1 76Q-6 70-7 60Z");
        model.AddBody(Leaf, stalk);

        var eyeHoles = WithMirrorImage(FromSvgPath("M6 36H24L15 51Z"));
        var mouthHole = Symmetric("M0 21H5V17H10V22L26 26Q20 7 0 7Z");
        model.AddPrint(Cocoa, eyeHoles, mouthHole);

        var litEyes = WithMirrorImage(FromSvgPath("M9.5 38H20.5L15 47Z"));
        var litMouth = Symmetric("M0 18.5H3V15H12V20L21 22.5Q17 9.5 0 9.5Z");
        model.AddLight(Honey, litEyes, litMouth);
    });

    public static readonly ModelPlan Bat = CutoutModel.CreatePlan("Bat", voice: "bat_squeak", rows:
        [
            new(Layers: 4, Bricks: "...aaaa..."),
            new(Layers: 3, Bricks: "aaaaabbbbb"),
            new(Layers: 5, Bricks: "aaabbbbccc"),
        ], static model =>
    {
        var ears = WithMirrorImage(FromSvgPath("M4 62L17 81L19 56Z"));
        model.AddBackPart(Lilac, ears);
        var wings = WithMirrorImage(FromSvgPath("M14 48Q26 68 44 68Q54 52 52 30Q45 40 39 26Q32 36 25 25Q20 30 12 26Z"));
        model.AddBody(Plum, wings);

        var body = Oval(0, 23, radiusX: 16, radiusY: 19);
        var feet = WithMirrorImage(Box(4, 0, 11, 8, cornerRadius: 2));
        var head = Oval(0, 55, radiusX: 18.5f, radiusY: 14);
        model.AddBody(Lilac, body, feet, head);

        var wingBones = WithMirrorImage(Stroke(width: 1, "M43 65L39 32M43 65L26 31"));
        model.AddPrint(Lilac, wingBones);
        var belly = Oval(0, 20, radiusX: 9, radiusY: 12);
        model.AddPrint(Petal, belly);
        var fangs = WithMirrorImage(FromSvgPath("M2 49.5H5.4L3.8 45Z"));
        model.AddPrint(Snow, fangs);
        model.AddCheeks(0, 51, 13, radius: 2.4f);
        model.AddEyes(0, 58, apart: 7.5f, radius: 4.6f);
        model.AddSmile(0, 51.5f, width: 6.5f);
    });

    public static readonly ModelPlan Owl = CutoutModel.CreatePlan("Owl", voice: "owl_hoot", rows:
        [
            new(Layers: 2, Bricks: "aaabbbccc"),
            new(Layers: 5, Bricks: "..aabcc.."),
            new(Layers: 6, Bricks: "..aaaaa.."),
        ], static model =>
    {
        const float EyeX = 11.5f, EyeY = 57;
        var earTufts = WithMirrorImage(FromSvgPath("M8 70L27 83L25 58Z"));
        model.AddBackPart(Toffee, earTufts);
        var leaf = Oval(44, 14, radiusX: 7, radiusY: 3.4f, angle: 50);
        model.AddBackPart(Green, leaf);
        var branch = Box(-44, 0, 44, 12, cornerRadius: 5);
        model.AddBody(Cocoa, branch);
        var body = Symmetric("M0 12H13C30 18 29 44 26 58Q24 74 0 73Z");
        model.AddBody(Toffee, body);

        var belly = Oval(0, 27, radiusX: 15, radiusY: 15);
        var eyeDiscs = WithMirrorImage(Disc(EyeX, EyeY, radius: 11));
        model.AddPrint(Cream, belly, eyeDiscs);

        var upperFeathers = Row(Stroke(width: 1, "M-12 30q3-4 6 0"), count: 2, offsetX: 18);
        var lowerFeathers = Row(Stroke(width: 1, "M-3 34q3-4 6 0"), count: 2, offsetX: 0, offsetY: -11);
        model.AddPrint(Biscuit, upperFeathers, lowerFeathers);

        var wings = WithMirrorImage(Oval(25, 30, radiusX: 6, radiusY: 14, angle: 12));
        model.AddFrontPart(Cocoa, wings);
        var feet = WithMirrorImage(Fluff(9, 12.5f, radiusX: 5, radiusY: 3, bumps: 5));
        model.AddFrontPart(Ginger, feet);
        var irises = WithMirrorImage(Disc(EyeX, EyeY, radius: 8.4f));
        model.AddPrint(Honey, irises);
        model.AddEyes(0, EyeY, apart: EyeX, radius: 6.4f);
        var beak = Symmetric("M0 44L3.4 51L0 53Z");
        model.AddFrontPart(Ginger, beak);
    });

    public static readonly ModelPlan HauntedHouse = CutoutModel.CreatePlan("Haunted house", voice: "door_creak", rows:
        [
            new(Layers: 4, Bricks: "aaabbccc"),
            new(Layers: 3, Bricks: "aaabbccc"),
            new(Layers: 3, Bricks: "aaaabbbb"),
            new(Layers: 2, Bricks: "..aaaa.."),
            new(Layers: 2, Bricks: "...aa..."),
        ], static model =>
    {
        DrawGhost(model);
        DrawHouse(model);
        DrawWindows(model);
        DrawDoorAndTiles(model);
    });

    static void DrawGhost(CutoutModel model)
    {
        var ghost = FromSvgPath("M34 26Q42 24 50 28L47 31L52 33C56 50 36 52 36 36Z");
        model.AddBackPart(Snow, ghost);

        var ghostEyes = Dots(radius: 1.1f, (43, 40), (48, 40));
        var ghostMouth = Oval(45.5f, 36, radiusX: 1, radiusY: 1.4f);
        model.AddPrint(Night, ghostEyes, ghostMouth);
    }

    static void DrawHouse(CutoutModel model)
    {
        var walls = Symmetric("M0 0H34L38 42H0Z");
        model.AddBody(Lilac, walls);
        var roof = Symmetric("M0 42H46Q20 52 13 72Q6 78 2 88H0Z");
        model.AddBody(Plum, roof);
    }

    static void DrawWindows(CutoutModel model)
    {
        var upperWindowFrames = WithMirrorImage(Box(14, 26, 32, 40, cornerRadius: 6));
        var doorFrame = Box(-8, -8, 8, 20, cornerRadius: 8);
        var lowerWindowFrames = WithMirrorImage(Box(16, 7, 28, 19, cornerRadius: 2));
        var roundWindowFrame = Disc(0, 66, radius: 5);
        model.AddPrint(Night, upperWindowFrames, doorFrame, lowerWindowFrames, roundWindowFrame);

        var upperWindows = WithMirrorImage(Box(15.5f, 27.5f, 30.5f, 38.5f, cornerRadius: 5));
        var roundWindow = Disc(0, 66, radius: 3.6f);
        var lowerWindows = WithMirrorImage(Row(Box(17.5f, 8.5f, 21.4f, 17.5f), count: 2, offsetX: 5.1f));
        model.AddLight(Honey, upperWindows, roundWindow, lowerWindows);

        var pupils = WithMirrorImage(Disc(22, 32, radius: 3));
        model.AddPrint(Night, pupils);
    }

    static void DrawDoorAndTiles(CutoutModel model)
    {
        var door = Box(-6, -8, 6, 18, cornerRadius: 6);
        model.AddPrint(Ginger, door);
        model.AddBall(Night, 3, 8, radiusX: 1.2f);
        var roofTiles = WithMirrorImage(Row(Stroke(width: .9f, "M4 51q3-4 6 0"), count: 3, offsetX: 7));
        model.AddPrint(Lilac, roofTiles);
    }
}
