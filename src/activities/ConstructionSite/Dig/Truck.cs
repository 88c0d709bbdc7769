namespace Mobbi.ConstructionSite;

/// <summary>The dump truck. Its driver waves, dozes off while he waits, and starts up when a boulder lands behind him.</summary>
public sealed class Truck : Component, IPointerClick
{
    /// <summary>Seconds between two waves for taps, and until he dozes off.⧉2</summary>
    const float ClickCooldown = 1;
    const float IdleDelay = 10;

    public Transform container = null!;

    /// <summary>The driver's.</summary>
    public Animator animator = null!;

    public FlashingLights flashingLights = null!;
    public string waveClip = "vo_character_hello";
    public string startledClip = "vo_character_startled";

    double pointerTime;
    DelayedCall? doze;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Time.Now - pointerTime <= ClickCooldown) return;
        pointerTime = Time.Now;
        DriverWave();
    }

    public void DriverWave()
    {
        Sound.Play(waveClip, Transform);
        CallAfter(2, () => DriverSetSleep(false));
        animator.SetTrigger("Wave");
        DriverWaitingIdle();
    }

    public void DriveOff()
    {
        DriverWave();
        flashingLights.SetFlashingModeActive(true);
    }

    /// <summary>A boulder has landed in it.</summary>
    public void TakeLoad()
    {
        Object.Animate("Shake");
        DriverWakeUp();
    }

    protected override void OnStarted()
    {
        animator.SetBool("isDriving", true);
        flashingLights.SetFlashingModeActive(true);
    }

    void DriverWakeUp()
    {
        Sound.Play(startledClip, Transform);
        DriverSetSleep(false);
        animator.SetTrigger("Startled");
        DriverWaitingIdle();
    }

    void DriverWaitingIdle()
    {
        flashingLights.SetFlashingModeActive(false);
        doze?.Cancel();
        doze = CallAfter(IdleDelay, () => DriverSetSleep(true));
    }

    void DriverSetSleep(bool state) => animator.SetBool("Sleeping", state);
}
