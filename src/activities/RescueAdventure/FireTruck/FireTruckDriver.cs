namespace Mobbi.RescueAdventure;

/// <summary>
/// The driver of the fire engine. He waves and blows the horn on a tap, and now and then shows impatience while the engine stands.
/// </summary>
public sealed class FireTruckDriver : Component, IPointerDown, IPointerClick
{
    /// <summary>Delay after a tap before the driver reacts to the next tap, in seconds.</summary>
    const float AnswerTime = 1.8f;

    /// <summary>Time between two gestures while the fire engine stands, in seconds.</summary>
    const float EmoteTime = 12;

    public Animator animator = null!;

    public SoundSource aSource = null!;

    public SoundClip hiClip = null!;
    public SoundClip attentionAudio = null!;
    public SoundClip beepHorn = null!;

    Coroutine? cooldown;
    Coroutine? emotes;

    // Handled here, so that a press on the driver does not start the fire engine.
    public void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (cooldown is { IsRunning: true }) return;
        SayHi();
        aSource.PlayOneShot(hiClip);
        aSource.PlayOneShot(beepHorn);
        After(ref cooldown, AnswerTime, static () => { });
    }

    /// <summary>Called when the fire engine has stopped.</summary>
    public void OnArrival()
    {
        SayHi();
        Restart(ref emotes, Emote());
    }

    public void StopEmoting() => emotes?.Stop();

    public void SayHi() => animator.SetTrigger("Wave");

    public void SayWhatUp()
    {
        animator.SetTrigger("Angry");
        aSource.PlayOneShot(attentionAudio);
    }

    IEnumerator<Wait> Emote()
    {
        while (true)
        {
            yield return Wait.Seconds(EmoteTime);
            if (!Chance.Happens(.5f)) continue;
            if (Chance.Happens(.5f)) SayWhatUp();
            else SayHi();
        }
    }
}
