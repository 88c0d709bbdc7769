using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The counter of the café. A child orders, the server brings it, the first in the queue takes it to a chair, and whoever has finished
/// queues again, here or at the toilet.
/// </summary>
public partial class FoodCounter_PSTP : Component
{
    // A figure can be seen in front of something from its feet to about here.
    const float Chin = 1.8f;

    /// <summary>What can be ordered; they sleep, and are copied.</summary>
    public List<BaseProp> foodPrefabs = [];

    /// <summary>Where an order appears.</summary>
    public AttachPoint? spawnPoint;

    /// <summary>Where it waits for its customer.</summary>
    public AttachPoint foodPoint = null!;

    /// <summary>The first one that is free is taken.</summary>
    public AttachPoint[] chair = [];

    /// <summary>Where the server carries food.</summary>
    public AttachPoint foodHoldPoint = null!;

    public readonly FigureQueue<TSG_Tottle> tottleQueue = new();

    public TSG_Tottle server = null!;

    /// <summary>The bin: what is put there is gone.</summary>
    public AttachPoint target = null!;

    public AgentObstacle[] stoolObstacles = [];

    public SceneController_PSTP sceneController = null!;

    // Has found nobody waiting, and will let the server know.
    TSG_Tottle? firstComer;

    public List<Transform> queuePositions => tottleQueue.Places;

    Toilet_PSTP Toilet => sceneController.toilet!;

    /// <summary>Near in the picture's plane, and not far behind. In front, any distance will do.</summary>
    public static bool IsWithinProximity(Vector3 from, Vector3 to, float xyThreshold, float maxZOffset) =>
        from.Z - to.Z < maxZOffset && Vector2.Distance(from.AsVector2(), to.AsVector2()) < xyThreshold;

    public void AddToQueue(TSG_Tottle tottle)
    {
        if (tottleQueue.Join(tottle) && tottleQueue.Count == 1) firstComer = tottle;
    }

    public void MoveTottlesInQueue() => tottleQueue.MoveUp();

    /// <summary>A figure that is held in front of the toilet or the counter queues there.</summary>
    public void HandleDragUpdate(ITouchable touchable, PointerEvent eventData)
    {
        sceneController.ResetTimeout();
        if (touchable is not TSG_Tottle tottle || tottle.IsAttachedToTrain) return;
        if (IsInFrontOf(tottle, Toilet.toiletPoint.Transform) && tottle.HasEmptyHands()) Toilet.AddToQueue(tottle);
        if (IsInFrontOf(tottle, Transform) && !tottle.IsAttached) AddToQueue(tottle);
    }

    public void LeaveQueues(TSG_Tottle tottle)
    {
        tottleQueue.Leave(tottle);
        Toilet.tottleQueue.Leave(tottle);
    }

    public bool IsQueued(TSG_Tottle tottle) => tottleQueue.Contains(tottle) || Toilet.tottleQueue.Contains(tottle);

    protected override void OnCreated()
    {
        tottleQueue.HeadArrived += HandleHeadArrived;
        tottleQueue.Left += HandleLeft;
    }

    // As the child sees it, for figures are carried nearer to the viewer than what they are taken to.
    bool IsInFrontOf(TSG_Tottle tottle, Transform thing)
    {
        Vector3 eye = Camera.Of(this).Transform.Position, feet = tottle.Transform.Position, there = thing.Position;
        var seen = Vector3.Lerp(eye, there, (feet.Z - eye.Z) / (there.Z - eye.Z)) with { Z = there.Z };
        return IsWithinProximity(feet with { Y = Math.Clamp(seen.Y, feet.Y, feet.Y + Chin) }, seen, 1, 1);
    }

    void HandleHeadArrived(TSG_Tottle head)
    {
        if (currentFoodInstance.IsAlive()) TottlePickUpFood();
        else if (head == firstComer) head.WaveAt(server.Transform);
        firstComer = null;
    }

    void HandleLeft(TSG_Tottle tottle)
    {
        if (collecting?.Figure == tottle) collecting.Stop();
    }
}
