using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Portable toilet at the station with the café, with its queue. Figures use it even while the train is away.</summary>
public class Toilet_PSTP : Component
{
    const float CheckInterval = 2;
    const float SettlingSeconds = 2;
    const float PeeingSeconds = 3;

    public ToiletDoor door = null!;

    public ToiletAttachPoint toiletPoint = null!;

    public readonly FigureQueue<TSG_Tottle> tottleQueue = new();

    /// <summary>Spot in front of the portable toilet from which figures jump onto the seat.</summary>
    public Transform doorstep = null!;

    /// <summary>Landing spot for figures that come out of the portable toilet.</summary>
    public Transform exitPoint = null!;

    public ParticleSystem waterSplash = null!;

    /// <summary>Obstacle around the portable toilet, so that waiting figures walk around it.</summary>
    public AgentObstacle toiletObstacle = null!;

    FigureTask? nextVisit;

    public List<Transform> queuePositions => tottleQueue.Places;

    /// <summary>Whether the figure on the toilet has finished and is coming out.</summary>
    public bool IsFlushing { get; private set; }

    protected override void OnCreated()
    {
        tottleQueue.Joined += static guest => guest.SetNeedToPee(guest.AttachPoint is not ToiletAttachPoint);
        tottleQueue.Left += guest =>
        {
            guest.SetNeedToPee(false);
            if (nextVisit?.Figure == guest) nextVisit.Stop();
        };
    }

    protected override void OnStarted() => CallEvery(CheckInterval, CallNextInQueue);

    void CallNextInQueue()
    {
        if (!toiletPoint.IsAvailable || nextVisit is { IsRunning: true }) return;
        if (tottleQueue.CallNext() is not { } guest) return;
        // A figure that holds food leaves the queue, so that it does not block the others.
        if (guest.HasEmptyHands()) nextVisit = guest.StartTask(task => TottleUseToilet(task, guest));
        else tottleQueue.Leave(guest);
    }

    IEnumerator<Wait> TottleUseToilet(FigureTask task, TSG_Tottle guest)
    {
        try
        {
            guest.SteeredAiAgent?.RemoveObstacle(toiletObstacle);
            yield return task.Seek(doorstep, stoppingDistance: .4f, doRun: true);
            if (toiletPoint.IsAvailable && guest.HasEmptyHands())
            {
                door.Open();
                yield return task.JumpOnto(toiletPoint);
            }
            else yield return task.Seek(queuePositions[0], stoppingDistance: .3f);
        }
        finally { guest.SteeredAiAgent?.AddObstacle(toiletObstacle); }
    }

    public void AddToQueue(TSG_Tottle guest)
    {
        if (tottleQueue.Join(guest) && tottleQueue.Count == 1) CallNextInQueue();
    }

    public void MoveTottlesInQueue() => tottleQueue.MoveUp();

    public void PlayWaterSplash()
    {
        if (!toiletPoint.IsAvailable) return;
        waterSplash.Play();
        PlaySoundOnTransform(SFX.tsg_bathroom_toilet_waterjet, Transform);
    }

    /// <summary>Coroutine that makes a seated figure use the toilet, flush and jump out. The figure cannot be touched meanwhile.</summary>
    public IEnumerator<Wait> UseToiletRoutine(FigureTask task, TSG_Tottle guest)
    {
        try
        {
            // The end of the jump onto the seat makes the figure touchable again.
            yield return Wait.NextFrame;
            guest.IsTouchable = false;
            guest.PushExpression(HumanExpression.EmbarrassedRed, SettlingSeconds, overwritePreviousExpressions: true);
            yield return Wait.Seconds(SettlingSeconds);
            PlaySoundOnTransform(SFX.tsg_bathroom_toilet_peeing, Transform);
            guest.PushExpression(HumanExpression.Pleased, PeeingSeconds, overwritePreviousExpressions: true);
            yield return Wait.Seconds(PeeingSeconds);
            IsFlushing = true;
            tottleQueue.Leave(guest);
            yield return task.WaitUntilReady();
            door.Open();
            PlaySoundOnTransform(SFX.tsg_bathroom_toilet_flush, Transform);
            yield return guest.JumpDown(task, FindFreeExit(guest));
            door.Close();
            guest.StandUp();
        }
        finally
        {
            IsFlushing = false;
            guest.IsTouchable = true;
            guest.SteeredAiAgent?.AddObstacle(toiletObstacle);
        }
    }

    // Returns the landing position for a figure that comes out. If other figures still stand in front of the toilet, it lands beside them.
    Vector3 FindFreeExit(TSG_Tottle guest)
    {
        const float MinDistance = 1.5f;
        const float SideStep = 1.65f;
        var others = Scenes.FindAll<TSG_Tottle>().FindAll(other => other != guest);
        var position = exitPoint.Position;
        while (others.Exists(other => Vector3.Distance(other.Transform.Position, position) < MinDistance)) position.X -= SideStep;
        return position;
    }
}
