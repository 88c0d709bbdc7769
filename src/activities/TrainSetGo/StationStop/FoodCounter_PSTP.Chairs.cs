using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

// Sitting down, eating up, and queueing again.
public partial class FoodCounter_PSTP
{
    const float CheckEvery = 3;

    // Somebody is on the way there. That keeps other guests off, but no child.
    readonly HashSet<AttachPoint> chosenChairs = [];

    Routine? requeueing;

    AttachPoint? FreeChair => Array.Find(chair, seat => seat.IsAvailable && !chosenChairs.Contains(seat));

    /// <summary>From the first visit on, nobody is left standing about.</summary>
    public void Open() => requeueing ??= Run(CheckAndRequeueTottles());

    public void SeatTottleAtChair(TSG_Tottle tottle)
    {
        LeaveQueues(tottle);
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
        yield return errand.TurnTo(Camera.Main!.Transform);
    }

    IEnumerator<Wait> CheckAndRequeueTottles()
    {
        while (true)
        {
            yield return Wait.Seconds(CheckEvery);
            foreach (var rider in sceneController!.Tottles)
                if (rider.IsAttachedToTrain && HasTime(rider)) TakeBite(rider);
            foreach (var guest in sceneController.trainStopTottles)
                if (HasTime(guest)) LookAfter(guest);
            // Fingers may have carried people off their places, or from an order that still waits.
            MoveTottlesInQueue();
            Toilet.MoveTottlesInQueue();
            if (foodPoint!.Attached is not null && tottleQueue.Count > 0) TottlePickUpFood();
        }
    }

    static bool HasTime(TSG_Tottle tottle) => tottle is { IsIdle: true, IsBusy: false, IsDragging: false };

    // Taps make it quicker, but nothing is held for ever. What a finger only shows it is not its own yet.
    static void TakeBite(TSG_Tottle tottle)
    {
        if (!tottle.HeldProps.Exists(static item => item is BaseProp { IsDragging: true })) tottle.UseHeldProp();
    }

    void LookAfter(TSG_Tottle guest)
    {
        if (guest.HasEmptyHands())
        {
            if (!IsQueued(guest)) guest.Do(errand => QueueAgain(errand, guest));
        }
        else if (!guest.IsAttached && !IsQueued(guest) && FreeChair is not null) SeatTottleAtChair(guest);
        else TakeBite(guest);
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
        // Where all places are taken, people would stand in each other.
        bool isHungry = tottleQueue.IsFull == Toilet.tottleQueue.IsFull ? Chance.Share > .5f : Toilet.tottleQueue.IsFull;
        if (isHungry) AddToQueue(guest);
        else Toilet.AddToQueue(guest);
    }

    Wait JumpOffTheChair(Errand errand, TSG_Tottle tottle, AttachPoint seat)
    {
        tottle.SteeredAiAgent?.AddObstacles(stoolObstacles);
        return errand.JumpDown(seat.Transform, x: 0, z: -1, "JumpOffChairTarget");
    }
}
