using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>
/// A waiting room, where families wait and play. Now and then the doctor calls the one that has waited longest, and another comes in.
/// </summary>
/// <example when="Washes and heals" seen="DoctorDoctor/WaitingRoom">
/// `WaitingRoomController`, `WaitingFigure`, `Playroom`, `RockingRide`
/// </example>
public abstract class WaitingRoomController<TRoom, TFigure> : RoomController<TRoom>, IWaitingRoom
    where TRoom : WaitingRoomController<TRoom, TFigure>
    where TFigure : WaitingFigure
{
    const int Families = 3;

    public Transform keeperRespawnPosition = null!;
    public Transform chargeRespawnPosition = null!;
    public Transform doctorRespawnPoint = null!;
    public Transform doctorStandingPoint = null!;

    /// <summary>One template of everybody who may come.</summary>
    public readonly List<TFigure> characters = [];

    public CallingDoctor doctor = null!;

    /// <summary>Seconds until the first call of a visit, from one call to the next, and until those called go by themselves.⧉3</summary>
    public float firstCallDelay = 20;
    public float callInterval = 30;
    public float callTimeout = 12;

    /// <summary>Seconds after which a stool that is still free is offered again.</summary>
    public float stoolOfferDelay = 10;

    Coroutine? doctorEntering;
    Coroutine? callEnd;
    Coroutine? populating;
    Coroutine? stoolCheck;

    public WaitingPlaces Places { get; set; } = null!;
    public Playroom Playroom { get; set; } = null!;
    public Transform Aisle { get; set; } = null!;

    /// <summary>In the order in which they came.</summary>
    public List<Family<TFigure>> FamiliesInScene { get; } = [];

    /// <summary>Who has been called, until both have gone.</summary>
    public Family<TFigure>? CurrentFamily { get; private set; }

    public bool HasDoctorCalled { get; private set; }
    public PlayroomSlide Slide => Playroom.Slide;

    protected IEnumerable<TFigure> Charges => FamiliesInScene.Select(static family => family.Charge);
    protected IEnumerable<TFigure> Keepers => FamiliesInScene.Select(static family => family.Keeper);

    /// <summary>Something is going on that a call would spoil.</summary>
    protected virtual bool MustDoctorWait => false;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Populate();
        Restart(ref doctorEntering, GoDoctor(firstCallDelay));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        doctorEntering?.Stop();
    }

    public void FamilyLeaves()
    {
        if (CurrentFamily is not { IsLeaving: false } family) return;
        callEnd?.Stop();
        doctor.Leave(doctorRespawnPoint);
        HandleLeaving(family);
        family.IsLeaving = true;
        family.Charge.LeaveWithDoctor(doctorRespawnPoint, () => GoIn(family.Charge));
        family.Keeper.LeaveWithDoctor(doctorRespawnPoint, () => GoIn(family.Keeper));
        HasDoctorCalled = false;
    }

    public bool SendIn(WaitingFigure figure)
    {
        if (!HasDoctorCalled || CurrentFamily?.Contains(figure) != true) return false;
        FamilyLeaves();
        return true;
    }

    /// <summary>The two nearest who have nothing to do race for it.</summary>
    public void StoolAvailableWarning(AttachPoint stool)
    {
        if (stoolCheck is not { IsRunning: true }) stoolCheck = After(stoolOfferDelay, CheckForAvailableStool);
        var candidates = Keepers.Where(static keeper => !keeper.IsHoldingProp).Concat(Charges)
            .Where(static fig => fig is { IsAttached: false, IsIdle: true, IsLeavingScene: false, IsBusy: false, WasJustDropped: false })
            .OrderBy(fig => Vector3.DistanceSquared(fig.Transform.Position, stool.Transform.Position));
        foreach (var fig in candidates.Take(2)) fig.TryToGrabStool(stool);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        doctor.SpeechBubble.Tapped += HandleSpeechBubbleTap;
        Places.StoolFreed += StoolAvailableWarning;
        foreach (var ride in Playroom.nonDraggableProps.OfType<RockingRide>()) ride.Room = this;
    }

    /// <summary>The templates of the next two.</summary>
    protected abstract (TFigure Keeper, TFigure Charge) NextFamily();

    /// <summary>They are at their ways in, and get something to do.</summary>
    protected abstract void HandleArrival(Family<TFigure> family);

    /// <summary>The doctor sets out for this one.</summary>
    protected virtual void HandleCall(Family<TFigure> family) { }

    /// <summary>The doctor shows whose turn it is.</summary>
    protected virtual void HandleCalled(Family<TFigure> family) { }

    protected virtual void HandleLeaving(Family<TFigure> family) { }

    /// <summary>What the doctor's bubble shows.</summary>
    protected abstract Texture? PictureOf(Family<TFigure> family);

    protected void WavesToDoctor(IEnumerable<TFigure> figures)
    {
        foreach (var fig in figures.OrderBy(static _ => Chance.Value).Take(Chance.Range(1, 3))) fig.WaveAt(doctor.HeadTransform);
    }

    protected virtual void HandleSpeechBubbleTap()
    {
        ResetTimeout();
        FamilyLeaves();
    }

    // However many ask for it at once, no more come in than there is room for.
    void Populate()
    {
        if (populating is not { IsRunning: true }) populating = Run(PopulateScene());
    }

    IEnumerator<Wait> PopulateScene()
    {
        while (FamiliesInScene.Count < Families)
        {
            RespawnFamily();
            yield return Wait.Seconds(2);
        }
    }

    void RespawnFamily()
    {
        var (keeper, charge) = NextFamily();
        Family<TFigure> family = new(Spawn(keeper, keeperRespawnPosition), Spawn(charge, chargeRespawnPosition));
        HandleArrival(family);
        FamiliesInScene.Add(family);

        TFigure Spawn(TFigure template, Transform target)
        {
            var fig = template.Object.Copy(at: target.Position, rotation: target.Rotation).Require<TFigure>();
            fig.Room = this;
            fig.Object.IsActive = true;
            return fig;
        }
    }

    IEnumerator<Wait> GoDoctor(float after)
    {
        yield return Wait.Seconds(after);
        yield return Wait.Until(() => !MustDoctorWait);
        // A call from the last visit is still on: the next one follows it.
        if (CurrentFamily is not null) yield break;
        var family = CurrentFamily = FamiliesInScene[0];
        HandleCall(family);
        doctor.AppearAt(doctorRespawnPoint.Position);
        doctor.GoToCallingPosition(PictureOf(family), doctorStandingPoint, () =>
        {
            HasDoctorCalled = true;
            HandleCalled(family);
        });
        After(ref callEnd, callTimeout, FamilyLeaves);
    }

    // The doctor is there too, and the door stays open for the other one.
    void GoIn(TFigure figure)
    {
        figure.Object.IsActive = false;
        CleanFamilyFromScene();
    }

    void CleanFamilyFromScene()
    {
        var family = CurrentFamily!;
        if (++family.NumFamilyOutScene < 2) return;
        FamiliesInScene.Remove(family);
        family.Charge.Object.Destroy();
        family.Keeper.Object.Destroy();
        CurrentFamily = null;
        if (IsActiveScene) Restart(ref doctorEntering, GoDoctor(callInterval));
        NextFrame(Populate);
    }

    void CheckForAvailableStool()
    {
        stoolCheck = null;
        if (!IsActiveScene) return;
        foreach (var stool in Places.StoolAttachPoints)
            if (stool.IsAvailable) StoolAvailableWarning(stool);
    }
}
