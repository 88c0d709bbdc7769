namespace Mobbi.SpaceShuttle;

/// <summary>Sinks as slowly as a feather.</summary>
public sealed class LowGravityFallingState : FallingState
{
    public LowGravityFallingState() : base(MobbiTottle.FacingCamera) => g = -.5f;
}
