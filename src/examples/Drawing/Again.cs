namespace Toybox.Examples;

/// <summary>Plays its burst of particles again and again.</summary>
public sealed class Again : Component
{
    protected override void OnStarted() => CallEvery(2, () => this.The<ParticleSystem>().Play(), first: .2f);
}
