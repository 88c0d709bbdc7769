namespace Mobbi.NumberTrain;

/// <summary>A stop of the train. It makes itself and the train ready while that is on its way, and plays as long as it stands.</summary>
public abstract class TrainStation : Component
{
    /// <summary>Units that the camera steps back for each brick beyond three.</summary>
    const float CameraDistancePerBrick = .6f;

    /// <summary>Where the camera looks, and from how high.⧉2</summary>
    public Transform camGyroPivotRef = null!;
    public Transform camGyroPosRef = null!;

    public int noOfCarriages = 1;

    public event Action? OnTrainArrived, OnTrainDeparted;

    /// <summary>The camera stays here, whatever the train does.</summary>
    public bool OverrideFocus { get; set; }

    /// <summary>What has happened since the station was made ready.</summary>
    public bool TrainHasArrived { get; private set; }

    /// <inheritdoc cref="TrainHasArrived"/>
    public bool TrainHasReset { get; protected set; }

    /// <inheritdoc cref="TrainHasArrived"/>
    public bool TrainHasWhistled { get; protected set; }

    /// <summary>Where the engine stops: the more carriages, the further right.</summary>
    public float TrainParkXPosition =>
        Transform.Position.X + Train.CarriageLength * (noOfCarriages <= 2 ? .5f * noOfCarriages : 2);

    /// <summary>In a wide picture people and things stand further apart. 1 at 4:3.</summary>
    public float SpacingFactor => (Camera.For(this).Aspect + 1) / (4 / 3f + 1);

    protected static Train Train => Train.Instance;

    protected static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    // The train begins its way to the first one as it starts.
    protected override int Order => -1;

    /// <summary>Lets the camera step back until so many bricks in a row are seen.</summary>
    public static void AdjustCamera(int bricksCount) =>
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -CameraDistancePerBrick * (bricksCount - 3)), 1);

    public void WhistleBeforeStation()
    {
        TrainHasWhistled = true;
        Train.WhistleLong();
    }

    /// <summary>The train is still far away.</summary>
    public virtual void ResetStation() => TrainHasArrived = TrainHasReset = TrainHasWhistled = false;

    /// <summary>Steam hides the train. What other stations have left on it goes.</summary>
    public virtual void ResetTrain()
    {
        TrainHasReset = true;
        for (int i = 0; i < Train.carriages.Length; i++) Train.carriages[i].Object.IsActive = i < noOfCarriages;
        if (this is not BuildingStation) Building.RemoveAllAnchoredBricks();
        if (this is not LoadUpStation)
            foreach (var carriage in Train.carriages) carriage.HideCargoCabins();
        if (this is not CelebrationStation)
        {
            Train.carriages[0].HideFixed123Bricks();
            CelebrationStation.Instance.OrNull()?.ClearChair();
        }
        foreach (var carriage in Train.carriages) carriage.ThrowCargoAway();
        foreach (var peg in Train.NumberPegs) peg.AttachedBrick?.Reset();
        foreach (var kid in Train.trainKids)
        {
            kid.Hands.HoldProp(null);
            kid.ResetZDragPos();
        }
        Train.trainCat.OrNull()?.ResetZDragPos();
    }

    /// <summary>It stands. A tap on it lets it arrive again, which changes little.</summary>
    public virtual void TrainArrived()
    {
        CameraEffects.Instance?.SetCameraOffset(default, 1);
        Train.trainCat.OrNull()?.TrainArrivedAtStation(this);
        if (TrainHasArrived)
        {
            foreach (var kid in Train.trainKids) kid.TrainCameBack(this);
            return;
        }
        TrainHasArrived = true;
        foreach (var kid in Train.trainKids) kid.TrainArrivedAtStation(this);
        Building.UpdateAllWorldOutilnes();
        Building.UpdateHumanPegsAvailability();
        OnTrainArrived?.Invoke();
    }

    public virtual void TrainDeparted()
    {
        Train.CurrentTargetStation = null;
        foreach (var kid in Train.trainKids) kid.TrainDepartedStation();
        OnTrainDeparted?.Invoke();
        Train.WhistleLong();
    }
}
