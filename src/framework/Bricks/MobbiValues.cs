namespace Mobbi;

public static class MobbiValues
{
    /// <summary>Width, height and depth of the smallest brick.</summary>
    public static readonly Vector3 UnitSize = new(.7925f, .48f, .7925f);
}
