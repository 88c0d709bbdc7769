using Mobbi.AttachPoints;
using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>Makes guests of the café sit down and stand up. Each guest chooses a chair that no other guest is walking to.</summary>
sealed class CafeSeating(FoodCounter_PSTP cafe)
{
    // Chairs that a guest is walking to. The player can still seat another figure there.
    readonly HashSet<AttachPoint> chosenChairs = [];

    public bool HasFreeChair => FreeChair is not null;

    AttachPoint? FreeChair => Array.Find(cafe.chair, seat => seat.IsAvailable && !chosenChairs.Contains(seat));

    /// <summary>Makes a guest jump onto a free chair, or wander about if there is none.</summary>
    public IEnumerator<Wait> TakeSeat(FigureTask task, TSG_Tottle guest)
    {
        while (FreeChair is { } seat)
        {
            try
            {
                chosenChairs.Add(seat);
                guest.SteeredAiAgent?.RemoveObstacles(cafe.stoolObstacles);
                yield return task.Seek(seat.Transform, stoppingDistance: 1.5f);
                if (!seat.IsAvailable) continue;
                yield return task.JumpOnto(seat);
                yield break;
            }
            finally { chosenChairs.Remove(seat); }
        }
        yield return task.Step(onComplete => guest.Wander(duration: 1, doOnComplete: onComplete));
        yield return task.TurnTo(Camera.GetCameraOf(cafe).Transform);
    }

    public IEnumerator<Wait> LeaveSeat(FigureTask task, TSG_Tottle guest, AttachPoint seat)
    {
        guest.SteeredAiAgent?.AddObstacles(cafe.stoolObstacles);
        yield return guest.JumpDown(task, seat.Transform.Position.Add(z: -1));
        guest.StandUp();
        yield return task.WaitUntilReady();
    }
}
