namespace Mobbi.TrainSetGo;

/// <summary>
/// Luggage tower controller at the railway station. A passenger brings a tower to the platform, where it sways until figures have thrown
/// all of its pieces into the train (see <see cref="LuggageCrew"/>). Then the passenger fetches the next tower.
/// </summary>
public class PropTowerController : Component
{
    // Yaw of the lowest piece of luggage on the platform, in degrees.
    internal const float GroundYaw = 215;

    // Yaw of each piece of luggage relative to the piece below, in degrees.
    internal const float TowerYaw = 5;

    /// <summary>Inactive luggage prefabs, in stacking order. Each tower starts with a random one.</summary>
    public List<WobblingTowerProp> propPrefabs = [];

    /// <summary>Sway curve of the luggage tower: tilt relative to the sway angle, over one normalised cycle (0 to 1).</summary>
    public KeyframeCurve wobbleCurve = null!;

    /// <summary>Spot where the passenger picks up new luggage towers.</summary>
    public Transform spawnPoint = null!;

    /// <summary>Spot where the passenger puts the luggage tower down.</summary>
    public Transform dropPoint = null!;

    /// <summary>Spot where the passenger appears if it is off-screen when the train arrives.</summary>
    public Transform tottleStartPoint = null!;

    /// <summary>Spot where the passenger stops with the luggage tower.</summary>
    public Transform tottleTargetPoint = null!;

    /// <summary>Spot where the luggage worker appears if he is off-screen when the train arrives.</summary>
    public Transform workerStartPoint = null!;

    /// <summary>Spot where the luggage worker waits for the player's taps.</summary>
    public Transform workerTargetPoint = null!;

    public TSG_Tottle worker = null!;
    public TSG_Tottle passenger = null!;

    /// <summary>Sparkle particles for luggage that lands in the train.</summary>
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

    /// <summary>Raised when all pieces of the luggage tower are in the train.</summary>
    public event Action? OnActivityComplete;

    /// <summary>Whether the luggage tower is standing on the platform.</summary>
    public bool IsTowerDropped { get; private set; }

    bool isTimeout => sway.IsHopping;

    /// <summary>Pieces that are still part of the tower, from bottom to top.</summary>
    public IReadOnlyList<WobblingTowerProp> Pieces => luggage.Pieces;

    /// <summary>Finds all pieces of luggage that are not in the train yet, including those that are no longer part of the tower.</summary>
    public List<WobblingTowerProp> FindAllPieces() => Scenes.FindAll<WobblingTowerProp>();

    /// <summary>Brings the worker and the passenger back to the platform when the train has parked.</summary>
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

    /// <summary>Resets the tower's progress when the passenger sets off to fetch a new luggage tower.</summary>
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

    /// <summary>Marks the luggage tower as standing on the platform, once the passenger has put it down.</summary>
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

    /// <summary>
    /// Sends the passenger away, and makes all luggage hop back to its original position and disappear, when the train leaves.
    /// </summary>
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

    /// <summary>Prompts an idle player: the pieces of luggage hop one after another.</summary>
    public void HandleTimeouts()
    {
        if (IsTowerDropped && !isTimeout) sway.HopOneByOne();
    }

    /// <summary>Removes a piece of luggage that has landed in the train, and counts the loaded pieces aloud.</summary>
    public void HandleThrown(WobblingTowerProp piece)
    {
        piece.Object.Destroy();
        propsThrown++;
        SceneController_TSG.Instance.PlayNumberVO(propsThrown);
        CheckAllPropsThrown();
    }

    /// <summary>
    /// Removes a piece of luggage and all pieces on top of it from the tower. They fall to the ground, the top one first.
    /// </summary>
    public void RemoveFromTower(WobblingTowerProp piece) => luggage.Remove(piece);
}
