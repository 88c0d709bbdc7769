using Mobbi.AttachPoints;
using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>Makes guests of the station café sit down and stand up. Two guests never head for the same chair.</summary>
sealed class CafeSeating(FoodCounter_PSTP cafe)
{
    // Chairs to which a guest is walking. The player can still put another figure on them.
    readonly HashSet<AttachPoint> chosenChairs = [];

    public bool HasFreeChair => FreeChair is not null;

    AttachPoint? FreeChair => Array.Find(cafe.chair, chair => chair.IsAvailable && !chosenChairs.Contains(chair));

    /// <summary>Coroutine that makes a guest walk to a free chair and sit down, or wander around if there is none.</summary>
    public IEnumerator<Wait> TakeSeat(FigureTask task, TSG_Tottle guest)
    {
        while (FreeChair is { } chair)
        {
            try
            {
                chosenChairs.Add(chair);
                guest.SteeredAiAgent?.RemoveObstacles(cafe.stoolObstacles);
                yield return task.Seek(chair.Transform, stoppingDistance: 1.5f);
                if (!chair.IsAvailable) continue;
                yield return task.JumpOnto(chair);
                yield break;
            }
            finally { chosenChairs.Remove(chair); }
        }
        yield return task.Step(onComplete => guest.Wander(duration: 1, doOnComplete: onComplete));
        yield return task.TurnTo(Camera.GetCameraOf(cafe).Transform);
    }

    public IEnumerator<Wait> LeaveSeat(FigureTask task, TSG_Tottle guest, AttachPoint chair)
    {
        guest.SteeredAiAgent?.AddObstacles(cafe.stoolObstacles);
        yield return guest.JumpDown(task, chair.Transform.Position.Add(z: -1));
        guest.StandUp();
        yield return task.WaitUntilReady();
    }
}
