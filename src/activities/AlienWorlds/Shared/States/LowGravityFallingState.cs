namespace Mobbi.SpaceShuttle;

/// <summary>Sinks as slowly as a feather.</summary>
public sealed class LowGravityFallingState : FallingState
{
    public LowGravityFallingState() : base(MobbiTottle.TowardViewer) => g = -.5f;
}
