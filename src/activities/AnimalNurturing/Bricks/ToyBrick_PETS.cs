namespace Mobbi.AnimalNurturing;

/// <summary>Offers the pet its toy. A heart flies around the two.</summary>
public sealed class ToyBrick_PETS : BedroomBrick_PETS
{
    const float Radius = 1.7f;
    const float Seconds = 3;
    const float FadeSeconds = .5f;

    /// <summary>The share of the circle after which it fades.</summary>
    const float FadeStart = 220 / 360f;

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
            var renderer = heart.Require<ModelRenderer>();
            var centre = House.petAnimator.Transform.Position + new Vector3(-.4f, 1.9f, -.5f);
            float size = heart.Transform.LocalScale.X;
            yield return Over(Seconds * FadeStart, progress => Go(progress * FadeStart));
            yield return Over(FadeSeconds, progress =>
            {
                Go(FadeStart + progress * FadeSeconds / Seconds);
                renderer.Opacity = 1 - progress;
            });

            void Go(float progress)
            {
                var direction = Angle.Direction(360 * progress) * Radius;
                heart.Transform.Position = centre + new Vector3(direction.X, 0, direction.Y);
                heart.Transform.LocalScale = new(size * Math.Min(1, 8 * progress));
            }
        }
        finally
        {
            heart.Destroy();
            if (House.IsAlive()) House.SetBusy(Busy.Playing, false);
        }
    }
}
