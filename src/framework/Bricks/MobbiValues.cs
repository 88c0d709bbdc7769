namespace Mobbi;

/// <summary>Standard brick dimensions.</summary>
public static class MobbiValues
{
    /// <summary>Size of the smallest brick in units: width, height and depth.</summary>
    public static readonly Vector3 UnitSize = new(.7925f, .48f, .7925f);
}
