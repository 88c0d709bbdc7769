namespace Mobbi.SchoolDays;

/// <summary>Girl with an assistance dog that follows her around the yard.</summary>
public sealed class Ennith_Tottle_BELL : Tottle_BELL
{
    public AssistDog_BELL assistDog = null!;

    Coroutine? callingDog;

    public override void EnterScene()
    {
        base.EnterScene();
        After(ref callingDog, seconds: 2, assistDog.SeekGirlClosely);
    }

    public override void LeaveScene()
    {
        base.LeaveScene();
        if (!IsOnRide) After(ref callingDog, seconds: 2, assistDog.LeaveScene);
    }

    public override void LeaveSceneLate()
    {
        base.LeaveSceneLate();
        After(ref callingDog, seconds: 3, assistDog.LeaveScene);
    }

    public override void GoToStandingPoint()
    {
        base.GoToStandingPoint();
        After(ref callingDog, seconds: 3, assistDog.SeekGirlClosely);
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
        // Delayed, because the equipment sets CurrentPlaygroundArea after this call. If the girl is leaving, the dog is already on its way
        // inside.
        if (!IsLeaving) After(ref callingDog, seconds: .1f, () => assistDog.SeekGirl(CurrentPlaygroundArea));
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!IsAttached && !IsLeaving) assistDog.SeekGirl(CurrentPlaygroundArea);
        base.HandleDragEnd(eventData);
    }
}
