namespace Mobbi.ConstructionSite;

/// <summary>Driver of a digger or crane, who watches the machine's work and waves at the player if it is not touched for a while.</summary>
public class DiggerDriver : Human
{
    /// <summary>Time without a touch before the driver waves, in seconds.</summary>
    const float IdleDelay = 10;

    DelayedCall? idleWave;

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetBool("isDriving", true);
    }

    public void SetLookTarget(Transform? point) => ObjectOfInterest = point;

    public override bool CanLookAround() => true;

    public void DriverWave() => WaveAt(Camera.GetCameraOf(this).Transform);

    public void DriverCheer()
    {
        animator.SetTrigger("Cheer");
        DigItController.Instance.RandomCharacterCheer();
    }

    /// <summary>Restarts the timer for the driver's idle wave at the player.</summary>
    public void DriverWaitingIdle()
    {
        DriverStopIdle();
        idleWave = CallAfter(IdleDelay, DriverWave);
    }

    /// <summary>Cancels the driver's idle wave until <see cref="DriverWaitingIdle"/> is called again.</summary>
    public void DriverStopIdle() => idleWave?.Cancel();
}
