namespace Mobbi;

/// <summary>Does something with a value in the middle of an expression.</summary>
public static class FunctionalExtensions
{
    public static TResult Map<T, TResult>(this T obj, Func<T, TResult> map) => map(obj);

    /// <summary>Acts only if the condition holds for the value.</summary>
    public static T When<T>(this T obj, Func<T, bool> condition, Action<T> action)
    {
        if (condition(obj)) action(obj);
        return obj;
    }

    public static T With<T>(this T obj, Action<T> action)
    {
        action(obj);
        return obj;
    }
}
