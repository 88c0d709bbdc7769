namespace Mobbi.ConstructionSite;

/// <summary>
/// Search of a worker for a seat at the lunch table. He walks to a free seat, or waits beside the table until there is one.
/// </summary>
sealed class SeatSearch(WorkerAtLunch worker)
{
    /// <summary>Maximum distance to the destination for the worker to count as having arrived, in units.</summary>
    const float ArrivalDistance = .6f;

    /// <summary>Free seat that the worker is walking to, or null if all seats are taken.</summary>
    SnapPegDinnerTable? seat;

    Vector3 destination;
    bool hasArrived;

    /// <summary>Free seat that the worker has reached and can hop onto, or null.</summary>
    public SnapPegDinnerTable? ReachedSeat => hasArrived ? seat : null;

    static TimeForBreakActivityController Lunch => TimeForBreakActivityController.Instance;

    /// <summary>Makes the worker walk to his seat, or to a waiting spot if there is none.</summary>
    public void WalkOn()
    {
        destination = (seat?.Transform.Position ?? GetWaitingPlace()) with { Y = 0 };
        if (Lunch.table.GetAvailableSitPeg() == seat) worker.SetWalkDestination(destination, worker.walkMaxSpeed);
    }

    /// <summary>Returns the spot where the worker waits for a seat, next to the other workers waiting with their food.</summary>
    Vector3 GetWaitingPlace()
    {
        var workersBefore = Lunch.WorkersAtLunch.TakeWhile(other => other != worker);
        int waitingCount = workersBefore.Count(static other => other.SnapPeg is null && other.HeldFood is not null);
        return Lunch.table.waitSpot.Position.Add(x: Lunch.foodStall.socialDistance * waitingCount);
    }

    /// <summary>Updates the choice of seat, because the previous one may have been taken or another one may have become free.</summary>
    public void ChooseSeat()
    {
        var availableSeat = Lunch.table.GetAvailableSitPeg();
        bool isStillAvailable = availableSeat == seat;
        if (isStillAvailable && worker.IsNear(destination, ArrivalDistance)) hasArrived = true;
        seat = availableSeat;
    }
}
