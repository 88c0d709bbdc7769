namespace Mobbi.AirplaneAdventures;

/// <summary>A flash of light and stars out of a crate that has got a piece.</summary>
public sealed class CollectionEffect : Component
{
    public ModelRenderer meshEffect = null!;
    public ParticleSystem collectionEffectParticle = null!;

    public void EnableCollectionEffect(KeyCurve sweep)
    {
        collectionEffectParticle.Play();
        Over(1.35f, t =>
        {
            meshEffect.Transform.LocalScale = new(1, .2f + 2 * sweep.At(t), 1);
            meshEffect.Opacity = .6f * (1 - sweep.At(t));
        }, done: () => CallAfter(1, Object.Destroy));
    }
}
