using Mobbi.Zelt.BrickBuilding;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>Stress test with a wall of 300 bricks. A simulated finger drags one of them together with all bricks stacked on it.</summary>
sealed class WallOf300 : SubScene
{
    const int Width = 30;
    const int Height = 10;

    // Column and layer of the dragged brick.
    const int DraggedColumn = 14;
    const int DraggedLayer = 5;

    // Z coordinate of the plane in which the brick is dragged, in front of the wall.
    const float FrontZ = -3;

    protected override void Build()
    {
        LookFrom(new(0, 10, -48), new(0, 5, 0));
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()) { FrontZ = -40 });
        var building = Add<BrickBuildingController>(name: "Building");
        var plate = AddPlate();
        building.basePlates = [plate];
        for (int x = 0; x < Width; x++)
        {
            BuildComponent below = plate;
            for (int layer = 0; layer < Height; layer++)
            {
                var colour = Palette.Distinct[(x + layer * 3) % Palette.Distinct.Length];
                var component = AddBrick(GetBrickName(x, layer), colour);
                component.SetData(building);
                int offsetFromCentre = 2 * x + 1 - Width;
                below = component.PlaceOn(below, layer == 0 ? offsetFromCentre : 0);
            }
        }
        var bot = Add<BrickDragBot>();
        bot.brick = Find(GetBrickName(DraggedColumn, DraggedLayer))!.Transform;
        bot.middle = new(0, 9, FrontZ);
        bot.amplitude = new(17, 4, 0);
    }

    static string GetBrickName(int column, int layer) => $"Brick {column + 1} {layer + 1}";

    BasePlate AddPlate()
    {
        var shape = BrickShape.Brick(2 * Width, layers: 1, depth: 4);
        var plate = Add(new Toy { Name = "Plate", Model = shape.Model, Colour = Palette.Straw });
        plate.Add<Silhouette>().Corners = shape.SideOutline;
        return plate.Add<BasePlate>(piece => piece.attachPointVariations = plate.AddAttachPoints(shape));
    }

    BuildComponent AddBrick(string name, Colour colour)
    {
        var brick = Add(new StackingBrick(BrickShape.Brick(2), colour), name: name);
        brick.Require<BrickBuildingProp>().draggingPlane = new(0, 0, FrontZ);
        return brick.Require<BuildComponent>();
    }
}
