namespace Mobbi.Cars;

/// <summary>Forwards water particle hits to the nearest <see cref="ICarWashSplashable"/> on this object or its ancestors.</summary>
public sealed class CarWashParticleCollisionHandler : Component, IParticleHit
{
    public void OnParticleHit(ParticleSystem from) => this.GetInParents<ICarWashSplashable>()?.Splash();
}
