namespace Mobbi.AnimalNurturing;

/// <summary>Brick that offers the pet a toy, while a heart orbits the pet.</summary>
public sealed class ToyBrick_PETS : BedroomBrick_PETS
{
    const float Radius = 2.2f;

    /// <summary>Time the heart would take for a full orbit around the pet, in seconds.</summary>
    const float CircleSeconds = 3;

    const float FadeSeconds = .5f;

    /// <summary>Fraction of the orbit around the pet at which the heart starts to fade out.</summary>
    const float FadeStart = 220 / 360f;

    /// <summary>Inactive prefab of the heart that orbits the pet. It is instantiated for each use.</summary>
    public SceneObject heartPrefab = null!;

    protected override void UseBrick()
    {
        Sound.PlayIfIdle(SFX.pets_bedroom_toy_brick_ontap, Transform);
        House.SetBusy(BusyStates.Playing, isBusy: true);
        OfferCare();
        RunCoroutine(MoveHeartInCircle());
    }

    IEnumerator<Wait> MoveHeartInCircle()
    {
        var heart = heartPrefab.Copy(Transform.Parent, isActive: true);
        try
        {
            var renderer = heart.Require<ModelRenderer>();
            var centre = House.petAnimator.Transform.Position + new Vector3(-.4f, 1.2f, -.5f);
            float fullScale = heart.Transform.LocalScale.X;
            yield return Over(CircleSeconds * FadeStart, progress => PlaceHeart(heart.Transform, centre, fullScale, progress * FadeStart));
            yield return Over(FadeSeconds, progress =>
            {
                PlaceHeart(heart.Transform, centre, fullScale, FadeStart + progress * FadeSeconds / CircleSeconds);
                renderer.Opacity = 1 - progress;
            });
        }
        finally
        {
            heart.Destroy();
            if (House.IsAlive()) House.SetBusy(BusyStates.Playing, isBusy: false);
        }
    }

    /// <summary>
    /// Positions the heart on its orbit, which starts at the pet's side and first passes in front of the pet. The heart grows to full size
    /// at the start of the orbit.
    /// </summary>
    /// <param name="circleFraction">Progress along the orbit, from 0 to 1.</param>
    static void PlaceHeart(Transform heart, Vector3 centre, float fullScale, float circleFraction)
    {
        const float GrowthRate = 8;
        var offset = Angle.Direction(360 * circleFraction) * Radius;
        heart.Position = centre + new Vector3(offset.X, 0, -offset.Y);
        heart.LocalScale = new(fullScale * Math.Min(1, GrowthRate * circleFraction));
    }
}
