using Mobbi.Scratch;
using Mobbi.Zelt.BrickBuilding;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>A plate, and a few bricks that lie before it.</summary>
sealed class BrickBench : Meadow
{
    const float Front = -2.7f;

    protected override void Furnish()
    {
        var shape = BrickShape.Block(12, 1, deep: 4);
        var plate = Add(new Toy { Name = "Plate", Model = shape.Model, Colour = Palette.Straw });
        plate.With<Silhouette>().Corners = shape.Side;
        var basePlate = plate.With<BasePlate>();
        basePlate.attachPointVariations = plate.Places(shape);

        var controller = Add<BasicBrickBuildingSceneController>();
        controller.brickBuildingController = controller.With<BrickBuildingController>();
        controller.brickBuildingController.basePlates = [basePlate];
        foreach (var (i, colour) in new[] { Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Plum, Palette.Carrot }.Index())
        {
            var brick = Add(new StackingBrick(BrickShape.Block(2 + i % 2 * 2), colour), new(3.6f * i - 7.2f, 0, Front), name: $"Brick {i + 1}");
            brick.Get<Mobbi.Props.BaseProp>()!.draggingPlane = new(0, 0, Front);
            controller.looseBricks.Add(brick.Get<BuildComponent>()!);
        }
    }
}
