namespace Mobbi.RacingCars;

/// <summary>Takes an effect away when the last of its particles has gone.</summary>
public sealed class SelfDestructor : Component
{
    protected override void OnStarted() => this.Get<ParticleSystem>()?.RemovesItself = true;
}
