using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Controller of the station with the café and the toilet. Figures queue for both, and riders from the train can join them. From time to
/// time, the dog runs to a bush.
/// </summary>
public class SceneController_PSTP : TrainStationController_TSG
{
    const int foodQueueCapacity = 5;

    public FoodCounter_PSTP foodCounter = null!;

    public Toilet_PSTP toilet = null!;

    public TSG_Tottle Dog = null!;

    /// <summary>Bush that the dog runs to.</summary>
    public Transform Bush = null!;

    readonly DogWalk dogWalk;

    public SceneController_PSTP() => dogWalk = new(this);

    /// <summary>Figures at the station while the train is there, including its riders. Empty while the train is away.</summary>
    public IReadOnlyList<TSG_Tottle> Tottles => PresentTottles;

    protected override void OnStarted()
    {
        base.OnStarted();
        // Joining one queue makes a figure leave the other.
        foodCounter.tottleQueue.Joined += tottle => toilet.tottleQueue.Leave(tottle);
        toilet.tottleQueue.Joined += tottle => foodCounter.tottleQueue.Leave(tottle);
    }

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        foreach (var tottle in PresentTottles) tottle.AddAttachPoint(toilet.toiletPoint);
        var waitingTottles = PresentTottles.Where(static tottle => !tottle.IsAttachedToTrain);
        foreach (var (placeInLine, tottle) in waitingTottles.Index()) AssignQueue(tottle, placeInLine);
        dogWalk.Start();
    }

    // Sends a figure to the queue for food, or to that for the toilet if the first one is full. A figure on the toilet stays there.
    void AssignQueue(TSG_Tottle tottle, int placeInLine)
    {
        bool isOnToilet = tottle.AttachPoint is ToiletAttachPoint;
        if (isOnToilet)
        {
            // During the flush, the figure has just finished, and must not go back in at once.
            if (!toilet.IsFlushing) toilet.AddToQueue(tottle);
        }
        else if (placeInLine < foodQueueCapacity) foodCounter.AddToQueue(tottle);
        else toilet.AddToQueue(tottle);
    }

    public override void HandleActivityExit()
    {
        base.HandleActivityExit();
        foodCounter.CleanupFoodEvents();
        dogWalk.Stop();
    }

    /// <summary>Removes a figure from the station and its queues, for example when it boards the train.</summary>
    public override void RemoveTottle(TSG_Tottle tottle)
    {
        base.RemoveTottle(tottle);
        foodCounter.LeaveQueues(tottle);
    }

    public override void HandleTimeOut() => foodCounter.server.WaveAtCamera();

    public void PlayCashSound() => Sound.Restart(SFX.sfx_cash_register, Transform);

    public void PlayOrangeSound() => Sound.Restart(SFX.tsg_brick_orange_squeeze, Transform);

    protected override void HandleFirstVisit(TSG_Tottle tottle)
    {
        tottle.OnTouchBegin += LockDragDepth;
        tottle.OnDragUpdate += foodCounter.HandleDragUpdate;
        // A seat can attract a dragged figure even while the finger rests and no drag events arrive.
        tottle.OnAttached += (_, _) =>
        {
            if (IsActiveScene && tottle.IsAttachedToTrain) tottle.StopTask();
        };
    }

    // Keeps the z coordinate at which a figure was picked up. A figure that was seated moves forward to where figures stand.
    void LockDragDepth(ITouchable touchable, PointerEvent pointer)
    {
        if (!IsActiveScene) return;
        float z = Math.Clamp(touchable.transform.Position.Z, agentBounds.ZMin, agentBounds.ZMax - .5f);
        ((TSG_Tottle)touchable).SetDraggingPlaneZ(z);
    }
}
