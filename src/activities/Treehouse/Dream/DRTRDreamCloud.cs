namespace Mobbi.Treehouse;

/// <summary>Component for a thought bubble that grows above the sleeping children. It can be tapped when it is fully grown.</summary>
public sealed class DRTRDreamCloud : AbstractTappable
{
    public Vector3 originalSize = Vector3.One;

    /// <summary>Duration of the growth of the thought bubble, in seconds.</summary>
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
