using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

// Sitting down, getting up, and queueing again.
public partial class FoodCounter_PSTP
{
    const float CheckEvery = 3;

    // Somebody is on the way there. That keeps other guests off, but no child.
    readonly HashSet<AttachPoint> chosenChairs = [];

    Routine? requeueing;
    bool hasHandedOver;

    AttachPoint? FreeChair => Array.Find(chair, seat => seat.IsAvailable && !chosenChairs.Contains(seat));

    /// <summary>Once a first order has been handed over, guests who stand about queue again, in this visit and all later ones.</summary>
    public void KeepRequeueing()
    {
        if (hasHandedOver && requeueing is not { IsRunning: true }) requeueing = Run(CheckAndRequeueTottles());
    }

    public void SeatTottleAtChair(TSG_Tottle tottle)
    {
        if (!tottle.IsAttached) tottle.Do(errand => TakeSeat(errand, tottle));
    }

    IEnumerator<Wait> TakeSeat(Errand errand, TSG_Tottle tottle)
    {
        while (FreeChair is { } seat)
        {
            try
            {
                chosenChairs.Add(seat);
                tottle.SteeredAiAgent?.RemoveObstacles(stoolObstacles);
                yield return errand.Seek(seat.Transform, 1.5f);
                if (!seat.IsAvailable) continue;
                yield return errand.JumpOnto(seat);
                yield break;
            }
            finally
            {
                chosenChairs.Remove(seat);
            }
        }
        yield return errand.Step(done => tottle.Wander(1, doOnComplete: done));
        yield return errand.TurnTo(Camera.Of(this).Transform);
    }

    IEnumerator<Wait> CheckAndRequeueTottles()
    {
        var guests = sceneController.trainStopTottles;
        // Without the train nobody orders, so that sooner or later all wait here, and nothing changes any more.
        while (sceneController.IsVisited || tottleQueue.Count < guests.Count)
        {
            yield return Wait.Seconds(CheckEvery);
            foreach (var guest in guests)
                if (guest is { IsIdle: true, IsBusy: false, IsDragging: false }) LookAfter(guest);
        }
    }

    void LookAfter(TSG_Tottle guest)
    {
        if (guest.HasEmptyHands() && !IsQueued(guest)) guest.Do(errand => QueueAgain(errand, guest));
        // Food can be eaten standing, but juice cannot be drunk so.
        else if (guest.JuiceHoldPoint?.Attached is BaseProp { IsDragging: false } && FreeChair is not null) SeatTottleAtChair(guest);
    }

    IEnumerator<Wait> QueueAgain(Errand errand, TSG_Tottle guest)
    {
        if (guest.AttachPoint is { } seat)
        {
            yield return JumpOffTheChair(errand, guest, seat);
            guest.StandUp();
            yield return errand.Idle();
        }
        // A queue sends nobody who is busy.
        errand.Stop();
        if (Chance.Share > .5f) AddToQueue(guest);
        else Toilet.AddToQueue(guest);
    }

    Wait JumpOffTheChair(Errand errand, TSG_Tottle tottle, AttachPoint seat)
    {
        tottle.SteeredAiAgent?.AddObstacles(stoolObstacles);
        return errand.JumpDown(seat.Transform, x: 0, z: -1, "JumpOffChairTarget");
    }
}
