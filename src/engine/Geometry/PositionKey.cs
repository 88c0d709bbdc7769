namespace Toybox;

/// <summary>Position rounded to a grid, for use as a dictionary key despite rounding errors.</summary>
readonly record struct PositionKey(int X, int Y, int Z)
{
    /// <summary>Returns the key of a position.</summary>
    /// <param name="stepsPerUnit">Number of grid steps per unit.</param>
    public static PositionKey Of(Vector3 position, float stepsPerUnit)
    {
        var scaled = position * stepsPerUnit;
        return new((int)MathF.Round(scaled.X), (int)MathF.Round(scaled.Y), (int)MathF.Round(scaled.Z));
    }

    // Spreads neighbouring positions better than the default hash code.
    public override int GetHashCode() => HashCode.Combine(X, Y, Z);
}
