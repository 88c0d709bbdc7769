using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class WinterModels
{
    public static readonly ModelPlan Cocoa = CutoutModel.CreatePlan("Cup of cocoa", voice: "drink", rows:
        [
            new(Layers: 4, Bricks: "aaaaaa"),
            new(Layers: 4, Bricks: "aaaaaa"),
            new(Layers: 4, Bricks: "aaaaaa"),
        ], static model =>
    {
        var handle = Stroke(width: 7, "M26 40C52 46 50 12 24 14");
        model.AddBackPart(Scarlet, handle);
        var straw = Stroke(width: 3.5f, "M10 56L18 76h9");
        model.AddBackPart(Rose, straw);
        var cup = Box(-29, 0, 29, 70, cornerRadius: 13) & Band(0, 48);
        model.AddBody(Scarlet, cup);
        var cocoa = Box(-27, 48, 27, 53, cornerRadius: 2);
        model.AddBody(Toffee, cocoa);
        var cream = Fluff(0, 54, radiusX: 24, radiusY: 16, bumps: 9) & Band(53, 80);
        model.AddBody(Snow, cream);
        var snowflakes = Row(Star(-17, 13, radius: 5.5f, points: 6, innerRadiusRatio: .45f), count: 3, offsetX: 17);
        model.AddPrint(Snow, snowflakes);
        var chocolateChips = Dots(radius: 1.2f, (-10, 60), (0, 64), (9, 59));
        model.AddPrint(Toffee, chocolateChips);
        model.AddFace(0, 36, size: 1.25f);
    });

    public static readonly ModelPlan Penguin = CutoutModel.CreatePlan("Penguin", voice: "penguin", rows:
        [
            new(Layers: 3, Bricks: "aaabbb"),
            new(Layers: 4, Bricks: "aaaaaa"),
            new(Layers: 4, Bricks: "aaaaaa"),
            new(Layers: 3, Bricks: ".aaaa."),
        ], static model =>
    {
        var wings = WithMirrorImage(Oval(32, 28, radiusX: 6, radiusY: 16, angle: 32));
        model.AddBackPart(Coal, wings);
        var body = Symmetric("M0 1H16C36 8 30 44 24 56Q22 64 17 67H0Z");
        model.AddBody(Coal, body);

        var belly = Oval(0, 20, radiusX: 20, radiusY: 19);
        var face = Oval(-8, 53, radiusX: 10.5f, radiusY: 10) + Oval(8, 53, radiusX: 10.5f, radiusY: 10);
        model.AddPrint(Snow, belly, face);

        var feet = WithMirrorImage(Oval(13, 3.5f, radiusX: 9, radiusY: 3));
        model.AddFrontPart(Ginger, feet);

        var scarf = Band(34, 41);
        var scarfEnd = Box(9, 22, 17, 36);
        model.AddPrint(Scarlet, scarf, scarfEnd);
        model.AddCheeks(0, 48, 14, radius: 2.6f);
        model.AddEyes(0, 56, apart: 8, radius: 4);
        model.AddBall(Ginger, 0, 49.5f, radiusX: 5, radiusY: 3.2f);

        var hat = Symmetric("M0 66H19Q18 80 0 80Z");
        model.AddBody(Azure, hat);
        var hatTrim = Band(66, 70.5f);
        model.AddPrint(Snow, hatTrim);
        model.AddBall(Scarlet, 0, 81, radiusX: 4.5f);
    });

    public static readonly ModelPlan Snowman = CutoutModel.CreatePlan("Snowman", voice: "hohoho", rows:
        [
            new(Layers: 4, Bricks: "aaabbb"),
            new(Layers: 4, Bricks: "aaabbb"),
            new(Layers: 4, Bricks: ".aaaa."),
            new(Layers: 2, Bricks: ".aaaa."),
        ], static model =>
    {
        var arms = WithMirrorImage(Stroke(width: 2, "M20 36L42 46M35 43L38 52M35 43L44 39"));
        model.AddBackPart(Toffee, arms);

        var lowerBall = Oval(0, 14, radiusX: 29, radiusY: 18) & Band(0, 40);
        var middleBall = Oval(0, 37, radiusX: 23, radiusY: 14);
        var head = Oval(0, 60, radiusX: 18, radiusY: 14);
        model.AddBody(Snow, lowerBall, middleBall, head);

        var scarf = Band(42, 48);
        var scarfEnd = Box(-17, 30, -9, 44);
        model.AddPrint(Green, scarf, scarfEnd);
        model.AddBalls(Coal, radius: 2.4f, (4, 36), (4, 29), (4, 17));
        model.AddCheeks(0, 57, 12, radius: 2.4f);
        model.AddEyes(0, 64, apart: 7, radius: 3.6f);

        var mouth = Dots(radius: .9f, (-7, 55), (-3.6f, 52.6f), (0, 52), (3.6f, 52.6f), (7, 55));
        model.AddPrint(Coal, mouth);
        var nose = FromSvgPath("M-1 61L14 58.5L-1 57Z");
        model.AddFrontPart(Carrot, nose);

        var hatBrim = Box(-20, 72, 20, 76, cornerRadius: 1);
        var hat = Box(-12, 73, 12, 87, cornerRadius: 2);
        model.AddBody(Coal, hatBrim, hat);

        var hatBand = Box(-13, 76.5f, 13, 79.5f);
        model.AddPrint(Scarlet, hatBand);
    });

    public static readonly ModelPlan Fir = CutoutModel.CreatePlan("Snowy fir", voice: "jingles", rows:
        [
            new(Layers: 2, Bricks: "...aa..."),
            new(Layers: 3, Bricks: "aaaabbbb"),
            new(Layers: 3, Bricks: ".aabbcc."),
            new(Layers: 3, Bricks: "..aaaa.."),
            new(Layers: 3, Bricks: "...aa..."),
        ], static model =>
    {
        var tree = Symmetric("M0 12H41L23 30H32L15 48H23L5 67H0Z");
        var trunk = Box(-8, 0, 8, 13);
        model.AddBody(Toffee, trunk);
        model.AddBody(Leaf, tree);

        var lowerSnow = Band(12, 20) - Drips(16.5f, apart: 12, depth: 1.6f);
        var upperSnow = Band(30, 38) - Drips(34.5f, apart: 12, depth: 1.6f);
        model.AddPrint(Snow, lowerSnow, upperSnow);
        model.AddBalls(Scarlet, radius: 3, (-18, 23), (9, 41), (22, 22));
        model.AddBalls(Honey, radius: 3, (0, 24), (-11, 41));
        model.AddFace(0, 55, size: .75f);

        var star = Star(0, 75, radius: 12.5f) - Band(0, 66);
        model.AddBody(Honey, star);
    });

    public static readonly ModelPlan Cabin = CutoutModel.CreatePlan("Snowy house", voice: "doorbell", rows:
        [
            new(Layers: 3, Bricks: "aaabbccc"),
            new(Layers: 3, Bricks: "aaabbccc"),
            new(Layers: 3, Bricks: "aaaabbbb"),
            new(Layers: 3, Bricks: "..aaaa.."),
            new(Layers: 2, Bricks: "...aa..."),
        ], static model =>
    {
        DrawWalls(model);
        DrawCabinWindows(model);
        DrawCabinDoor(model);
        DrawSmokingChimney(model);
    });

    static void DrawWalls(CutoutModel model)
    {
        var walls = Box(-38, 0, 38, 36);
        var gable = Symmetric("M0 36H40L10 72H0Z");
        model.AddBody(Scarlet, walls, gable);

        var boards = Row(Box(-44, 8, 44, 9), count: 5, offsetX: 0, offsetY: 9);
        model.AddPrint(Poppy, boards);
        var roofSnow = Stroke(width: 8, "M-44 38L-8 69H8L44 38") & Band(36, 72);
        model.AddBody(Snow, roofSnow);
    }

    static void DrawCabinWindows(CutoutModel model)
    {
        var windowFrames = WithMirrorImage(Box(15, 11, 34, 31, cornerRadius: 2));
        var doorFrame = Box(-9, -5, 9, 30, cornerRadius: 7);
        var roundWindowFrame = Disc(0, 53, radius: 9);
        model.AddPrint(Snow, windowFrames, doorFrame, roundWindowFrame);

        var lowerPanes = WithMirrorImage(Row(Box(17, 13, 23.7f, 20.3f), count: 2, offsetX: 8.3f));
        var upperPanes = WithMirrorImage(Row(Box(17, 21.7f, 23.7f, 29), count: 2, offsetX: 8.3f));
        var roundWindow = Disc(0, 53, radius: 6.5f);
        model.AddLight(Honey, lowerPanes, upperPanes, roundWindow);
    }

    static void DrawCabinDoor(CutoutModel model)
    {
        var door = Box(-7, -5, 7, 28, cornerRadius: 6);
        model.AddPrint(Leaf, door);
        model.AddBall(Honey, 3.6f, 12, radiusX: 1.5f);
    }

    static void DrawSmokingChimney(CutoutModel model)
    {
        var chimney = Box(-7, 72, 7, 80);
        model.AddBody(Toffee, chimney);
        var chimneySnow = Box(-9, 79, 9, 83, cornerRadius: 2);
        model.AddBody(Snow, chimneySnow);
        var smoke = Disc(4, 85, radius: 4) + Disc(11, 87, radius: 5);
        model.AddBackPart(Frost, smoke);
    }
}
