using Mobbi.Props;
using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>Keeps idle guests of the station café busy: they queue again, or sit down with their drink.</summary>
sealed class IdleGuests(FoodCounter_PSTP cafe, CafeSeating seating)
{
    public void AssignTask(TSG_Tottle guest)
    {
        if (guest.HasEmptyHands() && !cafe.IsQueued(guest))
        {
            guest.StartTask(task => ReturnToQueue(task, guest));
            return;
        }
        // Figures can eat while they stand, but drink only while they sit.
        bool hasDrink = guest.JuiceHoldPoint?.Attached is BaseProp { IsDragging: false };
        if (hasDrink && seating.HasFreeChair) cafe.SeatTottleAtChair(guest);
    }

    IEnumerator<Wait> ReturnToQueue(FigureTask task, TSG_Tottle guest)
    {
        if (guest.AttachPoint is { } seat) yield return Wait.For(seating.LeaveSeat(task, guest, seat));
        // Ends the current task, because figures with a task cannot move up in a queue.
        task.Stop();
        JoinRandomQueue(guest);
    }

    void JoinRandomQueue(TSG_Tottle guest)
    {
        if (GameRandom.NextValue > .5f) cafe.AddToQueue(guest);
        else cafe.sceneController.toilet.AddToQueue(guest);
    }
}
