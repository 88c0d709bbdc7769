namespace Mobbi.SchoolDays;

/// <summary>Classroom toilet. During a visit, the camera shows a picture on the wall instead of the visitor.</summary>
public sealed class ToiletVisits : Component
{
    const float StartDelay = .5f;

    /// <summary>Duration of each step of a toilet visit, in seconds.</summary>
    const float StepSeconds = 2;

    const float CameraSeconds = 1;

    /// <summary>Attach point on the toilet for visitors without a wheelchair. Disabled while the wheelchair spot is occupied.</summary>
    public AttachPoint toiletAttachPoint = null!;

    /// <summary>Attach point for the wheelchair, in front of the toilet.</summary>
    public AttachPoint wheelChairToiletSpot = null!;

    /// <summary>Wall picture that the camera shows during a toilet visit.</summary>
    public Transform cameraToiletTransform = null!;

    /// <summary>Steps of a toilet visit in order: peeing, flushing and washing hands.</summary>
    public ToiletStep[] steps = [];

    public ParticleSystem soapParticles = null!;
    public ParticleSystem flushEffect = null!;
    public TapResponse toiletSeat = null!;
    public TapResponse soapBox = null!;
    public List<Tottle_CLAS> visitors = [];
    public WheelChairKid_CLAS wheelChairFig = null!;

    Coroutine? visit;

    AttachPoint[] Seats => [toiletAttachPoint, wheelChairToiletSpot];

    static SceneController_CLAS Controller => SceneController_CLAS.Instance;

    protected override void OnStarted()
    {
        foreach (var seat in Seats)
        {
            seat.OnItemAttached += HandleAttached;
            seat.OnItemDetached += HandleDetached;
        }
        EnableAllSeats();
        soapBox.Tapped += () => PlayTapEffect(soapParticles);
        toiletSeat.Tapped += () => PlayTapEffect(flushEffect);
    }

    void EnableAllSeats()
    {
        foreach (var visitor in visitors) visitor.AddAttachPoint(toiletAttachPoint);
        wheelChairFig.AddAttachPoint(wheelChairToiletSpot);
    }

    static void PlayTapEffect(ParticleSystem effect)
    {
        Controller.ResetTimeout();
        effect.Play();
    }

    /// <summary>Ends the current toilet visit, if any, by moving the visitor away from the toilet.</summary>
    public void SendVisitorAway()
    {
        foreach (var seat in Seats)
            if (seat.Attached is Tottle_CLAS visitor) visitor.JumpOffToilet();
    }

    /// <summary>Stops the coroutine and sounds of the current toilet visit, without moving the visitor.</summary>
    public void StopVisit()
    {
        visit?.Stop();
        foreach (var step in steps) Sound.Stop(step.Sound);
    }

    void HandleAttached(IAttachable item, AttachPoint seat)
    {
        if (item is not Tottle_CLAS visitor) return;
        Controller.ResetTimeout();
        DisableOtherSeat(seat);
        Restart(ref visit, RunVisit(visitor));
    }

    /// <summary>Disables the toilet's other attach point, so that only one visitor can use the toilet at a time.</summary>
    void DisableOtherSeat(AttachPoint occupiedSeat)
    {
        if (occupiedSeat == toiletAttachPoint)
        {
            wheelChairFig.RemoveAttachPoint(wheelChairToiletSpot);
            return;
        }
        foreach (var visitor in visitors) visitor.RemoveAttachPoint(toiletAttachPoint);
    }

    IEnumerator<Wait> RunVisit(Tottle_CLAS visitor)
    {
        yield return Wait.Seconds(StartDelay);
        var camera = SubSceneSession.FindFor(this).Camera;
        camera.MoveTo(camera.DefaultPose.LookingAt(cameraToiletTransform.Position, distance: 3), CameraSeconds);
        yield return Wait.Seconds(StepSeconds);
        foreach (var step in steps)
        {
            Sound.PlayIfIdle(step.Sound, visitor.Transform);
            step.Effect.Play();
            yield return Wait.Seconds(StepSeconds);
            Controller.ResetTimeout();
        }
        // Detaches the visitor, which also stops this coroutine and moves the camera back.
        visitor.JumpOffToilet();
    }

    void HandleDetached(IAttachable item, AttachPoint seat)
    {
        Controller.ResetTimeout();
        StopVisit();
        SubSceneSession.FindFor(this).Camera.ReturnToDefault(CameraSeconds);
        EnableAllSeats();
    }
}
