namespace Mobbi.SpaceShuttle;

/// <summary>State of an astronaut falling under high gravity, almost instantly.</summary>
public sealed class HeavyGravityFallingState : FallingState
{
    public HeavyGravityFallingState() : base(MobbiTottle.FacingCamera) => g = -300;

    protected override void HandleGroundHit()
    {
        // The fall is too short for the usual rotation.
        tottle.Transform.Rotation = MobbiTottle.FacingCamera;
        base.HandleGroundHit();
    }
}
