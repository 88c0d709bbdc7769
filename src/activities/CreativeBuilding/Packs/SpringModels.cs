using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class SpringModels
{
    public static readonly ModelPlan Chick = CutoutModel.CreatePlan("Chick", voice: "chick_chirp", rows:
        [
            new(Layers: 4, Bricks: "aaaaaa"),
            new(Layers: 3, Bricks: "aaaaaa"),
            new(Layers: 5, Bricks: "aaaaaa"),
        ], static model =>
    {
        var wings = WithMirrorImage(Oval(31, 41, radiusX: 11, radiusY: 5, angle: 35));
        var crest = Oval(0, 74, radiusX: 2.4f, radiusY: 7) + WithMirrorImage(Oval(5, 73, radiusX: 2, radiusY: 6, angle: -30));
        model.AddBackPart(Honey, wings, crest);

        var head = Oval(0, 48, radiusX: 25, radiusY: 23);
        var body = Oval(0, 32, radiusX: 27, radiusY: 16);
        model.AddBody(Honey, head, body);

        var eggshell = Symmetric("M0 0C20 0 31 14 30 38L22 29L15 38L7 29L0 38Z");
        model.AddBody(Snow, eggshell);
        var blueDots = Dots(radius: 2.6f, (-14, 12), (12, 17), (2, 7));
        model.AddPrint(Palette.Sky, blueDots);
        var pinkDots = Dots(radius: 2.2f, (-3, 17), (17, 9), (-21, 19));
        model.AddPrint(Blossom, pinkDots);
        model.AddCheeks(0, 49, 16, radius: 3.4f);
        model.AddEyes(0, 57, apart: 10, radius: 5);
        var beak = Symmetric("M0 45L5 50L0 53Z");
        model.AddFrontPart(Carrot, beak);
    });

    public static readonly ModelPlan Flower = CutoutModel.CreatePlan("Flower", voice: "flower_grow", rows:
        [
            new(Layers: 2, Bricks: ".aaaa."),
            new(Layers: 2, Bricks: ".aabb."),
            new(Layers: 3, Bricks: "..aa.."),
            new(Layers: 7, Bricks: "aaaaaa"),
        ], static model =>
    {
        var leaves = WithMirrorImage(FromSvgPath("M2 28Q8 44 27 41Q22 26 2 28Z"));
        model.AddBackPart(Green, leaves);
        var pot = Symmetric("M0 0H13L17 17H20V24H0Z");
        model.AddBody(Carrot, pot);
        var potDots = Row(Disc(-8, 6, radius: 2), count: 3, offsetX: 8);
        model.AddPrint(Snow, potDots);
        var stalk = Box(-3.5f, 24, 3.5f, 46);
        model.AddBody(Green, stalk);
        var petals = Enumerable.Range(0, 7).Select(static i => Disc(0, 78, radius: 9).Rotated(i * 360 / 7f, 0, 63.5f)).ToArray();
        model.AddBody(Rose, petals);
        var centre = Oval(0, 63.5f, radiusX: 13, radiusY: 12);
        model.AddBody(Honey, centre);
        model.AddFace(0, 64, size: .8f);
    });

    public static readonly ModelPlan Ladybird = CutoutModel.CreatePlan("Ladybird", voice: "ladybug", rows:
        [
            new(Layers: 6, Bricks: "aaaabbbccc"),
            new(Layers: 3, Bricks: "...aaabbb."),
        ], static model =>
    {
        var legs = Row(Stroke(width: 3, "M-10 10L-13 2h-4"), count: 3, offsetX: 21);
        var leftFeeler = Stroke(width: 1.6f, "M-40 30Q-48 40-46 46") + Disc(-46, 47, radius: 3);
        var rightFeeler = Stroke(width: 1.6f, "M-32 32Q-34 42-30 48") + Disc(-30, 49, radius: 3);
        model.AddBackPart(Coal, legs, leftFeeler, rightFeeler);

        var wingCase = Oval(10, 8, radiusX: 39, radiusY: 46) & Band(7, 60);
        model.AddBody(Scarlet, wingCase);

        var largeSpots = Dots(radius: 5.5f, (0, 26), (12, 15), (30, 26), (41, 14));
        var smallSpots = Dots(radius: 4.4f, (1, 44), (19, 44));
        model.AddPrint(Coal, largeSpots, smallSpots);

        var head = Disc(-32, 18, radius: 16.5f);
        model.AddBody(Coal, head);
        model.AddCheeks(-33, 13, 10, radius: 2.4f);
        model.AddEyes(-33, 21, apart: 6.5f, radius: 4.6f);
        model.AddSmile(-33, 12, width: 4.5f, Snow);
    });

    public static readonly ModelPlan Bunny = CutoutModel.CreatePlan("Bunny", voice: "rabbit", rows:
        [
            new(Layers: 3, Bricks: "aaabbb"),
            new(Layers: 2, Bricks: "aaabbb"),
            new(Layers: 5, Bricks: "aaaaaa"),
            new(Layers: 4, Bricks: ".aabb."),
        ], static model =>
    {
        var fur = new Colour(0xD8B898);
        var tail = Fluff(29, 10, radiusX: 8, radiusY: 8, bumps: 6);
        model.AddBackPart(Snow, tail);

        var body = Oval(0, 13, radiusX: 25, radiusY: 21) & Band(0, 40);
        var head = Oval(0, 45, radiusX: 25, radiusY: 16);
        var ears = WithMirrorImage(Oval(11, 71, radiusX: 7, radiusY: 17, angle: -8));
        model.AddBody(fur, body, head, ears);

        var innerEars = WithMirrorImage(Oval(11.5f, 73, radiusX: 3.4f, radiusY: 11, angle: -8));
        model.AddPrint(Blossom, innerEars);

        var belly = Oval(0, 14, radiusX: 13, radiusY: 13);
        var muzzle = Oval(0, 39, radiusX: 9, radiusY: 6);
        model.AddPrint(Snow, belly, muzzle);

        var feet = WithMirrorImage(Oval(16, 4.5f, radiusX: 9, radiusY: 4));
        model.AddFrontPart(Snow, feet);
        var carrot = FromSvgPath("M-20 24L2 10L-15 29Z");
        model.AddFrontPart(Carrot, carrot);
        var carrotGreens = Fluff(-21, 29, radiusX: 5, radiusY: 4, bumps: 4);
        model.AddFrontPart(Green, carrotGreens);
        model.AddCheeks(0, 41, 16);
        model.AddEyes(0, 49, apart: 10, radius: 4.4f);
        model.AddSnout(0, 42.5f, Rose, size: .9f);
    });

    public static readonly ModelPlan Butterfly = CutoutModel.CreatePlan("Butterfly", voice: "butterfly_flutter", rows:
        [
            new(Layers: 5, Bricks: "aaaabbcccc"),
            new(Layers: 2, Bricks: "aaaabbcccc"),
            new(Layers: 3, Bricks: "aaaabbcccc"),
            new(Layers: 3, Bricks: "aaaabbcccc"),
        ], static model =>
    {
        var feelers = WithMirrorImage(Stroke(width: 1.4f, "M3 68Q5 78 11 81") + Disc(12, 82, radius: 2.6f));
        model.AddBackPart(Plum, feelers);
        var lowerWings = WithMirrorImage(FromSvgPath("M8 34C30 38 46 28 42 12C38-4 12-4 8 18Z") & Band(0, 60));
        model.AddBody(Azure, lowerWings);
        var upperWings = WithMirrorImage(FromSvgPath("M8 32C34 26 50 40 49 60C48 82 18 78 8 52Z"));
        model.AddBody(Rose, upperWings);

        var lowerSpots = WithMirrorImage(Disc(27, 15, radius: 7));
        var upperSpots = WithMirrorImage(Oval(32, 55, radiusX: 9, radiusY: 11, angle: -20));
        var smallSpots = WithMirrorImage(Disc(20, 39, radius: 3.5f));
        model.AddPrint(Honey, lowerSpots, upperSpots, smallSpots);

        var lowerSpotCentres = WithMirrorImage(Disc(27, 15, radius: 3));
        var upperSpotCentres = WithMirrorImage(Disc(32, 55, radius: 4.5f));
        model.AddPrint(Snow, lowerSpotCentres, upperSpotCentres);

        var body = Box(-8, 0, 8, 64, cornerRadius: 8);
        var head = Oval(0, 66, radiusX: 9, radiusY: 7.5f);
        model.AddBody(Plum, body, head);

        var bodyStripes = Row(Box(-7.5f, 10, 7.5f, 13), count: 4, offsetX: 0, offsetY: 12);
        model.AddPrint(Lilac, bodyStripes);
        model.AddEyes(0, 68, apart: 4, radius: 3);
        model.AddSmile(0, 63.5f, width: 2.4f, Snow);
    });
}
