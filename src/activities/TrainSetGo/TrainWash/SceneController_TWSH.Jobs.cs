using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

// What people do here. Each job is one errand; who is not idle takes none.
public partial class SceneController_TWSH
{
    const float spritzMaxDistance = 4.8f, SprayingPlaceRadius = .25f, ElbowRoom = 1.7f;

    // Degrees to the right of a carriage, the best first: from there the gun in the left hand is not hidden by its holder.
    static readonly float[] sprayingBearings = [22, 42, 0, -22];

    void TurnAndWaveTottle(TSG_Tottle? tottle)
    {
        if (tottle is { IsAttached: true }) tottle.WaveAt(Viewer);
        else if (tottle is { IsIdle: true, IsBusy: false }) tottle.Do(TurnAndWave);
    }

    void RandomTottleWave() =>
        TurnAndWaveTottle(tottlesInScene.Where(static tottle => tottle is { IsIdle: true } and not DogTottle_TSG).RandomElement());

    IEnumerator<Wait> TurnAndWave(Errand errand)
    {
        yield return errand.TurnTo(Viewer);
        errand.Figure.WaveAt(Viewer);
    }

    // The child may have taken the worker along, and left them at any station.
    void CallWorker()
    {
        if (!workerTottle.IsVisible) workerTottle.Do(ComeRunning);
        else if (workerTottle.IsAttached) workerTottle.Do(GetOff);
    }

    IEnumerator<Wait> ComeRunning(Errand errand)
    {
        workerTottle.Detach();
        foreach (var station in Scenes.FindAll<TrainStationController_TSG>())
            if (station != this && station.trainStopTottles.Contains(workerTottle)) station.RemoveTottle(workerTottle);
        AddTottle(workerTottle);
        workerTottle.IsDraggable = workerTottle.IsTouchable = true;
        workerTottle.Transform.Position = workerSpawnPoint.Position;
        workerTottle.TrySetState(new IdleState());
        yield return errand.Seek(workerStartPoint, 1, doRun: true);
        yield return errand.TurnTo(Viewer);
        workerTottle.WaveAt(Viewer);
    }

    IEnumerator<Wait> GetOff(Errand errand)
    {
        workerTottle.JumpOffTrain();
        yield return errand.TurnTo(Viewer);
        workerTottle.WaveAt(Viewer);
    }

    void TottleSeekProp(TSG_Tottle tottle, BaseProp tool)
    {
        if (tottle.IsIdle) tottle.Do(Fetch);

        IEnumerator<Wait> Fetch(Errand errand)
        {
            ReleasePropsFromTottle(tottle);
            yield return errand.Seek(tool.Transform, 2.5f, cancelCondition: () => !IsFree(tool));
            if (IsFree(tool)) tool.AttachToPoint(tool == brush ? tottle.BrushHoldPoint : tottle.HoseHoldPoint);
            yield return errand.TurnTo(Viewer);
        }
    }

    void SeekTrainWithBrush(TSG_Tottle? tottle)
    {
        if (tottle is { IsIdle: true }) tottle.Do(Scrub);

        IEnumerator<Wait> Scrub(Errand errand)
        {
            int cart = mudControllers.NearestTo(tottle.Transform.Position, cart => !mudControllers[cart].IsClean);
            var carriage = mudControllers[cart].Transform;
            brushingPosition.Position = brushingPosition.Position with { X = carriage.Position.X };
            yield return errand.Seek(brushingPosition, .75f, cancelCondition: () => !tottle.IsHoldingBrush);
            yield return errand.TurnTo(Train.Transform);
            if (!tottle.IsHoldingBrush) yield break;
            brush.IsTouchable = tottle.IsTouchable = false;
            tottle.TrySetState(new BrushingState_TWSH(new IdleState(), null, () => brush.IsTouchable = tottle.IsTouchable = true));
            yield return Wait.Seconds(.2f);
            brush.CleanWithTottle(cart);
        }
    }

    void HoseDownCar(TSG_Tottle? tottle)
    {
        // Who is at work with the brush in the other hand finishes that first.
        if (tottle is not (null or { IsHoldingBrush: true, IsBusy: true, IsIdle: false })) tottle.Do(SpritzRoutine);

        IEnumerator<Wait> SpritzRoutine(Errand errand)
        {
            int cart = mudControllers.NearestTo(tottle.Transform.Position, cart => mudControllers[cart].IsClean && !rinsesCompleted[cart]);
            var carriage = Train.GetCartTransform(cart);
            if ((carriage.Position - tottle.Transform.Position).With(y: 0).Length() > spritzMaxDistance)
            {
                sprayingPosition.Position = FreePlaceBefore(carriage, tottle);
                yield return errand.Seek(sprayingPosition, SprayingPlaceRadius, cancelCondition: () => !tottle.IsHoldingHose);
            }
            yield return errand.TurnTo(carriage);
            if (!tottle.IsHoldingHose) yield break;
            waterGun.PlayShortWaterStreamSFX();
            waterGun.SetFastStream();
            waterGun.Stream.SetActive(true);
            try
            {
                for (float time = 0; (time < .5f || tottle.IsBeingTouched || waterGun.IsPressed) && tottle.IsHoldingHose;
                    time += Time.Delta)
                {
                    // Arms sway, and nobody turns for a few degrees: the wrist does the aiming.
                    var gun = waterGun.Transform;
                    gun.Rotation = Angle.LookAlong((carriage.Position - gun.Position).With(y: 0));
                    yield return Wait.Frame;
                }
            }
            finally { StopSpritzing(); }
        }
    }

    // Just within reach of the jet, and where nobody and nothing stands.
    Vector3 FreePlaceBefore(Transform carriage, TSG_Tottle sprayer)
    {
        Vector3[] places = [.. sprayingBearings.Select(bearing => carriage.Position.With(y: 0)
            + Vector3.Transform(new(0, 0, SprayingPlaceRadius - spritzMaxDistance), Angle.Turn(0, -bearing, 0)))];
        return places.MaxBy(place => sprayer.SteeredAiAgent!.obstacles.Where(static other => other.IsAlive())
            .Select(other => (other.Transform.Position - place).With(y: 0).Length()).Append(ElbowRoom).Min());
    }

    void StopSpritzing()
    {
        // A finger that has taken the gun sprays on with it.
        if (waterGun.IsDragging) return;
        if (waterGun.IsAttached) waterGun.Transform.LocalRotation = Quaternion.Identity;
        waterGun.StopWaterStreamSFX();
        waterGun.SetSlowStream();
        waterGun.Stream.SetActive(false);
    }

    void SeekTrainWithCharger(TSG_Tottle? tottle)
    {
        if (tottle is { IsIdle: true }) tottle.Do(PlugIn);

        IEnumerator<Wait> PlugIn(Errand errand)
        {
            yield return errand.Seek(Socket.Transform, 1, cancelCondition: () => !tottle.IsHoldingCharger);
            if (!tottle.IsHoldingCharger) yield break;
            charger.Detach();
            charger.AttachToPoint(Socket);
            // Out of the way of the finger that wants to pull it out again.
            yield return errand.Seek(chargerRunPosition, .5f);
            yield return errand.TurnTo(Viewer);
        }
    }

    void WorkerRunToCharger()
    {
        if (!workerTottle.IsBusy && !workerTottle.IsDragging) workerTottle.Do(RunToCharger);

        IEnumerator<Wait> RunToCharger(Errand errand)
        {
            yield return errand.Seek(chargerRunPosition, .5f, doRun: true);
            yield return errand.TurnTo(Viewer);
        }
    }
}
