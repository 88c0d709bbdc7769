namespace Toybox;

/// <summary>Extension methods for <see cref="Joint"/>.</summary>
public static class Joints
{
    /// <summary>Returns the matching joint on the other side of the body, or the joint itself if there is none.</summary>
    public static Joint Mirrored(this Joint joint)
    {
        bool isPaired = joint is >= Joint.EarLeft and <= Joint.WheelBackRight;
        if (!isPaired) return joint;
        // In the enum, each left joint is directly before the corresponding right joint.
        bool isLeft = (joint - Joint.EarLeft) % 2 == 0;
        return isLeft ? joint + 1 : joint - 1;
    }

    public static bool IsWheel(this Joint joint) => joint is >= Joint.WheelFrontLeft and <= Joint.WheelBackRight;
}
