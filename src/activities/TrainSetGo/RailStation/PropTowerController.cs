namespace Mobbi.TrainSetGo;

/// <summary>
/// Component that controls the luggage tower at the railway station. A passenger carries it to the platform, where it stands and sways
/// until figures have thrown all pieces into the train (<see cref="LuggageCrew"/>). Then the passenger fetches the next tower.
/// </summary>
public class PropTowerController : Component
{
    // Yaw of the lowest piece of luggage on the platform, in degrees.
    internal const float GroundYaw = 215;

    // Yaw of each piece of luggage relative to the piece below, in degrees.
    internal const float TowerYaw = 5;

    /// <summary>
    /// Inactive prefabs of the luggage. Each tower consists of copies of all prefabs in this order, starting with a random prefab.
    /// </summary>
    public List<WobblingTowerProp> propPrefabs = [];

    /// <summary>Curve of one cycle of the luggage tower's swaying, from 0 to 1.</summary>
    public KeyframeCurve wobbleCurve = null!;

    /// <summary>Spawn point of the luggage towers, where the passenger picks them up.</summary>
    public Transform spawnPoint = null!;

    /// <summary>Position where the passenger puts down the luggage tower.</summary>
    public Transform dropPoint = null!;

    /// <summary>Start position of the passenger if it is off the screen when the train arrives.</summary>
    public Transform tottleStartPoint = null!;

    /// <summary>Position to which the passenger carries the luggage tower.</summary>
    public Transform tottleTargetPoint = null!;

    /// <summary>Start position of the luggage worker if he is off the screen when the train arrives.</summary>
    public Transform workerStartPoint = null!;

    /// <summary>Position where the luggage worker waits for the player.</summary>
    public Transform workerTargetPoint = null!;

    public TSG_Tottle worker = null!;
    public TSG_Tottle passenger = null!;

    /// <summary>Particle systems of the sparkles that are shown where a piece of luggage lands in the train.</summary>
    public ParticleSystemGroup particleSystemGroup = null!;

    public SceneController_RAIL station = null!;
    public int towerHeight = 6;
    readonly LuggageTower luggage;
    readonly LuggageSway sway;
    readonly TowerDelivery delivery;
    bool hasSpawnedTower;
    int propsThrown;

    public PropTowerController()
    {
        luggage = new(this);
        sway = new(this);
        delivery = new(this, luggage, sway);
    }

    /// <summary>Raised when all luggage of the tower is in the train.</summary>
    public event Action? OnActivityComplete;

    /// <summary>Whether the luggage tower stands on the platform.</summary>
    public bool IsTowerDropped { get; private set; }

    bool isTimeout => sway.IsHopping;

    /// <summary>Pieces of luggage that are still in the tower, from bottom to top.</summary>
    public IReadOnlyList<WobblingTowerProp> Pieces => luggage.Pieces;

    /// <summary>Returns all pieces of luggage that are not in the train yet, including those outside the tower.</summary>
    public List<WobblingTowerProp> FindAllPieces() => Scenes.FindAll<WobblingTowerProp>();

    /// <summary>Brings the worker and the passenger back to the platform. Called when the train has parked.</summary>
    public void ResetScene()
    {
        if (!hasSpawnedTower && !passenger.IsVisible) station.ReturnToStation(passenger, tottleStartPoint);
        // If the tower still has to be fetched, getting off the train is already the first step of that task.
        else if (IsTowerDropped && passenger.IsAttached) passenger.JumpOffTrain();
        CheckAllPropsThrown();
        CallWorker();
    }

    void CheckAllPropsThrown()
    {
        bool isComplete = propsThrown >= towerHeight;
        if (isComplete) OnActivityComplete?.Invoke();
        bool needsNewTower = isComplete || !hasSpawnedTower;
        if (needsNewTower) passenger.StartTask(delivery.SpawnPropTowerSequence);
    }

    /// <summary>Called when the passenger sets off to fetch a new luggage tower.</summary>
    internal void HandleTowerStarted()
    {
        ResetTower();
        hasSpawnedTower = true;
    }

    void ResetTower()
    {
        hasSpawnedTower = false;
        IsTowerDropped = false;
        propsThrown = 0;
    }

    /// <summary>Called when the passenger has put the luggage tower down on the platform.</summary>
    internal void HandleTowerDropped() => IsTowerDropped = true;

    void CallWorker()
    {
        if (!worker.IsVisible)
        {
            station.ReturnToStation(worker, workerStartPoint);
            GoToWork();
        }
        else if (worker.IsAttached) worker.JumpOffTrain(GoToWork);

        void GoToWork() => worker.WhenIdle(() => worker.Seek(workerTargetPoint));
    }

    /// <summary>Sends the passenger away and resets all luggage to its original position. Called when the train leaves.</summary>
    public void Reset()
    {
        passenger.StopTask();
        passenger.ClearWhenIdleActions();
        passenger.WhenIdle(() => passenger.Seek(spawnPoint));
        foreach (var piece in FindAllPieces())
        {
            piece.OnReturnedToOriginalPosition += static item => item.transform.Object.Destroy();
            piece.Reset();
        }
        luggage.Clear();
        ResetTower();
    }

    /// <summary>
    /// Called when the player has been idle for a while: the pieces of luggage hop one after the other. The tower keeps swaying.
    /// </summary>
    public void HandleTimeouts()
    {
        if (IsTowerDropped && !isTimeout) sway.HopOneByOne();
    }

    /// <summary>Removes a piece of luggage that has landed in the train, and says how many pieces have been loaded so far.</summary>
    public void HandleThrown(WobblingTowerProp piece)
    {
        piece.Object.Destroy();
        propsThrown++;
        SceneController_TSG.Instance.PlayNumberVO(propsThrown);
        CheckAllPropsThrown();
    }

    /// <summary>
    /// Removes a piece of luggage and all pieces on top of it from the tower. They fall to the ground, starting with the top piece.
    /// </summary>
    public void RemoveFromTower(WobblingTowerProp piece) => luggage.Remove(piece);
}
