using System.Reflection;

namespace Toybox.Toys.Tests.Shop;

/// <summary>Finds the factory methods of <see cref="Toy"/> that can be called without arguments.</summary>
static class ToyFactories
{
    static readonly Dictionary<string, MethodInfo> methods = typeof(Toy).GetMethods(BindingFlags.Public | BindingFlags.Static)
        .Where(static method => method.ReturnType == typeof(Toy) && CanBeCalledWithoutArguments(method))
        .ToDictionary(static method => method.Name);

    public static IEnumerable<string> Names => methods.Keys.Order();

    public static Toy Create(string name)
    {
        var method = methods[name];
        return (Toy)method.Invoke(null, [.. method.GetParameters().Select(DefaultOf)])!;

        static object DefaultOf(ParameterInfo parameter) =>
            parameter.ParameterType.IsArray ? Array.CreateInstance(parameter.ParameterType.GetElementType()!, 0) : Type.Missing;
    }

    public static Bounds GetBounds(Toy toy) => toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Near].Bounds;

    static bool CanBeCalledWithoutArguments(MethodInfo method) =>
        method.GetParameters().All(static parameter => parameter.IsOptional || parameter.ParameterType.IsArray);
}
