namespace Toybox.Examples;

/// <summary>Emits a particle burst every two seconds.</summary>
public sealed class RepeatingParticles : Component
{
    protected override void OnStarted() => CallEvery(seconds: 2, () => this.Require<ParticleSystem>().Play(), first: .2f);
}
