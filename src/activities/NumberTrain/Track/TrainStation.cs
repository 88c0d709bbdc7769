namespace Mobbi.NumberTrain;

/// <summary>
/// Base class for the train's stations. A station prepares itself and the train during the approach, and runs its game while the train is
/// there.
/// </summary>
public abstract class TrainStation : Component
{
    /// <summary>Extra camera distance for each brick beyond <see cref="BricksInView"/>, in units.</summary>
    const float CameraDistancePerBrick = .6f;

    /// <summary>Number of bricks in a row that fit in the default view.</summary>
    const int BricksInView = 3;

    /// <summary>Maximum distance between the station and the parked engine, in carriage lengths.</summary>
    const float MaxParkDistance = 2;

    /// <summary>Reference aspect ratio of the screen, for which the distances at a station are defined.</summary>
    const float StandardAspect = 4 / 3f;

    /// <summary>Look-at target of the camera while the train is at the station.</summary>
    public Transform camGyroPivotRef = null!;

    /// <summary>Marker for the camera height while the train is at the station. Only its y coordinate is used.</summary>
    public Transform camGyroPosRef = null!;

    /// <summary>Number of carriages on the train at this station.</summary>
    public int noOfCarriages = 1;

    /// <summary>Raised when the train arrives at the station, but not when it returns after a short absence.</summary>
    public event Action? OnTrainArrived;

    /// <summary>Raised when the train leaves the station.</summary>
    public event Action? OnTrainDeparted;

    /// <summary>Whether the camera stays at the station even if the train leaves.</summary>
    public bool OverrideFocus { get; set; }

    /// <summary>Whether the train has arrived since the station was last reset.</summary>
    public bool TrainHasArrived { get; private set; }

    /// <summary>Whether the train has been given the carriages for this station since the station was last reset.</summary>
    public bool TrainHasReset { get; private set; }

    /// <summary>Whether the train has whistled since the station was last reset.</summary>
    public bool TrainHasWhistled { get; protected set; }

    /// <summary>X coordinate where the engine stops at the station. Further right for a longer train.</summary>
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

    /// <summary>Multiplier for horizontal distances at the station: 1 at an aspect ratio of 4:3, and higher on wider screens.</summary>
    public float SpacingFactor => (Camera.GetCameraOf(this).Aspect + 1) / (StandardAspect + 1);

    protected static Train Train => Train.Instance;

    protected static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    // Stations start before the train, which drives to its first station as soon as it starts.
    protected override int Order => -1;

    /// <summary>Whether the bricks that the player has built onto the train stay on it when it comes to this station.</summary>
    protected virtual bool KeepsBuiltBricks => false;

    /// <summary>Moves the camera back to fit a row of the given number of bricks into the view.</summary>
    public static void AdjustCamera(int bricksCount) =>
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -GetCameraDistance(bricksCount)), duration: 1);

    public void WhistleBeforeStation()
    {
        TrainHasWhistled = true;
        Train.WhistleLong();
    }

    /// <summary>Resets the station for the next arrival. Called while the train is still far away.</summary>
    public virtual void ResetStation()
    {
        TrainHasArrived = false;
        TrainHasReset = false;
        TrainHasWhistled = false;
    }

    /// <summary>
    /// Prepares the train for this station, and removes everything that belongs to other stations. Called while steam covers the train.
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
    /// Called when the train arrives at the station. Makes the riders and the cat react, and starts the station's game. If the train
    /// returns after a short absence, the game continues.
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

    /// <summary>Called when the train leaves the station. Makes the riders wave and the train whistle.</summary>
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
    /// Prepares a rider for the train's arrival. Riders who do not travel on the train wait off-screen, unless they are already standing in
    /// view.
    /// </summary>
    protected static void PrepareKid(TrainKid kid, bool travelsAlong)
    {
        if (travelsAlong) Building.AnchoredHumanBricks.AddIfMissing(kid);
        else if (kid.SnapPeg is not null || !kid.IsVisible) kid.Hide();
    }

    /// <summary>
    /// Returns the extra camera distance for a row of bricks, in units. Negative for fewer than <see cref="BricksInView"/> bricks.
    /// </summary>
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
