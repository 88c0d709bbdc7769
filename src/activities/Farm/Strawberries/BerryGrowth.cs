using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>Growth animations of a strawberry: blooming, ripening and resizing.</summary>
sealed class BerryGrowth(AttachedStrawberry berry)
{
    /// <summary>Scale overshoot halfway through the animation of an appearing flower or strawberry.</summary>
    const float AppearanceBounce = .55f;

    const float ResizingTime = .4f;

    Coroutine? scaling;

    /// <summary>Whether the flower is currently turning into a strawberry.</summary>
    public bool IsRipening { get; private set; }

    public void Reset() => IsRipening = false;

    /// <summary>Makes the flower appear after a short random delay.</summary>
    public void Bloom()
    {
        berry.Transform.LocalScale = new(.01f);
        scaling = berry.After(GameRandom.Range(0, .5f), () => AppearWithSize(1));
    }

    /// <summary>Coroutine that makes the flower shrink and a strawberry grow in its place.</summary>
    public IEnumerator<Wait> Ripen()
    {
        IsRipening = true;
        Stop();
        float from = berry.Transform.LocalScale.X;
        yield return berry.Over(.3f, t => berry.Transform.LocalScale = new(from * (1 - Ease.Default.Evaluate(t))));
        berry.strawberryBud.Model = berry.strawberry;
        ScrumptiousStrawberriesController.Instance!.PlaySFX(AudioId.grow_03);
        yield return berry.Over(.25f, t => berry.Transform.LocalScale = new(Easing.Elastic.Out(t)));
        IsRipening = false;
        berry.parentPlant.BerryGrown();
    }

    public void AppearWithSize(float size) => ScaleTransform(size, AppearanceBounce);

    /// <summary>Animates the strawberry to a new size.</summary>
    /// <param name="size">Target scale in local space.</param>
    /// <param name="bounce">Scale overshoot halfway through the animation.</param>
    public void ScaleTransform(float size, float bounce)
    {
        float from = berry.Transform.LocalScale.X;
        berry.Over(ref scaling, ResizingTime,
            t => berry.Transform.LocalScale = new(float.Lerp(from, size, t) + bounce * MathF.Sin(t * MathF.PI)));
    }

    public void Stop() => scaling?.Stop();
}
