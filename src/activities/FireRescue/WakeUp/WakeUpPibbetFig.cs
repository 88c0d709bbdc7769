namespace Mobbi.FireRescue;

/// <summary>The pug. Upstairs it has seen too many alarms end to care.</summary>
sealed class WakeUpPibbetFig : WakeUpFig
{
    public override void CalmDown()
    {
        if (!IsUpstairs) base.CalmDown();
    }

    protected override IEnumerator<Wait> FreakOutUpstairs(FigureTask task) => RunToSlide(task, sideOffset: 2, height: 1, near: .5f);

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        TossPizza();
        base.HandleDragBegin(eventData);
    }
}
