using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.PackColours;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class NumberModels
{
    public static readonly ModelPlan Three = CutoutModel.CreatePlan("Three", voice: "fanfare", rows:
        [
            new(Layers: 4, Bricks: "aaaaa"),
            new(Layers: 4, Bricks: "aaaaa"),
            new(Layers: 6, Bricks: "aaaaa"),
        ], static model =>
    {
        var three = Stroke(width: 17, "M-17 66C-4 79 20 75 19 58Q18 44 -3 41Q22 40 21 25C20 5 -6 5 -19 15");
        model.AddBody(Scarlet, three & Band(48, 90));
        model.AddBody(Honey, three & Band(24, 48));
        model.AddBody(Azure, three & Band(0, 24));
        model.AddEyes(-3, 74, apart: 6, radius: 4.2f);
        model.AddSmile(-3, 68.5f, width: 3);
        model.AddNumbers((2, 10), (12, 38), (19, 58));
    });

    public static readonly ModelPlan Caterpillar = CutoutModel.CreatePlan("Caterpillar", voice: "caterpillar", rows:
        [
            new(Layers: 4, Bricks: "aabbccdd.."),
            new(Layers: 6, Bricks: "......aaaa"),
        ], static model =>
    {
        var leftFeet = Row(Stroke(width: 2, "M-44 6V1.5h-2"), count: 4, offsetX: 20);
        var rightFeet = Row(Stroke(width: 2, "M-35 6V1.5h-2"), count: 4, offsetX: 20);
        model.AddBackPart(Pine, leftFeet, rightFeet);

        var leftFeeler = CreateFeeler("M22 54L17 66", tipX: 16);
        var rightFeeler = CreateFeeler("M35 54L40 66", tipX: 41);
        model.AddBackPart(Plum, leftFeeler, rightFeeler);

        FlatShape[] greenSegments = [CreateSegment(-40), CreateSegment(0)];
        model.AddBody(Green, greenSegments);
        FlatShape[] yellowSegments = [CreateSegment(-20), Oval(20, 14.5f, radiusX: 10.5f, radiusY: 11)];
        model.AddBody(Honey, yellowSegments);
        var head = Oval(28, 40, radiusX: 20, radiusY: 17);
        model.AddBody(Lime, head);
        model.AddFace(28, 45, size: 1.05f);
        for (int i = 0; i < 4; i++) model.AddNumber(i + 1, 20 * i - 40, 14);
        model.AddNumber(5, 23, 31);

        static FlatShape CreateFeeler(string path, float tipX) => Stroke(width: 2, path) + Disc(tipX, 68, radius: 3.5f);

        static FlatShape CreateSegment(float x) => Oval(x, 14, radiusX: 10.5f, radiusY: 10);
    });

    public static readonly ModelPlan Bus = CutoutModel.CreatePlan("Bus", voice: "bus_horn", rows:
        [
            new(Layers: 5, Bricks: "aaabbbccc"),
            new(Layers: 5, Bricks: "aaabbbccc"),
        ], static model =>
    {
        DrawBusBody(model);
        DrawBusWindows(model);
        DrawPassengers(model);
        DrawDriverAndWheels(model);
        model.AddNumbers((-24, 21.5f), (0, 21.5f), (30, 21.5f), (-30, 39), (0, 39), (30, 39));
    });

    static void DrawBusBody(CutoutModel model)
    {
        var body = Box(-45, 5, 45, 60, cornerRadius: 9);
        model.AddBody(Scarlet, body);
        var stripe = Band(27, 33);
        model.AddPrint(Cream, stripe);
    }

    static void DrawBusWindows(CutoutModel model)
    {
        var upperWindows = Row(Box(-40, 45, -20, 56, cornerRadius: 3), count: 3, offsetX: 30);
        var lowerWindow = Box(-43, 16, -33, 26, cornerRadius: 2);
        model.AddPrint(Palette.Sky, upperWindows, lowerWindow);

        var headlight = Disc(-43, 11, radius: 3);
        model.AddPrint(Honey, headlight);
    }

    static void DrawPassengers(CutoutModel model)
    {
        var bearHead = Disc(0, 49, radius: 4);
        var bearEars = Dots(radius: 1.6f, (-3, 53), (3, 53));
        model.AddPrint(Biscuit, bearHead, bearEars);

        var rabbitHead = Disc(30, 49, radius: 4);
        FlatShape[] rabbitEars = [Oval(28.5f, 53, radiusX: 1.2f, radiusY: 3), Oval(31.5f, 53, radiusX: 1.2f, radiusY: 3)];
        model.AddPrint(Snow, rabbitHead);
        model.AddPrint(Snow, rabbitEars);

        var passengerEyes = Dots(radius: .7f, (-1.5f, 49.5f), (1.5f, 49.5f), (28.5f, 49.5f), (31.5f, 49.5f));
        model.AddPrint(Night, passengerEyes);
    }

    static void DrawDriverAndWheels(CutoutModel model)
    {
        model.AddEyes(-30, 50.5f, apart: 4.5f, radius: 3.6f);
        model.AddWheel(-26, radius: 7, Honey);
        model.AddWheel(27, radius: 7, Honey);
    }

    public static readonly ModelPlan CountingRobot = CutoutModel.CreatePlan("Robot", voice: "robot_beep", rows:
        [
            new(Layers: 2, Bricks: "aa..bb"),
            new(Layers: 3, Bricks: "aaabbb"),
            new(Layers: 2, Bricks: "aaabbb"),
            new(Layers: 5, Bricks: "aaaaaa"),
            new(Layers: 2, Bricks: "..aa.."),
        ], static model =>
    {
        DrawRobotArms(model);
        DrawRobotBody(model);
        DrawRobotFace(model);
        DrawButtons(model);
        model.AddNumbers((-20, 6), (20, 6), (-13, 21), (13, 21), (-13, 36), (13, 36), (19, 47.5f), (0, 79));
    });

    static void DrawRobotArms(CutoutModel model)
    {
        var raisedArm = Stroke(width: 6, "M26 36Q42 38 42 50");
        var loweredArm = Stroke(width: 6, "M-26 36Q-42 36-42 24");
        var ears = WithMirrorImage(Box(20, 51, 30, 63, cornerRadius: 3));
        model.AddBackPart(Grey, raisedArm, loweredArm, ears);

        var raisedHand = Disc(42, 55, radius: 6.5f) - Box(40, 55, 44, 64);
        var loweredHand = Disc(-42, 19, radius: 6.5f) - Box(-44, 10, -40, 19);
        model.AddBackPart(Scarlet, raisedHand, loweredHand);
    }

    static void DrawRobotBody(CutoutModel model)
    {
        var feet = WithMirrorImage(Box(10, 0, 30, 14, cornerRadius: 3));
        var lamp = Box(-9, 72, 9, 85, cornerRadius: 6);
        model.AddBody(Scarlet, feet, lamp);

        var torso = Box(-30, 12, 30, 42, cornerRadius: 4);
        model.AddBody(Azure, torso);
        var head = Box(-25, 42, 25, 72, cornerRadius: 7);
        model.AddBody(Frost, head);
    }

    static void DrawRobotFace(CutoutModel model)
    {
        model.AddEyes(0, 62, apart: 11, radius: 5.6f);
        model.AddLine(Night, width: 1.3f, "M-7 53q7-7 14 0");
    }

    static void DrawButtons(CutoutModel model)
    {
        var lowerButtons = WithMirrorImage(Disc(25, 21, radius: 2.4f));
        var upperButtons = WithMirrorImage(Disc(25, 36, radius: 2.4f));
        model.AddPrint(Honey, lowerButtons, upperButtons);
    }

    public static readonly ModelPlan AppleTree = CutoutModel.CreatePlan("Apple tree", voice: "leaves_rustle", rows:
        [
            new(Layers: 2, Bricks: "...aaaa..."),
            new(Layers: 2, Bricks: "...aaaa..."),
            new(Layers: 3, Bricks: "aaaabbcccc"),
            new(Layers: 4, Bricks: "aaabbbbccc"),
            new(Layers: 3, Bricks: "..aaabbb.."),
        ], static model =>
    {
        var trunk = Symmetric("M0 0H16Q9 6 9 16Q9 21 16 24V30H0Z");
        model.AddBody(Toffee, trunk);
        var crown = Fluff(0, 50, radiusX: 46, radiusY: 35, bumps: 11) - Band(0, 24);
        model.AddBody(Green, crown);
        model.AddNumbers((0, 6), (0, 18));
        AddApple(model, 3, -26, 34);
        AddApple(model, 4, 0, 33);
        AddApple(model, 5, 26, 34);
        AddApple(model, 6, -32, 54);
        AddApple(model, 7, 0, 54);
        AddApple(model, 8, 32, 54);
        AddApple(model, 9, -12, 74);
        AddApple(model, 10, 12, 74);
    });

    static void AddApple(CutoutModel model, int number, float x, float y)
    {
        var apple = Oval(x - 2.5f, y, radiusX: 6, radiusY: 6.8f) + Oval(x + 2.5f, y, radiusX: 6, radiusY: 6.8f);
        model.AddPrint(Scarlet, apple);
        var leaf = Oval(x + 4, y + 7, radiusX: 3, radiusY: 1.4f, angle: 30);
        model.AddPrint(Lime, leaf);
        model.AddNumber(number, x, y);
    }
}
