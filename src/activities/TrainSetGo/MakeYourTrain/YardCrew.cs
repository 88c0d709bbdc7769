using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Controls the figures in the building yard: the conductor, and spectators who want a ride.</summary>
sealed class YardCrew(SceneController_MKTR yard)
{
    TSG_Tottle Conductor => yard.quennaTottle;

    /// <summary>Returns a random figure in the yard or on the train, or null if there is none.</summary>
    public TSG_Tottle? PickRandomFigure() => yard.PresentTottles.Where(static tottle => tottle.Object.IsActiveInHierarchy).RandomElement();

    /// <summary>Makes the conductor walk in from the right edge of the screen and board the train.</summary>
    public void CallConductor()
    {
        Conductor.Object.IsActive = true;
        yard.Join(Conductor);
        // Comes last, because figures that join are moved onto the platform, which is visible.
        Conductor.Transform.Position = Camera.GetCameraOf(yard).GetRightEdge(Conductor.Transform.Position, distance: 1.5f);
        Conductor.StartTask(JumpToFrontAttachPoint);
    }

    // Makes a figure jump onto the free train seat nearest to the front, or stand aside if no seat is free.
    IEnumerator<Wait> JumpToFrontAttachPoint(FigureTask task)
    {
        const float JumpSeconds = .3f;
        var tottle = (TSG_Tottle)task.Figure;
        yield return task.Seek(yard.conductorSeekTarget, stoppingDistance: 1);
        bool canBoard = !TrainController_TSG.Instance.IsTrainMoving && tottle.IsVisible;
        if (!canBoard || !yard.brickBuildingController.GetFrontTottleAttachPoint(tottle, out var seat))
        {
            yield return Wait.For(CheerBesideTrain(task, tottle));
            yield break;
        }
        seat.SetPropTouchable(false);
        try { yield return task.JumpOnto(seat, JumpSeconds); }
        finally
        {
            seat.SetPropTouchable(true);
            // The player may have covered or removed the seat during the jump.
            tottle.WhenIdle(() => FallIfInMidAir(tottle));
        }
        tottle.WaveAtCamera();
    }

    IEnumerator<Wait> CheerBesideTrain(FigureTask task, TSG_Tottle tottle)
    {
        // Each figure has its own standing position, because all figures without a seat have walked to the same place.
        var standingSpot = yard.standingSpots.ElementAtOrDefault(yard.PresentTottles.IndexOf(tottle));
        if (standingSpot is not null) yield return task.Seek(standingSpot, stoppingDistance: .2f);
        yield return task.TurnTo(Camera.Main!.Transform);
        tottle.Celebrate();
    }

    static void FallIfInMidAir(TSG_Tottle tottle)
    {
        bool isInMidAir = !tottle.IsAttached && tottle.Transform.Position.Y > tottle.groundLevel + Grid.SnapDistance;
        if (isInMidAir) tottle.FallOutOfTrainPart();
    }

    /// <summary>
    /// Brings the conductor back to the yard and makes her board the train. Call this when the train has arrived without her.
    /// </summary>
    public void CallConductorBack()
    {
        ReturnToYard(Conductor);
        yard.NextFrame(() => Conductor.StartTask(JumpToFrontAttachPoint));
    }

    public void ReturnToYard(TSG_Tottle tottle) => yard.ReturnToStation(tottle, yard.quennaSpawnPoint);

    public void HandleTottleTap(ITouchable touchable)
    {
        if (!yard.IsActiveScene || touchable is not TSG_Tottle { IsAttached: false } tottle) return;
        tottle.IsTapHandled = true;
        if (!tottle.IsBusy) tottle.StartTaskOnTap(JumpToFrontAttachPoint);
    }

    public void ReactToAddedBrick()
    {
        const float IgnoreChance = .3f;
        if (Conductor.Object.IsActive) LaughOrCelebrate(Conductor);
        if (GameRandom.NextValue > IgnoreChance && PickRandomFigure() is { } tottle) LaughOrCelebrate(tottle);
    }

    static void LaughOrCelebrate(TSG_Tottle tottle)
    {
        if (GameRandom.NextValue > .5f) tottle.Laugh();
        else tottle.TrySetState(new CelebratingOnTrainState_TSG(new IdleState()));
    }
}
