namespace Toybox;

/// <summary>Extension methods: what a component may ask of its object, without naming it.</summary>
public static class ComponentExtensions
{
    public static T? Get<T>(this Component from) where T : class => from.Object.Get<T>();

    /// <summary>A component that is certainly there. Whoever is mistaken learns what is missing.</summary>
    public static T Require<T>(this SceneObject thing) where T : class =>
        thing.Get<T>() ?? throw new InvalidOperationException($"{thing.Name} has no {typeof(T).Name}.");

    /// <inheritdoc cref="Require{T}(SceneObject)"/>
    public static T Require<T>(this Component from) where T : class => from.Object.Require<T>();

    /// <summary>A part below the object that is certainly there.</summary>
    public static SceneObject Require(this SceneObject thing, string name) =>
        thing.Find(name) ?? throw new InvalidOperationException($"{thing.Name} has no part called \"{name}\".");

    /// <summary>A joint of its figure that is certainly there.</summary>
    public static Transform Require(this SceneObject thing, Joint joint) =>
        thing.Require<RiggedModelRenderer>()[joint] ?? throw new InvalidOperationException($"{thing.Name} has no joint {joint}.");

    /// <inheritdoc cref="Require(SceneObject, Joint)"/>
    public static Transform Require(this Component from, Joint joint) => from.Object.Require(joint);

    public static T? GetAbove<T>(this Component from) where T : class => from.Object.GetAbove<T>();

    public static T? GetBelow<T>(this Component from, bool inactive = false) where T : class => from.Object.GetBelow<T>(inactive);

    /// <summary>The nearest one on the object or above it, which is certainly there.</summary>
    public static T RequireAbove<T>(this SceneObject thing) where T : class =>
        thing.GetAbove<T>() ?? throw new InvalidOperationException($"Nothing above {thing.Name} has a {typeof(T).Name}.");

    /// <inheritdoc cref="RequireAbove{T}(SceneObject)"/>
    public static T RequireAbove<T>(this Component from) where T : class => from.Object.RequireAbove<T>();

    /// <summary>The first one on the object or below it, which is certainly there.</summary>
    public static T RequireBelow<T>(this SceneObject thing, bool inactive = false) where T : class =>
        thing.GetBelow<T>(inactive) ?? throw new InvalidOperationException($"Nothing below {thing.Name} has a {typeof(T).Name}.");

    /// <inheritdoc cref="RequireBelow{T}(SceneObject, bool)"/>
    public static T RequireBelow<T>(this Component from, bool inactive = false) where T : class => from.Object.RequireBelow<T>(inactive);

    public static List<T> GetAll<T>(this Component from) where T : class => from.Object.GetAll<T>();

    public static List<T> GetAllBelow<T>(this Component from, bool inactive = false) where T : class =>
        from.Object.GetAllBelow<T>(inactive);

    public static T Add<T>(this Component from, Action<T>? set = null) where T : Component, new() => from.Object.Add(set);

    /// <summary>The component that is there, or a new one.</summary>
    public static T GetOrAdd<T>(this SceneObject thing) where T : Component, new() => thing.Get<T>() ?? thing.Add<T>();
}
