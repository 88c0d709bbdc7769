namespace Toybox;

/// <summary>Behind the static <c>Instance</c> of a class of which neighbouring places may have one each.</summary>
public sealed class WorldSingleton<T> where T : Component
{
    readonly List<T> all = [];

    /// <summary>The newest in the world of whoever asks: see <see cref="Scenes.Current"/>.</summary>
    public T? Current => all.FindLast(static one => Scenes.IsHere(one.Object));

    /// <summary>When it is created.</summary>
    public void Add(T one) => all.Add(one);

    /// <summary>When it is destroyed.</summary>
    public void Remove(T one) => all.Remove(one);
}
