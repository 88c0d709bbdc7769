namespace Toybox.Examples;

/// <summary>Plays its burst of particles again and again.</summary>
public sealed class Again : Component
{
    public float every = 4;

    protected override void OnStarted() => CallEvery(every, () => this.Get<ParticleSystem>()?.Play(), first: .2f);
}
