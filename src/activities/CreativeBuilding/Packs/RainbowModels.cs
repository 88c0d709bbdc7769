using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class RainbowModels
{
    static readonly Colour[] spectrum = [Scarlet, Ginger, Honey, Green, Azure, Plum];

    public static readonly ModelPlan Heart = CutoutModel.CreatePlan("Heart", voice: "heart", rows:
        [
            new(Layers: 3, Bricks: "..aaaa.."),
            new(Layers: 3, Bricks: "aaaaaaaa"),
            new(Layers: 3, Bricks: "aaaaaaaa"),
            new(Layers: 3, Bricks: "aaaaaaaa"),
        ], static model =>
    {
        var heart = Symmetric("M0 0H3C20 14 41 30 41 50C41 74 10 78 0 61Z");
        model.AddBody(Azure, heart & Band(0, 18));
        model.AddBody(Green, heart & Band(18, 36));
        model.AddBody(Honey, heart & Band(36, 54));
        model.AddBody(Scarlet, heart & Band(54, 80));
        model.AddFace(0, 45.5f, size: 1.15f);
        var highlight = Oval(-26, 63, radiusX: 5, radiusY: 2.2f, angle: 35);
        model.AddPrint(Snow, highlight);
    });

    public static readonly ModelPlan Umbrella = CutoutModel.CreatePlan("Umbrella", voice: "umbrella_open", rows:
        [
            new(Layers: 3, Bricks: "...aaa..."),
            new(Layers: 4, Bricks: "....a...."),
            new(Layers: 4, Bricks: "aaaaaaaaa"),
            new(Layers: 2, Bricks: ".aaaabbb."),
        ], static model =>
    {
        var leftScallops = Row(Oval(-36, 42, radiusX: 8, radiusY: 5), count: 2, offsetX: 18);
        var rightScallops = Row(Oval(18, 42, radiusX: 8, radiusY: 5), count: 2, offsetX: 18);
        var cloth = (Oval(0, 43, radiusX: 45, radiusY: 35) & Band(43, 90)) - leftScallops - rightScallops;
        var handle = Stroke(width: 5.5f, "M0 44V10C0 1-14 1-14 10");
        model.AddBody(Toffee, handle);
        model.AddBody(Scarlet, cloth);

        var innerLeftPanel = Oval(0, 43, radiusX: 28, radiusY: 35.5f) & Box(-50, 43, 0, 90);
        model.AddPrint(Ginger, innerLeftPanel);
        var rightPanels = Box(0, 43, 50, 90);
        model.AddPrint(Azure, rightPanels);
        var innerRightPanel = Oval(0, 43, radiusX: 28, radiusY: 35.5f) & Box(0, 43, 50, 90);
        model.AddPrint(Green, innerRightPanel);
        var middlePanel = Oval(0, 43, radiusX: 14, radiusY: 35.5f) & Band(43, 90);
        model.AddPrint(Honey, middlePanel);
        var tip = Stroke(width: 3, "M0 75V83");
        model.AddBackPart(Toffee, tip);
        model.AddEyes(0, 57, apart: 6.5f, radius: 4.2f);
        model.AddSmile(0, 50, width: 4);
    });

    public static readonly ModelPlan Balloon = CutoutModel.CreatePlan("Hot-air balloon", voice: "balloon_float", rows:
        [
            new(Layers: 3, Bricks: "..aaa.."),
            new(Layers: 3, Bricks: ".aaaaa."),
            new(Layers: 4, Bricks: "aabbbcc"),
            new(Layers: 4, Bricks: "aaaabbb"),
        ], static model =>
    {
        var bag = Symmetric("M0 24H9C16 34 34 42 34 58C34 76 16 84 0 84Z");
        var basket = Box(-11, 0, 11, 12, cornerRadius: 3);
        var ropes = WithMirrorImage(Stroke(width: 1.2f, "M9 11L8 25"));
        model.AddBody(Toffee, basket, ropes);

        var basketRim = Box(-12, 8.5f, 12, 12);
        var basketStripe = Box(-12, 4, 12, 5.2f);
        model.AddPrint(Biscuit, basketRim, basketStripe);

        var rabbit = Disc(0, 14.5f, radius: 4.2f) + WithMirrorImage(Oval(2.4f, 19, radiusX: 1.1f, radiusY: 3));
        model.AddFrontPart(Snow, rabbit);
        var rabbitEyes = WithMirrorImage(Disc(1.7f, 15, radius: .7f));
        model.AddPrint(Night, rabbitEyes);
        model.AddBody(Plum, bag);
        for (int i = 0; i < 5; i++) model.AddPrint(spectrum[i], Band(74 - 10 * i, 84 - 10 * i));
        model.AddFace(0, 51, size: .95f);
    });

    public static readonly ModelPlan Rainbow = CutoutModel.CreatePlan("Rainbow", voice: "rainbow", rows:
        [
            new(Layers: 3, Bricks: "aaaa..bbbb"),
            new(Layers: 3, Bricks: "aaaa..bbbb"),
            new(Layers: 2, Bricks: ".aaaabbbb."),
            new(Layers: 3, Bricks: "..aaabbb.."),
        ], static model =>
    {
        model.AddBody(Scarlet, Arch(0, 18, innerRadius: 14, outerRadius: 48));
        for (int i = 1; i < 6; i++) model.AddPrint(spectrum[i], Arch(0, 18, innerRadius: 13, outerRadius: 48 - 5.7f * i));
        var clouds = WithMirrorImage(Fluff(31, 6, radiusX: 22, radiusY: 13, bumps: 9) & Band(0, 18));
        model.AddBody(Snow, clouds);
        model.AddFace(-31, 9, size: .8f);
        model.AddFace(31, 9, size: .8f);
    });

    public static readonly ModelPlan Unicorn = CutoutModel.CreatePlan("Unicorn", voice: "horse_whinny", rows:
        [
            new(Layers: 1, Bricks: "..aa..bb."),
            new(Layers: 2, Bricks: "..aa..bb."),
            new(Layers: 3, Bricks: ".aaaabbbb"),
            new(Layers: 2, Bricks: ".aaabbccc"),
            new(Layers: 4, Bricks: "aaaa....."),
            new(Layers: 2, Bricks: ".aa......"),
        ], static model =>
    {
        DrawRainbowTail(model);
        DrawUnicornBody(model);
        DrawMarkings(model);
        DrawRainbowMane(model);
        DrawUnicornFace(model);
        DrawHorn(model);
    });

    static void DrawRainbowTail(CutoutModel model)
    {
        for (int i = 0; i < 3; i++)
        {
            string tailPath = FormattableString.Invariant($"M36 42Q{54 + 2 * i} {48 - i} {44 + 4 * i} {20 + 3 * i}");
            model.AddBackPart(spectrum[4 - 2 * i], Stroke(4, tailPath));
        }
    }

    static void DrawUnicornBody(CutoutModel model)
    {
        var ear = FromSvgPath("M-15 68L-10 82L-5 66Z");
        model.AddBackPart(Snow, ear);

        var legs = Row(Box(-22, 6, -8, 30), count: 2, offsetX: 40);
        var body = Box(-27, 18, 39, 46, cornerRadius: 12);
        var neck = FromSvgPath("M-28 36L-24 60H-6L2 42Z");
        var head = Box(-34, 48, -5, 72, cornerRadius: 11);
        var muzzle = Box(-48, 48, -22, 64, cornerRadius: 8);
        model.AddBody(Snow, legs, body, neck, head, muzzle);

        var hooves = Row(Box(-22, 0, -8, 6), count: 2, offsetX: 40);
        model.AddBody(Lilac, hooves);
        var nose = Box(-52, 46, -38, 66);
        model.AddPrint(Petal, nose);
    }

    static void DrawMarkings(CutoutModel model)
    {
        var star = Star(26, 28, radius: 5.5f);
        var nostril = Disc(-43, 58, radius: 1.3f);
        var cheek = Disc(-26, 55, radius: 2.8f);
        model.AddPrint(Rose, star, nostril, cheek);
    }

    static void DrawRainbowMane(CutoutModel model)
    {
        for (int i = 0; i < 6; i++)
        {
            var maneStrand = Oval(-8 + 3.2f * i - .18f * i * i, 70 - 5.4f * i, radiusX: 7, radiusY: 3.6f, angle: -25);
            model.AddFrontPart(spectrum[i], maneStrand);
        }
    }

    static void DrawUnicornFace(CutoutModel model)
    {
        model.AddEye(-24, 63, radius: 4.4f);
        model.AddSmile(-38, 53, width: 4);
    }

    static void DrawHorn(CutoutModel model)
    {
        var horn = FromSvgPath("M-29 72H-19L-27 89Z");
        model.AddBody(Honey, horn);
        var hornStripes = Stroke(width: .8f, "M-30 75l10 2M-30 80l10 2");
        model.AddPrint(Ginger, hornStripes);
    }
}
