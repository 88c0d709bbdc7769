using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>The stop with the café and the toilet. People queue for one or the other, and riders may join them.</summary>
public partial class SceneController_PSTP : TrainStationController_TSG
{
    const int foodQueueCapacity = 5;
    const string PLAY_DRIVING_MUSIC_EVENT = "switchto_train_music", PLAY_SCENE_MUSIC_EVENT = "switchto_scene04_music";

    public FoodCounter_PSTP foodCounter = null!;

    public Toilet_PSTP toilet = null!;

    readonly List<TSG_Tottle> tottles = [];

    /// <summary>All who take part in this visit, riders too; nobody between visits.</summary>
    public IReadOnlyList<TSG_Tottle> Tottles => tottles;

    public bool IsVisited => MainScene.IsInTrainStation(this);

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        MainScene.SetActiveTrainStation(this);
        foreach (var tottle in tottles) tottle.AddAttachPoint(toilet.toiletPoint!);
        foreach (var (index, tottle) in tottles.Where(static tottle => !tottle.IsAttachedToTrain).Index()) LineUp(tottle, index);
        foodCounter.KeepRequeueing();
        dogRoutine = Run(WalkTheDog());
    }

    public override void HandleActivityExit()
    {
        base.HandleActivityExit();
        MainScene.ResetActiveTrainStation();
        foodCounter.CleanupFoodEvents();
        dogRoutine.Stop(this);
    }

    public override void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        base.RegisterTottleEvents(activeTottles);
        foreach (var tottle in activeTottles)
        {
            tottle.OnTouchBegin += CarryAtItsDepth;
            tottle.OnDragUpdate += foodCounter.HandleDragUpdate;
            tottle.OnAttached += HandleTottleAttached;
            foreach (var hand in HandsOf(tottle))
            {
                hand.OnItemAttached += HandleFoodAttched;
                hand.OnItemDetached += HandleFoodDetached;
            }
        }
        tottles.AddRange(activeTottles);
    }

    public override void UnregisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        base.UnregisterTottleEvents(activeTottles);
        foreach (var tottle in tottles)
        {
            tottle.OnTouchBegin -= CarryAtItsDepth;
            tottle.OnDragUpdate -= foodCounter.HandleDragUpdate;
            tottle.OnAttached -= HandleTottleAttached;
            foreach (var hand in HandsOf(tottle))
            {
                hand.OnItemAttached -= HandleFoodAttched;
                hand.OnItemDetached -= HandleFoodDetached;
            }
        }
        tottles.Clear();
    }

    /// <summary>Whoever boards, or is called back to work at another station, gives up its place in the queue.</summary>
    public override void RemoveTottle(TSG_Tottle tottle)
    {
        base.RemoveTottle(tottle);
        foodCounter.LeaveQueues(tottle);
    }

    public override void TurnOnMusic() => Sound.Fire(PLAY_SCENE_MUSIC_EVENT, Transform);

    public override void TurnOffMusic() => Sound.Fire(PLAY_DRIVING_MUSIC_EVENT, Transform);

    public override void HandleTimeOut() => foodCounter.server.WaveAt(null);

    public void PlayCashSound() => Sound.PlayAgain(SFX.sfx_cash_register, Transform);

    public void PlayOrangeSound() => Sound.PlayAgain(SFX.tsg_brick_orange_squeeze, Transform);

    protected override void OnStarted()
    {
        base.OnStarted();
        // Nobody can stand in two queues.
        foodCounter.tottleQueue.Joined += tottle => toilet.tottleQueue.Leave(tottle);
        toilet.tottleQueue.Joined += tottle => foodCounter.tottleQueue.Leave(tottle);
    }

    static IEnumerable<AttachPoint> HandsOf(TSG_Tottle tottle) =>
        new[] { tottle.FoodHoldPoint, tottle.JuiceHoldPoint }.OfType<AttachPoint>();

    void LineUp(TSG_Tottle tottle, int index)
    {
        bool isOnToilet = tottle.AttachPoint is ToiletAttachPoint;
        // It would have to go straight back in.
        if (isOnToilet && toilet.IsFlushing) return;
        if (isOnToilet || index >= foodQueueCapacity) toilet.AddToQueue(tottle);
        else foodCounter.AddToQueue(tottle);
    }

    // So nobody leaps when it is picked up; only those who come from a seat step forward, to where people may stand.
    void CarryAtItsDepth(ITouchable touchable, PointerEvent finger)
    {
        var tottle = (TSG_Tottle)touchable;
        tottle.SetDraggingPlaneZ(Math.Clamp(tottle.Transform.Position.Z, agentBounds.ZMin, agentBounds.ZMax - .5f));
    }

    // A seat pulls a figure in also under a finger that rests, so this cannot wait for the next move.
    void HandleTottleAttached(IAttachable item, AttachPoint point)
    {
        if (item is TSG_Tottle { IsAttachedToTrain: true } rider) rider.StopErrand();
    }

    // Nobody takes lunch to the toilet.
    void HandleFoodAttched(IAttachable item, AttachPoint holdPoint) =>
        holdPoint.GetAbove<TSG_Tottle>()!.RemoveAttachPoint(toilet!.toiletPoint!);

    void HandleFoodDetached(IAttachable item, AttachPoint holdPoint)
    {
        if (holdPoint.GetAbove<TSG_Tottle>() is { } tottle && tottle.HasEmptyHands()) tottle.AddAttachPoint(toilet.toiletPoint!);
    }
}
