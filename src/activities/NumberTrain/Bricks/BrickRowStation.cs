namespace Mobbi.NumberTrain;

/// <summary>
/// Base class for stations at which a woman lays out a row of bricks for the train. When the player has loaded all bricks, the train drives
/// off and returns, and the next row is laid out.
/// </summary>
public abstract class BrickRowStation : TrainStation
{
    /// <summary>Distance between the train and the row of bricks in front of it, in units.</summary>
    const float RowOffset = 4;

    /// <summary>Distance from the station beyond which the train counts as off the screen, in units.</summary>
    const float OffscreenDistance = 15;

    /// <summary>Distance from the parking position within which the returning train counts as arrived, in units.</summary>
    const float ArrivalDistance = .02f;

    /// <summary>Woman who lays out the bricks.</summary>
    public FitWoman fitWoman = null!;

    /// <summary>Idle time after which the player gets a hint, in seconds.</summary>
    public float propmptDelay = 8;

    Coroutine? prompts;

    /// <summary>
    /// Game time at which a brick was last touched or moved, in seconds. Infinite before the first interaction, so that no hint is shown.
    /// </summary>
    public double TimeOfLastInteraction { get; private set; } = double.PositiveInfinity;

    /// <summary>Whether the train is at this station or on its way to it.</summary>
    public bool IsTargetStation => Train.TargetStation == this;

    /// <summary>Number of bricks in the row that is currently laid out.</summary>
    protected abstract int RowLength { get; }

    /// <summary>Restarts the delay before the next hint. Called when a brick is touched or moves.</summary>
    public void RestartPromptDelay() => TimeOfLastInteraction = Time.Now;

    /// <summary>Whether all bricks of the current row are in their correct places.</summary>
    public abstract bool IsTierFinished();

    public override void TrainArrived()
    {
        if (!TrainHasArrived) fitWoman.LayoutBricks();
        base.TrainArrived();
        if (fitWoman.BricksLayedOut) AdjustCamera(RowLength);
        Restart(ref prompts, PromptsCoroutine());
    }

    public override void TrainDeparted()
    {
        base.TrainDeparted();
        prompts?.Stop();
    }

    /// <summary>Shows the player a hint for the next step, such as a brick that hops.</summary>
    protected abstract void DoPrompt();

    /// <summary>Called when the row of bricks has been laid out, and again after each hint. Does nothing by default.</summary>
    protected virtual void HandleBricksLaidOut() { }

    /// <summary>Returns the position of a brick in the row. The spacing is larger on wide screens.</summary>
    /// <param name="index">Zero-based index of the brick, from the left.</param>
    /// <param name="count">Number of bricks in the row.</param>
    protected internal Vector3 GetPositionInRow(int index, int count)
    {
        const int CarriageCount = 3;
        const float BrickSpacingFactor = 1.2f;
        float trainWidth = CarriageCount * Train.CarriageLength * SpacingFactor;
        float bricksWidth = Grid.PegSpacing * (count + 1) * BrickSpacingFactor;
        float width = MathF.Max(trainWidth, bricksWidth);
        float spacing = width / (count + 1);
        float x = -width / 2 + spacing * (index + 1);
        return Transform.Position + new Vector3(x, 0, -RowOffset);
    }

    /// <summary>Stops the train at this station and makes it ignore touches. The camera stays at the station.</summary>
    protected void LockTrain()
    {
        Train.InterruptGoToStationCoroutine();
        Train.Interactable = false;
        Train.TargetStation = this;
        OverrideFocus = true;
    }

    /// <summary>Makes the train respond to touches again, and the camera follow it.</summary>
    protected void UnlockTrain()
    {
        OverrideFocus = false;
        Train.Interactable = true;
    }

    /// <summary>Makes the riders and the cat react happily.</summary>
    protected static void AllHappy()
    {
        foreach (var kid in Train.trainKids) kid.CorrectDrop();
        Train.trainCat.AliveOrNull()?.PositiveReaction();
    }

    /// <summary>Makes the riders and the cat react with disappointment.</summary>
    /// <param name="numberBrick">Wrong number brick that a rider can bring back, or null.</param>
    protected static void AllDisappointed(NumberBrick? numberBrick = null)
    {
        foreach (var kid in Train.trainKids) kid.IncorrectDrop(numberBrick);
        Train.trainCat.AliveOrNull()?.NegativeReaction();
    }

    /// <summary>Gives the bricks of a new row to the woman, who waits off the screen until she lays them out.</summary>
    /// <param name="row">Bricks from left to right. The rightmost brick is at the bottom of the woman's stack.</param>
    protected void HandBricksToWoman(IEnumerable<IBrickForFitWoman> row)
    {
        fitWoman.Hide();
        fitWoman.HoldBricks([.. row.Reverse()]);
    }

    /// <summary>
    /// Makes the train leave the screen on the right, under a rainbow, and return from the left. In the meantime, the station and the train
    /// are prepared for the next row.
    /// </summary>
    /// <param name="advanceTier">Starts the next round. Called while the train is off the screen.</param>
    /// <param name="onTheWay">Called once per frame while the train leaves.</param>
    protected IEnumerator<Wait> LeaveAndReturn(Action advanceTier, Action? onTheWay = null)
    {
        float acceleration = .5f * Train.topSpeed;
        float speed = 0;
        Train.EmitRainbow();
        yield return Wait.Seconds(.75f);
        while (IsTrainLeaving())
        {
            speed += acceleration * Time.Delta;
            MoveTrainTo(Train.Transform.Position.X + speed * Time.Delta);
            onTheWay?.Invoke();
            yield return Wait.NextFrame;
        }
        advanceTier();
        PrepareReturn();
        speed = MathF.Min(speed, Train.topSpeed);
        while (IsTrainReturning())
        {
            MoveTrainTo(Smooth.DampWithMaxSpeed(
                Train.topSpeed, Train.Transform.Position.X, TrainParkXPosition, ref speed, smoothTime: 1));
            yield return Wait.NextFrame;
        }
        TrainArrived();
        UnlockTrain();
    }

    // Prepares the station and the train for the next row, and puts the train to the left of the screen.
    void PrepareReturn()
    {
        ResetStation();
        ResetTrain();
        TrainHasWhistled = true;
        Train.TeleportTo(Transform.Position.X - OffscreenDistance);
    }

    static void MoveTrainTo(float x) => Train.Transform.Position = Train.Transform.Position with { X = x };

    // Whether the departing train is still partly on the screen.
    bool IsTrainLeaving() => Train.Transform.Position.X < Transform.Position.X + OffscreenDistance || IsTailVisible();

    // Whether the returning train has not reached its parking position yet.
    bool IsTrainReturning() => MathF.Abs(Train.Transform.Position.X - TrainParkXPosition) > ArrivalDistance;

    bool IsTailVisible()
    {
        var tail = Train.Transform.Position.Add(x: -(noOfCarriages + .5f) * Train.CarriageLength);
        return tail.X < Camera.GetCameraOf(this).GetRightEdge(tail).X;
    }

    IEnumerator<Wait> PromptsCoroutine()
    {
        while (true)
        {
            while (!fitWoman.BricksLayedOut) yield return Wait.NextFrame;
            HandleBricksLaidOut();
            while (Time.Now - TimeOfLastInteraction < propmptDelay) yield return Wait.NextFrame;
            if (IsTierFinished()) yield break;
            RestartPromptDelay();
            DoPrompt();
            yield return Wait.NextFrame;
        }
    }
}
