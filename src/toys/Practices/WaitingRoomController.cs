using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>
/// Base class for the controllers of waiting rooms, where families wait and play. At intervals, the doctor calls the family that has waited
/// longest, and a new family enters.
/// </summary>
/// <example section="Washing and doctor" seen="DoctorDoctor/WaitingRoom">
/// Derive from it, with `WaitingFigure`, `Playroom` and `RockingRide`
/// </example>
public abstract class WaitingRoomController<TRoom, TFigure> : RoomController<TRoom>, IWaitingRoom
    where TRoom : WaitingRoomController<TRoom, TFigure>
    where TFigure : WaitingFigure
{
    const int MaxFamilies = 3;
    const int FamilySize = 2;

    /// <summary>Time between the arrivals of two families, in seconds.</summary>
    const float ArrivalInterval = 2;

    public Transform carerRespawnPoint = null!;
    public Transform patientRespawnPoint = null!;
    public Transform doctorRespawnPoint = null!;
    public Transform doctorStandingPoint = null!;

    /// <summary>Prefabs (inactive objects) of all figures that can enter the waiting room.</summary>
    public readonly List<TFigure> characters = [];

    public CallingDoctor doctor = null!;

    /// <summary>Delay between the player's arrival in the waiting room and the doctor's first call, in seconds.</summary>
    public float firstCallDelay = 20;

    /// <summary>Delay between the departure of a family and the doctor's next call, in seconds.</summary>
    public float callInterval = 30;

    /// <summary>
    /// Time limit for the player to send the called family to the doctor, in seconds. After that, the family leaves by itself.
    /// </summary>
    public float callTimeout = 12;

    /// <summary>Interval at which a free stool is offered to the waiting figures, in seconds.</summary>
    public float stoolOfferDelay = 10;

    Coroutine? doctorEntering;
    Coroutine? callEnd;
    Coroutine? populating;
    Coroutine? stoolCheck;

    public WaitingPlaces Places { get; set; } = null!;
    public Playroom Playroom { get; set; } = null!;
    public Transform Aisle { get; set; } = null!;

    /// <summary>Families in the waiting room, in order of arrival.</summary>
    public List<Family<TFigure>> FamiliesInScene { get; } = [];

    /// <summary>Family that the doctor has called. Null once both of its figures have left.</summary>
    public Family<TFigure>? CurrentFamily { get; private set; }

    public bool HasDoctorCalled { get; private set; }
    public PlayroomSlide Slide => Playroom.Slide;

    protected IEnumerable<TFigure> Patients => FamiliesInScene.Select(static family => family.Patient);
    protected IEnumerable<TFigure> Carers => FamiliesInScene.Select(static family => family.Carer);

    /// <summary>Whether the doctor must wait before calling the next family, so as not to interrupt an activity.</summary>
    protected virtual bool MustDoctorWait => false;

    /// <summary>Point to which the called family walks, and where it disappears. By default, the doctor's own entry point.</summary>
    protected virtual Transform FamilyExit => doctorRespawnPoint;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        StartPopulating();
        Restart(ref doctorEntering, SendDoctor(firstCallDelay));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        doctorEntering?.Stop();
    }

    public void SendFamilyAway()
    {
        if (CurrentFamily is not { IsLeaving: false } family) return;
        callEnd?.Stop();
        doctor.Leave(doctorRespawnPoint);
        HandleLeaving(family);
        family.IsLeaving = true;
        SendToExit(family);
        HasDoctorCalled = false;
    }

    // The figure nearer to the exit goes first, so that the two do not walk through each other.
    void SendToExit(Family<TFigure> family)
    {
        const float GapSeconds = .7f;
        float delay = 0;
        foreach (var figure in new[] { family.Patient, family.Carer }.OrderBy(GetDistanceToExit))
        {
            figure.LeaveWithDoctor(FamilyExit, () => EnterTreatmentRoom(figure), delay);
            delay += GapSeconds;
        }
    }

    float GetDistanceToExit(WaitingFigure figure) => Vector3.Distance(figure.Transform.Position, FamilyExit.Position);

    public bool TrySendToDoctor(WaitingFigure figure)
    {
        if (!HasDoctorCalled || CurrentFamily?.Contains(figure) != true) return false;
        SendFamilyAway();
        return true;
    }

    /// <summary>Offers a free stool to the figures in the waiting room, at intervals until one of them takes it.</summary>
    public void HandleStoolAvailable(AttachPoint stool)
    {
        if (stoolCheck is not { IsRunning: true }) stoolCheck = After(stoolOfferDelay, CheckForAvailableStool);
        OfferStool(stool);
    }

    /// <summary>Sends the two nearest idle figures of the waiting room to a free stool.</summary>
    void OfferStool(AttachPoint stool)
    {
        const int MaxCandidates = 2;
        var candidates = Carers.Where(static carer => !carer.IsHoldingProp).Concat(Patients).Where(IsFree);
        var nearestFirst = candidates.OrderBy(DistanceToStool);
        foreach (var figure in nearestFirst.Take(MaxCandidates)) figure.TryToGrabStool(stool);

        static bool IsFree(TFigure figure) =>
            figure is { IsAttached: false, IsIdle: true, IsLeavingScene: false, IsBusy: false, WasJustDropped: false };

        float DistanceToStool(TFigure figure) => Vector3.DistanceSquared(figure.Transform.Position, stool.Transform.Position);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        doctor.SpeechBubble.Tapped += HandleSpeechBubbleTap;
        Places.StoolFreed += HandleStoolAvailable;
        foreach (var ride in Playroom.nonDraggableProps.OfType<RockingRide>()) ride.Room = this;
    }

    /// <summary>Returns the prefabs of the next family: the figure that accompanies the patient, and the patient.</summary>
    protected abstract (TFigure Carer, TFigure Patient) GetNextFamily();

    /// <summary>Called when a family has entered the waiting room, to give its figures something to do.</summary>
    protected abstract void HandleArrival(Family<TFigure> family);

    /// <summary>Called when the doctor enters the waiting room to call a family.</summary>
    protected virtual void HandleDoctorSent(Family<TFigure> family) { }

    /// <summary>Called when the doctor has reached the calling position and the speech bubble shows the next family.</summary>
    protected virtual void HandleFamilyCalled(Family<TFigure> family) { }

    protected virtual void HandleLeaving(Family<TFigure> family) { }

    /// <summary>Returns the picture of a family for the doctor's speech bubble.</summary>
    protected abstract Texture? GetFamilyPicture(Family<TFigure> family);

    protected void WaveToDoctor(IEnumerable<TFigure> figures)
    {
        var shuffledFigures = figures.OrderBy(static _ => GameRandom.NextValue);
        foreach (var figure in shuffledFigures.Take(GameRandom.Range(1, 3))) figure.WaveAt(doctor.HeadTransform);
    }

    protected virtual void HandleSpeechBubbleTap()
    {
        ResetTimeout();
        SendFamilyAway();
    }

    // Starts the coroutine that fills the waiting room with families, unless it is already running.
    void StartPopulating()
    {
        if (populating is not { IsRunning: true }) populating = RunCoroutine(AdmitFamilies());
    }

    IEnumerator<Wait> AdmitFamilies()
    {
        while (FamiliesInScene.Count < MaxFamilies)
        {
            AdmitFamily();
            yield return Wait.Seconds(ArrivalInterval);
        }
    }

    void AdmitFamily()
    {
        var (carerTemplate, patientTemplate) = GetNextFamily();
        var carer = Spawn(carerTemplate, carerRespawnPoint);
        var patient = Spawn(patientTemplate, patientRespawnPoint);
        var family = new Family<TFigure>(carer, patient);
        HandleArrival(family);
        FamiliesInScene.Add(family);

        TFigure Spawn(TFigure template, Transform target)
        {
            var figure = template.Object.Copy(position: target.Position, rotation: target.Rotation).Require<TFigure>();
            figure.Room = this;
            figure.Object.IsActive = true;
            return figure;
        }
    }

    IEnumerator<Wait> SendDoctor(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.Until(() => !MustDoctorWait);
        // If a call from the player's last visit is still in progress, its end starts the next call.
        if (CurrentFamily is null) CallFamily(FamiliesInScene[0]);
    }

    void CallFamily(Family<TFigure> family)
    {
        CurrentFamily = family;
        HandleDoctorSent(family);
        doctor.AppearAt(doctorRespawnPoint.Position);
        doctor.GoToCallingPosition(GetFamilyPicture(family), doctorStandingPoint, () =>
        {
            HasDoctorCalled = true;
            HandleFamilyCalled(family);
        });
        Restart(ref callEnd, EndCall(family));
    }

    // After a while, the family leaves by itself, but not out of the player's hand.
    IEnumerator<Wait> EndCall(Family<TFigure> family)
    {
        yield return Wait.Seconds(callTimeout);
        yield return Wait.While(() => family.Patient.IsDragging || family.Carer.IsDragging);
        SendFamilyAway();
    }

    // Hides a figure that has reached the doctor's door. The door stays open for the other figure and the doctor.
    void EnterTreatmentRoom(TFigure figure)
    {
        figure.Object.IsActive = false;
        CleanFamilyFromScene();
    }

    void CleanFamilyFromScene()
    {
        var family = CurrentFamily!;
        family.NumFamilyOutScene++;
        if (family.NumFamilyOutScene < FamilySize) return;
        FamiliesInScene.Remove(family);
        family.Patient.Object.Destroy();
        family.Carer.Object.Destroy();
        CurrentFamily = null;
        if (IsActiveScene) Restart(ref doctorEntering, SendDoctor(callInterval));
        NextFrame(StartPopulating);
    }

    void CheckForAvailableStool()
    {
        stoolCheck = null;
        if (!IsActiveScene) return;
        foreach (var stool in Places.StoolAttachPoints)
            if (stool.IsAvailable) HandleStoolAvailable(stool);
    }
}
