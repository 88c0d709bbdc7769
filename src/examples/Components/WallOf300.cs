using Mobbi.Zelt.BrickBuilding;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>
/// Three hundred pieces, one of which is carried about all the time, with all that stands on it: what a machine has to stand.
/// </summary>
sealed class WallOf300 : Meadow
{
    const int Wide = 30, High = 10;

    protected override int Reach => 12;

    protected override void Furnish()
    {
        var eye = Find("Camera")!.Get<Camera>()!;
        eye.Transform.SetPose(new(0, 10, -48), Angle.Turn(6, 0, 0));
        var building = Add<BrickBuildingController>(name: "Building");
        var shape = BrickShape.Block(2 * Wide, 1, deep: 4);
        var plate = Add(new Toy { Name = "Plate", Model = shape.Model, Colour = Palette.Straw });
        plate.With<Silhouette>(side => side.Corners = shape.Side);
        building.basePlates = [plate.With<BasePlate>(piece => piece.attachPointVariations = plate.Places(shape))];
        for (int x = 0; x < Wide; x++)
        {
            BuildComponent below = building.basePlates[0];
            for (int layer = 0; layer < High; layer++)
            {
                var brick = Add(new StackingBrick(BrickShape.Block(2), Palette.ToTellApart[(x + layer * 3) % 8]),
                    name: $"Brick {x + 1} {layer + 1}");
                brick.Get<BrickBuildingProp>()!.draggingPlane = new(0, 0, -3);
                var piece = brick.Get<BuildComponent>()!;
                piece.SetData(building);
                below = piece.StandOn(below, layer == 0 ? 2 * x + 1 - Wide : 0);
            }
        }
        var finger = Add<Carrier>();
        (finger.brick, finger.middle, finger.reach) = (Find("Brick 15 6")!.Transform, new(0, 9, -3), new(17, 4, 0));
    }
}
