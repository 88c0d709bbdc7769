using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Loves mud, and shares it.</summary>
public class DogTottle_TSG : TSG_Tottle
{
    /// <summary>Its body.</summary>
    public Renderer meshRenderer = null!;

    /// <summary>Flies off when it shakes itself.</summary>
    public List<ParticleSystem> mudParticles = [];

    /// <summary>Muddy all over.</summary>
    public void ResetDirt() => meshRenderer.Values.Set(Surface.DirtAmount, 1f);

    public void Shake(Action? doOnComplete)
    {
        foreach (var mud in mudParticles) mud.Play();
        meshRenderer.Values.Set(Surface.DirtAmount, 0f);
        TrySetState(new DogShakeState_TWSH(new IdleState(), doOnComplete));
    }
}
