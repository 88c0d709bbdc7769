using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Radio used as a distractor in the pet hotel. It plays a short tune when tapped.</summary>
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
