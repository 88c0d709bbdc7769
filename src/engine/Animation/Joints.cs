namespace Toybox;

/// <summary>Extension methods for <see cref="Joint"/>.</summary>
public static class Joints
{
    /// <summary>Returns the matching joint on the other side of the body, or the joint itself if it has no counterpart.</summary>
    public static Joint Mirrored(this Joint joint)
    {
        if (joint < Joint.EarLeft) return joint;
        // In the enum, each left joint stands directly before its right counterpart.
        bool isLeft = (joint - Joint.EarLeft) % 2 == 0;
        return isLeft ? joint + 1 : joint - 1;
    }
}
