namespace Mobbi.NumberTrain;

/// <summary>
/// Base class for the stations of the train. A station prepares itself and the train while the train approaches, and runs its game while
/// the train is there.
/// </summary>
public abstract class TrainStation : Component
{
    /// <summary>Additional camera distance per brick that does not fit into the normal view, in units.</summary>
    const float CameraDistancePerBrick = .6f;

    /// <summary>Number of bricks in a row that fit into the normal view.</summary>
    const int BricksInView = 3;

    /// <summary>Maximum distance between the station and the parked engine, in carriage lengths.</summary>
    const float MaxParkDistance = 2;

    /// <summary>Aspect ratio of the screen for which the distances at a station are defined.</summary>
    const float StandardAspect = 4 / 3f;

    /// <summary>Look-at target of the camera while the train is at the station.</summary>
    public Transform camGyroPivotRef = null!;

    /// <summary>Marker for the height of the camera while the train is at the station. Only its y coordinate is used.</summary>
    public Transform camGyroPosRef = null!;

    /// <summary>Number of carriages that the train has at the station.</summary>
    public int noOfCarriages = 1;

    /// <summary>Raised when the train has arrived at the station. Not raised when the train returns after a short absence.</summary>
    public event Action? OnTrainArrived;

    /// <summary>Raised when the train leaves the station.</summary>
    public event Action? OnTrainDeparted;

    /// <summary>Whether the camera stays at the station even if the train leaves.</summary>
    public bool OverrideFocus { get; set; }

    /// <summary>Whether the train has arrived since the station was last prepared for an arrival.</summary>
    public bool TrainHasArrived { get; private set; }

    /// <summary>Whether the train already has the carriages that the station needs for the current arrival.</summary>
    public bool TrainHasReset { get; private set; }

    /// <summary>Whether the train has whistled since the station was last prepared for an arrival.</summary>
    public bool TrainHasWhistled { get; protected set; }

    /// <summary>X coordinate at which the engine stops at the station. It is further right for a longer train.</summary>
    public float TrainParkXPosition
    {
        get
        {
            // A short train stands with its middle at the station.
            bool isShort = noOfCarriages <= 2;
            float distanceInCarriages = isShort ? .5f * noOfCarriages : MaxParkDistance;
            return Transform.Position.X + Train.CarriageLength * distanceInCarriages;
        }
    }

    /// <summary>Factor for horizontal distances at the station. 1 at an aspect ratio of 4:3, and higher on wider screens.</summary>
    public float SpacingFactor => (Camera.GetCameraOf(this).Aspect + 1) / (StandardAspect + 1);

    protected static Train Train => Train.Instance;

    protected static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    // Stations start before the train, which drives to its first station as soon as it starts.
    protected override int Order => -1;

    /// <summary>Whether the bricks that the player has built onto the train stay there when the train comes to the station.</summary>
    protected virtual bool KeepsBuiltBricks => false;

    /// <summary>Moves the camera back until a row with the given number of bricks is visible.</summary>
    public static void AdjustCamera(int bricksCount) =>
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -GetCameraDistance(bricksCount)), duration: 1);

    public void WhistleBeforeStation()
    {
        TrainHasWhistled = true;
        Train.WhistleLong();
    }

    /// <summary>Prepares the station for the next arrival. Called while the train is still far away.</summary>
    public virtual void ResetStation()
    {
        TrainHasArrived = false;
        TrainHasReset = false;
        TrainHasWhistled = false;
    }

    /// <summary>
    /// Prepares the train for the station, and removes everything that belongs to other stations. Called while steam covers the train.
    /// </summary>
    public virtual void ResetTrain()
    {
        TrainHasReset = true;
        for (int i = 0; i < Train.carriages.Length; i++) Train.carriages[i].Object.IsActive = i < noOfCarriages;
        if (!KeepsBuiltBricks) Building.RemoveAllAnchoredBricks();
        foreach (var other in Train.stations)
        {
            if (other != this) other.RemoveFittings();
        }
        foreach (var carriage in Train.carriages) carriage.DestroyCargo();
        foreach (var peg in Train.NumberPegs) peg.AttachedBrick?.Reset();
        ResetPassengers();
    }

    /// <summary>
    /// Called when the train has arrived at the station: makes the riders and the cat respond, and starts the game of the station. If the
    /// train returns after a short absence, the game continues.
    /// </summary>
    public virtual void TrainArrived()
    {
        CameraEffects.Instance?.SetCameraOffset(default, duration: 1);
        Train.trainCat.AliveOrNull()?.TrainArrivedAtStation(this);
        if (TrainHasArrived)
        {
            foreach (var kid in Train.trainKids) kid.HandleTrainReturned(this);
            return;
        }
        TrainHasArrived = true;
        foreach (var kid in Train.trainKids) kid.TrainArrivedAtStation(this);
        Building.UpdateAllWorldOutilnes();
        Building.UpdateHumanPegsAvailability();
        OnTrainArrived?.Invoke();
    }

    /// <summary>Called when the train leaves the station: makes the riders wave and the train whistle.</summary>
    public virtual void TrainDeparted()
    {
        Train.CurrentTargetStation = null;
        foreach (var kid in Train.trainKids) kid.TrainDepartedStation();
        OnTrainDeparted?.Invoke();
        Train.WhistleLong();
    }

    /// <summary>
    /// Removes the parts that this station has added to the train, such as cargo boxes. Called when the train is prepared for another
    /// station. Does nothing by default.
    /// </summary>
    protected virtual void RemoveFittings() { }

    /// <summary>
    /// Prepares a rider for the arrival of the train. Riders who do not travel with the train wait off the screen, unless they already
    /// stand in view.
    /// </summary>
    protected static void PrepareKid(TrainKid kid, bool travelsAlong)
    {
        if (travelsAlong) Building.AnchoredHumanBricks.AddIfMissing(kid);
        else if (kid.SnapPeg is not null || !kid.IsVisible) kid.Hide();
    }

    /// <summary>Returns the additional camera distance for a row of bricks, in units.</summary>
    internal static float GetCameraDistance(int bricksCount) => CameraDistancePerBrick * (bricksCount - BricksInView);

    static void ResetPassengers()
    {
        foreach (var kid in Train.trainKids)
        {
            kid.HeldProps.HoldProp(null);
            kid.ResetZDragPos();
        }
        Train.trainCat.AliveOrNull()?.ResetZDragPos();
    }
}
