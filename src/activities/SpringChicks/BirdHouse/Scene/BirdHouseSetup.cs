using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Builds the tree stump and the base plate for the bird house.</summary>
static class BirdHouseSetup
{
    /// <summary>Z coordinate of the bird house.</summary>
    const float Z = 5.7f;

    const float StumpHeight = 1.2f;

    /// <summary>Adds the tree stump, its base plate and the controller for building with bricks.</summary>
    public static void AddBirdHouse(this SubScene scene, SceneController_TWET game)
    {
        scene.Add("Stump", new(0, 0, Z)).AddRenderer(BirchModels.Stump);
        var basePlate = scene.AddBasePlate();
        game.brickBuildingController = scene.Add<BrickBuildingController_TWET>(name: "Building");
        game.brickBuildingController.basePlates = [basePlate];
        game.centerAttachPoint = FindCentreAttachPoint(basePlate);
        game.buildingPlace = scene.AddMarker("Building position", new(0, 0, BirdHouseScene.LooseZ));
    }

    /// <summary>
    /// Increases the snap distance of the pegs on a part of the bird house. Bricks held slightly above the house then snap on instead of
    /// falling in front of the stump.
    /// </summary>
    public static void IncreaseSnapDistance(this SceneObject piece)
    {
        foreach (var point in piece.GetAllInChildren<BuildAttachPoint>(includeInactive: true)) point.snapDistance = .14f;
    }

    static BasePlate AddBasePlate(this SubScene scene)
    {
        var shape = BrickShape.Brick(width: 8, layers: 1);
        var toy = new Toy { Name = "Plate", Model = shape.Model, Colour = new(0x7FB4F2) };
        var plate = scene.Add(toy, new(0, StumpHeight, Z));
        plate.Add<Silhouette>(silhouette => silhouette.Corners = shape.SideOutline);
        var basePlate = plate.Add<BasePlate>(basePlate => basePlate.attachPointVariations = plate.AddAttachPoints(shape));
        plate.IncreaseSnapDistance();
        return basePlate;
    }

    static BuildAttachPoint FindCentreAttachPoint(BasePlate basePlate)
    {
        var variation = basePlate.attachPointVariations.Find(static variation => variation.BaseTypeID == BuildComponent.BaseType.Four)!;
        return variation.BuildAttachPoints.MinBy(static point => MathF.Abs(point.Transform.LocalPosition.X))!;
    }
}
