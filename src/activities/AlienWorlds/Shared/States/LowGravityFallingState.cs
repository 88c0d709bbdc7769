namespace Mobbi.SpaceShuttle;

/// <summary>State in which an astronaut slowly sinks to the ground.</summary>
public sealed class LowGravityFallingState : FallingState
{
    public LowGravityFallingState() : base(MobbiTottle.FacingCamera) => g = -.5f;
}
