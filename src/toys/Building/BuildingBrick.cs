using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>A brick that children build with, ready to be picked up. It stands still until somebody lets it fall.</summary>
/// <typeparam name="T">What it can do.</typeparam>
public sealed record BuildingBrick<T>(BrickShape Shape, Colour Colour, Texture? Print = null) : IPrefab where T : KiroBrick, new()
{
    string IPrefab.Name => Shape.Name;

    Sizing IPrefab.Sizing => Sizing.Grid;

    public void Build(SceneObject sceneObject)
    {
        var shape = Shape;
        var size = Shape.Size;
        sceneObject.Add<ModelRenderer>(renderer => (renderer.Model, renderer.Colour) = (shape.Model, Colour));
        sceneObject.Add<KiroPlasticMaterial>(material => (material.Color, material.Decal) = (Colour, Print));
        sceneObject.Add<BoxCollider>(box => (box.Centre, box.Size) = (new(0, size.Y / 2, 0), size));
        sceneObject.Add<PhysicsBody>(body => (body.IsDynamic, body.FrozenAxes, body.Mass) = (false, Axes.Depth, shape.Holes.Count * .5f));
        sceneObject.Add<T>(shape.AddConnectors);
    }
}
