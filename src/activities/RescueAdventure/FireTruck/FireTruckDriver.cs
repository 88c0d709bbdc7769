namespace Mobbi.RescueAdventure;

/// <summary>Sits at the wheel. He greets with his horn, and wonders when it goes on.</summary>
public sealed class FireTruckDriver : Component, IPointerDown, IPointerClick
{
    /// <summary>Seconds until he answers again, and from one of his moods to the next.⧉2</summary>
    const float AnswerTime = 1.8f;
    const float EmoteTime = 12;

    public Animator animator = null!;

    public SoundSource aSource = null!;

    public SoundClip hiClip = null!;
    public SoundClip attentionAudio = null!;
    public SoundClip beepHorn = null!;

    Coroutine? answer;
    Coroutine? emotes;

    /// <summary>Keeps the finger from the engine, which would drive.</summary>
    public void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (answer is { IsRunning: true }) return;
        SayHi();
        aSource.PlayOneShot(hiClip);
        aSource.PlayOneShot(beepHorn);
        After(ref answer, AnswerTime, static () => { });
    }

    /// <summary>The engine has stopped.</summary>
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
