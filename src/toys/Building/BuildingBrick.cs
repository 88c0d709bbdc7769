using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>A brick that children build with, ready to be picked up. It stands still until somebody lets it fall.</summary>
/// <typeparam name="T">What it can do.</typeparam>
public sealed record BuildingBrick<T>(BrickShape Shape, Colour Colour, Texture? Print = null) : IPrefab where T : KiroBrick, new()
{
    string IPrefab.Name => Shape.Name;

    Sizing IPrefab.Sizing => Sizing.Grid;

    public void Build(SceneObject thing)
    {
        var (shape, size) = (Shape, Shape.Size);
        thing.Add<ModelRenderer>(look => (look.Model, look.Colour) = (shape.Model, Colour));
        thing.Add<KiroPlasticMaterial>(material => (material.Color, material.Decal) = (Colour, Print));
        thing.Add<BoxCollider>(box => (box.Centre, box.Size) = (new(0, size.Y / 2, 0), size));
        thing.Add<PhysicsBody>(body => (body.IsDynamic, body.FrozenAxes, body.Mass) = (false, Axes.Depth, shape.Holes.Count * .5f));
        thing.Add<T>(shape.Fit);
    }
}
