namespace Mobbi.RacingCars;

/// <summary>Component that destroys its object when the object's particle effect has ended.</summary>
public sealed class SelfDestructor : Component
{
    protected override void OnStarted() => this.Get<ParticleSystem>()?.DestroysObject = true;
}
