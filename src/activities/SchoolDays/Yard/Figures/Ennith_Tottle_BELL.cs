namespace Mobbi.SchoolDays;

/// <summary>A girl whom her assistance dog follows wherever she plays.</summary>
public sealed class Ennith_Tottle_BELL : Tottle_BELL
{
    public AssistDog_BELL assistDog = null!;

    Coroutine? calling;

    public override void EnterScene()
    {
        base.EnterScene();
        After(ref calling, 2, assistDog.SeekGirlClosely);
    }

    public override void LeaveScene()
    {
        base.LeaveScene();
        if (!IsOnRide) After(ref calling, 2, assistDog.LeaveScene);
    }

    public override void LeaveSceneLate()
    {
        base.LeaveSceneLate();
        After(ref calling, 3, assistDog.LeaveScene);
    }

    public override void GoToStandingPoint()
    {
        base.GoToStandingPoint();
        After(ref calling, 3, assistDog.SeekGirlClosely);
    }

    public override void DiscoDance()
    {
        assistDog.DiscoDance();
        base.DiscoDance();
    }

    public override void BackFromDisco()
    {
        assistDog.BackFromDisco();
        base.BackFromDisco();
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        // What she sits on tells her in a moment. After the bell it is on its way in already.
        if (!IsLeaving) After(ref calling, .1f, () => assistDog.SeekGirl(CurrentPlaygroundArea));
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!IsAttached && !IsLeaving) assistDog.SeekGirl(CurrentPlaygroundArea);
        base.HandleDragEnd(eventData);
    }
}
