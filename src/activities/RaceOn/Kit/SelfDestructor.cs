namespace Mobbi.RacingCars;

/// <summary>Destroys its object when the particle effect has ended.</summary>
public sealed class SelfDestructor : Component
{
    protected override void OnStarted() => this.Get<ParticleSystem>()?.DestroysObject = true;
}
