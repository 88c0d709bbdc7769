using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Assigns tasks and tools to the figures at the train wash.</summary>
sealed class WashCrew(SceneController_TWSH wash)
{
    bool isSteppingAside;

    public WashTool[] Tools => [wash.brush, wash.waterGun, wash.charger];

    static Transform Viewer => Camera.Main!.Transform;

    TSG_Tottle Worker => wash.workerTottle;

    bool IsWorkerAvailable => IsAvailable(Worker) && wash.PresentTottles.Contains(Worker);

    WaterGun_TWSH WaterGun => wash.waterGun;

    /// <summary>Makes a figure use the tool in its hand when tapped.</summary>
    public void UseToolWhenTapped(TSG_Tottle tottle)
    {
        tottle.OnTap += _ => HandleHeldToolTapped(GetHeldTool(tottle));
        tottle.OnTouchBegin += (_, _) =>
        {
            if (tottle.IsHoldingHose) UseTool(WaterGun);
        };
        tottle.OnDragBegin += (_, _) => GetHeldTool(tottle)?.Release();
    }

    // Makes the figure with a tool use it, except the water gun, which has already started at the beginning of the touch.
    void HandleHeldToolTapped(WashTool? tool)
    {
        if (tool is not null && tool != WaterGun) UseTool(tool);
    }

    WashTool? GetHeldTool(TSG_Tottle tottle) => Array.Find(Tools, tool => tool.Holder == tottle);

    /// <summary>Allows a figure to hold the train wash tools. Only adults can hold the brush.</summary>
    public void EnableTools(TSG_Tottle tottle)
    {
        if (tottle is { IsAdult: true, BrushHoldPoint: { } brushPoint }) wash.brush.AddAttachPoint(brushPoint);
        if (tottle.HoseHoldPoint is not { } hosePoint) return;
        WaterGun.AddAttachPoint(hosePoint);
        wash.charger.AddAttachPoint(hosePoint);
    }

    /// <summary>Cancels all tool drags, and returns every tool that is in a figure's hand or on the train to its stand.</summary>
    public void ReleaseProps()
    {
        foreach (var tool in Tools) tool.StopDragging();
        foreach (var tool in Tools)
            if (tool.IsAttached) tool.Release();
    }

    /// <summary>Returns all train wash tools to their stands, and stops figures from taking them along on the departing train.</summary>
    public void PutToolsAway()
    {
        ReleaseProps();
        foreach (var tool in Tools) tool.ClearAttachPoints();
    }

    /// <summary>Brings the worker back to the train wash from wherever the player left him on the line.</summary>
    public void CallWorker()
    {
        if (!Worker.IsVisible)
        {
            wash.ReturnToStation(Worker, wash.workerSpawnPoint);
            Worker.StartTask(ComeRunning);
        }
        else if (Worker.IsAttached) Worker.StartTask(GetOffTrain);
    }

    IEnumerator<Wait> ComeRunning(FigureTask task)
    {
        yield return task.Seek(wash.workerStartPoint, stoppingDistance: 1, doRun: true);
        yield return Wait.For(TSG_Tottle.TurnAndWave(task));
    }

    IEnumerator<Wait> GetOffTrain(FigureTask task)
    {
        yield return Worker.JumpToPlatform(task);
        yield return Wait.For(TSG_Tottle.TurnAndWave(task));
    }

    /// <summary>Responds to a tap on a tool. The figure holding the tool uses it. If nobody holds it, the worker fetches it.</summary>
    public void HandleToolTapped(WashTool tool)
    {
        if (tool.IsAttached) HandleHeldToolTapped(tool);
        else if (IsWorkerAvailable && !tool.IsDragging) Worker.StartTask(task => FetchTool(task, tool));
    }

    IEnumerator<Wait> FetchTool(FigureTask task, WashTool tool)
    {
        GetHeldTool(Worker)?.Release();
        if (Worker.IsAttached) yield return Worker.JumpToPlatform(task);
        yield return task.Seek(tool.Transform, stoppingDistance: 2.5f, cancelCondition: IsGone);
        if (!IsGone()) Worker.TryPickUp(tool);
        yield return task.TurnTo(Viewer);

        bool IsGone() => tool.IsAttached || tool.IsDragging;
    }

    /// <summary>Makes the figure holding a tool use it. Does nothing if nobody holds the tool.</summary>
    public void UseTool(WashTool tool)
    {
        if (tool.Holder is not { } holder) return;
        switch (tool)
        {
            // A figure that is still scrubbing with its other hand has to finish first.
            case WaterGun_TWSH when !IsScrubbing(holder):
                holder.StartTask(new Spraying(wash, holder).SprayNearestCart);
                break;
            case Brush_TWSH when IsAvailable(holder):
                holder.StartTask(new Scrubbing(wash, holder).SeekTrainWithBrush);
                break;
            case Charger_TWSH when IsAvailable(holder):
                holder.StartTask(new PluggingIn(wash, holder).SeekTrainWithCharger);
                break;
        }
    }

    static bool IsScrubbing(TSG_Tottle tottle) => tottle is { IsHoldingBrush: true, IsBusy: true, IsIdle: false };

    // Whether a figure can start a task. This includes figures that only wave, and a worker who is only stepping aside.
    bool IsAvailable(TSG_Tottle tottle)
    {
        bool isOnlyWaving = tottle is { CurrentState: WavingState, IsBusy: false };
        return tottle.IsIdle || isOnlyWaving || tottle == Worker && isSteppingAside;
    }

    /// <summary>Makes the worker step out of the way. Called when the player drags a tool.</summary>
    public void StepAside()
    {
        if (IsWorkerAvailable && !Worker.IsAttached) Worker.StartTask(WalkAside);
    }

    IEnumerator<Wait> WalkAside(FigureTask task)
    {
        isSteppingAside = true;
        try
        {
            yield return task.Seek(wash.workerStartPoint, stoppingDistance: .3f);
            yield return task.TurnTo(Viewer);
        }
        finally { isSteppingAside = false; }
    }

    public void SendWorkerToCharger()
    {
        if (!Worker.IsBusy && !Worker.IsDragging) Worker.StartTask(task => new PluggingIn(wash, Worker).WaitByCharger(task, doRun: true));
    }
}
