using static Mobbi.Farm.BedParts;
using static Toybox.Palette;
using static Toybox.Toys.Building.BrickShape;

namespace Mobbi.Farm;

/// <summary>
/// All building plans for beds, in order of difficulty. Each brick has a shape, a colour, an offset from the centre in pegs, and a layer,
/// which is the number of layers below it.
/// </summary>
static class BedPlans
{
    static readonly Colour blue = Palette.Sky;

    public static readonly BedPlan[] Short =
    [
        new("Hut", Plum,
        [
            new(Mattress, Honey, 0, 0),
            new(Porch, blue, 0, 1),
            new(Gable, Poppy, 0, 7),
        ]),
        new("Igloo", Blossom,
        [
            new(Mattress, Lime, 0, 0),
            new(Porch, Honey, 0, 1),
            new(Dome, blue, 0, 7),
        ]),
        new("Kennel", Honey,
        [
            new(Mattress, Poppy, 0, 0),
            .. Pair(Brick(width: 1, layers: 4), Lime, 2, 1),
            new(Gable, Carrot, 0, 5),
        ]),
        new("Cradle", blue,
        [
            new(Mattress, Carrot, 0, 0),
            .. Pair(Brick(width: 1, layers: 4), Honey, 2, 1),
            new(Dome, Blossom, 0, 5),
        ]),
        new("Castle", Plum,
        [
            new(Mattress, blue, 0, 0),
            new(Porch, Blossom, 0, 1),
            .. Pair(Cone(), Honey, 1.5f, 7),
        ]),
        new("Four-poster", Lime,
        [
            new(Mattress, Blossom, 0, 0),
            .. Pair(Brick(width: 1, layers: 4), Plum, 2, 1),
            new(Brick(width: 5, layers: 1), blue, 0, 5),
            new(Cone(width: 3), Honey, 0, 6),
        ]),
        new("Stripes", Honey,
        [
            new(Mattress, blue, 0, 0),
            .. Pair(Brick(1), Poppy, 2, 1),
            .. Pair(Brick(1), Plum, 2, 3),
            new(Gable, Lime, 0, 5),
        ]),
        new("Palace", blue,
        [
            new(Mattress, Poppy, 0, 0),
            .. Pair(Brick(1), Carrot, 2, 1),
            .. Pair(Brick(1), Honey, 2, 3),
            new(Brick(width: 5, layers: 1), Lime, 0, 5),
            .. Pair(Cone(), Blossom, 1.5f, 6),
        ]),
    ];

    public static readonly BedPlan[] Tall =
    [
        new("Stable", blue,
        [
            new(Mattress, Lime, 0, 0),
            .. Pair(Brick(width: 1, layers: 6), Poppy, 2, 1),
            new(Gable, Honey, 0, 7),
        ]),
        new("Gateway", Honey,
        [
            new(Mattress, Blossom, 0, 0),
            .. Pair(Brick(1), blue, 2, 1),
            new(Porch, Carrot, 0, 3),
        ]),
        new("Barn", Lime,
        [
            new(Mattress, Honey, 0, 0),
            .. Pair(Brick(width: 1, layers: 3), Plum, 2, 1),
            .. Pair(Brick(width: 1, layers: 3), Poppy, 2, 4),
            new(Dome, blue, 0, 7),
        ]),
        new("Tower", Blossom,
        [
            new(Mattress, Carrot, 0, 0),
            .. Pair(Brick(1), Lime, 2, 1),
            new(Porch, blue, 0, 3),
            new(Cone(width: 1, layers: 2), Poppy, -2, 9),
            new(Cone(width: 1, layers: 2), Honey, 0, 9),
            new(Cone(width: 1, layers: 2), Poppy, 2, 9),
        ]),
    ];

    // Returns two equal bricks of a bed at mirrored positions, first the one on the left and then the one on the right.
    static BrickModel.Part[] Pair(BrickShape shape, Colour colour, float offset, int layer) =>
        [new(shape, colour, -offset, layer), new(shape, colour, offset, layer)];
}
