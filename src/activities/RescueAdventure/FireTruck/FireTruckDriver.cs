namespace Mobbi.RescueAdventure;

/// <summary>
/// Driver of the fire engine, who waves and sounds the horn when tapped. While the fire engine is stationary, he greets the player from
/// time to time, or complains.
/// </summary>
public sealed class FireTruckDriver : Component, IPointerDown, IPointerClick
{
    /// <summary>Tap cooldown, in seconds. Further taps are ignored during this time.</summary>
    const float TapCooldown = 1.8f;

    /// <summary>Interval between possible greetings while the fire engine is stationary, in seconds.</summary>
    const float GreetingInterval = 12;

    public Animator animator = null!;

    public SoundSource aSource = null!;

    public SoundClip hiClip = null!;
    public SoundClip attentionAudio = null!;
    public SoundClip beepHorn = null!;

    Coroutine? cooldown;
    Coroutine? greeting;

    // Does nothing, but receives the press, which would otherwise start the fire engine.
    public void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (cooldown is not { IsRunning: true }) Restart(ref cooldown, GreetAndPause());
    }

    /// <summary>Makes the driver greet the player when the fire engine has stopped, and again from time to time.</summary>
    public void OnArrival()
    {
        SayHi();
        Restart(ref greeting, GreetPeriodically());
    }

    public void StopGreeting() => greeting?.Stop();

    public void SayHi() => animator.SetTrigger("Wave");

    public void SayWhatUp()
    {
        animator.SetTrigger("Angry");
        aSource.PlayOneShot(attentionAudio);
    }

    IEnumerator<Wait> GreetAndPause()
    {
        SayHi();
        aSource.PlayOneShot(hiClip);
        aSource.PlayOneShot(beepHorn);
        yield return Wait.Seconds(TapCooldown);
    }

    IEnumerator<Wait> GreetPeriodically()
    {
        while (true)
        {
            yield return Wait.Seconds(GreetingInterval);
            if (!GameRandom.Happens(.5f)) continue;
            if (GameRandom.Happens(.5f)) SayWhatUp();
            else SayHi();
        }
    }
}
