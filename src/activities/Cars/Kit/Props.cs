namespace Mobbi.Cars;

/// <summary>Helper method that creates static props for the scenery.</summary>
static class Props
{
    /// <summary>Creates a static prop without animated joints.</summary>
    /// <param name="collisionShapes">Collision shapes that receive touches. Null to use the bounding box.</param>
    public static Toy CreateProp(string name, Action<MeshBuilder> draw, CollisionShape[]? collisionShapes = null) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = collisionShapes };
}
