namespace Mobbi;

/// <summary>Extension methods for using or changing a value within an expression.</summary>
public static class FunctionalExtensions
{
    /// <summary>Returns the result of a function for this value.</summary>
    public static TResult Map<T, TResult>(this T obj, Func<T, TResult> map) => map(obj);

    /// <summary>Calls an action with this value if a condition is true for it. Returns the value.</summary>
    public static T When<T>(this T obj, Func<T, bool> condition, Action<T> action)
    {
        if (condition(obj)) action(obj);
        return obj;
    }

    /// <summary>Calls an action with this value. Returns the value.</summary>
    public static T With<T>(this T obj, Action<T> action)
    {
        action(obj);
        return obj;
    }
}
