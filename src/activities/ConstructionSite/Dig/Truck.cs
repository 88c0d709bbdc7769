namespace Mobbi.ConstructionSite;

/// <summary>
/// Dump truck in the quarry. Its driver waves, falls asleep while waiting, and wakes with a start when a boulder lands in the truck.
/// </summary>
public sealed class Truck : Component, IPointerClick
{
    /// <summary>Minimum time between the truck's responses to taps, in seconds.</summary>
    const float ClickCooldown = 1;

    /// <summary>Delay before the waiting truck driver falls asleep, in seconds.</summary>
    const float IdleDelay = 10;

    /// <summary>Delay before the sleeping driver wakes up when he is made to wave, in seconds.</summary>
    const float WakeUpDelay = 2;

    /// <summary>Truck bed, which is the parent of the boulders in it.</summary>
    public Transform container = null!;

    /// <summary>Animator of the truck's driver.</summary>
    public Animator animator = null!;

    public FlashingLights flashingLights = null!;
    public string waveClip = "vo_character_hello";
    public string startledClip = "vo_character_startled";

    /// <summary>Game time of the last tap that the truck responded to, in seconds.</summary>
    double pointerTime;

    DelayedCall? sleepDelay;

    protected override void OnStarted()
    {
        animator.SetBool("isDriving", true);
        flashingLights.SetFlashingModeActive(true);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Time.Now - pointerTime <= ClickCooldown) return;
        pointerTime = Time.Now;
        DriverWave();
    }

    /// <summary>Makes the driver wave. If the driver is asleep, he wakes up shortly afterwards.</summary>
    public void DriverWave()
    {
        Sound.Play(waveClip, Transform);
        CallAfter(WakeUpDelay, () => DriverSetSleep(false));
        animator.SetTrigger("Wave");
        DriverWaitingIdle();
    }

    /// <summary>Makes the driver fall asleep or wake up.</summary>
    void DriverSetSleep(bool state) => animator.SetBool("Sleeping", state);

    /// <summary>Turns off the flashing lights, and restarts the delay after which the waiting driver falls asleep.</summary>
    void DriverWaitingIdle()
    {
        flashingLights.SetFlashingModeActive(false);
        sleepDelay?.Cancel();
        sleepDelay = CallAfter(IdleDelay, () => DriverSetSleep(true));
    }

    /// <summary>Makes the driver wave goodbye, and turns on the flashing lights.</summary>
    public void DriveOff()
    {
        DriverWave();
        flashingLights.SetFlashingModeActive(true);
    }

    /// <summary>Shakes the truck and wakes its driver when a boulder lands in the truck.</summary>
    public void ShakeAndWakeDriver()
    {
        Object.TriggerAnimation("Shake");
        DriverWakeUp();
    }

    void DriverWakeUp()
    {
        Sound.Play(startledClip, Transform);
        DriverSetSleep(false);
        animator.SetTrigger("Startled");
        DriverWaitingIdle();
    }
}
