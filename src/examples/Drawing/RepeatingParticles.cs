namespace Toybox.Examples;

/// <summary>Plays its burst of particles again and again.</summary>
public sealed class RepeatingParticles : Component
{
    protected override void OnStarted() => CallEvery(2, () => this.Require<ParticleSystem>().Play(), first: .2f);
}
