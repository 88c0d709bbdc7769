namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for the driver of a digger or crane, who watches the work of the machine and waves at the player after some time without a
/// touch.
/// </summary>
public class DiggerDriver : Human
{
    /// <summary>Time without a touch after which the driver of the machine waves, in seconds.</summary>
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

    /// <summary>Restarts the timer after which the driver of the machine waves at the player.</summary>
    public void DriverWaitingIdle()
    {
        DriverStopIdle();
        idleWave = CallAfter(IdleDelay, DriverWave);
    }

    /// <summary>Prevents the driver of the machine from waving until <see cref="DriverWaitingIdle"/> is called again.</summary>
    public void DriverStopIdle() => idleWave?.Cancel();
}
