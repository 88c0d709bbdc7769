using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Airliner that lands, takes visitors on board, and takes off when the player closes the canopy over a passenger.</summary>
public sealed class BigAirplane : Component
{
    const int FrontSeatCount = 3;

    // Minimum rotation of the plane's canopy that plays a sound, in degrees.
    const float MinAudibleAngle = 25;

    static readonly int landStateHash = Animator.Hash("Land");
    static readonly int takeOffStateHash = Animator.Hash("TakeOff");

    public AtTheAirportController airport = null!;
    public Animator animator = null!;
    public CabinLid lid = null!;

    /// <summary>Snap pegs on the plane's seats. The first three are the front seats, under the canopy.</summary>
    public BaseSnapPeg[] sitPegs = [];

    public BaseSnapPeg[] luggagePegs = [];
    public ModelRenderer planeTopRenderer = null!;
    public ModelRenderer hullRenderer = null!;

    public bool IsOpen => lid.IsOpen;

    protected override void OnStarted()
    {
        animator.EventReached += HandleAnimationEvent;
        RunCoroutine(WaitUntilParked());
        if (airport.IsActiveScene)
            RunCoroutine(EngineSounds.Landing(Object.AddLoopSource(airport.AudioAsset, nameof(AudioId.Big_Plane_Engine_Fly_Loop))));
    }

    IEnumerator<Wait> WaitUntilParked()
    {
        while (!HasFinished(landStateHash)) yield return Wait.Seconds(.1f);
        airport.PlaneParked(this);
    }

    public void LidTapped()
    {
        if (IsOpen) Close();
        else Open();
    }

    /// <summary>Opens the canopy over the plane's front seats. Has no effect unless the plane is parked.</summary>
    public void Open()
    {
        if (HasFinished(landStateHash) && lid.Open() > MinAudibleAngle) airport.PlayAudio(AudioId.Door_Plane_Open);
    }

    public void Close()
    {
        if (lid.Close(HandleLidClosed) > MinAudibleAngle) airport.PlayAudio(AudioId.Door_Plane_Close);
    }

    void HandleLidClosed()
    {
        if (CanTakeOff()) RunCoroutine(WaveGoodbyeAndLeave());
    }

    /// <summary>Whether the plane can take off, which requires at least one occupied front seat.</summary>
    public bool CanTakeOff() => sitPegs.Take(FrontSeatCount).Any(static peg => peg.AttachedItem is not null);

    // Coroutine that starts the departure: passengers cheer, waiting visitors wave, and the plane leaves. Cancelled when the canopy is
    // moved again.
    IEnumerator<Wait> WaveGoodbyeAndLeave()
    {
        var lidSwing = lid.CurrentSwing;
        var waveTarget = sitPegs[^1].Transform;
        var pause = Wait.Seconds(.1f);
        foreach (var peg in sitPegs)
        {
            if (!lidSwing.IsCurrent || peg.Object.GetInChildren<AirportVisitor>() is not { } passenger) continue;
            passenger.Celebrate();
            yield return pause;
        }
        yield return Wait.Seconds(.25f);
        foreach (var visitor in GetWaitingVisitors(lidSwing))
        {
            visitor.TurnToAndWave(waveTarget);
            visitor.LookAt(waveTarget, seconds: 3);
            yield return pause;
        }
        yield return Wait.Seconds(1);
        if (lidSwing.IsCurrent && airport.ParkedAirplane == this)
        {
            airport.HandlePlaneLeaving(this);
            ReverseAndTakeOff();
            yield return Wait.Seconds(3);
        }
        foreach (var visitor in GetWaitingVisitors(lidSwing))
        {
            visitor.LookAt(airport.MainCam.Transform, seconds: 3);
            visitor.TurnToCamera();
            yield return pause;
        }
    }

    // Checks each visitor only when it is that visitor's turn, because visitors may leave during the farewell.
    IEnumerable<AirportVisitor> GetWaitingVisitors(GenerationCounter.Generation departure) =>
        airport.AirportVisitors.ToArray().Where(visitor => departure.IsCurrent && visitor.IsWaitingAround);

    public void ReverseAndTakeOff() => RunCoroutine(RollBackAndTakeOff());

    IEnumerator<Wait> RollBackAndTakeOff()
    {
        animator.SetTrigger("Reverse");
        PlayIdleLoop();
        while (!HasFinished(takeOffStateHash)) yield return Wait.Seconds(.1f);
        airport.PlaneFlewAway(this);
    }

    bool HasFinished(int state) => animator.IsInState(state) && animator.GetProgress() >= .95f;

    public void ItemAssignedToPassengerPeg(SceneObject item)
    {
        if (ShouldTakeOff()) Close();
    }

    /// <summary>Whether the plane should take off now, because all front seats are occupied or all visitors are on board.</summary>
    public bool ShouldTakeOff() => sitPegs.Take(FrontSeatCount).All(static peg => peg.AttachedItemAsHuman is not null)
        || sitPegs.Count(static peg => peg.AttachedItemAsHuman is not null) == airport.AirportVisitors.Count;

    public static void ItemAssignedToLuggagePeg(SceneObject item)
    {
        if (item.Get<ISnappable>()?.SnapHole?.AttachedPeg is { } peg) item.Transform.Parent = peg.Transform;
    }

    public bool IsProperSitPeg(BaseSnapPeg peg) => Array.IndexOf(sitPegs, peg) is >= 0 and < FrontSeatCount;

    /// <summary>Returns the free seat closest to a position, or null if the plane is full. Prefers front seats.</summary>
    public BaseSnapPeg? GetClosestAvailablePeg(Vector3 fromPos)
    {
        const float BackSeatPenalty = 100;
        return sitPegs.Where(static peg => peg.AttachedItem is null)
            .MinBy(peg => Vector3.DistanceSquared(peg.Transform.Position, fromPos) + (IsProperSitPeg(peg) ? 0 : BackSeatPenalty));
    }

    public void SetTopTexture(Colour livery)
    {
        hullRenderer.Colour = livery;
        planeTopRenderer.Colour = livery;
    }

    void HandleAnimationEvent(string name)
    {
        switch (name)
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

    public void PlayWheelTouchSfx() => airport.PlayAudio(AudioId.Big_Plane_Tire_Skid_02);

    public void PlayTireSkid() => airport.PlayAudio(AudioId.Big_Plane_Tire_Skid_01);

    public void PlayIdleLoop() => airport.PlayAudio(AudioId.Big_Plane_Engine_Idle_Loop, fade: .5f);

    public void TurnOffGroundMotor() => airport.StopAudio(AudioId.Big_Plane_Engine_Idle_Loop, fade: 1);

    public void PlaneInitiatedTakeOff() => airport.PlayAudio(AudioId.Big_Plane_Engine_Fly_Loop, fade: .3f);

    public void PlaneFlewOffScreen() => airport.StopAudio(AudioId.Big_Plane_Engine_Fly_Loop, fade: 2);

    public void WakeUpSleepingVisitors() => airport.WakeUpSleepingVisitors();
}
