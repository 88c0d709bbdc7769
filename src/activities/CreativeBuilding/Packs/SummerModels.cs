using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class SummerModels
{
    public static readonly ModelPlan IceCream = CutoutModel.CreatePlan("Ice cream", voice: "yum", rows:
        [
            new(Layers: 5, Bricks: "aaaa"),
            new(Layers: 3, Bricks: "aaaa", Fit.AnyOrder),
            new(Layers: 3, Bricks: "aaaa", Fit.AnyOrder),
            new(Layers: 3, Bricks: "aaaa"),
        ], static model =>
    {
        var cone = Symmetric("M0 0H4L18 30H0Z");
        model.AddBody(Biscuit, cone);
        var wafflePattern = Stroke(width: 1, "M-14 26L2 4M-6 30L7 12M4 30L11 20M14 26L-2 4M6 30L-7 12M-4 30L-11 20");
        model.AddPrint(Toffee, wafflePattern);
        var mintScoop = Box(-21, 30, 21, 48, cornerRadius: 8);
        model.AddBody(Mint, mintScoop);
        var chocolateScoop = Box(-21, 48, 21, 66, cornerRadius: 8);
        model.AddBody(Toffee, chocolateScoop);
        var strawberryScoop = Symmetric("M0 66H19C22 76 12 83 0 83Z");
        model.AddBody(Blossom, strawberryScoop);
        var chocolateChips = Dots(radius: 1.3f, (-12, 37), (-4, 42), (4, 36), (12, 41));
        model.AddPrint(Cocoa, chocolateChips);
        var nuts = Dots(radius: 1.3f, (-12, 58), (-4, 54), (5, 60), (12, 55));
        model.AddPrint(Cream, nuts);
        model.AddFace(0, 75, size: .85f);
        var cherry = Disc(6, 85, radius: 4.5f);
        model.AddBackPart(Scarlet, cherry);
    });

    public static readonly ModelPlan Lolly = CutoutModel.CreatePlan("Ice lolly", voice: "yum", rows:
        [
            new(Layers: 2, Bricks: "aa"),
            new(Layers: 3, Bricks: "aa"),
            new(Layers: 4, Bricks: "aa"),
        ], static model =>
    {
        var stand = Box(-9, 0, 9, 5, cornerRadius: 2);
        var stick = Box(-3, 3, 3, 14);
        model.AddBody(Biscuit, stand, stick);

        var lowerHalf = Box(-10, 12, 10, 30, cornerRadius: 2);
        model.AddBody(Scarlet, lowerHalf);
        var upperHalf = Box(-10, 30, 10, 54) - Box(-20, 44, 20, 60) + Oval(0, 44, radiusX: 10, radiusY: 10);
        model.AddBody(Honey, upperHalf);
        model.AddFace(0, 42, size: .6f);
    });

    public static readonly ModelPlan Watermelon = CutoutModel.CreatePlan("Watermelon", voice: "munch", rows:
        [
            new(Layers: 4, Bricks: ".aaaabbbb."),
            new(Layers: 4, Bricks: "aaabbbbccc"),
        ], static model =>
    {
        var below = Band(0, 48);
        var rind = Disc(0, 47, radius: 48) & below;
        model.AddBody(Green, rind);

        var paleRind = Disc(0, 47, radius: 42) & below;
        model.AddPrint(Cream, paleRind);
        var flesh = Disc(0, 47, radius: 38.5f) & below;
        model.AddPrint(Scarlet, flesh);
        FlatShape[] seeds =
        [
            WithMirrorImage(Oval(26, 39, radiusX: 1.5f, radiusY: 2.8f, angle: 50)),
            WithMirrorImage(Oval(25, 30, radiusX: 1.5f, radiusY: 2.8f, angle: 45)),
            WithMirrorImage(Oval(16, 19, radiusX: 1.5f, radiusY: 2.8f, angle: 25)),
            WithMirrorImage(Oval(6, 16, radiusX: 1.5f, radiusY: 2.8f)),
        ];
        model.AddPrint(Night, seeds);
        model.AddFace(0, 36, size: 1.1f);
    });

    public static readonly ModelPlan Sun = CutoutModel.CreatePlan("Sun", voice: "sun_sparkle", rows:
        [
            new(Layers: 4, Bricks: ".aaabbb."),
            new(Layers: 5, Bricks: "aaaabbbb"),
            new(Layers: 4, Bricks: ".aaabbb."),
        ], DrawSun);

    public static readonly ModelPlan Palm = CutoutModel.CreatePlan("Palm tree", voice: "palm_rustle", rows:
        [
            new(Layers: 2, Bricks: "aaabbbccc"),
            new(Layers: 2, Bricks: "...aaa..."),
            new(Layers: 2, Bricks: "...aaa..."),
            new(Layers: 3, Bricks: "...aaa..."),
            new(Layers: 4, Bricks: ".aaaabbb."),
        ], DrawPalm);

    public static readonly ModelPlan SandCastle = CutoutModel.CreatePlan("Sand castle", voice: "castle_trumpet", rows:
        [
            new(Layers: 4, Bricks: "aaabbbbccc"),
            new(Layers: 3, Bricks: "aa.bbbb.cc"),
            new(Layers: 2, Bricks: "aa.bbbb.cc"),
            new(Layers: 3, Bricks: "...aaaa..."),
            new(Layers: 2, Bricks: "....aa...."),
        ], static model =>
    {
        var sand = new Colour(0xF2C878);
        var outerWall = Box(-49, 0, 49, 24, cornerRadius: 2);
        var towers = WithMirrorImage(Box(30, 20, 50, 48));
        var towerBattlements = WithMirrorImage(Box(29, 42, 51, 54) - Box(36.5f, 48.5f, 43.5f, 56));
        var keep = Box(-19, 20, 19, 66);
        var keepBattlements = Box(-21, 62, 21, 72) - WithMirrorImage(Box(8, 67.5f, 14, 75));
        model.AddBody(sand, outerWall, towers, towerBattlements, keep, keepBattlements);

        var flagpoleBase = Box(-6, 72, 6, 75);
        var flagpole = Box(-1, 72, 1, 87);
        model.AddBody(Snow, flagpoleBase, flagpole);

        var flag = FromSvgPath("M0 87L18 82L0 77Z");
        model.AddBackPart(Scarlet, flag);

        var gate = Box(-9, -9, 9, 19, cornerRadius: 9);
        var towerWindows = WithMirrorImage(Box(36, 28, 44, 39, cornerRadius: 4));
        var keepWindow = Box(-5, 44.5f, 5, 52, cornerRadius: 3);
        model.AddPrint(Cocoa, gate, towerWindows, keepWindow);

        var starfish = Star(-34, 12, radius: 7);
        model.AddPrint(Rose, starfish);

        var shell = Fluff(34, 12, radiusX: 6.5f, radiusY: 6, bumps: 7);
        var pebbles = Row(Disc(-10, 59, radius: 2), count: 3, offsetX: 10);
        model.AddPrint(Azure, shell, pebbles);
        model.AddFace(0, 34, size: .95f);
    });

    static void DrawSun(CutoutModel model)
    {
        var rays = Wreath(FromSvgPath("M-7 69L0 84L7 69Z").Rotated(15, 0, 40), count: 12, centreX: 0, centreY: 40) - Band(-20, 1);
        model.AddBackPart(Ginger, rays);
        var cloud = Fluff(0, 6, radiusX: 32, radiusY: 12, bumps: 9) & Band(0, 30);
        model.AddBody(Snow, cloud);
        var disc = Disc(0, 40, radius: 31);
        model.AddBody(Honey, disc);
        model.AddCheeks(0, 32, 21, radius: 4.5f);
        model.AddEyes(0, 44, apart: 12, radius: 6.2f);
        var mouth = Symmetric("M0 33H9Q9 26 0 25.6Z");
        model.AddPrint(Berry, mouth);
    }

    static void DrawPalm(CutoutModel model)
    {
        var island = Oval(0, 0, radiusX: 45, radiusY: 13) & Band(0, 12);
        model.AddBody(Straw, island);
        DrawPalmTrunk(model);
        DrawPalmLeaves(model);
        model.AddBalls(Cocoa, radius: 4.8f, (-1, 56), (9, 55.5f));
        var starfish = Star(-27, 5.5f, radius: 4.5f);
        model.AddPrint(Rose, starfish);
        var shell = Fluff(26, 5, radiusX: 4.5f, radiusY: 3.5f, bumps: 5);
        model.AddPrint(Snow, shell);
    }

    static void DrawPalmTrunk(CutoutModel model)
    {
        var trunk = FromSvgPath("M-10 12H10Q5 36 11 56H-3Q-8 36-10 12Z");
        model.AddBody(Toffee, trunk);
        var barkRings = Row(Stroke(width: 1, "M-10 19q10-4 22 0"), count: 4, offsetX: 0, offsetY: 9);
        model.AddPrint(Cocoa, barkRings);
    }

    static void DrawPalmLeaves(CutoutModel model)
    {
        var leftLeaf = FromSvgPath("M4 54C-8 76-38 74-42 48Q-32 60-24 58L-22 62L-17 57L-12 60Q-6 54-4 54Z") - Band(0, 54);
        var rightLeaf = FromSvgPath("M0 54C14 76 42 74 46 52L34 60L30 57L26 61L20 57L16 59L10 54Z");
        var upperLeftLeaf = FromSvgPath("M2 58Q-2 82-26 82Q-16 74-10 62Z");
        var upperRightLeaf = FromSvgPath("M4 58Q10 84 32 82Q22 74 16 62Z");
        var crown = Oval(4, 69, radiusX: 5, radiusY: 15);
        model.AddBody(Green, leftLeaf, rightLeaf, upperLeftLeaf, upperRightLeaf, crown);

        FlatShape[] frontLeaves =
        [
            FromSvgPath("M-4 62Q-34 64-34 38Q-22 54-6 55Z"),
            FromSvgPath("M12 62Q42 62 40 38Q30 54 14 55Z"),
        ];
        model.AddFrontPart(Leaf, frontLeaves);
    }
}
