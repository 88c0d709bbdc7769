namespace Mobbi.FireRescue;

/// <summary>Sleeps in the bed until the bell rings.</summary>
sealed class WakeUpDorvanTottle : WakeUpFig
{
    protected override IEnumerator<Wait> FreakOutUpstairs(FigureTask task) => RunToSlide(task, sideOffset: 1, height: 1.25f, near: .25f);

    protected override void OnStarted()
    {
        base.OnStarted();
        TrySetState(new FallingAsleepState());
    }
}
