using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class NumberModels
{
    public static readonly ModelPlan Three = CutoutModel.Model("Three", "fanfare", "4 aaaaa | 4 aaaaa | 6 aaaaa", static model =>
    {
        var three = Stroke(17, "M-17 66C-4 79 20 75 19 58Q18 44 -3 41Q22 40 21 25C20 5 -6 5 -19 15");
        model.Body(Scarlet, three & Band(48, 90));
        model.Body(Honey, three & Band(24, 48));
        model.Body(Azure, three & Band(0, 24));
        model.Eyes(-3, 74, 6, 4.2f);
        model.Smile(-3, 68.5f, 3);
        model.Number(1, 2, 10);
        model.Number(2, 12, 38);
        model.Number(3, 19, 58);
    });

    public static readonly ModelPlan Caterpillar =
        CutoutModel.Model("Caterpillar", "caterpillar", "4 aabbccdd.. | 6 ......aaaa", static model =>
    {
        model.Limb(Pine, Row(Stroke(2, "M-44 6V1.5h-2"), 4, 20), Row(Stroke(2, "M-35 6V1.5h-2"), 4, 20));
        model.Limb(Plum, Stroke(2, "M22 54L17 66") + Disc(16, 68, 3.5f), Stroke(2, "M35 54L40 66") + Disc(41, 68, 3.5f));
        model.Body(Green, Oval(-40, 14, 10.5f, 10), Oval(0, 14, 10.5f, 10));
        model.Body(Honey, Oval(-20, 14, 10.5f, 10), Oval(20, 14.5f, 10.5f, 11));
        model.Body(Lime, Oval(28, 40, 20, 17));
        model.Face(28, 45, 1.05f);
        for (int i = 0; i < 4; i++) model.Number(i + 1, 20 * i - 40, 14);
        model.Number(5, 23, 31);
    });

    public static readonly ModelPlan Bus = CutoutModel.Model("Bus", "bus_horn", "5 aaabbbccc | 5 aaabbbccc", static model =>
    {
        model.Body(Scarlet, Box(-45, 5, 45, 60, 9));
        model.Print(Cream, Band(27, 33));
        model.Print(Palette.Sky, Row(Box(-40, 45, -20, 56, 3), 3, 30), Box(-43, 16, -33, 26, 2));
        model.Print(Honey, Disc(-43, 11, 3));
        model.Print(Biscuit, Disc(0, 49, 4), Dots(1.6f, -3, 53, 3, 53));
        model.Print(Snow, Disc(30, 49, 4), Oval(28.5f, 53, 1.2f, 3), Oval(31.5f, 53, 1.2f, 3));
        model.Print(Night, Dots(.7f, -1.5f, 49.5f, 1.5f, 49.5f, 28.5f, 49.5f, 31.5f, 49.5f));
        model.Eyes(-30, 50.5f, 4.5f, 3.6f);
        model.Wheel(-26, 7, Honey);
        model.Wheel(27, 7, Honey);
        for (int i = 0; i < 6; i++) model.Number(i + 1, i == 0 ? -24 : i % 3 * 30 - 30, i < 3 ? 21.5f : 39);
    });

    public static readonly ModelPlan CountingRobot = CutoutModel.Model("Robot", "robot_beep",
        "2 aa..bb | 3 aaabbb | 2 aaabbb | 5 aaaaaa | 2 ..aa..", static model =>
    {
        model.Limb(Grey, Stroke(6, "M26 36Q42 38 42 50"), Stroke(6, "M-26 36Q-42 36-42 24"), Both(Box(20, 51, 30, 63, 3)));
        model.Limb(Scarlet, Disc(42, 55, 6.5f) - Box(40, 55, 44, 64), Disc(-42, 19, 6.5f) - Box(-44, 10, -40, 19));
        model.Body(Scarlet, Both(Box(10, 0, 30, 14, 3)), Box(-9, 72, 9, 85, 6));
        model.Body(Azure, Box(-30, 12, 30, 42, 4));
        model.Body(Frost, Box(-25, 42, 25, 72, 7));
        model.Eyes(0, 62, 11, 5.6f);
        model.Line(Night, 1.3f, "M-7 53q7-7 14 0");
        model.Print(Honey, Both(Disc(25, 21, 2.4f)), Both(Disc(25, 36, 2.4f)));
        for (int i = 0; i < 6; i++) model.Number(i + 1, (i % 2 * 2 - 1) * (i < 2 ? 20 : 13), 6 + i / 2 * 15);
        model.Number(7, 19, 47.5f);
        model.Number(8, 0, 79);
    });

    public static readonly ModelPlan AppleTree = CutoutModel.Model("Apple tree", "leaves_rustle",
        "2 ...aaaa... | 2 ...aaaa... | 3 aaaabbcccc | 4 aaabbbbccc | 3 ..aaabbb..", static model =>
    {
        model.Body(Toffee, Symmetric("M0 0H16Q9 6 9 16Q9 21 16 24V30H0Z"));
        model.Body(Green, Fluff(0, 50, 46, 35, 11) - Band(0, 24));
        model.Number(1, 0, 6);
        model.Number(2, 0, 18);
        var apples = new Vector2[] { new(-26, 34), new(0, 33), new(26, 34), new(-32, 54), new(0, 54), new(32, 54), new(-12, 74),
            new(12, 74) };
        for (int i = 0; i < apples.Length; i++) Apple(model, i + 3, apples[i].X, apples[i].Y);
    });

    static void Apple(CutoutModel model, int number, float x, float y)
    {
        model.Print(Scarlet, Oval(x - 2.5f, y, 6, 6.8f) + Oval(x + 2.5f, y, 6, 6.8f));
        model.Print(Lime, Oval(x + 4, y + 7, 3, 1.4f, 30));
        model.Number(number, x, y);
    }
}
