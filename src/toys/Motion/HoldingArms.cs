namespace Toybox.Toys.Motion;

/// <summary>
/// Angles of a person's arms while both hands hold an object in front of the belly, in degrees. They are the angles of the right arm.
/// </summary>
static class HoldingArms
{
    public const float ArmPitch = -52;
    public const float ArmYaw = -12;
    public const float ElbowPitch = -38;
    public const float ElbowYaw = -26;
}
