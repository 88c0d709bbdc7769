namespace Toybox;

/// <summary>Keeps track of a component that exists once per scene. Used to implement its static <c>Instance</c> property.</summary>
public sealed class WorldSingleton<T> where T : Component
{
    readonly List<T> all = [];

    /// <summary>The newest instance in the current scene, or null. See <see cref="Scenes.CurrentIsolatedScene"/>.</summary>
    public T? Current => all.FindLast(static instance => Scenes.IsInCurrentWorld(instance.Object));

    /// <summary>Adds an instance. Must be called when the component is created.</summary>
    public void Add(T instance) => all.Add(instance);

    /// <summary>Removes an instance. Must be called when the component is destroyed.</summary>
    public void Remove(T instance) => all.Remove(instance);
}
