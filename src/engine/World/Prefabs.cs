namespace Toybox;

/// <summary>Instantiates prefabs at run time.</summary>
public static class Prefabs
{
    /// <summary>
    /// Instantiates a prefab under the given parent or, without a parent, in the same scene as any new <see cref="SceneObject"/>. The
    /// components are created once the whole object has been built.
    /// </summary>
    /// <param name="position">Position relative to the parent.</param>
    /// <param name="yaw">Rotation about the vertical axis, in degrees.</param>
    public static SceneObject Instantiate(this IPrefab prefab, Transform? parent = null, Vector3 position = default, float yaw = 0,
        bool isActive = true)
    {
        var sceneObject = new SceneObject(prefab.Name, parent, isActive: false);
        sceneObject.Transform.SetLocalTransform(position, Angle.Euler(0, yaw, 0), Vector3.One);
        sceneObject.Transform.Sizing = prefab.Sizing;
        prefab.Build(sceneObject);
        sceneObject.IsActive = isActive;
        return sceneObject;
    }
}
