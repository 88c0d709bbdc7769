namespace Mobbi.SpaceShuttle;

/// <summary>Is down before anybody can look.</summary>
public sealed class HeavyGravityFallingState : FallingState
{
    public HeavyGravityFallingState() : base(MobbiTottle.FacingCamera) => g = -300;

    protected override void HandleGroundHit()
    {
        // It had no time to turn.
        tottle.Transform.Rotation = MobbiTottle.FacingCamera;
        base.HandleGroundHit();
    }
}
