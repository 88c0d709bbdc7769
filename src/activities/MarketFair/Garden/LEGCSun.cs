namespace Mobbi.MarketFair;

/// <summary>Shines on all beds when it is tapped.</summary>
public sealed class LEGCSun : AbstractTappable
{
    public VFXHelper sunBeam = null!;

    /// <summary>How it twists: degrees and seconds.</summary>
    public Vector3 punch = new(0, 35, 0);

    /// <inheritdoc cref="punch"/>
    public float duration = .5f;

    /// <summary>It has begun to shine.</summary>
    public event Action? OnShine;

    bool IsShining => sunBeam.isPlaying() || Sound.IsPlaying(SFX.mf_sunlight_ray);

    public void Signal(bool playSound = true)
    {
        if (playSound) Sound.PlayIfIdle(SFX.default_prompt, Transform);
        Transform.PunchRotation(punch, duration).Eased(Ease.InOutSine);
        Transform.Wobble();
    }

    public void Stop()
    {
        Sound.Stop(SFX.mf_sunlight_ray);
        sunBeam.Stop();
    }

    protected override void HandleTap()
    {
        if (IsShining) return;
        Sound.Play(SFX.mf_sunlight_ray, Transform);
        sunBeam.Play();
        Signal(playSound: false);
        OnShine?.Invoke();
    }
}
