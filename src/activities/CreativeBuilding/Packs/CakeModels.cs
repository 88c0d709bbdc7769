using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class CakeModels
{
    public static readonly ModelPlan Cupcake = CutoutModel.CreatePlan("Cupcake", voice: "yum", rows:
        [
            new(Layers: 5, Bricks: "aaaaaa"),
            new(Layers: 4, Bricks: "aaaaaa"),
            new(Layers: 3, Bricks: ".aaaa."),
        ], static model =>
    {
        var wrapper = Symmetric("M0 0H20L28 30H0Z");
        model.AddBody(Palette.Sky, wrapper);
        var wrapperFolds = WithMirrorImage(Stroke(width: 2, "M16 2L22 29"));
        model.AddPrint(Azure, wrapperFolds);

        var lowerIcing = Box(-33, 30, 33, 44, cornerRadius: 7);
        var upperIcing = Box(-26, 40, 26, 54, cornerRadius: 7);
        model.AddBody(Blossom, lowerIcing, upperIcing);

        var icingTip = Symmetric("M0 54H17Q20 66 0 67Z");
        model.AddBody(Petal, icingTip);
        var cherry = Disc(0, 73, radius: 7.5f);
        model.AddBody(Scarlet, cherry);
        var stalk = Stroke(width: 1, "M0 78Q1 85 7 86");
        model.AddBackPart(Green, stalk);
        FlatShape[] whiteSprinkles =
        [
            Row(Sprinkle(-22, 37, angle: 40, radius: 2.6f), count: 3, offsetX: 22),
            Row(Sprinkle(-9, 48, angle: -30, radius: 2.6f), count: 2, offsetX: 22),
        ];
        var cherryHighlight = Disc(-2.5f, 76, radius: 1.6f);
        model.AddPrint(Snow, whiteSprinkles);
        model.AddPrint(Snow, cherryHighlight);
        FlatShape[] yellowSprinkles =
        [
            Row(Sprinkle(-11, 36, angle: -40, radius: 2.6f), count: 2, offsetX: 22),
            Row(Sprinkle(-18, 48, angle: 20, radius: 2.6f), count: 2, offsetX: 20),
        ];
        model.AddPrint(Honey, yellowSprinkles);
        model.AddFace(0, 16, size: 1.05f);
    });

    public static readonly ModelPlan Doughnut = CutoutModel.CreatePlan("Doughnut", voice: "munch", rows:
        [
            new(Layers: 4, Bricks: "aaaabbbb"),
            new(Layers: 4, Bricks: "aaa..bbb"),
            new(Layers: 4, Bricks: ".aaaaaa."),
        ], static model =>
    {
        var hole = Oval(0, 36, radiusX: 10, radiusY: 9);
        var dough = Oval(0, 35.5f, radiusX: 40, radiusY: 36) - hole;
        model.AddBody(Biscuit, dough);

        var icing = Fluff(0, 37, radiusX: 36, radiusY: 32, bumps: 10) - Oval(0, 36, radiusX: 13.5f, radiusY: 12.5f);
        model.AddPrint(Rose, icing);
        FlatShape[] whiteSprinkles =
        [
            Wreath(Sprinkle(25, 40, angle: 50), count: 2, centreX: 0, centreY: 37),
            Sprinkle(-10, 14, angle: 30),
            Sprinkle(22, 55, angle: -40),
        ];
        model.AddPrint(Snow, whiteSprinkles);
        FlatShape[] yellowSprinkles =
            [Wreath(Sprinkle(22, 29, angle: -30), count: 2, centreX: 0, centreY: 36), Sprinkle(8, 12, angle: -20)];
        model.AddPrint(Honey, yellowSprinkles);
        FlatShape[] blueSprinkles =
        [
            Sprinkle(-21, 19, angle: -50),
            Sprinkle(18, 18, angle: 60),
            Sprinkle(-22, 55, angle: 40),
        ];
        model.AddPrint(Palette.Sky, blueSprinkles);
        model.AddEyes(0, 59, apart: 9, radius: 4.6f);
        model.AddSmile(0, 53.5f, width: 3.5f);
    });

    public static readonly ModelPlan LayerCake = CutoutModel.CreatePlan("Cherry cake", voice: "yum", rows:
        [
            new(Layers: 2, Bricks: ".aaaaaa."),
            new(Layers: 2, Bricks: "aaaaaaaa", Fit.AnyOrder),
            new(Layers: 2, Bricks: "aaaaaaaa", Fit.AnyOrder),
            new(Layers: 2, Bricks: "aaaaaaaa", Fit.AnyOrder),
            new(Layers: 3, Bricks: "aaaaaaaa"),
            new(Layers: 3, Bricks: "...aa..."),
        ], static model =>
    {
        var cakeStand = Symmetric("M0 0H20Q8 2 8 6H38L44 12H0Z");
        model.AddBody(Palette.Sky, cakeStand);
        var bottomLayer = Box(-38, 12, 38, 24);
        model.AddBody(Toffee, bottomLayer);
        var middleLayer = Box(-38, 24, 38, 36);
        model.AddBody(Blossom, middleLayer);
        var topLayer = Box(-38, 36, 38, 48);
        model.AddBody(Cream, topLayer);
        var cream = Row(Box(-40, 20, 40, 24), count: 3, offsetX: 0, offsetY: 12);
        model.AddPrint(Snow, cream);
        var chocolate = Box(-38, 42, 38, 66, cornerRadius: 6) & Band(48, 70);
        model.AddBody(Cocoa, chocolate);
        var drips = Drips(55, apart: 13, depth: 3) & Band(48, 70);
        model.AddPrint(Snow, drips);
        var creamTufts = WithMirrorImage(Symmetric("M0 64H6Q8 70 0 74Z").Moved(27, 0));
        model.AddFrontPart(Snow, creamTufts);
        var cherry = Disc(0, 73.5f, radius: 8.5f);
        model.AddBody(Scarlet, cherry);
        var stalk = Stroke(width: 1, "M0 79Q1 86 8 87");
        model.AddBackPart(Green, stalk);
        model.AddEyes(0, 75, apart: 3.6f, radius: 2.4f);
        model.AddSmile(0, 71, width: 2);
    });

    public static readonly ModelPlan Gingerbread = CutoutModel.CreatePlan("Gingerbread man", voice: "giggle", rows:
        [
            new(Layers: 3, Bricks: "aaa..bbb"),
            new(Layers: 2, Bricks: "..aaaa.."),
            new(Layers: 4, Bricks: "aaabbccc"),
            new(Layers: 5, Bricks: "..aaaa.."),
        ], static model =>
    {
        var legs = WithMirrorImage(Stroke(width: 15, "M12 22L19 7"));
        var body = Box(-17, 18, 17, 54, cornerRadius: 6);
        var arms = Stroke(width: 14, "M-33 43H33");
        model.AddBody(Toffee, legs, body, arms);

        var head = Oval(0, 68, radiusX: 19, radiusY: 16) - Band(0, 54);
        model.AddBody(Toffee, head);

        var legIcing = WithMirrorImage(Stroke(width: 1.6f, "M9 8q3 4 5 1t5 2t6 3"));
        var armIcing = WithMirrorImage(Stroke(width: 1.6f, "M29 36q-3 2 0 4t0 5t0 5"));
        model.AddPrint(Snow, legIcing, armIcing);
        model.AddBalls(Green, radius: 3, (0, 24), (0, 44));
        model.AddBall(Scarlet, 0, 35.5f, radiusX: 3);
        model.AddCheeks(0, 62, 12);
        model.AddEyes(0, 72, apart: 7.5f, radius: 4);
        model.AddLine(Snow, width: 1.6f, "M-7 63q7-8 14 0");
    });

    public static readonly ModelPlan BirthdayCake = CutoutModel.CreatePlan("Birthday cake", voice: "kids_cheer", rows:
        [
            new(Layers: 4, Bricks: "aaabbbbccc"),
            new(Layers: 3, Bricks: ".aabbbbcc."),
            new(Layers: 3, Bricks: ".aaaaaaaa.", Fit.Socket),
            new(Layers: 4, Bricks: ".aa.bb.cc.", Fit.Plug),
        ], static model =>
    {
        var lowerTier = Box(-48, 0, 48, 24, cornerRadius: 3);
        model.AddBody(Lilac, lowerTier);
        var middleTier = Box(-40, 24, 40, 42);
        model.AddBody(Blossom, middleTier);
        var upperTier = Box(-39, 42, 39, 60, cornerRadius: 3);
        model.AddBody(Cream, upperTier);

        var whiteDrips = Drips(19, apart: 10, depth: 2) & Band(0, 24);
        var hearts = Row(Heart(-30, 33, radius: 4.4f), count: 4, offsetX: 20);
        model.AddPrint(Snow, whiteDrips, hearts);

        var pinkDrips = Drips(54, apart: 10, depth: 2.2f) & Band(42, 60);
        model.AddPrint(Rose, pinkDrips);

        var candles = Row(Box(-33.5f, 60, -26.5f, 75, cornerRadius: 1), count: 3, offsetX: 30);
        var candleHolders = Row(Box(-38, 60, -22, 63), count: 3, offsetX: 30);
        model.AddBody(Azure, candles, candleHolders);

        var candleStripes = Row(Stroke(width: 1.4f, "M-34 65l8 3M-34 70l8 3"), count: 3, offsetX: 30);
        model.AddPrint(Snow, candleStripes);
        var flames = Row(Symmetric("M0 76Q7 79 0 87Z").Moved(-30, 0), count: 3, offsetX: 30);
        model.AddBody(Ginger, flames);
        var flameCores = Row(Oval(-30, 80, radiusX: 1.8f, radiusY: 2.8f), count: 3, offsetX: 30);
        model.AddLight(Honey, flameCores);
        model.AddFace(0, 10, size: .9f);
        model.AddBalls(Scarlet, radius: 3, (-41, 8), (-29, 8), (29, 8), (41, 8));
    });

    /// <summary>Returns a sugar sprinkle: a thin oval.</summary>
    /// <param name="radius">Half the length of the sprinkle, in drawing units.</param>
    static FlatShape Sprinkle(float x, float y, float angle, float radius = 3) => Oval(x, y, radius, radiusY: 1.1f, angle);
}
