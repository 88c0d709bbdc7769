namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the driver of the fire engine, who waves and blows the horn when he is tapped. While the engine is not moving, he becomes
/// impatient from time to time.
/// </summary>
public sealed class FireTruckDriver : Component, IPointerDown, IPointerClick
{
    /// <summary>Cooldown after a tap during which the driver ignores further taps, in seconds.</summary>
    const float TapCooldown = 1.8f;

    /// <summary>Interval between the driver's greetings while the fire engine is not moving, in seconds.</summary>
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

    /// <summary>Makes the driver greet the player immediately, and then at intervals. Called when the fire engine has stopped.</summary>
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
