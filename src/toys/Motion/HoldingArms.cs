namespace Toybox.Toys.Motion;

/// <summary>Joint angles of a person's right arm while both hands hold an object in front of the belly, in degrees.</summary>
static class HoldingArms
{
    public const float ArmPitch = -52;
    public const float ArmYaw = -12;
    public const float ElbowPitch = -38;
    public const float ElbowYaw = -26;
}
