using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Component for a radio that is a distractor in the pet hotel. It plays a short piece of music when the player taps it.</summary>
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
