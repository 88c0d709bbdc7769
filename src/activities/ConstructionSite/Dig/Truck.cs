namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for the dump truck in the quarry. Its driver waves, falls asleep while he waits, and wakes with a start when a boulder lands
/// in the truck.
/// </summary>
public sealed class Truck : Component, IPointerClick
{
    /// <summary>Minimum time between two reactions of the truck to taps, in seconds.</summary>
    const float ClickCooldown = 1;

    /// <summary>Time after which the waiting driver of the truck falls asleep, in seconds.</summary>
    const float IdleDelay = 10;

    /// <summary>Time that the sleeping driver takes to wake up after somebody has waved at him, in seconds.</summary>
    const float WakeUpDelay = 2;

    /// <summary>Transform of the truck bed, which is the parent of the boulders in it.</summary>
    public Transform container = null!;

    /// <summary>Animator of the truck's driver.</summary>
    public Animator animator = null!;

    public FlashingLights flashingLights = null!;
    public string waveClip = "vo_character_hello";
    public string startledClip = "vo_character_startled";

    /// <summary>Game time of the last tap to which the truck has reacted, in seconds.</summary>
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

    /// <summary>Restarts the delay after which the waiting driver falls asleep, and switches the flashing lights off.</summary>
    void DriverWaitingIdle()
    {
        flashingLights.SetFlashingModeActive(false);
        sleepDelay?.Cancel();
        sleepDelay = CallAfter(IdleDelay, () => DriverSetSleep(true));
    }

    /// <summary>Makes the driver wave goodbye, and switches the flashing lights on.</summary>
    public void DriveOff()
    {
        DriverWave();
        flashingLights.SetFlashingModeActive(true);
    }

    /// <summary>Shakes the truck and wakes its driver. Called when a boulder lands in the truck.</summary>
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
