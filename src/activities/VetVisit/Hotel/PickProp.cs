using Mobbi.Effects;
using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Something that nobody expects in a pet's box. A tap on it makes everybody laugh.</summary>
abstract class PickProp(string sound) : BaseProp
{
    public event Action? OnSurprise;

    protected void TriggerSurprise()
    {
        Sound.Restart(sound, Transform);
        OnSurprise?.Invoke();
    }
}

/// <summary>Its hands race around.</summary>
sealed class PickClockDistractor() : PickProp(SFX.avet_decoy_clock_spin)
{
    protected override void HandleTap()
    {
        TriggerSurprise();
        Transform.Wobble();
        this.Get<AnalogClock>()?.SpinHands();
    }
}

/// <summary>Two flowers, one above the other, that spin for as long as each likes.</summary>
sealed class PickFlowerDistractor() : PickProp(SFX.avet_decoy_flower_spin)
{
    public Transform bottomFlower = null!;
    public Transform topFlower = null!;

    Coroutine? bottom;
    Coroutine? top;

    protected override void HandleTap()
    {
        TriggerSurprise();
        Spin(ref bottom, bottomFlower);
        Spin(ref top, topFlower);
    }

    void Spin(ref Coroutine? spinning, Transform flower)
    {
        float from = flower.LocalAngles.Y;
        float angle = Chance.Range(360, 1440f);
        Over(ref spinning, Chance.Range(1, 2f),
            progress => flower.LocalAngles = new(0, from + angle * Easing.Sinusoidal.InOut(progress), 0));
    }
}

/// <summary>Plays a few bars, and not twice at once.</summary>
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
