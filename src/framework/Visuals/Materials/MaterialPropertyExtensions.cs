namespace Mobbi;

/// <summary>Extension methods that only change material properties if necessary, because each change costs time when drawing.</summary>
static class MaterialPropertyExtensions
{
    const float SquaredTolerance = 1e-10f;

    /// <summary>Sets a number, unless it differs by no more than a tolerance. A property that was never set is always written.</summary>
    public static void SetIfChanged(this MaterialProperties properties, PropertyId id, float value, float tolerance)
    {
        bool isUnchanged = properties.Has(id) && MathF.Abs(properties.GetFloat(id) - value) <= tolerance;
        if (!isUnchanged) properties.Set(id, value);
    }

    /// <summary>Sets a vector or colour, unless it is nearly the same. A property that was never set is always written.</summary>
    public static void SetIfChanged(this MaterialProperties properties, PropertyId id, Vector4 value)
    {
        bool isUnchanged = properties.Has(id) && Vector4.DistanceSquared(properties.GetVector(id), value) < SquaredTolerance;
        if (!isUnchanged) properties.Set(id, value);
    }
}
