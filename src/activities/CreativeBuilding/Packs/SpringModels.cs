using Mobbi.CreativeBuilding.Models;
using static Mobbi.CreativeBuilding.Models.FlatShapes;
using static Mobbi.CreativeBuilding.Packs.Paints;
using static Toybox.Palette;

namespace Mobbi.CreativeBuilding.Packs;

static class SpringModels
{
    public static readonly ModelPlan Chick = CutoutModel.Model("Chick", "chick_chirp", "4 aaaaaa | 3 aaaaaa | 5 aaaaaa", static d =>
    {
        d.Limb(Honey, Both(Oval(31, 41, 11, 5, 35)), Oval(0, 74, 2.4f, 7) + Both(Oval(5, 73, 2, 6, -30)));
        d.Body(Honey, Oval(0, 48, 25, 23), Oval(0, 32, 27, 16));
        d.Body(Snow, Symmetric("M0 0C20 0 31 14 30 38L22 29L15 38L7 29L0 38Z"));
        d.Print(Palette.Sky, Dots(2.6f, -14, 12, 12, 17, 2, 7));
        d.Print(Blossom, Dots(2.2f, -3, 17, 17, 9, -21, 19));
        d.Cheeks(0, 49, 16, 3.4f);
        d.Eyes(0, 57, 10, 5);
        d.Patch(Carrot, Symmetric("M0 45L5 50L0 53Z"));
    });

    public static readonly ModelPlan Flower = CutoutModel.Model("Flower", "flower_grow", "2 .aaaa. | 2 .aabb. | 3 ..aa.. | 7 aaaaaa",
        static d =>
    {
        d.Limb(Green, Both(Shape("M2 28Q8 44 27 41Q22 26 2 28Z")));
        d.Body(Carrot, Symmetric("M0 0H13L17 17H20V24H0Z"));
        d.Print(Snow, Row(Disc(-8, 6, 2), 3, 8));
        d.Body(Green, Box(-3.5f, 24, 3.5f, 46));
        d.Body(Rose, Enumerable.Range(0, 7).Select(static i => Disc(0, 78, 9).Rotated(i * 360 / 7f, 0, 63.5f)).ToArray());
        d.Body(Honey, Oval(0, 63.5f, 13, 12));
        d.Face(0, 64, .8f);
    });

    public static readonly ModelPlan Ladybird = CutoutModel.Model("Ladybird", "ladybug", "6 aaaabbbccc | 3 ...aaabbb.", static d =>
    {
        d.Limb(Coal, Row(Stroke(3, "M-10 10L-13 2h-4"), 3, 21), Stroke(1.6f, "M-40 30Q-48 40-46 46") + Disc(-46, 47, 3),
            Stroke(1.6f, "M-32 32Q-34 42-30 48") + Disc(-30, 49, 3));
        d.Body(Scarlet, Oval(10, 8, 39, 46) & Band(7, 60));
        d.Print(Coal, Dots(5.5f, 0, 26, 12, 15, 30, 26, 41, 14), Dots(4.4f, 1, 44, 19, 44));
        d.Body(Coal, Disc(-32, 18, 16.5f));
        d.Cheeks(-33, 13, 10, 2.4f);
        d.Eyes(-33, 21, 6.5f, 4.6f);
        d.Smile(-33, 12, 4.5f, Snow);
    });

    public static readonly ModelPlan Bunny = CutoutModel.Model("Bunny", "rabbit", "3 aaabbb | 2 aaabbb | 5 aaaaaa | 4 .aabb.", static d =>
    {
        var fur = new Colour(0xD8B898);
        d.Limb(Snow, Fluff(29, 10, 8, 8, 6));
        d.Body(fur, Oval(0, 13, 25, 21) & Band(0, 40), Oval(0, 45, 25, 16), Both(Oval(11, 71, 7, 17, -8)));
        d.Print(Blossom, Both(Oval(11.5f, 73, 3.4f, 11, -8)));
        d.Print(Snow, Oval(0, 14, 13, 13), Oval(0, 39, 9, 6));
        d.Patch(Snow, Both(Oval(16, 4.5f, 9, 4)));
        d.Patch(Carrot, Shape("M-20 24L2 10L-15 29Z"));
        d.Patch(Green, Fluff(-21, 29, 5, 4, 4));
        d.Cheeks(0, 41, 16);
        d.Eyes(0, 49, 10, 4.4f);
        d.Snout(0, 42.5f, Rose, .9f);
    });

    public static readonly ModelPlan Butterfly = CutoutModel.Model("Butterfly", "butterfly_flutter",
        "5 aaaabbcccc | 2 aaaabbcccc | 3 aaaabbcccc | 3 aaaabbcccc", static d =>
    {
        d.Limb(Plum, Both(Stroke(1.4f, "M3 68Q5 78 11 81") + Disc(12, 82, 2.6f)));
        d.Body(Azure, Both(Shape("M8 34C30 38 46 28 42 12C38-4 12-4 8 18Z") & Band(0, 60)));
        d.Body(Rose, Both(Shape("M8 32C34 26 50 40 49 60C48 82 18 78 8 52Z")));
        d.Print(Honey, Both(Disc(27, 15, 7)), Both(Oval(32, 55, 9, 11, -20)), Both(Disc(20, 39, 3.5f)));
        d.Print(Snow, Both(Disc(27, 15, 3)), Both(Disc(32, 55, 4.5f)));
        d.Body(Plum, Box(-8, 0, 8, 64, 8), Oval(0, 66, 9, 7.5f));
        d.Print(Lilac, Row(Box(-7.5f, 10, 7.5f, 13), 4, 0, 12));
        d.Eyes(0, 68, 4, 3);
        d.Smile(0, 63.5f, 2.4f, Snow);
    });
}
