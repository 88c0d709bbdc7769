namespace Mobbi.FireRescue;

/// <summary>Firefighter who sleeps in the bed of the fire station until an alarm starts.</summary>
sealed class WakeUpDorvanTottle : WakeUpFig
{
    protected override IEnumerator<Wait> FreakOutUpstairs(FigureTask task) =>
        FleeDownSlide(task, sideOffset: 1, height: 1.25f, stoppingDistance: .25f);

    protected override void OnStarted()
    {
        base.OnStarted();
        TrySetState(new FallingAsleepState());
    }
}
