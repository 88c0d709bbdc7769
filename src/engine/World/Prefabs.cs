namespace Toybox;

/// <summary>Makes designs into objects while play goes on.</summary>
public static class Prefabs
{
    /// <summary>A new object under a parent, or in the active scene. It is created once it is complete.</summary>
    public static SceneObject Instantiate(this IPrefab design, Transform? parent = null, Vector3 at = default, float yaw = 0, bool isActive = true)
    {
        var thing = new SceneObject(design.Name, parent, isActive: false);
        thing.Transform.SetLocal(at, Angle.Euler(0, yaw, 0), Vector3.One);
        thing.Transform.Sizing = design.Sizing;
        design.Build(thing);
        thing.IsActive = isActive;
        return thing;
    }
}
