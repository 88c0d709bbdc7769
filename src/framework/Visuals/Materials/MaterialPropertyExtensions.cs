namespace Mobbi;

/// <summary>
/// Extension methods that set a material property only if its value has changed, because each change slows down rendering.
/// </summary>
static class MaterialPropertyExtensions
{
    const float SquaredTolerance = 1e-10f;

    /// <summary>Sets a number, unless the property already has this value within a tolerance.</summary>
    public static void SetIfChanged(this MaterialProperties properties, PropertyId id, float value, float tolerance)
    {
        bool isUnchanged = properties.Has(id) && MathF.Abs(properties.GetFloat(id) - value) <= tolerance;
        if (!isUnchanged) properties.Set(id, value);
    }

    /// <summary>Sets a vector or colour, unless the property already has nearly the same value.</summary>
    public static void SetIfChanged(this MaterialProperties properties, PropertyId id, Vector4 value)
    {
        bool isUnchanged = properties.Has(id) && Vector4.DistanceSquared(properties.GetVector(id), value) < SquaredTolerance;
        if (!isUnchanged) properties.Set(id, value);
    }
}
