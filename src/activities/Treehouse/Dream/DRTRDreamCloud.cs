namespace Mobbi.Treehouse;

/// <summary>Thought bubble that grows above the sleeping kids. It can be tapped once it is fully grown.</summary>
public sealed class DRTRDreamCloud : AbstractTappable
{
    public Vector3 originalSize = Vector3.One;

    /// <summary>Time that the thought bubble takes to grow, in seconds.</summary>
    public float duration = 1.4f;

    public Ease easing = Ease.OutBack;
    public ParticleSystem cloudEffect = null!;

    public void Play()
    {
        IsTouchable = false;
        Object.IsActive = true;
        Transform.LocalScale = new(.01f);
        Transform.ScaleTo(originalSize, duration).WithEase(easing).WhenDone(() =>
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
