using static Mobbi.Farm.BedParts;
using static Toybox.Palette;
using static Toybox.Toys.Building.BrickShape;

namespace Mobbi.Farm;

/// <summary>
/// All building plans for beds, in order of difficulty. Each brick has a shape, a colour, an offset from the centre in pegs, and the number
/// of layers below it.
/// </summary>
static class BedPlans
{
    static readonly Colour blue = Palette.Sky;

    public static readonly IReadOnlyList<BedPlan> LowBeds =
    [
        new("Hut", Plum,
        [
            new(Mattress, Honey, X: 0, Layer: 0),
            new(Porch, blue, X: 0, Layer: 1),
            new(Gable, Poppy, X: 0, Layer: 7),
        ]),
        new("Igloo", Blossom,
        [
            new(Mattress, Lime, X: 0, Layer: 0),
            new(Porch, Honey, X: 0, Layer: 1),
            new(Dome, blue, X: 0, Layer: 7),
        ]),
        new("Kennel", Honey,
        [
            new(Mattress, Poppy, X: 0, Layer: 0),
            .. Pair(Brick(width: 1, layers: 4), Lime, offset: 2, layer: 1),
            new(Gable, Carrot, X: 0, Layer: 5),
        ]),
        new("Cradle", blue,
        [
            new(Mattress, Carrot, X: 0, Layer: 0),
            .. Pair(Brick(width: 1, layers: 4), Honey, offset: 2, layer: 1),
            new(Dome, Blossom, X: 0, Layer: 5),
        ]),
        new("Castle", Plum,
        [
            new(Mattress, blue, X: 0, Layer: 0),
            new(Porch, Blossom, X: 0, Layer: 1),
            .. Pair(Cone(), Honey, offset: 1.5f, layer: 7),
        ]),
        new("Four-poster", Lime,
        [
            new(Mattress, Blossom, X: 0, Layer: 0),
            .. Pair(Brick(width: 1, layers: 4), Plum, offset: 2, layer: 1),
            new(Brick(width: 5, layers: 1), blue, X: 0, Layer: 5),
            new(Cone(width: 3), Honey, X: 0, Layer: 6),
        ]),
        new("Stripes", Honey,
        [
            new(Mattress, blue, X: 0, Layer: 0),
            .. Pair(Brick(width: 1), Poppy, offset: 2, layer: 1),
            .. Pair(Brick(width: 1), Plum, offset: 2, layer: 3),
            new(Gable, Lime, X: 0, Layer: 5),
        ]),
        new("Palace", blue,
        [
            new(Mattress, Poppy, X: 0, Layer: 0),
            .. Pair(Brick(width: 1), Carrot, offset: 2, layer: 1),
            .. Pair(Brick(width: 1), Honey, offset: 2, layer: 3),
            new(Brick(width: 5, layers: 1), Lime, X: 0, Layer: 5),
            .. Pair(Cone(), Blossom, offset: 1.5f, layer: 6),
        ]),
    ];

    public static readonly IReadOnlyList<BedPlan> HighBeds =
    [
        new("Stable", blue,
        [
            new(Mattress, Lime, X: 0, Layer: 0),
            .. Pair(Brick(width: 1, layers: 6), Poppy, offset: 2, layer: 1),
            new(Gable, Honey, X: 0, Layer: 7),
        ]),
        new("Gateway", Honey,
        [
            new(Mattress, Blossom, X: 0, Layer: 0),
            .. Pair(Brick(width: 1), blue, offset: 2, layer: 1),
            new(Porch, Carrot, X: 0, Layer: 3),
        ]),
        new("Barn", Lime,
        [
            new(Mattress, Honey, X: 0, Layer: 0),
            .. Pair(Brick(width: 1, layers: 3), Plum, offset: 2, layer: 1),
            .. Pair(Brick(width: 1, layers: 3), Poppy, offset: 2, layer: 4),
            new(Dome, blue, X: 0, Layer: 7),
        ]),
        new("Tower", Blossom,
        [
            new(Mattress, Carrot, X: 0, Layer: 0),
            .. Pair(Brick(width: 1), Lime, offset: 2, layer: 1),
            new(Porch, blue, X: 0, Layer: 3),
            new(Cone(width: 1, layers: 2), Poppy, X: -2, Layer: 9),
            new(Cone(width: 1, layers: 2), Honey, X: 0, Layer: 9),
            new(Cone(width: 1, layers: 2), Poppy, X: 2, Layer: 9),
        ]),
    ];

    // Returns two equal bricks of a bed at mirrored positions, first the one on the left and then the one on the right.
    static BrickModel.Part[] Pair(BrickShape shape, Colour colour, float offset, int layer) =>
        [new(shape, colour, -offset, layer), new(shape, colour, offset, layer)];
}
