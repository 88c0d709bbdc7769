namespace Toybox;

/// <summary>
/// Extension methods that search the ancestors or descendants of an object for components by type, or for objects by name. The component
/// type can be an interface.
/// </summary>
public static class HierarchySearch
{
    public static List<T> GetAll<T>(this SceneObject sceneObject) where T : class
    {
        var results = new List<T>();
        sceneObject.AddComponentsTo(results);
        return results;
    }

    /// <summary>Returns the nearest component of the given type on the object or its ancestors, or null.</summary>
    public static T? GetInParents<T>(this SceneObject sceneObject) where T : class
    {
        for (var target = sceneObject.Transform; target is not null; target = target.Parent)
            if (target.Object.Get<T>() is { } found) return found;
        return null;
    }

    public static List<T> GetAllInParents<T>(this SceneObject sceneObject) where T : class
    {
        var results = new List<T>();
        for (var target = sceneObject.Transform; target is not null; target = target.Parent) target.Object.AddComponentsTo(results);
        return results;
    }

    /// <summary>Returns the first component of the given type on the object or its descendants, depth first, or null.</summary>
    /// <param name="includeInactive">Whether to include inactive objects.</param>
    public static T? GetInChildren<T>(this SceneObject sceneObject, bool includeInactive = false) where T : class
    {
        if (!includeInactive && sceneObject.IsAsleep) return null;
        if (sceneObject.Get<T>() is { } own) return own;
        foreach (var child in sceneObject.Transform.ChildList)
            if (child.Object.GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>Returns all components of the given type on the object and its descendants, depth first.</summary>
    /// <param name="includeInactive">Whether to include inactive objects.</param>
    public static List<T> GetAllInChildren<T>(this SceneObject sceneObject, bool includeInactive = false) where T : class
    {
        var results = new List<T>();
        sceneObject.GetAllInChildren(results, includeInactive);
        return results;
    }

    /// <summary>
    /// Adds all components of the given type on the object and its descendants to an existing list, to avoid an allocation.
    /// </summary>
    public static void GetAllInChildren<T>(this SceneObject sceneObject, List<T> results, bool includeInactive = false) where T : class
    {
        if (!includeInactive && sceneObject.IsAsleep) return;
        sceneObject.AddComponentsTo(results);
        foreach (var child in sceneObject.Transform.ChildList) child.Object.GetAllInChildren(results, includeInactive);
    }

    /// <summary>Returns the first descendant with the given name, depth first, or null.</summary>
    public static SceneObject? Find(this SceneObject sceneObject, string name)
    {
        foreach (var child in sceneObject.Transform.ChildList)
        {
            if (child.Name == name) return child.Object;
            if (child.Object.Find(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>Returns the child with the given name, or null. To find a deeper descendant, pass a path with slashes.</summary>
    public static Transform? Find(this Transform transform, string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        foreach (var child in transform.ChildList)
            if (child.Name == name) return slash < 0 ? child : child.Find(path[(slash + 1)..]);
        return null;
    }

    public static bool IsDescendantOf(this Transform transform, Transform other)
    {
        for (var above = transform.Parent; above is not null; above = above.Parent)
            if (above == other) return true;
        return false;
    }
}
