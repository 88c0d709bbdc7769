using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>What people do at the wash, and which tool each of them holds. Each job is one errand; who is not idle takes none.</summary>
sealed class WashCrew(SceneController_TWSH wash)
{
    const float spritzMaxDistance = 4.8f, SprayingPlaceRadius = .25f;

    public WashTool[] Tools => [wash.brush, wash.waterGun, wash.charger];

    static Transform Viewer => Camera.Main!.Transform;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    TSG_Tottle Worker => wash.workerTottle;

    WaterGun_TWSH Gun => wash.waterGun;

    /// <summary>From now on it takes tools into its hands, and works when it is tapped.</summary>
    public void Hire(TSG_Tottle tottle)
    {
        tottle.OnTap += HandleTapped;
        tottle.OnTouchBegin += HandleTouchBegin;
        tottle.OnDragBegin += HandleDragBegin;
        if (tottle is { IsAdult: true, BrushHoldPoint: { } right }) wash.brush.AddAttachPoint(right);
        if (tottle.HoseHoldPoint is not { } left) return;
        Gun.AddAttachPoint(left);
        wash.charger.AddAttachPoint(left);
    }

    public TSG_Tottle? HolderOf(WashTool tool) => wash.Present.FirstOrDefault(tottle => Holds(tottle, tool));

    /// <summary>Fingers first: what a finger has cannot be sent home.</summary>
    public void DropTools()
    {
        foreach (var tool in Tools) tool.StopDragging();
        foreach (var tool in Tools)
            if (tool.IsAttached) tool.Release();
    }

    public void Celebrate()
    {
        foreach (var tottle in wash.Present) tottle.Celebrate();
    }

    public void Fret()
    {
        foreach (var tottle in wash.Present)
            if (tottle != Worker) tottle.Fret();
    }

    public void GreetBySomebody() =>
        wash.Present.Where(static tottle => tottle is { IsIdle: true } and not DogTottle_TSG).RandomElement()?.Greet();

    /// <summary>The child may have taken the worker along, and left them at any station.</summary>
    public void CallWorker()
    {
        if (!Worker.IsVisible) Worker.Do(ComeRunning);
        else if (Worker.IsAttached) Worker.Do(GetOff);
    }

    /// <summary>The worker fetches what is tapped. A tool in a hand covers much of its holder, and the finger was meant for both.</summary>
    public void HandleToolTapped(WashTool tool)
    {
        if (HolderOf(tool) is { } holder) HandleTapped(holder);
        else Fetch(Worker, tool);
    }

    public void Fetch(TSG_Tottle tottle, WashTool tool)
    {
        if (tottle.IsIdle && IsFree() && wash.Present.Contains(tottle)) tottle.Do(Go);

        bool IsFree() => !tool.IsAttached && !tool.IsDragging;

        IEnumerator<Wait> Go(Errand errand)
        {
            ReleaseToolOf(tottle);
            yield return errand.Seek(tool.Transform, 2.5f, cancelCondition: () => !IsFree());
            if (IsFree()) tool.AttachToPoint(tool == wash.brush ? tottle.BrushHoldPoint : tottle.HoseHoldPoint);
            yield return errand.TurnTo(Viewer);
        }
    }

    /// <summary>Scrubs the nearest muddy carriage.</summary>
    public void Scrub(TSG_Tottle? tottle)
    {
        if (tottle is { IsIdle: true }) tottle.Do(Go);

        IEnumerator<Wait> Go(Errand errand)
        {
            int cart = wash.MudControllers.NearestTo(tottle.Transform.Position, cart => !wash.MudControllers[cart].IsClean);
            var place = wash.brushingPosition;
            place.Position = place.Position with { X = wash.MudControllers[cart].Transform.Position.X };
            yield return errand.Seek(place, .75f, cancelCondition: () => !tottle.IsHoldingBrush);
            yield return errand.TurnTo(Train.Transform);
            if (!tottle.IsHoldingBrush) yield break;
            wash.brush.IsTouchable = tottle.IsTouchable = false;
            tottle.TrySetState(new BrushingState_TWSH(new IdleState(), null, () => wash.brush.IsTouchable = tottle.IsTouchable = true));
            yield return Wait.Seconds(.2f);
            wash.brush.CleanWithTottle(cart);
        }
    }

    /// <summary>Sprays the nearest carriage that is covered in suds, for as long as a finger is on it or on the gun.</summary>
    public void Spray(TSG_Tottle? tottle)
    {
        // Who is at work with the brush in the other hand finishes that first.
        if (tottle is not (null or { IsHoldingBrush: true, IsBusy: true, IsIdle: false })) tottle.Do(SpritzRoutine);

        IEnumerator<Wait> SpritzRoutine(Errand errand)
        {
            var carriage = Train.GetCartTransform(wash.MudControllers.NearestTo(tottle.Transform.Position, wash.NeedsWater));
            if ((carriage.Position - tottle.Transform.Position).With(y: 0).Length() > spritzMaxDistance)
            {
                wash.sprayingPosition.Position = FreePlaceBefore(carriage, tottle);
                yield return errand.Seek(wash.sprayingPosition, SprayingPlaceRadius, cancelCondition: () => !tottle.IsHoldingHose);
            }
            yield return errand.TurnTo(carriage);
            if (!tottle.IsHoldingHose) yield break;
            Gun.PlayShortWaterStreamSFX();
            Gun.SetFastStream();
            Gun.Stream.SetActive(true);
            try
            {
                for (float time = 0; (time < .5f || tottle.IsBeingTouched || Gun.IsPressed) && tottle.IsHoldingHose; time += Time.Delta)
                {
                    // Arms sway, and nobody turns for a few degrees: the wrist does the aiming.
                    Gun.Transform.Rotation = Angle.LookAlong((carriage.Position - Gun.Transform.Position).With(y: 0));
                    yield return Wait.Frame;
                }
            }
            finally { StopSpraying(); }
        }
    }

    /// <summary>Puts the plug that it holds into the train.</summary>
    public void PlugIn(TSG_Tottle? tottle)
    {
        if (tottle is { IsIdle: true }) tottle.Do(Go);

        IEnumerator<Wait> Go(Errand errand)
        {
            yield return errand.Seek(SceneController_TWSH.Socket.Transform, 1, cancelCondition: () => !tottle.IsHoldingCharger);
            if (!tottle.IsHoldingCharger) yield break;
            wash.charger.Detach();
            wash.charger.AttachToPoint(SceneController_TWSH.Socket);
            // Out of the way of the finger that wants to pull it out again.
            yield return errand.Seek(wash.chargerRunPosition, .5f);
            yield return errand.TurnTo(Viewer);
        }
    }

    public void RunToCharger()
    {
        if (!Worker.IsBusy && !Worker.IsDragging) Worker.Do(Go);

        IEnumerator<Wait> Go(Errand errand)
        {
            yield return errand.Seek(wash.chargerRunPosition, .5f, doRun: true);
            yield return errand.TurnTo(Viewer);
        }
    }

    static bool Holds(TSG_Tottle tottle, WashTool tool) =>
        tottle.BrushHoldPoint?.Attached == tool || tottle.HoseHoldPoint?.Attached == tool;

    IEnumerator<Wait> ComeRunning(Errand errand)
    {
        wash.TakeBack(Worker, wash.workerSpawnPoint);
        yield return errand.Seek(wash.workerStartPoint, 1, doRun: true);
        yield return Wait.For(TSG_Tottle.TurnAndWave(errand));
    }

    IEnumerator<Wait> GetOff(Errand errand)
    {
        Worker.JumpOffTrain();
        yield return Wait.For(TSG_Tottle.TurnAndWave(errand));
    }

    void ReleaseToolOf(TSG_Tottle tottle) => Array.Find(Tools, tool => Holds(tottle, tool))?.Release();

    // Just within reach of the jet, and where nobody and nothing stands.
    static Vector3 FreePlaceBefore(Transform carriage, TSG_Tottle sprayer)
    {
        const float ElbowRoom = 1.7f;
        // Degrees to the right of a carriage, the best first: from there the gun in the left hand is not hidden by its holder.
        var places = new[] { 22, 42, 0, -22 }.Select(bearing => carriage.Position.With(y: 0)
            + Vector3.Transform(new(0, 0, SprayingPlaceRadius - spritzMaxDistance), Angle.Turn(0, -bearing, 0)));
        return places.MaxBy(place => sprayer.SteeredAiAgent!.obstacles.Where(static other => other.IsAlive())
            .Select(other => (other.Transform.Position - place).With(y: 0).Length()).Append(ElbowRoom).Min());
    }

    void StopSpraying()
    {
        // A finger that has taken the gun sprays on with it.
        if (Gun.IsDragging) return;
        if (Gun.IsAttached) Gun.Transform.LocalRotation = Quaternion.Identity;
        Gun.StopWaterStreamSFX();
        Gun.SetSlowStream();
        Gun.Stream.SetActive(false);
    }

    void HandleTapped(ITouchable touchable)
    {
        if (touchable is not TSG_Tottle tottle) return;
        if (tottle.IsHoldingBrush) Scrub(tottle);
        else if (tottle.IsHoldingCharger) PlugIn(tottle);
    }

    void HandleTouchBegin(ITouchable touchable, PointerEvent finger)
    {
        if (touchable is TSG_Tottle { IsHoldingHose: true } tottle) Spray(tottle);
    }

    void HandleDragBegin(ITouchable touchable, PointerEvent finger) => ReleaseToolOf((TSG_Tottle)touchable);
}
