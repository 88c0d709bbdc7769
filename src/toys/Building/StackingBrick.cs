using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>A brick that stands on others wherever it fits from peg to peg, and takes along all that stands on it.</summary>
public sealed record StackingBrick(BrickShape Shape, Colour Colour) : StackingBrick<UprightProp>(Shape, Colour);

/// <inheritdoc cref="StackingBrick"/>
/// <typeparam name="T">What it can do.</typeparam>
public record StackingBrick<T>(BrickShape Shape, Colour Colour) : IDesign where T : UprightProp, new()
{
    string IDesign.Name => Shape.Name;

    Sizing IDesign.Sizing => Sizing.Grid;

    public void Furnish(SceneObject thing)
    {
        var shape = Shape;
        thing.With<ModelRenderer>(look => (look.Model, look.Colour) = (shape.Model, Colour));
        thing.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, shape.Size.Y / 2, 0), shape.Size));
        thing.With<Silhouette>(side => side.Corners = shape.Side);
        thing.With<T>();
        thing.With<BuildComponentProp>(piece => (piece.baseTypeID, piece.attachPointVariations) = (shape.Kind(), thing.Places(shape)));
    }
}
