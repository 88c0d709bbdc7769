namespace Toybox;

/// <summary>Keeps the instances of a component that exists once per scene, for its static <c>Instance</c> property.</summary>
public sealed class WorldSingleton<T> where T : Component
{
    readonly List<T> all = [];

    /// <summary>The newest instance in the current scene, or null. See <see cref="Scenes.Current"/>.</summary>
    public T? Current => all.FindLast(static one => Scenes.IsInCurrentWorld(one.Object));

    /// <summary>Adds an instance. Call it when the component is created.</summary>
    public void Add(T one) => all.Add(one);

    /// <summary>Removes an instance. Call it when the component is destroyed.</summary>
    public void Remove(T one) => all.Remove(one);
}
