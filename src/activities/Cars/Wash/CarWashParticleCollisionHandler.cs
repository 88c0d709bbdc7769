namespace Mobbi.Cars;

/// <summary>Passes hits by water particles on to the nearest <see cref="ICarWashSplashable"/> above.</summary>
public sealed class CarWashParticleCollisionHandler : Component, IParticleHit
{
    public void OnParticleHit(ParticleSystem from) => this.GetAbove<ICarWashSplashable>()?.Splash();
}
