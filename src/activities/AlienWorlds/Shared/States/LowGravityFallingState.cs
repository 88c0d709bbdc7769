namespace Mobbi.SpaceShuttle;

/// <summary>State of an astronaut falling under low gravity, slowly sinking to the ground.</summary>
public sealed class LowGravityFallingState : FallingState
{
    public LowGravityFallingState() : base(MobbiTottle.FacingCamera) => g = -.5f;
}
