namespace Mobbi.MarketFair;

/// <summary>Rain cloud that rains while the player drags it. When tapped, it swells up and pours.</summary>
public sealed class LEGCRain : BaseProp
{
    public ParticleSystem smallRain = null!;
    public ParticleSystem bigRain = null!;

    /// <summary>Maximum rotation of the shake that prompts the player, as Euler angles in degrees.</summary>
    public Vector3 signal = new(0, 35, 0);

    /// <summary>Duration of the shake that prompts the player, in seconds.</summary>
    public float signalDuration = .65f;

    /// <summary>Scale of the swollen cloud during a downpour.</summary>
    public float scale = 2.2f;

    /// <summary>Time that the cloud takes to swell up or shrink back, in seconds.</summary>
    public float scaleDuration = .5f;

    /// <summary>Time that the cloud stays swollen, in seconds.</summary>
    public float delay = 2;

    Coroutine? pouring;

    /// <summary>Whether the cloud is pouring after a tap, or still shrinking afterwards.</summary>
    public bool IsPouring => pouring is { IsRunning: true };

    /// <summary>Shakes the cloud and plays a sound to prompt the player.</summary>
    public void Signal()
    {
        Sound.PlayIfIdle(SFX.default_prompt, Transform);
        Transform.PunchRotation(signal, signalDuration).WithEase(Ease.InOutSine);
        Transform.Wobble();
    }

    /// <summary>Starts or stops the cloud's light rain.</summary>
    public void Rain(bool isRaining)
    {
        if (isRaining) StartRain();
        else StopRain();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetIdle(true);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        Sound.Play(SFX.mf_cloud_rain, Transform);
        StartRain();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        StopRain();
    }

    protected override void HandleTap()
    {
        if (!IsPouring) Restart(ref pouring, Pour());
    }

    void StartRain()
    {
        SetIdle(false);
        Sound.PlayIfIdle(SFX.mf_cloud_rain_loop, Transform);
        smallRain.Play();
    }

    void StopRain()
    {
        SetIdle(true);
        Sound.Stop(SFX.mf_cloud_rain_loop, Transform);
        smallRain.Stop();
    }

    void SetIdle(bool isIdle) => this.Require<Animator>().SetBool("isIdle", isIdle);

    IEnumerator<Wait> Pour()
    {
        bigRain.Play();
        Sound.Play(SFX.mf_cloud_rain, Transform);
        Sound.Play(SFX.mf_cloud_rain_loop, Transform);
        IsDraggable = false;
        IsLongPressable = false;
        try
        {
            yield return Wait.For(Transform.ScaleTo(scale, scaleDuration).WithEase(Ease.InSine));
            yield return Wait.Seconds(delay);
        }
        finally
        {
            Sound.Stop(SFX.mf_cloud_rain_loop, Transform);
            IsDraggable = true;
            IsLongPressable = true;
            Transform.ScaleTo(1, scaleDuration).WithEase(Ease.OutSine);
        }
        // The cloud can only swell up again after it has shrunk.
        yield return Wait.Seconds(scaleDuration);
    }
}
