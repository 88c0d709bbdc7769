using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class NumberModels
{
    public static readonly ModelPlan Three = CutoutModel.CreatePlan("Three", "fanfare", "4 aaaaa | 4 aaaaa | 6 aaaaa", static model =>
    {
        var three = Stroke(17, "M-17 66C-4 79 20 75 19 58Q18 44 -3 41Q22 40 21 25C20 5 -6 5 -19 15");
        model.AddBody(Scarlet, three & Band(48, 90));
        model.AddBody(Honey, three & Band(24, 48));
        model.AddBody(Azure, three & Band(0, 24));
        model.AddEyes(-3, 74, 6, radius: 4.2f);
        model.AddSmile(-3, 68.5f, 3);
        model.AddNumber(1, 2, 10);
        model.AddNumber(2, 12, 38);
        model.AddNumber(3, 19, 58);
    });

    public static readonly ModelPlan Caterpillar =
        CutoutModel.CreatePlan("Caterpillar", "caterpillar", "4 aabbccdd.. | 6 ......aaaa", static model =>
    {
        model.AddLimb(Pine, Row(Stroke(2, "M-44 6V1.5h-2"), 4, 20), Row(Stroke(2, "M-35 6V1.5h-2"), 4, 20));
        model.AddLimb(Plum, Stroke(2, "M22 54L17 66") + Disc(16, 68, 3.5f), Stroke(2, "M35 54L40 66") + Disc(41, 68, 3.5f));
        model.AddBody(Green, Oval(-40, 14, 10.5f, 10), Oval(0, 14, 10.5f, 10));
        model.AddBody(Honey, Oval(-20, 14, 10.5f, 10), Oval(20, 14.5f, 10.5f, 11));
        model.AddBody(Lime, Oval(28, 40, 20, 17));
        model.AddFace(28, 45, size: 1.05f);
        for (int i = 0; i < 4; i++) model.AddNumber(i + 1, 20 * i - 40, 14);
        model.AddNumber(5, 23, 31);
    });

    public static readonly ModelPlan Bus = CutoutModel.CreatePlan("Bus", "bus_horn", "5 aaabbbccc | 5 aaabbbccc", static model =>
    {
        model.AddBody(Scarlet, Box(-45, 5, 45, 60, cornerRadius: 9));
        model.AddPrint(Cream, Band(27, 33));
        model.AddPrint(Palette.Sky, Row(Box(-40, 45, -20, 56, cornerRadius: 3), 3, 30), Box(-43, 16, -33, 26, cornerRadius: 2));
        model.AddPrint(Honey, Disc(-43, 11, 3));
        model.AddPrint(Biscuit, Disc(0, 49, 4), Dots(1.6f, -3, 53, 3, 53));
        model.AddPrint(Snow, Disc(30, 49, 4), Oval(28.5f, 53, 1.2f, 3), Oval(31.5f, 53, 1.2f, 3));
        model.AddPrint(Night, Dots(.7f, -1.5f, 49.5f, 1.5f, 49.5f, 28.5f, 49.5f, 31.5f, 49.5f));
        model.AddEyes(-30, 50.5f, 4.5f, radius: 3.6f);
        model.AddWheel(-26, 7, Honey);
        model.AddWheel(27, 7, Honey);
        for (int i = 0; i < 6; i++) model.AddNumber(i + 1, i == 0 ? -24 : i % 3 * 30 - 30, i < 3 ? 21.5f : 39);
    });

    public static readonly ModelPlan CountingRobot = CutoutModel.CreatePlan("Robot", "robot_beep",
        "2 aa..bb | 3 aaabbb | 2 aaabbb | 5 aaaaaa | 2 ..aa..", static model =>
    {
        model.AddLimb(Grey, Stroke(6, "M26 36Q42 38 42 50"), Stroke(6, "M-26 36Q-42 36-42 24"),
            WithMirrorImage(Box(20, 51, 30, 63, cornerRadius: 3)));
        model.AddLimb(Scarlet, Disc(42, 55, 6.5f) - Box(40, 55, 44, 64), Disc(-42, 19, 6.5f) - Box(-44, 10, -40, 19));
        model.AddBody(Scarlet, WithMirrorImage(Box(10, 0, 30, 14, cornerRadius: 3)), Box(-9, 72, 9, 85, cornerRadius: 6));
        model.AddBody(Azure, Box(-30, 12, 30, 42, cornerRadius: 4));
        model.AddBody(Frost, Box(-25, 42, 25, 72, cornerRadius: 7));
        model.AddEyes(0, 62, 11, radius: 5.6f);
        model.AddLine(Night, 1.3f, "M-7 53q7-7 14 0");
        model.AddPrint(Honey, WithMirrorImage(Disc(25, 21, 2.4f)), WithMirrorImage(Disc(25, 36, 2.4f)));
        for (int i = 0; i < 6; i++) model.AddNumber(i + 1, (i % 2 * 2 - 1) * (i < 2 ? 20 : 13), 6 + i / 2 * 15);
        model.AddNumber(7, 19, 47.5f);
        model.AddNumber(8, 0, 79);
    });

    public static readonly ModelPlan AppleTree = CutoutModel.CreatePlan("Apple tree", "leaves_rustle",
        "2 ...aaaa... | 2 ...aaaa... | 3 aaaabbcccc | 4 aaabbbbccc | 3 ..aaabbb..", static model =>
    {
        model.AddBody(Toffee, Symmetric("M0 0H16Q9 6 9 16Q9 21 16 24V30H0Z"));
        model.AddBody(Green, Fluff(0, 50, 46, 35, 11) - Band(0, 24));
        model.AddNumber(1, 0, 6);
        model.AddNumber(2, 0, 18);
        var apples =
            new Vector2[] { new(-26, 34), new(0, 33), new(26, 34), new(-32, 54), new(0, 54), new(32, 54), new(-12, 74), new(12, 74) };
        for (int i = 0; i < apples.Length; i++) Apple(model, i + 3, apples[i].X, apples[i].Y);
    });

    static void Apple(CutoutModel model, int number, float x, float y)
    {
        model.AddPrint(Scarlet, Oval(x - 2.5f, y, 6, 6.8f) + Oval(x + 2.5f, y, 6, 6.8f));
        model.AddPrint(Lime, Oval(x + 4, y + 7, 3, 1.4f, angle: 30));
        model.AddNumber(number, x, y);
    }
}
