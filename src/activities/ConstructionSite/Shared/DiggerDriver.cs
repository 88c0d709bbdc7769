namespace Mobbi.ConstructionSite;

/// <summary>Sits in the cab of a machine, watches its work, and waves when nobody has played for a while.</summary>
public class DiggerDriver : Human
{
    const float IdleDelay = 10;

    DelayedCall? idleWave;

    public void SetLookTarget(Transform? point) => ObjectOfInterest = point;

    public override bool CanLookAround() => true;

    public void DriverWave() => WaveAt(Camera.For(this).Transform);

    public void DriverCheer()
    {
        animator.SetTrigger("Cheer");
        DigItController.Instance.RandomCharacterCheer();
    }

    public void DriverWaitingIdle()
    {
        DriverStopIdle();
        idleWave = CallAfter(IdleDelay, DriverWave);
    }

    public void DriverStopIdle() => idleWave?.Cancel();

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetBool("isDriving", true);
    }
}
