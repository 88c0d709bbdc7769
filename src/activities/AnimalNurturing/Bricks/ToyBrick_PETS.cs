namespace Mobbi.AnimalNurturing;

/// <summary>Offers the pet its toy. A heart flies around the two.</summary>
public sealed class ToyBrick_PETS : BedroomBrick_PETS
{
    const float Radius = 1.7f, Seconds = 3, FadeSeconds = .5f;

    /// <summary>The share of the circle after which it fades.</summary>
    const float Fades = 220 / 360f;

    /// <summary>Switched off, and copied each time.</summary>
    public SceneObject heartPrefab = null!;

    protected override void Use()
    {
        Sound.PlayIfIdle(SFX.pets_bedroom_toy_brick_ontap, Transform);
        House.SetBusy(Busy.Playing, true);
        GrantWish();
        Run(Circle());
    }

    IEnumerator<Wait> Circle()
    {
        var heart = heartPrefab.Copy(Transform.Parent, isActive: true);
        try
        {
            var (look, middle) = (heart.Require<ModelRenderer>(), House.petAnimator.Transform.Position + new Vector3(-.4f, 1.9f, -.5f));
            float size = heart.Transform.LocalScale.X;
            yield return Over(Seconds * Fades, share => Go(share * Fades));
            yield return Over(FadeSeconds, share =>
            {
                Go(Fades + share * FadeSeconds / Seconds);
                look.Opacity = 1 - share;
            });

            void Go(float share)
            {
                var way = Angle.Direction(360 * share) * Radius;
                heart.Transform.Position = middle + new Vector3(way.X, 0, way.Y);
                heart.Transform.LocalScale = new(size * Math.Min(1, 8 * share));
            }
        }
        finally
        {
            heart.Destroy();
            if (House.IsAlive()) House.SetBusy(Busy.Playing, false);
        }
    }
}
