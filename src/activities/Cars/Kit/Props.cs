namespace Mobbi.Cars;

/// <summary>Factory method for static scenery props.</summary>
static class Props
{
    /// <summary>Creates a static prop without animated joints.</summary>
    /// <param name="collisionShapes">Collision shapes for touch input, or null to use the bounding box.</param>
    public static Toy CreateProp(string name, Action<MeshBuilder> draw, CollisionShape[]? collisionShapes = null) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = collisionShapes };
}
