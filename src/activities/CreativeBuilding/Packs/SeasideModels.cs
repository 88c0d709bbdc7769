using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class SeasideModels
{
    public static readonly ModelPlan Goldfish = CutoutModel.CreatePlan("Fish", voice: "fish_bubbles", rows:
        [
            new(Layers: 9, Bricks: "aaaabbbccc"),
        ], static model =>
    {
        var backFin = FromSvgPath("M-12 48Q0 70 18 44Z");
        model.AddBackPart(Scarlet, backFin);
        var tailFin = FromSvgPath("M26 27L48 48Q42 27 48 6Z");
        model.AddBody(Scarlet, tailFin);
        var body = FromSvgPath("M-49 27C-36-8 12-10 34 27C12 62-36 62-49 27Z");
        model.AddBody(Ginger, body);

        var frontStripe = Stroke(width: 5, "M-18 54Q-10 27-18 0");
        var backStripe = Stroke(width: 5, "M8 52Q15 27 8 2");
        model.AddPrint(Snow, frontStripe, backStripe);

        var sideFin = FromSvgPath("M-6 24L8 30Q10 20 4 14Z");
        model.AddFrontPart(Scarlet, sideFin);
        model.AddEye(-31, 33, radius: 6);
        var cheek = Disc(-26, 22, radius: 3);
        model.AddPrint(Blossom, cheek);
        model.AddLine(Night, width: 1.2f, "M-45 23q6-6 12-2");
    });

    public static readonly ModelPlan Crab = CutoutModel.CreatePlan("Crab", voice: "crab", rows:
        [
            new(Layers: 3, Bricks: "aaaabbbb"),
            new(Layers: 4, Bricks: "aaaaaaaa"),
            new(Layers: 3, Bricks: ".aa..bb."),
        ], static model =>
    {
        var outerLegs = WithMirrorImage(Stroke(width: 3.4f, "M26 16Q42 18 45 2"));
        var innerLegs = WithMirrorImage(Stroke(width: 3.4f, "M22 9Q33 10 35 2"));
        model.AddBackPart(Poppy, outerLegs, innerLegs);

        var claws = WithMirrorImage(Stroke(width: 5, "M28 28Q42 30 42 44")
            + (Oval(42, 53, radiusX: 10, radiusY: 12) - FromSvgPath("M42 52L36 68H48Z")));
        model.AddBackPart(Scarlet, claws);

        var shell = Oval(0, 22, radiusX: 35, radiusY: 21);
        var eyeStalks = WithMirrorImage(Box(12, 34, 18, 52));
        var eyeSockets = WithMirrorImage(Disc(15, 53, radius: 8));
        model.AddBody(Scarlet, shell, eyeStalks, eyeSockets);
        model.AddEyes(0, 53, apart: 15, radius: 6.4f);
        model.AddCheeks(0, 28, 20, radius: 4);

        var mouth = Symmetric("M0 31H10Q9 22 0 22Z");
        model.AddPrint(Berry, mouth);
    });

    public static readonly ModelPlan Sailboat = CutoutModel.CreatePlan("Sailing boat", voice: "boat_bell", rows:
        [
            new(Layers: 3, Bricks: "aaabbbccc"),
            new(Layers: 5, Bricks: "aaaabbbbb"),
            new(Layers: 5, Bricks: "..aabbb.."),
        ], static model =>
    {
        var flag = FromSvgPath("M-1 76V88L16 82Z");
        model.AddBackPart(Scarlet, flag);
        var hull = FromSvgPath("M-32 0H32Q42 6 46 18H-46Q-42 6-32 0Z");
        model.AddBody(Azure, hull);

        var mast = Box(-3, 18, 1, 80);
        var mastFoot = Box(-16, 18, 10, 23);
        model.AddBody(Toffee, mast, mastFoot);

        var mainsail = FromSvgPath("M3 24H42Q32 56 3 76Z");
        model.AddBody(Snow, mainsail);
        var foresail = FromSvgPath("M-7 23H-40L-7 70Z");
        model.AddBody(Honey, foresail);

        var lowerStripe = Box(3, 30, 50, 37);
        var upperStripe = Box(3, 52, 50, 59);
        model.AddPrint(Scarlet, lowerStripe, upperStripe);

        var rail = Band(13.5f, 18);
        var portholes = Row(Disc(-24, 7.5f, radius: 3.2f), count: 3, offsetX: 24);
        model.AddPrint(Snow, rail, portholes);
        model.AddEyes(-17, 36, apart: 4, radius: 3);
        model.AddSmile(-17, 31, width: 3);
    });

    public static readonly ModelPlan Whale = CutoutModel.CreatePlan("Whale", voice: "whale", rows:
        [
            new(Layers: 3, Bricks: "aaabbbcccc"),
            new(Layers: 4, Bricks: "aaaabbb.cc"),
            new(Layers: 3, Bricks: ".aaa...bbb"),
        ], static model =>
    {
        var body = FromSvgPath("M-34 0H10C32 0 45 16 44 44H35C34 28 26 26 19 30C12 46-46 52-49 22Q-50 4-34 0Z") & Band(0, 42);
        model.AddBody(Azure, body);
        var tail = FromSvgPath("M35 42Q22 44 21 57Q34 58 39 50Q44 58 56 57Q54 44 44 42Z");
        model.AddBody(Azure, tail);
        var waterSpout = FromSvgPath("M-28 42V52Q-32 58-42 54Q-40 68-25 60Q-10 68-8 54Q-18 58-22 52V42Z");
        model.AddBody(Frost, waterSpout);
        var belly = FromSvgPath("M-52 16Q-20 6 30 6V-2H-52Z");
        model.AddPrint(Frost, belly);
        var fin = Oval(-2, 13, radiusX: 10, radiusY: 4.6f, angle: -35);
        model.AddFrontPart(Ocean, fin);
        model.AddEye(-27, 28, radius: 5.4f);
        var cheek = Disc(-17, 22, radius: 2.8f);
        model.AddPrint(Blossom, cheek);
        model.AddLine(Night, width: 1.2f, "M-48 22q8-6 16-2");
    });

    public static readonly ModelPlan Lighthouse = CutoutModel.CreatePlan("Lighthouse", voice: "ship_horn", rows:
        [
            new(Layers: 2, Bricks: "aaabbbccc"),
            new(Layers: 3, Bricks: "..aaaaabb"),
            new(Layers: 2, Bricks: "..aaaaa.."),
            new(Layers: 2, Bricks: "..aaaaa.."),
            new(Layers: 1, Bricks: "..aaaaa.."),
            new(Layers: 2, Bricks: "...aaa..."),
            new(Layers: 2, Bricks: "...aaa..."),
        ], static model =>
    {
        DrawLightBeams(model);
        DrawRocks(model);
        DrawTower(model);
        DrawTowerFace(model);
        DrawGull(model);
        DrawStarfish(model);
    });

    static void DrawLightBeams(CutoutModel model)
    {
        var lightBeams = WithMirrorImage(FromSvgPath("M8 66L40 76V58Z"));
        model.AddBackPart(Cream, lightBeams);
    }

    static void DrawRocks(CutoutModel model)
    {
        var rocks = Fluff(0, 2, radiusX: 46, radiusY: 14, bumps: 13) & Band(0, 12);
        var foundation = Box(-22, 4, 40, 12);
        model.AddBody(Grey, rocks, foundation);
    }

    static void DrawTower(CutoutModel model)
    {
        var tower = Symmetric("M0 12H20L13 54H0Z");
        var roof = Symmetric("M0 72H17L3 83H0Z");
        var roofKnob = Disc(0, 85, radius: 2.4f);
        model.AddBody(Scarlet, tower, roof, roofKnob);

        var whiteStripe = tower & Band(30, 42);
        model.AddBody(Snow, whiteStripe);

        var gallery = Box(-19, 54, 19, 60, cornerRadius: 1);
        var lantern = Box(-11, 60, 11, 72);
        model.AddBody(Night, gallery, lantern);

        var lamp = Box(-9, 61, 9, 71);
        model.AddLight(Honey, lamp);
    }

    static void DrawTowerFace(CutoutModel model)
    {
        var door = Box(-5, 8, 5, 25, cornerRadius: 5) & Band(12, 30);
        var lowerWindow = Disc(0, 36, radius: 3.2f);
        var upperWindow = Disc(0, 48, radius: 2.6f);
        model.AddPrint(Night, door, lowerWindow, upperWindow);
        model.AddEyes(0, 67, apart: 4, radius: 2.4f);
        model.AddSmile(0, 63.8f, width: 2);
    }

    static void DrawGull(CutoutModel model)
    {
        var gullBeak = FromSvgPath("M44 25L51 24L44 22.5Z");
        model.AddBackPart(Ginger, gullBeak);

        var gullBody = FromSvgPath("M26 21L33 13H41Q46 18 43 22Z");
        var gullHead = Disc(41, 24, radius: 4.2f);
        model.AddBody(Snow, gullBody, gullHead);

        var gullWing = Oval(35, 17.5f, radiusX: 5, radiusY: 2, angle: -20);
        model.AddPrint(Grey, gullWing);
        var gullEye = Disc(42, 25, radius: .9f);
        model.AddPrint(Night, gullEye);
    }

    static void DrawStarfish(CutoutModel model)
    {
        var starfish = Star(-29, 6, radius: 4);
        model.AddPrint(Rose, starfish);
    }
}
