using Mobbi;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>
/// A town of three hundred bricks, and a finger that never stops carrying another one along its roofs: it shows what that costs.
/// </summary>
sealed class BrickCity : Meadow
{
    // Bricks of each tower, from left to right.
    static readonly int[] heights = [9, 13, 17, 14, 18, 15, 11, 16, 20, 17, 14, 19, 15, 18, 12, 17, 16, 13, 17, 9];

    static readonly Colour[] colours =
        [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Blossom, Palette.Ocean, Palette.Carrot, Palette.Leaf];

    protected override int Reach => 10;

    protected override void Furnish()
    {
        var eye = Find("Camera")!.Get<Camera>()!;
        eye.Transform.SetPose(new(0, 12, -42), Angle.Turn(4, 0, 0));
        eye.Sharp = new(30, 80);
        Find("Sun")!.Transform.Position = new(-17, 24, 44);

        var building = Add<BrickBuilding>(name: "Building");
        building.AnchoredKiroBricks.Add(Brick(BrickShape.Block(2 * heights.Length, 1, deep: 4), Palette.Milk.Mix(Palette.Plum, .3f), 0, 0));
        building.AnchoredKiroBricks[0].Interactable = false;
        for (int tower = 0; tower < heights.Length; tower++)
            for (int storey = 0; storey < heights[tower]; storey++)
                building.AnchoredKiroBricks.Add(Brick(BrickShape.Block(2),
                    storey % 3 == 2 ? Palette.Milk : colours[tower % colours.Length], 2 * tower - heights.Length + 1, 2 * storey + 1));
        Add<Carrier>().brick = Brick(BrickShape.Block(4), Palette.Plum, -1, 37).Transform;
    }

    KiroBrick Brick(BrickShape shape, Colour colour, float x, int layer) =>
        Add(new BuildingBrick<KiroBrick>(shape, colour), Grid.At(x, layer, 0)).Get<KiroBrick>()!;
}
