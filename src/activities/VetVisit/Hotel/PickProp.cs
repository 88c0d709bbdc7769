using Mobbi.Effects;
using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>
/// Base class for decoys: objects that are in a box of the pet hotel instead of a pet. A tap makes the owner and the vet laugh.
/// </summary>
abstract class PickProp(string sound) : BaseProp
{
    public event Action? OnSurprise;

    protected void TriggerSurprise()
    {
        Sound.Restart(sound, Transform);
        OnSurprise?.Invoke();
    }
}

/// <summary>Component for a clock that is a decoy in the pet hotel. Its hands spin when the player taps it.</summary>
sealed class PickClockDistractor() : PickProp(SFX.avet_decoy_clock_spin)
{
    protected override void HandleTap()
    {
        TriggerSurprise();
        Transform.Wobble();
        this.Get<AnalogClock>()?.SpinHands();
    }
}

/// <summary>
/// Component for two flowers, one above the other, that are a decoy in the pet hotel. They spin at different speeds when the player taps
/// them.
/// </summary>
sealed class PickFlowerDistractor() : PickProp(SFX.avet_decoy_flower_spin)
{
    public Transform bottomFlower = null!;
    public Transform topFlower = null!;

    Coroutine? bottomSpin;
    Coroutine? topSpin;

    protected override void HandleTap()
    {
        TriggerSurprise();
        Spin(ref bottomSpin, bottomFlower);
        Spin(ref topSpin, topFlower);
    }

    void Spin(ref Coroutine? spin, Transform flower)
    {
        float startAngle = flower.LocalEulerAngles.Y;
        float spinAngle = GameRandom.Range(360, 1440f);
        float seconds = GameRandom.Range(1, 2f);
        Over(ref spin, seconds,
            progress => flower.LocalEulerAngles = new(0, startAngle + spinAngle * Easing.Sinusoidal.InOut(progress), 0));
    }
}

/// <summary>Component for a radio that is a decoy in the pet hotel. It plays a short piece of music when the player taps it.</summary>
sealed class PickRadioDistractor() : PickProp(SFX.avet_decoy_boombox)
{
    public ParticleSystem particles = null!;

    Coroutine? playing;

    protected override void HandleTap()
    {
        if (playing is { IsRunning: true }) return;
        TriggerSurprise();
        particles.Play();
        Transform.Wobble();
        playing = After(2.8f, () => particles.Stop());
    }
}
