using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>Checks whether objects still exist. Use it instead of null checks: a destroyed scene object is not null.</summary>
public static class Life
{
    /// <summary>Returns false for null and for destroyed objects, whatever the type of the reference.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? item) =>
        item is IDestroyable destroyable ? destroyable.IsAlive : item is not null;

    /// <summary>Returns the object, or null if it has been destroyed. For use with <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNull<T>(this T? item) where T : class => item.IsAlive() ? item : null;
}
