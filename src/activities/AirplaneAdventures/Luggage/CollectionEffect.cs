namespace Mobbi.AirplaneAdventures;

/// <summary>Burst of light and stars that appears when a piece of luggage lands in the correct cart.</summary>
public sealed class CollectionEffect : Component
{
    public ModelRenderer meshEffect = null!;
    public ParticleSystem collectionEffectParticle = null!;

    public void EnableCollectionEffect(KeyframeCurve sweep)
    {
        collectionEffectParticle.Play();
        Over(1.35f, t =>
        {
            meshEffect.Transform.LocalScale = new(1, .2f + 2 * sweep.Evaluate(t), 1);
            meshEffect.Opacity = .6f * (1 - sweep.Evaluate(t));
        }, onComplete: () => CallAfter(1, Object.Destroy));
    }
}
