namespace Mobbi.Cars;

/// <summary>Splashes of sprayed drops make their target wet too.</summary>
public sealed class CarWashParticleCollisionHandler : Component, IParticleHit
{
    public void OnParticleHit(ParticleSystem from) => this.GetAbove<ICarWashSplashable>()?.Splash();
}
