using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>A brick that children build with, ready to be picked up. It stands still until somebody lets it fall.</summary>
/// <typeparam name="T">What it can do.</typeparam>
public sealed record BuildingBrick<T>(BrickShape Shape, Colour Colour, Picture? Print = null) : IDesign where T : KiroBrick, new()
{
    string IDesign.Name => Shape.Name;

    Sizing IDesign.Sizing => Sizing.Grid;

    public void Furnish(SceneObject thing)
    {
        var (shape, size) = (Shape, Shape.Size);
        thing.With<ModelRenderer>(look => (look.Model, look.Colour) = (shape.Model, Colour));
        thing.With<KiroPlasticMaterial>(material => (material.Color, material.Decal) = (Colour, Print));
        thing.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, size.Y / 2, 0), size));
        thing.With<Body>(body => (body.IsFree, body.Frozen, body.Mass) = (false, Axes.Depth, shape.Holes.Count * .5f));
        thing.With<T>(shape.Fit);
    }
}
