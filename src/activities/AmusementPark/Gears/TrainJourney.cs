namespace Mobbi.AmusementPark;

/// <summary>
/// Automatic movements of the train in the gear puzzle: driving to its stop, returning there after the player has pushed it back too far,
/// and driving off at the end of the track.
/// </summary>
sealed class TrainJourney(GearPuzzle_Train train, TrainEngineSound engineSound, TrainPassengers passengers)
{
    /// <summary>Time the train takes to drive into view, in seconds.</summary>
    const float DriveOnTime = 2.5f;

    /// <summary>Time the train takes to drive out of view, in seconds.</summary>
    const float DriveOffTime = 1.75f;

    /// <summary>Speed of the large gear while the train drives by itself. It decreases to 0 while the train rolls to its stop.</summary>
    const float RollingSpeed = 5;

    /// <summary>Simulated train speed for the chimney's puffs and smoke while the train drives by itself.</summary>
    const float ChimneySpeed = 4;

    Coroutine? drive;

    public GearPuzzle_Train.TrainStateID State { get; private set; }

    public bool IsVisible { get; private set; }

    public TrainTrack Track { get; private set; }

    static GearsPuzzleController Game => GearsPuzzleController.Instance;

    Transform Body => train.Transform;

    /// <summary>Moves the train off-screen.</summary>
    public void SetOffScreen()
    {
        Halt();
        MeasureTrack();
        Body.LocalPosition = Track.enterOffscreenPoint;
    }

    void MeasureTrack() => Track = new(Body, train.stopPoint.Position, train.endPoint.Position);

    /// <summary>Stops the train at its current position, together with its sound and smoke.</summary>
    public void Halt()
    {
        drive?.Stop();
        IsVisible = false;
        State = GearPuzzle_Train.TrainStateID.None;
        train.chimneyPivot.StopSmokeParticles();
        engineSound.StopEngineLoop();
    }

    /// <summary>Cancels the train's automatic return to its stop. Called when the player turns a gear.</summary>
    public void Interrupt()
    {
        if (train.IsDriving) drive?.Stop();
    }

    /// <summary>Makes the train drive into view, unless it is already there.</summary>
    /// <param name="onArrived">Called when the train has arrived, or immediately if it was already there.</param>
    public void DriveOn(Action? onArrived)
    {
        if (IsVisible)
        {
            onArrived?.Invoke();
            return;
        }
        MeasureTrack();
        train.Restart(ref drive, DriveOnScreen(onArrived));
    }

    IEnumerator<Wait> DriveOnScreen(Action? onArrived)
    {
        while (GearsPuzzleController.SceneChangeObservable.CurrentValue != SceneChangeState.InComplete) yield return Wait.NextFrame;
        IsVisible = true;
        State = GearPuzzle_Train.TrainStateID.Entering;
        if (!train.chimneyPivot.IsWhistling) Game.PlayAudio(GearsPuzzleController.AudioID.Train_Whistle);
        train.PlayEngineLoop(1);
        Game.SetActiveGear(Game.MainLargeGear);
        yield return Wait.For(RollToArrivalFrom(Track.enterOffscreenPoint, DriveOnTime));
        State = GearPuzzle_Train.TrainStateID.Driving;
        onArrived?.Invoke();
    }

    /// <summary>Returns the train to its stop if the player has pushed it back too far. Otherwise, only switches off its engine.</summary>
    public void ReturnToStop()
    {
        if (!train.IsDriving) return;
        bool isBehindStop = Body.LocalPosition.X <= Track.arrivalPoint.X;
        if (!isBehindStop)
        {
            StopEngine();
            return;
        }
        engineSound.CancelFade();
        train.chimneyPivot.StopMoving();
        train.Restart(ref drive, RollBack());
    }

    IEnumerator<Wait> RollBack()
    {
        train.PlayEngineLoop(1);
        if (Game.ActiveGear is null) Game.SetActiveGear(Game.MainLargeGear);
        var start = Body.LocalPosition;
        float distanceFraction = (Track.arrivalPoint.X - start.X) / TrainTrack.OffscreenOffset.X;
        yield return Wait.For(RollToArrivalFrom(start, distanceFraction * DriveOnTime));
    }

    /// <summary>Coroutine that makes the train roll to its stop and slow down, while the gears turn.</summary>
    IEnumerator<Wait> RollToArrivalFrom(Vector3 start, float seconds)
    {
        yield return train.Over(seconds, progress =>
        {
            AnimateDriving();
            Game.ResetTimeout();
            Game.MainLargeGear?.SetGearRotationSpeed((1 - progress) * RollingSpeed, direction: -1);
            Body.LocalPosition = Vector3.Lerp(start, Track.arrivalPoint, Math.Clamp(train.easeOut.Evaluate(progress), 0, 1));
        });
        if (Game.ActiveGear == Game.MainLargeGear) Game.SetActiveGear(null);
        StopEngine();
    }

    // Makes the people on the train wave and the chimney smoke. Called in each frame in which the train drives by itself.
    void AnimateDriving()
    {
        passengers.PassengersWave();
        train.chimneyPivot.AdvancePuffing(ChimneySpeed);
    }

    void StopEngine()
    {
        train.chimneyPivot.ResetChimneyScale();
        if (!train.IsWaitingForGears) engineSound.FadeOutEngineLoop();
    }

    /// <summary>Makes the train drive off-screen, and starts the celebration of the completed level.</summary>
    public void DriveOff() => train.Restart(ref drive, DriveOffScreen());

    IEnumerator<Wait> DriveOffScreen()
    {
        State = GearPuzzle_Train.TrainStateID.Exiting;
        Game.Celebration();
        Game.PlayAudio(GearsPuzzleController.AudioID.Train_Choo_Choo);
        Game.SetActiveGear(Game.MainLargeGear);
        var start = Body.LocalPosition;
        yield return train.Over(DriveOffTime, progress =>
        {
            AnimateDriving();
            Game.MainLargeGear?.SetGearRotationSpeed(RollingSpeed, direction: -1);
            Body.LocalPosition = Vector3.Lerp(start, Track.exitOffscreenPoint, progress);
        });
        Game.SetActiveGear(null);
        train.chimneyPivot.StopSmokeParticles();
        engineSound.StopEngineLoop();
        IsVisible = false;
        Body.LocalPosition = Track.enterOffscreenPoint;
    }
}
