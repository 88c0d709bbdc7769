namespace Mobbi.ConstructionSite;

/// <summary>Visit of a worker to the snack stall. He queues, calls out if he has to wait too long, and takes his meal.</summary>
sealed class StallVisit(WorkerAtLunch worker)
{
    /// <summary>Time before a worker in the queue becomes impatient, in seconds.</summary>
    const float Patience = 3;

    /// <summary>Time before a worker becomes impatient again after calling out, in seconds.</summary>
    const float PatienceAfterCall = 10;

    /// <summary>Maximum distance from a spot for the worker to count as standing there, in units.</summary>
    const float Tolerance = .2f;

    /// <summary>Whether the worker is first in the queue at the stall.</summary>
    public bool IsFirstInQueue => Stall.QueingWorkers.FirstOrDefault() == worker;

    /// <summary>Whether the worker is standing at his place in the queue.</summary>
    bool IsInPlace => worker.IsNear(Stall.GetQueueSpot(worker), Tolerance);

    /// <summary>Whether the worker is standing where the food is served.</summary>
    bool IsAtCounter => worker.IsNear(Stall.servingPoint.Position, Tolerance);

    static FoodStall Stall => TimeForBreakActivityController.Instance.foodStall;

    /// <summary>Coroutine in which the worker queues at the stall until another task begins.</summary>
    public IEnumerator<Wait> QueueAtFoodStallCoroutine(CharacterTask task)
    {
        yield return task.WaitUntilReady();
        worker.LeaveSeat();
        worker.HeldFood?.RemoveFromScene();
        worker.ReleaseItem();
        task.Reservations.Reserve(Stall, () => worker.overrideRotation = null);
        float patience = Patience;
        while (true)
        {
            MoveUpInQueue();
            bool isStuckInQueue = IsInPlace && !IsAtCounter;
            if (!isStuckInQueue) patience = Patience;
            else if (patience < 0)
            {
                worker.CallImpatiently();
                patience = PatienceAfterCall;
            }
            yield return Wait.NextFrame;
            patience -= Time.Delta;
        }
    }

    /// <summary>Makes the worker walk to his place in the queue, where he turns to the front.</summary>
    void MoveUpInQueue()
    {
        var place = Stall.GetQueueSpot(worker);
        worker.SetWalkDestination(place, worker.IsNear(place, reach: 1) ? worker.walkMaxSpeed : 2 * worker.walkMaxSpeed);
        worker.overrideRotation = IsInPlace ? GetWaitingRotation() : null;
    }

    /// <summary>
    /// Returns the rotation in which the worker waits. He faces the counter if he is next to it, and otherwise the front of the queue.
    /// </summary>
    Quaternion GetWaitingRotation()
    {
        var direction = IsAtCounter ? Stall.foodServeParent.Transform.Position - worker.Transform.Position : -Stall.servingPoint.Forward;
        return Angle.LookRotation(direction with { Y = 0 });
    }

    /// <summary>
    /// Coroutine in which the worker takes a meal from the stall's counter. If the meal disappears, he moves on to another activity.
    /// </summary>
    public IEnumerator<Wait> GrabFoodFromFoodStallCoroutine(CharacterTask task, FoodItem meal)
    {
        yield return task.WaitUntilReady();
        worker.LeaveSeat();
        TimeForBreakActivityController.Instance.MakeCharTopNavPriority(worker);
        while (Stall.ServedFood == meal && !CanReachCounter())
        {
            worker.SetWalkDestination(Stall.servingPoint.Position, worker.walkMaxSpeed);
            yield return Wait.NextFrame;
        }
        worker.Halt();
        // The worker has to continue here, because he would otherwise block the queue forever.
        if (Stall.ServedFood != meal) worker.GetNextAction();
        else worker.Eat(meal);
    }

    // Whether the worker can reach the counter of the snack stall. If another worker is first in the queue and stands on the serving point,
    // this worker reaches past him.
    bool CanReachCounter()
    {
        bool isSpotTaken = Stall.QueingWorkers.Count > 0 && !IsFirstInQueue;
        return worker.IsNear(Stall.servingPoint.Position, isSpotTaken ? .9f : Tolerance);
    }
}
