namespace Toybox;

/// <summary>Finds objects by name for tests, and screen positions where they can be touched.</summary>
static class NamedObjects
{
    /// <summary>Finds an object by name, preferring active ones. Throws a <see cref="PlayException"/> if there is none.</summary>
    public static SceneObject Find(string name) => FindAll(name).FirstOrDefault() ?? throw new PlayException($"There is no \"{name}\".");

    /// <summary>
    /// Finds a component by the name of its object or of an ancestor. Throws a <see cref="PlayException"/> if there is none.
    /// </summary>
    public static T Find<T>(string name) where T : class =>
        FindAll(name).Select(sceneObject => sceneObject.GetInChildren<T>(includeInactive: true))
        .FirstOrDefault(component => component is not null) ?? throw new PlayException($"There is no \"{name}\" with a {typeof(T).Name}.");

    /// <summary>
    /// Returns a screen position where the object with the given name can be touched. Throws a <see cref="PlayException"/> if it is hidden
    /// or covered.
    /// </summary>
    public static Vector2 GetTouchPoint(string name)
    {
        var first = Find(name);
        foreach (var sceneObject in FindAll(name))
        {
            if (sceneObject.IsActiveInHierarchy && TouchPoints.Find(sceneObject) is { } position) return position;
        }
        string covering = HitTest.FindTopmost(GetScreenPosition(name, first))?.Object.Name is { } top ? $"\"{top}\"" : "nothing";
        throw new PlayException($"\"{name}\" cannot be touched: a finger there means {covering}.");
    }

    /// <summary>Returns the screen position of the object with the given name, even if it cannot be touched there.</summary>
    public static Vector2 GetScreenPosition(string name) => GetScreenPosition(name, Find(name));

    static Vector2 GetScreenPosition(string name, SceneObject sceneObject) =>
        TouchPoints.FindScreenPosition(sceneObject) ?? throw new PlayException($"\"{name}\" is not in the picture.");

    // Active objects on the screen come first, because the templates of copied objects have the same name.
    static IEnumerable<SceneObject> FindAll(string name) => Scenes.FindAll<Transform>(includeInactive: true)
        .Where(transform => transform.Name == name)
        .Select(transform => transform.Object)
        .OrderByDescending(sceneObject => sceneObject.Scene.IsOnScreen)
        .ThenByDescending(sceneObject => sceneObject.IsActiveInHierarchy);
}
