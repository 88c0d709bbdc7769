using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Dog that can get muddy and shake the mud off.</summary>
public class DogTottle_TSG : TSG_Tottle
{
    /// <summary>Particle systems for the mud that flies off when the dog shakes itself.</summary>
    public List<ParticleSystem> mudParticles = [];

    Renderer meshRenderer = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        meshRenderer = this.Require<Renderer>();
    }

    /// <summary>Covers the dog with mud.</summary>
    public void ResetDirt() => meshRenderer.Properties.Set(Surface.DirtAmount, 1f);

    /// <summary>Makes the dog shake itself clean.</summary>
    /// <param name="doOnComplete">Called when the dog has finished. Can be null.</param>
    public void Shake(Action? doOnComplete)
    {
        foreach (var mud in mudParticles) mud.Play();
        meshRenderer.Properties.Set(Surface.DirtAmount, 0f);
        TrySetState(new DogShakeState_TWSH(new IdleState(), doOnComplete));
    }
}
