namespace Mobbi.MarketFair;

/// <summary>Component for the sun in the garden, which shines on all raised beds when tapped.</summary>
public sealed class LEGCSun : AbstractTappable
{
    public VFXHelper sunBeam = null!;

    /// <summary>Maximum rotation of the sun while it shakes, as Euler angles in degrees.</summary>
    public Vector3 punch = new(0, 35, 0);

    /// <summary>How long the sun shakes, in seconds.</summary>
    public float duration = .5f;

    /// <summary>Raised when the sun starts to shine on the raised beds.</summary>
    public event Action? OnShine;

    bool IsShining => sunBeam.isPlaying() || Sound.IsPlaying(SFX.mf_sunlight_ray);

    /// <summary>Shakes the sun as a hint that the player can tap it.</summary>
    /// <param name="playSound">Whether to play a sound.</param>
    public void Signal(bool playSound = true)
    {
        if (playSound) Sound.PlayIfIdle(SFX.default_prompt, Transform);
        Transform.PunchRotation(punch, duration).WithEase(Ease.InOutSine);
        Transform.Wobble();
    }

    /// <summary>Stops the particle effect of the sunbeams.</summary>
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
