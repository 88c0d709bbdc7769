namespace Mobbi.RacingCars;

/// <summary>Destroys an object once its particle effect has finished.</summary>
public sealed class SelfDestructor : Component
{
    protected override void OnStarted() => this.Get<ParticleSystem>()?.DestroysObject = true;
}
