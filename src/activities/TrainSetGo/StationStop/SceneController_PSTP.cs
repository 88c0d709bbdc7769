using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The stop with the café and the toilet. People queue for one or the other, and riders may join them. The dog does not queue: now and then
/// it runs to a bush.
/// </summary>
public class SceneController_PSTP : TrainStationController_TSG
{
    const int foodQueueCapacity = 5;

    public FoodCounter_PSTP foodCounter = null!;

    public Toilet_PSTP toilet = null!;

    public TSG_Tottle Dog = null!;

    /// <summary>Where the dog goes.</summary>
    public Transform Bush = null!;

    Coroutine? dogWalk;

    /// <summary>All who take part in this visit, riders too; nobody between visits.</summary>
    public IReadOnlyList<TSG_Tottle> Tottles => Present;

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        foreach (var tottle in Present) tottle.AddAttachPoint(toilet.toiletPoint);
        foreach (var (index, tottle) in Present.Where(static tottle => !tottle.IsAttachedToTrain).Index()) LineUp(tottle, index);
        Restart(ref dogWalk, WalkTheDog());
    }

    public override void HandleActivityExit()
    {
        base.HandleActivityExit();
        foodCounter.CleanupFoodEvents();
        dogWalk?.Stop();
    }

    /// <summary>Whoever boards, or is called back to work at another station, gives up its place in the queue.</summary>
    public override void RemoveTottle(TSG_Tottle tottle)
    {
        base.RemoveTottle(tottle);
        foodCounter.LeaveQueues(tottle);
    }

    public override void HandleTimeOut() => foodCounter.server.WaveAt(null);

    public void PlayCashSound() => Sound.Restart(SFX.sfx_cash_register, Transform);

    public void PlayOrangeSound() => Sound.Restart(SFX.tsg_brick_orange_squeeze, Transform);

    protected override void OnStarted()
    {
        base.OnStarted();
        // Nobody can stand in two queues.
        foodCounter.tottleQueue.Joined += tottle => toilet.tottleQueue.Leave(tottle);
        toilet.tottleQueue.Joined += tottle => foodCounter.tottleQueue.Leave(tottle);
    }

    protected override void HandleFirstVisit(TSG_Tottle tottle)
    {
        tottle.OnTouchBegin += KeepDragDepth;
        tottle.OnDragUpdate += foodCounter.HandleDragUpdate;
        // A seat pulls a figure in also under a finger that rests, so this cannot wait for the next move.
        tottle.OnAttached += (_, _) =>
        {
            if (IsActiveScene && tottle.IsAttachedToTrain) tottle.StopTask();
        };
    }

    void LineUp(TSG_Tottle tottle, int index)
    {
        bool isOnToilet = tottle.AttachPoint is ToiletAttachPoint;
        // It would have to go straight back in.
        if (isOnToilet && toilet.IsFlushing) return;
        if (isOnToilet || index >= foodQueueCapacity) toilet.AddToQueue(tottle);
        else foodCounter.AddToQueue(tottle);
    }

    // So nobody leaps when it is picked up; only those who come from a seat step forward, to where people may stand.
    void KeepDragDepth(ITouchable touchable, PointerEvent pointer)
    {
        if (!IsActiveScene) return;
        ((TSG_Tottle)touchable).SetDraggingPlaneZ(Math.Clamp(touchable.transform.Position.Z, agentBounds.ZMin, agentBounds.ZMax - .5f));
    }

    IEnumerator<Wait> WalkTheDog()
    {
        yield return Wait.Seconds(30);
        while (true)
        {
            yield return Wait.Seconds(3);
            if (Dog is { IsBusy: false, IsDragging: false, IsAttached: false }) Dog.Do(PeeAtBush);
        }
    }

    IEnumerator<Wait> PeeAtBush(FigureTask task)
    {
        var body = Dog.Transform;
        yield return task.Seek(Bush, 1, doRun: true);
        float yaw = body.Angles.Y;
        try
        {
            body.RotateTo(new Vector3(20, yaw, 20), .5f).Eased(Ease.OutBack);
            PlaySoundOnTransform(SFX.tsg_bathroom_toilet_peeing, Transform);
            yield return Wait.Seconds(3);
            yield return Wait.For(body.RotateTo(new Vector3(0, yaw, 0), .5f).Eased(Ease.InOutSine));
        }
        finally
        {
            Tweening.Kill(body);
            body.Rotation = Angle.Euler(0, yaw, 0);
        }
        PlaySoundOnTransform(SFX.rem_mobbi_pug_bark_snuffle, body);
        yield return task.Step(onComplete => Dog.Wander(10, doOnComplete: onComplete));
    }
}
