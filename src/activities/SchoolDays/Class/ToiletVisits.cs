namespace Mobbi.SchoolDays;

/// <summary>
/// The toilet of the classroom. Whoever is put there has it in peace: the camera looks at a picture on the wall until the hands are washed.
/// </summary>
public sealed class ToiletVisits : Component
{
    const float StartDelay = .5f;
    const float Step = 2;
    const float CameraSeconds = 1;

    static readonly string[] steps = [SFX.sd_bathroom_pee_oneshot, SFX.sd_bathroom_toilet_flush, SFX.sd_bathroom_sink_sequence];

    /// <summary>For those who walk, and for the wheelchair. One is taken while the other is in use.⧉2</summary>
    public AttachPoint toiletAttachPoint = null!;
    public AttachPoint wheelChairToiletSpot = null!;

    /// <summary>What the camera looks at meanwhile.</summary>
    public Transform cameraToiletTransform = null!;

    /// <summary>What drifts into the picture at each of the three steps.</summary>
    public List<ParticleSystem> effects = [];

    public ParticleSystem soapParticles = null!;
    public ParticleSystem flushEffect = null!;
    public TapResponse toiletSeat = null!;
    public TapResponse soapBox = null!;
    public List<Tottle_CLAS> figs = [];
    public WheelChairKid_CLAS wheelChairFig = null!;

    Coroutine? visit;

    static SceneController_CLAS Room => SceneController_CLAS.Instance;

    /// <summary>Whoever sits there is set down beside it.</summary>
    public void End()
    {
        foreach (var seat in (AttachPoint[])[toiletAttachPoint, wheelChairToiletSpot])
            if (seat.Attached is Tottle_CLAS visitor) visitor.JumpOffToilet();
    }

    /// <summary>Whoever sits there stays, and nothing is heard of him any more.</summary>
    public void Stop()
    {
        visit?.Stop();
        foreach (string sound in steps) Sound.Stop(sound);
    }

    protected override void OnStarted()
    {
        foreach (var seat in (AttachPoint[])[toiletAttachPoint, wheelChairToiletSpot])
        {
            seat.OnItemAttached += HandleAttached;
            seat.OnItemDetached += HandleDetached;
        }
        AllowBoth();
        soapBox.Touched += () =>
        {
            Room.ResetTimeout();
            soapParticles.Play();
        };
        toiletSeat.Touched += () =>
        {
            Room.ResetTimeout();
            flushEffect.Play();
        };
    }

    void AllowBoth()
    {
        foreach (var figure in figs) figure.AddAttachPoint(toiletAttachPoint);
        wheelChairFig.AddAttachPoint(wheelChairToiletSpot);
    }

    void HandleAttached(IAttachable item, AttachPoint seat)
    {
        if (item is not Tottle_CLAS visitor) return;
        Room.ResetTimeout();
        if (seat == toiletAttachPoint) wheelChairFig.RemoveAttachPoint(wheelChairToiletSpot);
        else
            foreach (var figure in figs) figure.RemoveAttachPoint(toiletAttachPoint);
        Restart(ref visit, Visit(visitor, seat));
    }

    void HandleDetached(IAttachable item, AttachPoint seat)
    {
        Room.ResetTimeout();
        Stop();
        Mobbi.SubSceneSession.Of(this).Camera.ReturnToDefault(CameraSeconds);
        AllowBoth();
    }

    IEnumerator<Wait> Visit(Tottle_CLAS visitor, AttachPoint seat)
    {
        yield return Wait.Seconds(StartDelay);
        var camera = Mobbi.SubSceneSession.Of(this).Camera;
        camera.MoveTo(camera.DefaultPose.LookingAt(cameraToiletTransform.Position, 3), CameraSeconds);
        yield return Wait.Seconds(Step);
        for (int i = 0; i < steps.Length; i++)
        {
            Sound.PlayIfIdle(steps[i], visitor.Transform);
            effects[i].Play();
            yield return Wait.Seconds(Step);
            Room.ResetTimeout();
        }
        // This ends the visit, and the camera comes back.
        visitor.JumpOffToilet();
    }
}
