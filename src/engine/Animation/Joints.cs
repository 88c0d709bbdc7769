namespace Toybox;

/// <summary>What is true of joints in general.</summary>
public static class Joints
{
    /// <summary>The same joint on the other side. Left ones stand right before their twins.</summary>
    public static Joint Mirrored(this Joint joint) =>
        joint < Joint.EarLeft ? joint : (joint - Joint.EarLeft) % 2 == 0 ? joint + 1 : joint - 1;
}
