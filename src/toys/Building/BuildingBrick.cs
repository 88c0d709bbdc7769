using Mobbi;

namespace Toybox.Toys.Building;

/// <summary>Prefab of a brick for the player to pick up and build with. Stays in mid-air until its physics body is made dynamic.</summary>
/// <typeparam name="T">Type of the brick component.</typeparam>
public sealed record BuildingBrick<T>(BrickShape Shape, Colour Colour, Texture? Print = null) : IPrefab where T : KiroBrick, new()
{
    /// <summary>
    /// Whether other bricks slide off a pointed brick, such as a roof or a cone. Otherwise, they can hover beside its tip.
    /// </summary>
    public bool IsSlippery { get; init; }

    string IPrefab.Name => Shape.Name;

    Sizing IPrefab.Sizing => Sizing.Grid;

    public void Build(SceneObject sceneObject)
    {
        var shape = Shape;
        sceneObject.WithModel(shape.Model, Colour);
        sceneObject.Add<KiroPlasticMaterial>(material =>
        {
            material.Color = Colour;
            material.Decal = Print;
        });
        if (IsSlippery && shape.IsPointed)
            sceneObject.Add<ConvexHullCollider>(collider => collider.Hull = ConvexHull.FromPoints(shape.Model));
        else sceneObject.WithBoxCollider(shape.Size, centre: new(0, shape.Size.Y / 2, 0));
        sceneObject.Add<PhysicsBody>(body =>
        {
            body.IsDynamic = false;
            body.FrozenAxes = Axes.OutOfPlane;
            body.Mass = shape.Holes.Count * .5f;
        });
        sceneObject.Add<T>(shape.AddConnectors);
    }
}
