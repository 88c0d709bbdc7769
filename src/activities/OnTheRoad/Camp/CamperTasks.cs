namespace Mobbi.OnTheRoad;

/// <summary>Tasks that campers perform when the player taps: sit on a stool, go to bed, or hang the pot over the fire.</summary>
sealed class CamperTasks(StopForTheNightSceneController camp)
{
    /// <summary>Duration of a camper's jump onto a seat or into bed, in seconds.</summary>
    const float JumpTime = .4f;

    /// <summary>Makes a camper sit down on a stool. Has no effect if there is no camper, or if the stool is missing or taken.</summary>
    public void SendFigToStool(StopForTheNightTottle? camper, StopForTheNightProp? stool)
    {
        if (camper is null || stool?.SittingPoint is not { IsAvailable: true } seat) return;
        camper.StartTask(task => ApproachObstacle(task, camper, stool.Obstacle, SitDown(task, camper, seat)));
    }

    /// <summary>Sends a free camper to bed, or makes one who has just woken up fall asleep again.</summary>
    public void SendToBed()
    {
        var awakeInBed = Array.Find(camp.Campers,
            static camper => camper is { IsIdle: true, IsHoldingProp: false } && camper.AttachPoint == camper.bedAttachPoint);
        if (awakeInBed is not null)
        {
            awakeInBed.FallAsleep();
            return;
        }
        var freeCamper = Array.Find(camp.Campers,
            static camper => camper is { IsFree: true, IsSitting: false, bedAttachPoint.IsAvailable: true });
        freeCamper?.StartTask(task => GoToBed(task, freeCamper));
    }

    /// <summary>Makes a camper hang the pot over the fire.</summary>
    public void SendToFire(StopForTheNightTottle camper, StopForTheNightProp pot) => camper.StartTask(
        task => ApproachObstacle(task, camper, camp.campfireObstacle, CarryPot(task, camper, pot)));

    /// <summary>
    /// Coroutine for a task whose destination is itself an obstacle, such as a stool. The camper does not avoid that obstacle during the
    /// task.
    /// </summary>
    IEnumerator<Wait> ApproachObstacle(FigureTask task, StopForTheNightTottle camper, AgentObstacle destination, IEnumerator<Wait> steps)
    {
        camper.agent.RemoveObstacle(destination);
        try
        {
            yield return task.Run(steps);
        }
        finally
        {
            camper.agent.AddObstacle(destination);
            camp.ResetTimeout();
        }
    }

    static IEnumerator<Wait> SitDown(FigureTask task, StopForTheNightTottle camper, AttachPoint seat)
    {
        if (camper.IsHoldingProp)
        {
            yield return task.SeekAttachPoint(seat, stoppingDistance: .7f);
            yield break;
        }
        yield return task.Seek(seat.Transform, stoppingDistance: .9f);
        yield return task.JumpOnto(seat, JumpTime);
    }

    IEnumerator<Wait> GoToBed(FigureTask task, StopForTheNightTottle camper)
    {
        yield return task.Run(ApproachObstacle(task, camper, camp.bed.Obstacle, JumpIntoBed(task, camper)));
        camper.FallAsleep();
    }

    static IEnumerator<Wait> JumpIntoBed(FigureTask task, StopForTheNightTottle camper)
    {
        // The camper jumps from beside the bed, instead of wading through the mattress.
        yield return task.Seek(camper.bedAttachPoint.Transform, stoppingDistance: 2.8f);
        yield return task.JumpOnto(camper.bedAttachPoint, JumpTime);
    }

    IEnumerator<Wait> CarryPot(FigureTask task, StopForTheNightTottle camper, StopForTheNightProp pot)
    {
        camp.potCarrierStart.Position = camper.Transform.Position;
        yield return task.Seek(camp.campfire.Transform, stoppingDistance: 1.35f);
        // The player may have taken the pot away in the meantime.
        if (!camper.HeldProps.Contains(pot)) yield break;
        pot.Detach();
        camp.campfire.PotHook.Attach(pot);
        // Beside the fire, a post of the pot stand would hide the camper's face.
        yield return task.Seek(camp.potCarrierStart, stoppingDistance: .2f);
        yield return task.TurnTo(Camera.GetCameraOf(camp).Transform);
    }
}
