namespace Mobbi.MarketFair;

/// <summary>Sun in the garden, which shines on all raised beds when tapped.</summary>
public sealed class LEGCSun : AbstractTappable
{
    public VFXHelper sunBeam = null!;

    /// <summary>Maximum rotation of the sun's shake, as Euler angles in degrees.</summary>
    public Vector3 punch = new(0, 35, 0);

    /// <summary>Duration of the sun's shake, in seconds.</summary>
    public float duration = .5f;

    /// <summary>Raised when a tap makes the sun shine on the raised beds.</summary>
    public event Action? OnShine;

    bool IsShining => sunBeam.isPlaying() || Sound.IsPlaying(SFX.mf_sunlight_ray);

    /// <summary>Shakes the sun, to prompt the player to tap it or to respond to a tap.</summary>
    /// <param name="playSound">Whether to play the prompt sound.</param>
    public void Signal(bool playSound = true)
    {
        if (playSound) Sound.PlayIfIdle(SFX.default_prompt, Transform);
        Transform.PunchRotation(punch, duration).WithEase(Ease.InOutSine);
        Transform.Wobble();
    }

    /// <summary>Stops the sunbeams and their sound.</summary>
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
