using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>A brick that stands on others wherever it fits from peg to peg, and takes along all that stands on it.</summary>
public sealed record StackingBrick(BrickShape Shape, Colour Colour) : StackingBrick<UprightProp>(Shape, Colour);

/// <inheritdoc cref="StackingBrick"/>
/// <typeparam name="T">What it can do.</typeparam>
public record StackingBrick<T>(BrickShape Shape, Colour Colour) : IPrefab where T : UprightProp, new()
{
    string IPrefab.Name => Shape.Name;

    Sizing IPrefab.Sizing => Sizing.Grid;

    public void Build(SceneObject sceneObject)
    {
        var shape = Shape;
        sceneObject.Add<ModelRenderer>(renderer => (renderer.Model, renderer.Colour) = (shape.Model, Colour));
        sceneObject.Add<BoxCollider>(box => (box.Centre, box.Size) = (new(0, shape.Size.Y / 2, 0), shape.Size));
        sceneObject.Add<Silhouette>(side => side.Corners = shape.Side);
        sceneObject.Add<T>();
        sceneObject.Add<BuildComponentProp>(piece =>
            (piece.baseTypeID, piece.attachPointVariations) = (shape.GetBaseType(), sceneObject.AddAttachPoints(shape)));
    }
}
