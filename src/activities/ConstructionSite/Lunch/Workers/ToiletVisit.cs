namespace Mobbi.ConstructionSite;

/// <summary>Visit of a worker to the toilet. He queues outside, hops onto the seat, and comes out again.</summary>
sealed class ToiletVisit(WorkerAtLunch worker)
{
    /// <summary>Interval between the urgent calls of a worker waiting for the toilet, in seconds.</summary>
    const float UrgentCallPause = 5;

    static readonly HopStyle hopOut = new(Duration: .5f);

    double nextUrgentCall;

    bool IsNext => Toilet.Queue.FirstOrDefault() == worker && worker.CanSitOn(Toilet.snapPeg);

    static Toilet Toilet => TimeForBreakActivityController.Instance.toilet;

    /// <summary>Coroutine of a task in which the worker waits for a delay in seconds, queues for the toilet, and sits down on it.</summary>
    public IEnumerator<Wait> GoUseToiletCoroutine(CharacterTask task, float delay)
    {
        TimeForBreakActivityController.Instance.foodStall.RemoveWorkerFromQueue(worker);
        yield return Wait.Seconds(delay);
        yield return task.WaitUntilReady();
        worker.LeaveSeat();
        JoinQueue(task);
        worker.PlayVoice(worker.needPeeClip);
        yield return Wait.Seconds(2);
        TimeForBreakActivityController.Instance.MakeCharTopNavPriority(worker);
        while (!IsAtFreeToilet())
        {
            WaitInQueue();
            yield return Wait.NextFrame;
        }
        worker.LeaveGround();
        Toilet.OpenDoor();
        yield return task.HopOnto(Toilet.snapPeg, WorkerAtLunch.HopOntoSeat);
    }

    /// <summary>Adds the worker to the toilet queue until the task ends.</summary>
    void JoinQueue(CharacterTask task)
    {
        var toilet = Toilet;
        worker.animator.SetBool("needToPee", true);
        task.Reservations.Reserve(toilet, () =>
        {
            toilet.Queue.Remove(worker);
            worker.animator.SetBool("needToPee", false);
            worker.overrideRotation = null;
        });
        toilet.Queue.Add(worker);
    }

    bool IsAtFreeToilet() => IsNext && worker.IsNear(Toilet.floorMark.Position, Toilet.IsOpen ? 1.3f : .7f);

    /// <summary>Makes the worker walk to his place in the toilet queue, or call urgently if he is already there.</summary>
    void WaitInQueue()
    {
        int placeInQueue = Math.Min(Toilet.Queue.IndexOf(worker), Toilet.waitSpots.Length - 1);
        bool isNext = IsNext;
        var destination = isNext ? Toilet.floorMark.Position : Toilet.waitSpots[placeInQueue].Position;
        bool isInPlace = !isNext && worker.IsNear(destination, .3f);
        worker.overrideRotation = isInPlace ? Angle.LookRotation(-Vector3.UnitZ) : null;
        if (!isInPlace)
        {
            worker.SetWalkDestination(destination, 2 * worker.walkMaxSpeed);
            return;
        }
        worker.Halt();
        CallUrgently();
    }

    void CallUrgently()
    {
        if (Time.Now <= nextUrgentCall) return;
        nextUrgentCall = Time.Now + UrgentCallPause;
        worker.PlayVoice(worker.needToPeeUrgentlyCLip);
    }

    /// <summary>Coroutine of a task in which the worker opens the door and hops out of the toilet.</summary>
    public IEnumerator<Wait> FinishToiletCoroutine(CharacterTask task)
    {
        worker.LeaveSeat();
        Toilet.OpenDoor();
        worker.ToIdle();
        yield return Wait.Until(worker.IsIdle);
        yield return task.HopTo(Toilet.doorstep, hopOut);
        if (Toilet.Occupant is null) Toilet.CloseDoor(1);
        worker.PlayVoice(worker.laughClip);
        worker.GetNextAction();
    }
}
