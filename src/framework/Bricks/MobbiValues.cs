namespace Mobbi;

/// <summary>Common dimensions of bricks.</summary>
public static class MobbiValues
{
    /// <summary>Width, height and depth of the smallest brick, in units.</summary>
    public static readonly Vector3 UnitSize = new(.7925f, .48f, .7925f);
}
