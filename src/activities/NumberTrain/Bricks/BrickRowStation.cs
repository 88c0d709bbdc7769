namespace Mobbi.NumberTrain;

/// <summary>
/// A station where somebody brings a row of bricks, which belong into the train. With all of them in it, the train leaves and comes back
/// longer, and the next row is brought.
/// </summary>
public abstract class BrickRowStation : TrainStation
{
    /// <summary>How far before the train the row lies.</summary>
    const float RowOffset = 4;

    /// <summary>At this distance to either side the train is out of the picture.</summary>
    const float OffscreenDistance = 15;

    public FitWoman fitWoman = null!;

    /// <summary>Seconds in which nothing has happened until a brick asks to be taken.</summary>
    public float propmptDelay = 8;

    Coroutine? prompts;

    /// <summary>When anything has last been touched, or has moved by itself. Until then nothing asks for it.</summary>
    public double TimeOfLastInteraction { get; private set; } = double.PositiveInfinity;

    /// <summary>The train is here, or on its way.</summary>
    public bool IsWatched => Train.TargetStation == this;

    /// <summary>For a brick that touches or moves.</summary>
    public void RecordTouch() => TimeOfLastInteraction = Time.Now;

    /// <summary>Nothing is left to do in this row.</summary>
    public abstract bool IsTierFinished();

    public override void TrainArrived()
    {
        bool isFirst = !TrainHasArrived;
        if (isFirst) fitWoman.LayoutBricks();
        base.TrainArrived();
        if (fitWoman.BricksLayedOut) AdjustCamera(RowLength);
        Restart(ref prompts, PromptsCoroutine());
    }

    public override void TrainDeparted()
    {
        base.TrainDeparted();
        prompts?.Stop();
    }

    protected abstract int RowLength { get; }

    /// <summary>Shows the child what could come next.</summary>
    protected abstract void DoPrompt();

    /// <summary>Somebody has brought the row.</summary>
    protected virtual void HandleRow() { }

    /// <summary>The place of a brick, counted from the left. Wide pictures have wider rows.</summary>
    protected Vector3 PlaceInRow(int index, int count)
    {
        float width = MathF.Max(3 * Train.CarriageLength * SpacingFactor, Grid.PegSpacing * (count + 1) * 1.2f);
        return Transform.Position + new Vector3(-width / 2 + width / (count + 1) * (index + 1), 0, -RowOffset);
    }

    /// <summary>Takes the train out of the child's hands.</summary>
    protected void HoldTrain()
    {
        Train.InterruptGoToStationCoroutine();
        Train.Interactable = false;
        Train.TargetStation = this;
        OverrideFocus = true;
    }

    protected void FreeTrain()
    {
        OverrideFocus = false;
        Train.Interactable = true;
    }

    /// <summary>Under a rainbow the train leaves to the right, and comes back from the left.</summary>
    /// <param name="change">Makes station and train ready for what comes next, while nobody sees them.</param>
    /// <param name="onTheWay">Once a frame, while it leaves.</param>
    protected IEnumerator<Wait> ComeRoundAgain(Action change, Action? onTheWay = null)
    {
        Train.EmitRainbow();
        yield return Wait.Seconds(.75f);
        float speed = 0;
        while (Train.Transform.Position.X < Transform.Position.X + OffscreenDistance || IsTailVisible())
        {
            speed += .5f * Train.topSpeed * Time.Delta;
            Train.Transform.Position = Train.Transform.Position.Add(x: speed * Time.Delta);
            onTheWay?.Invoke();
            yield return Wait.Frame;
        }
        change();
        TrainHasWhistled = true;
        TrainHasReset = true;
        Train.LeapTo(Transform.Position.X - OffscreenDistance);
        speed = MathF.Min(speed, Train.topSpeed);
        while (MathF.Abs(Train.Transform.Position.X - TrainParkXPosition) > .02f)
        {
            Train.Transform.Position = Train.Transform.Position with
            {
                X = Smooth.DampWithMaxSpeed(Train.topSpeed, Train.Transform.Position.X, TrainParkXPosition, ref speed, 1),
            };
            yield return Wait.Frame;
        }
        TrainArrived();
        FreeTrain();
    }

    bool IsTailVisible()
    {
        var tail = Train.Transform.Position.Add(x: -(noOfCarriages + .5f) * Train.CarriageLength);
        return tail.X < Camera.For(this).RightEdge(tail).X;
    }

    IEnumerator<Wait> PromptsCoroutine()
    {
        while (true)
        {
            while (!fitWoman.BricksLayedOut) yield return Wait.Frame;
            HandleRow();
            while (Time.Now - TimeOfLastInteraction < propmptDelay) yield return Wait.Frame;
            if (IsTierFinished()) yield break;
            RecordTouch();
            DoPrompt();
            yield return Wait.Frame;
        }
    }
}
