using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Prefab of a brick that stacks on other bricks wherever its pegs fit. Carries everything stacked on it when moved.</summary>
public sealed record StackingBrick(BrickShape Shape, Colour Colour) : StackingBrick<UprightProp>(Shape, Colour);

/// <summary>Prefab of a brick that stacks on other bricks wherever its pegs fit. Carries everything stacked on it when moved.</summary>
/// <typeparam name="T">Type of the brick component.</typeparam>
public record StackingBrick<T>(BrickShape Shape, Colour Colour) : IPrefab where T : UprightProp, new()
{
    string IPrefab.Name => Shape.Name;

    Sizing IPrefab.Sizing => Sizing.Grid;

    public void Build(SceneObject sceneObject)
    {
        var shape = Shape;
        sceneObject.WithModel(shape.Model, Colour);
        sceneObject.WithBoxCollider(shape.Size, centre: new(0, shape.Size.Y / 2, 0));
        sceneObject.Add<Silhouette>(side => side.Corners = shape.SideOutline);
        sceneObject.Add<T>();
        sceneObject.Add<BuildComponentProp>(piece =>
        {
            piece.baseTypeID = shape.GetBaseType();
            piece.attachPointVariations = sceneObject.AddAttachPoints(shape);
        });
    }
}
