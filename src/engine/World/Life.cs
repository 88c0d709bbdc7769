using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>Extension methods that check whether an object is alive: neither null nor destroyed.</summary>
public static class Life
{
    /// <summary>Whether the object is neither null nor destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? item) =>
        item is IDestroyable destroyable ? destroyable.IsAlive : item is not null;

    /// <summary>Returns the object, or null if it has been destroyed. Useful with <c>?.</c> and <c>??</c>.</summary>
    public static T? AliveOrNull<T>(this T? item) where T : class => item.IsAlive() ? item : null;
}
