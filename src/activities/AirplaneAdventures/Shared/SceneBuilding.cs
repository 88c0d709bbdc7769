namespace Mobbi.AirplaneAdventures;

/// <summary>Helper methods for building the scenes of the AirplaneAdventures play set.</summary>
static class SceneBuilding
{
    /// <summary>Creates a static prop without animated joints.</summary>
    /// <param name="collisionShapes">Collision shapes for touch input. Null to use the bounding box.</param>
    public static Toy CreateProp(string name, Action<MeshBuilder> draw, CollisionShape[]? collisionShapes = null) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = collisionShapes };

    /// <summary>Makes a model transparent.</summary>
    /// <param name="opacity">Opacity, from 0 (invisible) to 1 (opaque).</param>
    public static ModelRenderer WithOpacity(this ModelRenderer renderer, float opacity = .25f)
    {
        renderer.Role = RenderRole.Transparent;
        renderer.Opacity = opacity;
        return renderer;
    }

    /// <summary>Adds a snap peg to which a character can be attached.</summary>
    /// <param name="isSeat">Whether characters sit on the peg instead of standing.</param>
    public static BaseSnapPeg AddPeg(this SceneObject parent, string name, Vector3 position, float yaw = 0, bool isSeat = false)
    {
        var peg = parent.AddChild(name, position, new(0, yaw, 0)).Add<BaseSnapPeg>();
        peg.IsSitPegForHuman = isSeat;
        peg.IsMountPegForHuman = true;
        return peg;
    }

    /// <summary>Adds an invisible wall that keeps thrown items within the player's reach.</summary>
    /// <param name="z">Z coordinate of the wall.</param>
    public static void AddInvisibleWall(this Scene scene, float z) =>
        scene.Add("Fence", new(0, 10, z)).Add<BoxCollider>().Size = new(60, 24, 1);
}
