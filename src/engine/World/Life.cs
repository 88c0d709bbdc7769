using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>The one way to ask whether something is there: no code compares scene objects with null.</summary>
public static class Life
{
    /// <summary>False for nothing and for what has been destroyed, whatever type the reference has.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? thing) => thing is IDestroyable mortal ? mortal.IsAlive : thing is not null;

    /// <summary>The same reference, or none if it has been destroyed: for <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNull<T>(this T? thing) where T : class => thing.IsAlive() ? thing : null;
}
