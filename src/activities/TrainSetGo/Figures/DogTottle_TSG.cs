using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Loves mud, and shares it.</summary>
public class DogTottle_TSG : TSG_Tottle
{
    /// <summary>Flies off when it shakes itself.</summary>
    public List<ParticleSystem> mudParticles = [];

    Renderer meshRenderer = null!;

    /// <summary>Muddy all over.</summary>
    public void ResetDirt() => meshRenderer.Properties.Set(Surface.DirtAmount, 1f);

    public void Shake(Action? doOnComplete)
    {
        foreach (var mud in mudParticles) mud.Play();
        meshRenderer.Properties.Set(Surface.DirtAmount, 0f);
        TrySetState(new DogShakeState_TWSH(new IdleState(), doOnComplete));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        meshRenderer = this.Require<Renderer>();
    }
}
