namespace Mobbi.ConstructionSite;

/// <summary>Departure of a worker, who walks off-screen at the end of his lunch break.</summary>
sealed class Departure(WorkerAtLunch worker)
{
    /// <summary>Distance from the lunch table to the exit on its left, in units.</summary>
    const float ExitDistance = 5;

    /// <summary>Minimum distance of the exit beyond the left edge of the screen, in units.</summary>
    const float ScreenMargin = 1;

    const float ArrivalDistance = .3f;

    static TimeForBreakActivityController Controller => TimeForBreakActivityController.Instance;

    /// <summary>Coroutine of a task in which the worker walks off-screen, and is then destroyed.</summary>
    public IEnumerator<Wait> LeaveSceneCoroutine(CharacterTask task)
    {
        Controller.foodStall.RemoveWorkerFromQueue(worker);
        yield return task.WaitUntilReady();
        worker.LeaveSeat();
        Controller.MakeCharTopNavPriority(worker);
        var exit = FindExit();
        while (worker.IsVisible && !worker.IsNear(exit, ArrivalDistance))
        {
            worker.SetWalkDestination(exit, worker.walkMaxSpeed);
            yield return Wait.NextFrame;
        }
        Controller.UnregisterWorker(worker);
        worker.Object.Destroy();
    }

    /// <summary>Returns the position of the exit, which is off-screen even in wide windows.</summary>
    Vector3 FindExit()
    {
        var exit = Controller.table.Transform.Position.Add(x: -ExitDistance);
        exit.X = MathF.Min(exit.X, Camera.GetCameraOf(worker).GetLeftEdge(exit).X - ScreenMargin);
        return exit;
    }
}
