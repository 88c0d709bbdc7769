namespace Toybox;

/// <summary>Creates scene objects from designs at run time.</summary>
public static class Prefabs
{
    /// <summary>
    /// Creates an object from a design, under a parent or in the active scene. Its components are created once the whole object is
    /// complete.
    /// </summary>
    /// <param name="at">Position relative to the parent.</param>
    /// <param name="yaw">Rotation about the vertical axis, in degrees.</param>
    public static SceneObject Instantiate(this IPrefab design, Transform? parent = null, Vector3 at = default, float yaw = 0,
        bool isActive = true)
    {
        var thing = new SceneObject(design.Name, parent, isActive: false);
        thing.Transform.SetLocal(at, Angle.Euler(0, yaw, 0), Vector3.One);
        thing.Transform.Sizing = design.Sizing;
        design.Build(thing);
        thing.IsActive = isActive;
        return thing;
    }
}
