using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>What people do at the wash, and which tool each of them holds. Each job is one errand; who is not idle takes none.</summary>
sealed class WashCrew(SceneController_TWSH wash)
{
    const float spritzMaxDistance = 4.8f;
    const float SprayingPlaceRadius = .25f;

    bool isSteppingAside;

    public WashTool[] Tools => [wash.brush, wash.waterGun, wash.charger];

    static Transform Viewer => Camera.Main!.Transform;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    TSG_Tottle Worker => wash.workerTottle;

    WaterGun_TWSH Gun => wash.waterGun;

    /// <summary>From now on it works when it is tapped.</summary>
    public void Hire(TSG_Tottle tottle)
    {
        tottle.OnTap += _ => UseAtTap(ToolOf(tottle));
        tottle.OnTouchBegin += (_, _) =>
        {
            if (tottle.IsHoldingHose) Use(Gun);
        };
        tottle.OnDragBegin += (_, _) => ToolOf(tottle)?.Release();
    }

    /// <summary>As long as the train is here, it takes tools into its hands.</summary>
    public void OfferTools(TSG_Tottle tottle)
    {
        if (tottle is { IsAdult: true, BrushHoldPoint: { } right }) wash.brush.AddAttachPoint(right);
        if (tottle.HoseHoldPoint is not { } left) return;
        Gun.AddAttachPoint(left);
        wash.charger.AddAttachPoint(left);
    }

    /// <summary>Fingers first: what a finger has cannot be sent home.</summary>
    public void ReleaseProps()
    {
        foreach (var tool in Tools) tool.StopDragging();
        foreach (var tool in Tools)
            if (tool.IsAttached) tool.Release();
    }

    /// <summary>All tools go home and fit nowhere, so that a train that leaves takes none of them along.</summary>
    public void PutToolsAway()
    {
        ReleaseProps();
        foreach (var tool in Tools) tool.ClearAttachPoints();
    }

    /// <summary>The child may have taken the worker along, and left them at any station.</summary>
    public void CallWorker()
    {
        if (!Worker.IsVisible)
        {
            wash.TakeBack(Worker, wash.workerSpawnPoint);
            Worker.Do(ComeRunning);
        }
        else if (Worker.IsAttached) Worker.Do(GetOff);
    }

    /// <summary>The worker fetches what is tapped. A tool in a hand covers much of its holder, and the finger was meant for both.</summary>
    public void HandleToolTapped(WashTool tool)
    {
        if (tool.IsAttached) UseAtTap(tool);
        else if (IsAvailable(Worker) && !tool.IsDragging && wash.Present.Contains(Worker)) Worker.Do(task => TottleSeekProp(task, tool));
    }

    /// <summary>Whoever holds the tool gets to work with it.</summary>
    public void Use(WashTool tool)
    {
        if (tool.Holder is not { } holder) return;
        // Who is at work with the brush in the other hand finishes that first.
        bool canSpray = holder is not { IsHoldingBrush: true, IsBusy: true, IsIdle: false };
        if (tool == Gun && canSpray) holder.Do(task => HoseDownCar(task, holder));
        else if (tool == wash.brush && IsAvailable(holder)) holder.Do(task => SeekTrainWithBrush(task, holder));
        else if (tool == wash.charger && IsAvailable(holder)) holder.Do(task => SeekTrainWithCharger(task, holder));
    }

    /// <summary>A finger has taken a tool, and goes to work itself: the worker leaves the view of the train to it.</summary>
    public void StepAside()
    {
        if (IsAvailable(Worker) && !Worker.IsAttached && wash.Present.Contains(Worker)) Worker.Do(GoAside);
    }

    public void WorkerRunToCharger()
    {
        if (!Worker.IsBusy && !Worker.IsDragging) Worker.Do(task => WaitByCharger(task, doRun: true));
    }

    // A tap may answer a wave: the job begins as soon as that is over. Whoever only steps aside is called back.
    bool IsAvailable(TSG_Tottle tottle) =>
        tottle.IsIdle || tottle is { CurrentState: WavingState, IsBusy: false } || tottle == Worker && isSteppingAside;

    WashTool? ToolOf(TSG_Tottle tottle) => Array.Find(Tools, tool => tool.Holder == tottle);

    // The gun has been at work since the finger came down.
    void UseAtTap(WashTool? tool)
    {
        if (tool is not (null or WaterGun_TWSH)) Use(tool);
    }

    IEnumerator<Wait> ComeRunning(FigureTask task)
    {
        yield return task.Seek(wash.workerStartPoint, 1, doRun: true);
        yield return Wait.For(TSG_Tottle.TurnAndWave(task));
    }

    IEnumerator<Wait> GoAside(FigureTask task)
    {
        isSteppingAside = true;
        try
        {
            yield return task.Seek(wash.workerStartPoint, .3f);
            yield return task.TurnTo(Viewer);
        }
        finally { isSteppingAside = false; }
    }

    IEnumerator<Wait> GetOff(FigureTask task)
    {
        yield return Worker.JumpOffTrain(task);
        yield return Wait.For(TSG_Tottle.TurnAndWave(task));
    }

    IEnumerator<Wait> TottleSeekProp(FigureTask task, WashTool tool)
    {
        ToolOf(Worker)?.Release();
        if (Worker.IsAttached) yield return Worker.JumpOffTrain(task);
        yield return task.Seek(tool.Transform, 2.5f, cancelCondition: IsGone);
        if (!IsGone()) Worker.TryPickUp(tool);
        yield return task.TurnTo(Viewer);

        bool IsGone() => tool.IsAttached || tool.IsDragging;
    }

    // The nearest muddy carriage.
    IEnumerator<Wait> SeekTrainWithBrush(FigureTask task, TSG_Tottle tottle)
    {
        int cart = Train.GetClosestCart(tottle.Transform.Position, cart => !wash.MudControllers[cart].IsClean);
        var target = wash.brushingPosition;
        target.Position = target.Position with { X = Train.GetCartTransform(cart).Position.X };
        yield return task.Seek(target, .75f, cancelCondition: () => !tottle.IsHoldingBrush);
        yield return task.TurnTo(Train.Transform);
        if (!tottle.IsHoldingBrush) yield break;
        tottle.IsTouchable = false;
        wash.brush.IsTouchable = false;
        tottle.TrySetState(new BrushingState_TWSH(new IdleState(), null, () => wash.brush.IsTouchable = tottle.IsTouchable = true));
        yield return Wait.Seconds(.2f);
        wash.brush.CleanWithTottle(cart);
    }

    // The nearest carriage that is covered in suds.
    IEnumerator<Wait> HoseDownCar(FigureTask task, TSG_Tottle tottle)
    {
        int cart = Train.GetClosestCart(tottle.Transform.Position, wash.NeedsWater);
        var carriage = Train.GetCartTransform(cart);
        if ((carriage.Position - tottle.Transform.Position).With(y: 0).Length() > spritzMaxDistance)
        {
            wash.sprayingPosition.Position = FreePositionBefore(carriage, tottle);
            yield return task.Seek(wash.sprayingPosition, SprayingPlaceRadius, cancelCondition: () => !tottle.IsHoldingHose);
        }
        yield return task.TurnTo(carriage);
        if (tottle.IsHoldingHose) yield return Wait.For(SpritzRoutine(tottle, cart));
    }

    // As long as a finger is on the gun or on its holder.
    IEnumerator<Wait> SpritzRoutine(TSG_Tottle tottle, int cart)
    {
        Gun.SetFastStream(cart);
        try
        {
            for (float time = 0; (time < .5f || tottle.IsBeingTouched || Gun.IsPressed) && tottle.IsHoldingHose; time += Time.Delta)
                yield return Wait.Frame;
        }
        finally
        {
            // A finger that has taken the gun sprays on with it.
            if (!Gun.IsDragging) Gun.StopStream();
        }
    }

    IEnumerator<Wait> SeekTrainWithCharger(FigureTask task, TSG_Tottle tottle)
    {
        yield return task.Seek(SceneController_TWSH.chargerAttachPoint.Transform, 1, cancelCondition: () => !tottle.IsHoldingCharger);
        if (!tottle.IsHoldingCharger) yield break;
        wash.charger.Detach();
        wash.charger.AttachToPoint(SceneController_TWSH.chargerAttachPoint);
        // Out of the way of the finger that wants to pull it out again.
        yield return Wait.For(WaitByCharger(task));
    }

    IEnumerator<Wait> WaitByCharger(FigureTask task, bool doRun = false)
    {
        yield return task.Seek(wash.chargerRunPosition, .5f, doRun);
        yield return task.TurnTo(Viewer);
    }

    // Just within reach of the jet, and where nobody and nothing stands.
    static Vector3 FreePositionBefore(Transform carriage, TSG_Tottle sprayer)
    {
        const float ElbowRoom = 1.7f;
        // Degrees to the right of a carriage, the best first: from there the gun in the left hand is not hidden by its holder.
        var places = new[] { 22, 42, 0, -22 }.Select(bearing => carriage.Position.With(y: 0)
            + Vector3.Transform(new(0, 0, SprayingPlaceRadius - spritzMaxDistance), Angle.Euler(0, -bearing, 0)));
        return places.MaxBy(position => sprayer.SteeredAiAgent!.obstacles.Where(static other => other.IsAlive())
            .Select(other => (other.Transform.Position - position).With(y: 0).Length()).Append(ElbowRoom).Min());
    }
}
