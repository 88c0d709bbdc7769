namespace Mobbi.MarketFair;

/// <summary>A cloud that a finger carries over the beds: it rains on its way. Tapped, it swells and pours.</summary>
public sealed class LEGCRain : BaseProp
{
    public ParticleSystem smallRain = null!;
    public ParticleSystem bigRain = null!;

    /// <summary>How it draws attention to itself: degrees and seconds.</summary>
    public Vector3 signal = new(0, 35, 0);

    /// <inheritdoc cref="signal"/>
    public float signalDuration = .65f;

    /// <summary>How large it swells, in so many seconds, and how long it stays so.⧉3</summary>
    public float scale = 2.2f;
    public float scaleDuration = .5f;
    public float delay = 2;

    Coroutine? pouring;

    /// <summary>It has swollen, and pours.</summary>
    public bool IsPouring => pouring is { IsRunning: true };

    public void Signal()
    {
        Sound.PlayIfIdle(SFX.default_prompt, Transform);
        Transform.PunchRotation(signal, signalDuration).Eased(Ease.InOutSine);
        Transform.Wobble();
    }

    public void Rain(bool play)
    {
        Hover(!play);
        if (play)
        {
            Sound.PlayIfIdle(SFX.mf_cloud_rain_loop, Transform);
            smallRain.Play();
            return;
        }
        Sound.Stop(SFX.mf_cloud_rain_loop, Transform);
        smallRain.Stop();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Hover(true);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        Sound.Play(SFX.mf_cloud_rain, Transform);
        Rain(true);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        Rain(false);
    }

    protected override void HandleTap()
    {
        if (!IsPouring && !bigRain.IsPlaying) Restart(ref pouring, Pour());
    }

    void Hover(bool isIdle) => this.Require<Animator>().SetBool("isIdle", isIdle);

    IEnumerator<Wait> Pour()
    {
        bigRain.Play();
        Sound.Play(SFX.mf_cloud_rain, Transform);
        Sound.Play(SFX.mf_cloud_rain_loop, Transform);
        IsDraggable = false;
        IsLongPressable = false;
        try
        {
            yield return Wait.For(Transform.ScaleTo(scale, scaleDuration).Eased(Ease.InSine));
            yield return Wait.Seconds(delay);
        }
        finally
        {
            Sound.Stop(SFX.mf_cloud_rain_loop, Transform);
            IsDraggable = true;
            IsLongPressable = true;
            Transform.ScaleTo(1, scaleDuration).Eased(Ease.OutSine);
        }
    }
}
