namespace Toybox;

/// <summary>
/// Extension methods that find components, descendants and joints of an object. The <c>Require</c> methods throw an exception if nothing is
/// found.
/// </summary>
public static class ComponentExtensions
{
    public static T? Get<T>(this Component from) where T : class => from.Object.Get<T>();

    /// <summary>Returns the component of the given type. Throws an exception if there is none.</summary>
    public static T Require<T>(this SceneObject sceneObject) where T : class =>
        sceneObject.Get<T>() ?? throw new InvalidOperationException($"{sceneObject.Name} has no {typeof(T).Name}.");

    /// <inheritdoc cref="Require{T}(SceneObject)"/>
    public static T Require<T>(this Component from) where T : class => from.Object.Require<T>();

    /// <summary>Returns the first descendant with the given name. Throws an exception if there is none.</summary>
    public static SceneObject Require(this SceneObject sceneObject, string name) =>
        sceneObject.Find(name) ?? throw new InvalidOperationException($"{sceneObject.Name} has no part called \"{name}\".");

    /// <summary>Returns the transform of a joint of the object's rigged model. Throws an exception if there is none.</summary>
    public static Transform Require(this SceneObject sceneObject, Joint joint) =>
        sceneObject.Require<RiggedModelRenderer>()[joint]
        ?? throw new InvalidOperationException($"{sceneObject.Name} has no joint {joint}.");

    /// <inheritdoc cref="Require(SceneObject, Joint)"/>
    public static Transform Require(this Component from, Joint joint) => from.Object.Require(joint);

    public static T? GetInParents<T>(this Component from) where T : class => from.Object.GetInParents<T>();

    public static T? GetInChildren<T>(this Component from, bool includeInactive = false) where T : class =>
        from.Object.GetInChildren<T>(includeInactive);

    /// <summary>
    /// Returns the component of the given type on the object or its nearest ancestor. Throws an exception if there is none.
    /// </summary>
    public static T RequireInParents<T>(this SceneObject sceneObject) where T : class =>
        sceneObject.GetInParents<T>() ?? throw new InvalidOperationException($"Nothing above {sceneObject.Name} has a {typeof(T).Name}.");

    /// <inheritdoc cref="RequireInParents{T}(SceneObject)"/>
    public static T RequireInParents<T>(this Component from) where T : class => from.Object.RequireInParents<T>();

    /// <summary>
    /// Returns the first component of the given type on the object or its descendants. Throws an exception if there is none.
    /// </summary>
    public static T RequireInChildren<T>(this SceneObject sceneObject, bool includeInactive = false) where T : class =>
        sceneObject.GetInChildren<T>(includeInactive)
        ?? throw new InvalidOperationException($"Nothing below {sceneObject.Name} has a {typeof(T).Name}.");

    /// <inheritdoc cref="RequireInChildren{T}(SceneObject, bool)"/>
    public static T RequireInChildren<T>(this Component from, bool includeInactive = false) where T : class =>
        from.Object.RequireInChildren<T>(includeInactive);

    public static List<T> GetAll<T>(this Component from) where T : class => from.Object.GetAll<T>();

    public static List<T> GetAllInChildren<T>(this Component from, bool includeInactive = false) where T : class =>
        from.Object.GetAllInChildren<T>(includeInactive);

    public static T Add<T>(this Component from, Action<T>? set = null) where T : Component, new() => from.Object.Add(set);

    /// <summary>Returns the component of the given type, adding it if there is none.</summary>
    public static T GetOrAdd<T>(this SceneObject sceneObject) where T : Component, new() => sceneObject.Get<T>() ?? sceneObject.Add<T>();
}
