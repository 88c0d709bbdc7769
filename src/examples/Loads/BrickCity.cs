using Mobbi;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>Stress test with a city of 300 bricks. A simulated finger drags another brick across the rooftops.</summary>
sealed class BrickCity : SubScene
{
    // Number of bricks in each tower, from left to right.
    static readonly int[] heights = [9, 13, 17, 14, 18, 15, 11, 16, 20, 17, 14, 19, 15, 18, 12, 17, 16, 13, 17, 9];

    static readonly Colour[] colours =
        [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Blossom, Palette.Ocean, Palette.Carrot, Palette.Leaf];

    protected override void Build()
    {
        LookFrom(new(0, 12, -42), new(0, 9, 0));
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()) { FrontZ = -34 });
        var building = Add<BrickBuilding>(name: "Building");
        var plate = AddBrick(BrickShape.Brick(2 * heights.Length, layers: 1, depth: 4), Palette.Straw, 0, 0);
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        foreach (var (tower, height) in heights.Index())
            for (int storey = 0; storey < height; storey++)
            {
                var colour = storey % 3 == 2 ? Palette.Milk : colours[tower % colours.Length];
                float x = 2 * tower - heights.Length + 1;
                building.AnchoredKiroBricks.Add(AddBrick(BrickShape.Brick(2), colour, x, 2 * storey + 1));
            }
        var bot = Add<BrickDragBot>();
        bot.brick = AddBrick(BrickShape.Brick(4), Palette.Plum, -1, 37).Transform;
        bot.middle = new(0, 16, 0);
        bot.amplitude = new(14, 2.5f, 0);
    }

    KiroBrick AddBrick(BrickShape shape, Colour colour, float x, int layer) =>
        Add(new BuildingBrick<KiroBrick>(shape, colour), Grid.GetPosition(x, layer, 0)).Require<KiroBrick>();
}
