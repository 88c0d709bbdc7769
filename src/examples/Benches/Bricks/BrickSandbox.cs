using Mobbi.Props;
using Mobbi.Scratch;
using Mobbi.Zelt.BrickBuilding;
using Toybox.Toys.Building;

namespace Toybox.Examples;

/// <summary>Developer sandbox for brick building, with a base plate and a few loose bricks.</summary>
sealed class BrickSandbox : SubScene
{
    const float FrontZ = -2.7f;

    static readonly Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Plum, Palette.Carrot];

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        var shape = BrickShape.Brick(width: 12, layers: 1, depth: 4);
        var plate = Add(new Toy { Name = "Plate", Model = shape.Model, Colour = Palette.Straw });
        plate.Add<Silhouette>().Corners = shape.SideOutline;
        var basePlate = plate.Add<BasePlate>();
        basePlate.attachPointVariations = plate.AddAttachPoints(shape);

        var controller = Add<BasicBrickBuildingSceneController>();
        controller.brickBuildingController = controller.Add<BrickBuildingController>();
        controller.brickBuildingController.basePlates = [basePlate];
        controller.looseBricks = [.. Enumerable.Range(0, colours.Length).Select(AddBrick)];
        controller.Add<RestockTimer>().Elapsed += () => Restock(controller);
    }

    // Respawns bricks that were thrown off the screen.
    void Restock(BasicBrickBuildingSceneController controller)
    {
        for (int i = 0; i < colours.Length; i++)
        {
            if (controller.looseBricks[i].IsAlive) continue;
            var brick = AddBrick(i);
            controller.looseBricks[i] = brick;
            brick.SetData(controller.brickBuildingController);
            controller.brickBuildingController.AddLooseBrick(brick);
        }
    }

    BuildComponent AddBrick(int index)
    {
        int width = index % 2 == 0 ? 2 : 4;
        var design = new StackingBrick(BrickShape.Brick(width), colours[index]);
        var brick = Add(design, new(3.6f * index - 7.2f, 0, FrontZ), name: $"Brick {index + 1}");
        brick.Require<BaseProp>().draggingPlane = new(0, 0, FrontZ);
        return brick.Require<BuildComponent>();
    }

    sealed class RestockTimer : Component
    {
        const float IntervalSeconds = 2;

        public event Action? Elapsed;

        protected override void OnStarted() => CallEvery(IntervalSeconds, () => Elapsed?.Invoke());
    }
}
