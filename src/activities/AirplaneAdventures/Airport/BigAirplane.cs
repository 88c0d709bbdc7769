using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>The airliner: it lands, takes passengers and luggage, and leaves once its lid has shut over somebody.</summary>
public sealed class BigAirplane : Component
{
    const int FrontSeats = 3;

    // Degrees: a shorter swing of the lid is silent.
    const float Heard = 25;

    static readonly int landStateHash = Animator.Hash("Land"), takeOffStateHash = Animator.Hash("TakeOff");

    public AtTheAirportController airport = null!;
    public Animator animator = null!;
    public CabinLid lid = null!;

    /// <summary>The first three are under the lid.</summary>
    public BaseSnapPeg[] sitPegs = [];

    public BaseSnapPeg[] luggagePegs = [];
    public ModelRenderer planeTopRenderer = null!, hullRenderer = null!;

    public bool IsOpen => lid.IsOpen;

    public void SetTopTexture(Colour livery) => planeTopRenderer.Colour = hullRenderer.Colour = livery;

    public bool IsProperSitPeg(BaseSnapPeg peg) => Array.IndexOf(sitPegs, peg) is >= 0 and < FrontSeats;

    /// <summary>Front seats go first.</summary>
    public BaseSnapPeg? GetClosestAvailablePeg(Vector3 fromPos) => sitPegs.Where(static peg => peg.AttachedItem is null)
        .MinBy(peg => Vector3.DistanceSquared(peg.Transform.Position, fromPos) + (IsProperSitPeg(peg) ? 0 : 100));

    /// <summary>Only while it stands at the gate.</summary>
    public void Open()
    {
        if (IsThrough(landStateHash) && lid.Open() > Heard) airport.PlayAudio(AudioId.Door_Plane_Open);
    }

    public void Close()
    {
        if (lid.Close(HandleClosed) > Heard) airport.PlayAudio(AudioId.Door_Plane_Close);
    }

    public void LidTapped()
    {
        if (IsOpen) Close();
        else Open();
    }

    public static void ItemAssignedToLuggagePeg(SceneObject item)
    {
        if (item.Get<ISnappable>()?.SnapHole?.AttachedPeg is { } peg) item.Transform.Parent = peg.Transform;
    }

    public void ItemAssignedToPassengerPeg(SceneObject item)
    {
        if (ShouldTakeOff()) Close();
    }

    /// <summary>The front seats are full, or everybody is on board.</summary>
    public bool ShouldTakeOff() => sitPegs.Take(FrontSeats).All(static peg => peg.AttachedItemAsHuman is not null)
        || sitPegs.Count(static peg => peg.AttachedItemAsHuman is not null) == airport.AirportVisitors.Count;

    public bool CanTakeOff() => sitPegs.Take(FrontSeats).Any(static peg => peg.AttachedItem is not null);

    public void ReverseAndTakeOff() => Run(RollBackAndTakeOff());

    public void PlayWheelTouchSfx() => airport.PlayAudio(AudioId.Big_Plane_Tire_Skid_02);

    public void PlayTireSkid() => airport.PlayAudio(AudioId.Big_Plane_Tire_Skid_01);

    public void PlayIdleLoop() => airport.PlayAudio(AudioId.Big_Plane_Engine_Idle_Loop, .5f);

    public void TurnOffGroundMotor() => airport.StopAudio(AudioId.Big_Plane_Engine_Idle_Loop, 1);

    public void PlaneInitiatedTakeOff() => airport.PlayAudio(AudioId.Big_Plane_Engine_Fly_Loop, .3f);

    public void PlaneFlewOffScreen() => airport.StopAudio(AudioId.Big_Plane_Engine_Fly_Loop, 2);

    public void WakeUpSleepingVisitors() => airport.WakeUpSleepingVisitors();

    protected override void OnStarted()
    {
        animator.EventReached += HandleMark;
        Run(TouchDown());
        if (airport.IsActiveScene)
            Run(EngineSweeps.Landing(Object.AddLoopSource(airport.AudioAsset, nameof(AudioId.Big_Plane_Engine_Fly_Loop))));
    }

    bool IsThrough(int state) => animator.IsInState(state) && animator.Progress() >= .95f;

    void HandleMark(string mark)
    {
        switch (mark)
        {
            case nameof(PlayWheelTouchSfx): PlayWheelTouchSfx(); break;
            case nameof(PlayTireSkid): PlayTireSkid(); break;
            case nameof(PlayIdleLoop): PlayIdleLoop(); break;
            case nameof(TurnOffGroundMotor): TurnOffGroundMotor(); break;
            case nameof(PlaneInitiatedTakeOff): PlaneInitiatedTakeOff(); break;
            case nameof(PlaneFlewOffScreen): PlaneFlewOffScreen(); break;
            case nameof(WakeUpSleepingVisitors): WakeUpSleepingVisitors(); break;
        }
    }

    void HandleClosed()
    {
        if (CanTakeOff()) Run(WaveGoodbyeAndLeave());
    }

    IEnumerator<Wait> TouchDown()
    {
        while (!IsThrough(landStateHash)) yield return Wait.Seconds(.1f);
        airport.PlaneParked(this);
    }

    // Moving the lid calls it off.
    IEnumerator<Wait> WaveGoodbyeAndLeave()
    {
        var (run, waveTarget, next) = (lid.LastSwing, sitPegs[^1].Transform, Wait.Seconds(.1f));
        foreach (var peg in sitPegs)
        {
            if (!run.IsNewest || peg.Object.GetBelow<AirportVisitor>() is not { } passenger) continue;
            passenger.Celebrate();
            yield return next;
        }
        yield return Wait.Seconds(.25f);
        foreach (var visitor in airport.AirportVisitors.ToArray())
        {
            if (!run.IsNewest || !visitor.IsLoitering) continue;
            visitor.TurnToAndWave(waveTarget);
            visitor.LookAt(waveTarget, 3);
            yield return next;
        }
        yield return Wait.Seconds(1);
        if (run.IsNewest && airport.ParkedAirplane == this)
        {
            airport.PlaneLeaves(this);
            ReverseAndTakeOff();
            yield return Wait.Seconds(3);
        }
        foreach (var visitor in airport.AirportVisitors.ToArray())
        {
            if (!run.IsNewest || !visitor.IsLoitering) continue;
            visitor.LookAt(airport.MainCam.Transform, 3);
            visitor.TurnToCamera();
            yield return next;
        }
    }

    IEnumerator<Wait> RollBackAndTakeOff()
    {
        animator.SetTrigger("Reverse");
        PlayIdleLoop();
        while (!IsThrough(takeOffStateHash)) yield return Wait.Seconds(.1f);
        airport.PlaneFlewAway(this);
    }
}
