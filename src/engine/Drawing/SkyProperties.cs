namespace Toybox;

/// <summary>
/// What a camera's sky material may say: one colour holds from straight above down to a height, the other from a height down to the ground.
/// Heights run from 0 above over 1 at the horizon to 2 below.
/// </summary>
public static class SkyProperties
{
    public static readonly PropertyId TopColour = "_TopColor";
    public static readonly PropertyId BottomColour = "_BottomColor";
    public static readonly PropertyId EndTop = "_EndTop";
    public static readonly PropertyId StartBottom = "_StartBottom";
}
