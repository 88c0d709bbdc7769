namespace Mobbi.FireRescue;

/// <summary>Pug of the fire brigade. Unlike the firefighters, it stays where it is if it is upstairs when an alarm ends.</summary>
sealed class WakeUpPibbetFig : WakeUpFig
{
    public override void CalmDown()
    {
        if (!IsUpstairs) base.CalmDown();
    }

    protected override IEnumerator<Wait> FreakOutUpstairs(FigureTask task) =>
        FleeDownSlide(task, sideOffset: 2, height: 1, stoppingDistance: .5f);

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        TossPizza();
        base.HandleDragBegin(pointer);
    }
}
