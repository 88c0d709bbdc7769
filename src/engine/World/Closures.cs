using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Inspects closures: compiler-generated objects that store the captured variables of lambdas.</summary>
static class Closures
{
    public static bool IsCompilerGenerated(object value) => value.GetType().IsDefined(typeof(CompilerGeneratedAttribute), inherit: false);

    /// <summary>Whether a captured variable refers to one of the given objects, directly or through another closure.</summary>
    /// <param name="objects">Objects to look for, as the keys of a dictionary.</param>
    public static bool RefersToAny(object closure, Dictionary<object, object> objects)
    {
        foreach (var field in ReferenceFields.Of(closure.GetType()))
        {
            if (field.GetValue(closure) is not { } value) continue;
            if (objects.ContainsKey(value) || IsClosure(value) && RefersToAny(value, objects)) return true;
        }
        return false;
    }

    // Whether an object is a closure. The compiler gives the types of closures this name.
    static bool IsClosure(object value) => value.GetType().Name.StartsWith("<>c__DisplayClass", StringComparison.Ordinal);
}
