namespace Mobbi;

/// <summary>Extension methods that pass a value to a function, for use in method chains.</summary>
public static class FunctionalExtensions
{
    /// <summary>Passes this value to a function and returns the result.</summary>
    public static TResult Map<T, TResult>(this T obj, Func<T, TResult> map) => map(obj);

    /// <summary>Passes this value to an action if it meets a condition, and returns the value itself.</summary>
    public static T When<T>(this T obj, Func<T, bool> condition, Action<T> action)
    {
        if (condition(obj)) action(obj);
        return obj;
    }

    /// <summary>Passes this value to an action, and returns the value itself.</summary>
    public static T With<T>(this T obj, Action<T> action)
    {
        action(obj);
        return obj;
    }
}
