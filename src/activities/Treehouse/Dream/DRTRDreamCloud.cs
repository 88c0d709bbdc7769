namespace Mobbi.Treehouse;

/// <summary>The thought that grows over the sleepers. Once it is large it can be tapped.</summary>
public sealed class DRTRDreamCloud : AbstractTappable
{
    public Vector3 originalSize = Vector3.One;

    /// <summary>Seconds in which it grows.</summary>
    public float duration = 1.4f;

    public Ease easing = Ease.OutBack;
    public ParticleSystem cloudEffect = null!;

    public void Play()
    {
        IsTouchable = false;
        Object.IsActive = true;
        Transform.LocalScale = new(.01f);
        Transform.ScaleTo(originalSize, duration).Eased(easing).WhenDone(() =>
        {
            cloudEffect.Play();
            IsTouchable = true;
        });
    }

    public void Stop()
    {
        Tweening.Kill(Transform);
        cloudEffect.Stop();
        Object.IsActive = false;
    }

    protected override void HandleTap() { }
}
