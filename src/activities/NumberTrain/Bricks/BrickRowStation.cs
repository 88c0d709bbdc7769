namespace Mobbi.NumberTrain;

/// <summary>
/// Base class for stations where a woman lays out a row of bricks for the train. When the player has loaded them all, the train drives off
/// and returns, and she lays out the next row.
/// </summary>
public abstract class BrickRowStation : TrainStation
{
    /// <summary>Distance from the train to the row of bricks in front of it, in units.</summary>
    const float RowOffset = 4;

    /// <summary>Distance from the station where the train is off-screen, in units.</summary>
    const float OffscreenDistance = 15;

    /// <summary>Distance from the parking position within which the returning train counts as arrived, in units.</summary>
    const float ArrivalDistance = .02f;

    /// <summary>Woman who lays out the bricks.</summary>
    public FitWoman fitWoman = null!;

    /// <summary>Idle time before the player is prompted, in seconds.</summary>
    public float propmptDelay = 8;

    Coroutine? prompts;

    /// <summary>
    /// Game time of the last touch or movement of a brick, in seconds. Infinite before the first one, which suppresses prompts.
    /// </summary>
    public double TimeOfLastInteraction { get; private set; } = double.PositiveInfinity;

    /// <summary>Whether the train is at this station or on its way there.</summary>
    public bool IsTargetStation => Train.TargetStation == this;

    /// <summary>Number of bricks in the current row.</summary>
    protected abstract int RowLength { get; }

    /// <summary>Restarts the idle time before the next prompt. Called when a brick is touched or moves.</summary>
    public void RestartPromptDelay() => TimeOfLastInteraction = Time.Now;

    /// <summary>Whether the current row is complete, with all bricks in their correct places.</summary>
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

    /// <summary>Prompts the player to take the next step, for example with a hopping brick.</summary>
    protected abstract void DoPrompt();

    /// <summary>Called when a row of bricks has been laid out, and again after each prompt. Does nothing by default.</summary>
    protected virtual void HandleBricksLaidOut() { }

    /// <summary>Returns the position of a brick in the row. The spacing is wider on wide screens.</summary>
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

    /// <summary>Stops the train at this station and disables touches on it. The camera stays at the station.</summary>
    protected void LockTrain()
    {
        Train.InterruptGoToStationCoroutine();
        Train.Interactable = false;
        Train.TargetStation = this;
        OverrideFocus = true;
    }

    /// <summary>Enables touches on the train again, and makes the camera follow it.</summary>
    protected void UnlockTrain()
    {
        OverrideFocus = false;
        Train.Interactable = true;
    }

    /// <summary>Makes the riders and the cat cheer.</summary>
    protected static void AllHappy()
    {
        foreach (var kid in Train.trainKids) kid.CorrectDrop();
        Train.trainCat.AliveOrNull()?.PositiveReaction();
    }

    /// <summary>Makes the riders and the cat look disappointed.</summary>
    /// <param name="numberBrick">Wrong number brick that a rider can bring back, or null.</param>
    protected static void AllDisappointed(NumberBrick? numberBrick = null)
    {
        foreach (var kid in Train.trainKids) kid.IncorrectDrop(numberBrick);
        Train.trainCat.AliveOrNull()?.NegativeReaction();
    }

    /// <summary>Gives the woman the bricks of a new row. She waits off-screen until she lays them out.</summary>
    /// <param name="row">Bricks from left to right. The rightmost brick is at the bottom of the woman's stack.</param>
    protected void HandBricksToWoman(IEnumerable<IBrickForFitWoman> row)
    {
        fitWoman.Hide();
        fitWoman.HoldBricks([.. row.Reverse()]);
    }

    /// <summary>
    /// Coroutine that sends the train off-screen to the right, with a rainbow, and brings it back from the left. The next row is prepared
    /// in the meantime.
    /// </summary>
    /// <param name="advanceTier">Starts the next round. Called while the train is off-screen.</param>
    /// <param name="onTheWay">Called every frame while the train is leaving.</param>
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
