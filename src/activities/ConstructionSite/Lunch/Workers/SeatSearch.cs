namespace Mobbi.ConstructionSite;

/// <summary>
/// Search of a worker for a seat at the lunch table. He walks to a free seat, or to a waiting position beside the table as long as there is
/// none.
/// </summary>
sealed class SeatSearch(WorkerAtLunch worker)
{
    /// <summary>Distance from the destination within which the worker has arrived, in units.</summary>
    const float ArrivalDistance = .6f;

    /// <summary>Free seat to which the worker walks, or null if all seats are taken.</summary>
    SnapPegDinnerTable? seat;

    Vector3 destination;
    bool hasArrived;

    /// <summary>Free seat that is close enough for the worker to hop onto it, or null.</summary>
    public SnapPegDinnerTable? ReachedSeat => hasArrived ? seat : null;

    static TimeForBreakActivityController Lunch => TimeForBreakActivityController.Instance;

    /// <summary>Makes the worker walk to the seat or the waiting position.</summary>
    public void WalkOn()
    {
        destination = (seat?.Transform.Position ?? GetWaitingPlace()) with { Y = 0 };
        if (Lunch.table.GetAvailableSitPeg() == seat) worker.SetWalkDestination(destination, worker.walkMaxSpeed);
    }

    /// <summary>Returns the position where the worker waits for a seat, beside the other workers who are waiting with their food.</summary>
    Vector3 GetWaitingPlace()
    {
        var workersBefore = Lunch.WorkersAtLunch.TakeWhile(other => other != worker);
        int waitingCount = workersBefore.Count(static other => other.SnapPeg is null && other.HeldFood is not null);
        return Lunch.table.waitSpot.Position.Add(x: Lunch.foodStall.socialDistance * waitingCount);
    }

    /// <summary>Chooses a seat again, because the seat may have been taken or another seat may have become free.</summary>
    public void ChooseSeat()
    {
        var availableSeat = Lunch.table.GetAvailableSitPeg();
        bool isStillAvailable = availableSeat == seat;
        if (isStillAvailable && worker.IsNear(destination, ArrivalDistance)) hasArrived = true;
        seat = availableSeat;
    }
}
