using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The tower of luggage. A passenger brings it, grown-ups take it down piece by piece and throw it into the train, and when all is in, the
/// passenger goes for the next.
/// </summary>
public partial class PropTowerController : Component
{
    /// <summary>Switched off; a tower is made of their copies, in this order from any of them on.</summary>
    public List<WobblingTowerProp> propPrefabs = [];

    /// <summary>One round of swaying, from 0 to 1.</summary>
    public KeyCurve wobbleCurve = null!;

    /// <summary>Where the passenger picks a tower up, and where it is set down.</summary>
    public Transform spawnPoint = null!, dropPoint = null!;

    /// <summary>Where the passenger comes from if nobody sees it, and how far it carries the tower.</summary>
    public Transform tottleStartPoint = null!, tottleTargetPoint = null!;

    /// <summary>Where the worker comes from if nobody sees it, and where it waits.</summary>
    public Transform workerStartPoint = null!, workerTargetPoint = null!;

    public TSG_Tottle worker = null!, passenger = null!;

    /// <summary>Sparkles where a piece lands.</summary>
    public ParticleSystemGroup particleSystemGroup = null!;

    public int towerHeight = 6;

    // What still stands, the lowest first; and all that is not in the train yet.
    readonly List<WobblingTowerProp> currentProps = [], allProps = [];

    // Whose taps it hears. The list of the visit is empty by the time that it ends.
    readonly List<TSG_Tottle> listenedTo = [];

    List<TSG_Tottle> tottles = [];
    Transform? luggageThrowTarget;
    bool isTowerDropped, hasSpawnedTower;
    int propsThrown;

    /// <summary>The whole tower is in the train.</summary>
    public event Action? OnActivityComplete;

    /// <summary>A throw has begun, or ended.</summary>
    public event Action? OnUserInteraction;

    public TSG_Tottle Worker => worker;

    public TSG_Tottle Passenger => passenger;

    /// <summary>The train has left, and has not stopped here again.</summary>
    public bool IsCancelled { get; private set; }

    public bool IsTowerDropped => isTowerDropped;

    /// <summary>What still stands, the lowest first.</summary>
    public IReadOnlyList<WobblingTowerProp> CurrentProps => currentProps;

    /// <summary>All that is not in the train yet.</summary>
    public IReadOnlyList<WobblingTowerProp> AllProps => allProps;

    public void RegisterTottles(List<TSG_Tottle> activeTottles) => tottles = activeTottles;

    public void SetLuggageThrowTarget(Transform? target) => luggageThrowTarget = target;

    public void RegisterEvents()
    {
        foreach (var tottle in tottles) tottle.OnTap += HandleObjectTapped;
        listenedTo.AddRange(tottles);
    }

    /// <summary>The train stands: worker and passenger come, wherever they have been.</summary>
    public void ResetScene()
    {
        IsCancelled = false;
        ResetPassenger();
        ResetWorker();
    }

    /// <summary>The train leaves: the passenger goes away, and all luggage hops after it.</summary>
    public void Reset()
    {
        IsCancelled = true;
        foreach (var job in jobs.Values) job.Stop();
        jobs.Clear();
        passenger.ClearWhenIdleActions();
        passenger.Do(Leave);
        foreach (var piece in allProps) SendHome(piece);
        foreach (var tottle in listenedTo) tottle.OnTap -= HandleObjectTapped;
        listenedTo.Clear();
        currentProps.Clear();
        (isTowerDropped, hasSpawnedTower, propsThrown) = (false, false, 0);
    }

    public void HandleTimeOut() => TurnAndWaveTottle(worker);

    public static void TurnAndWaveTottle(TSG_Tottle tottle)
    {
        if (tottle.IsAttached) tottle.WaveAt(null);
        else if (!tottle.IsBusy && Camera.Main is { } viewer)
            tottle.TurnTo(viewer.Transform, () => tottle.WhenIdle(() => tottle.WaveAt(null)));
    }

    void ResetPassenger()
    {
        if (!hasSpawnedTower && !passenger.IsVisible) CallBack(passenger, tottleStartPoint);
        // With a tower to bring, getting up is the first step of that errand.
        else if (isTowerDropped && passenger.IsAttached) passenger.JumpOffTrain();
        CheckAllPropsThrown();
    }

    void ResetWorker()
    {
        if (!worker.IsVisible)
        {
            CallBack(worker, workerStartPoint);
            worker.IsDraggable = worker.IsTouchable = true;
            WorkerSeekTarget();
        }
        else if (worker.IsAttached) worker.JumpOffTrain(WorkerSeekTarget);
    }

    void WorkerSeekTarget() => worker.WhenIdle(() => worker.Seek(workerTargetPoint));

    // It may have gone by train and got off at another station, which must not count on it any more.
    static void CallBack(TSG_Tottle tottle, Transform start)
    {
        tottle.StopErrand();
        tottle.ClearWhenIdleActions();
        tottle.Detach();
        foreach (var station in Scenes.FindAll<TrainStationController_TSG>()) station.RemoveTottle(tottle);
        tottle.Transform.SetPose(start.Position, start.Rotation);
        tottle.TrySetState(new IdleState());
    }

    void CheckAllPropsThrown()
    {
        bool isComplete = propsThrown >= towerHeight;
        if (isComplete) OnActivityComplete?.Invoke();
        if (isComplete || !hasSpawnedTower) passenger.Do(SpawnPropTowerSequence);
    }

    IEnumerator<Wait> Leave(Errand errand)
    {
        yield return errand.Seek(spawnPoint);
    }
}
