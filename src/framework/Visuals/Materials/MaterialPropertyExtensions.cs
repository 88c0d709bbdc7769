namespace Mobbi;

/// <summary>Extension methods that set material properties only if their values change, because each change slows down rendering.</summary>
static class MaterialPropertyExtensions
{
    const float SquaredTolerance = 1e-10f;

    /// <summary>Sets a number if it differs from the current value by more than a tolerance, or if the property has no value yet.</summary>
    public static void SetIfChanged(this MaterialProperties properties, PropertyId id, float value, float tolerance)
    {
        bool isUnchanged = properties.Has(id) && MathF.Abs(properties.GetFloat(id) - value) <= tolerance;
        if (!isUnchanged) properties.Set(id, value);
    }

    /// <summary>Sets a vector or colour if it differs noticeably from the current value, or if the property has no value yet.</summary>
    public static void SetIfChanged(this MaterialProperties properties, PropertyId id, Vector4 value)
    {
        bool isUnchanged = properties.Has(id) && Vector4.DistanceSquared(properties.GetVector(id), value) < SquaredTolerance;
        if (!isUnchanged) properties.Set(id, value);
    }
}
