namespace Mobbi.FireRescue;

/// <summary>Firefighter who sleeps in the fire station's bed until the alarm goes off.</summary>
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
