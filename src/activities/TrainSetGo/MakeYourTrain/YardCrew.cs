using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>The conductor, and all who watch and want to ride along.</summary>
sealed class YardCrew(SceneController_MKTR yard)
{
    TSG_Tottle Conductor => yard.quennaTottle;

    public TSG_Tottle? RandomTottle => yard.Present.Where(static tottle => tottle.Object.IsActiveInHierarchy).RandomElement();

    /// <summary>From beyond the right edge of the picture.</summary>
    public void CallConductor()
    {
        Conductor.Transform.Position = Camera.For(yard).RightEdge(Conductor.Transform.Position, beyond: 1.5f);
        Conductor.Object.IsActive = true;
        yard.Join(Conductor);
        Conductor.Do(JumpToFrontAttachPoint);
    }

    /// <summary>She has been left behind, and the train has come without her.</summary>
    public void CallConductorBack()
    {
        TakeBack(Conductor);
        yard.NextFrame(() => Conductor.Do(JumpToFrontAttachPoint));
    }

    public void TakeBack(TSG_Tottle tottle) => yard.TakeBack(tottle, yard.quennaSpawnPoint);

    public void HandleTottleTap(ITouchable touchable)
    {
        if (!yard.IsActiveScene || touchable is not TSG_Tottle { IsAttached: false } tottle) return;
        tottle.IsTapHandled = true;
        if (!tottle.IsBusy) tottle.Do(JumpToFrontAttachPoint);
    }

    public void TottleBrickAddedReaction()
    {
        const float Unnoticed = .3f;
        if (Conductor.Object.IsActive) LaughOrCelebrate(Conductor);
        if (Chance.Value > Unnoticed && RandomTottle is { } tottle) LaughOrCelebrate(tottle);
    }

    static void LaughOrCelebrate(TSG_Tottle tottle)
    {
        if (Chance.Value > .5f) tottle.Laugh();
        else tottle.TrySetState(new CelebratingOnTrainState_TSG(new IdleState()));
    }

    // The foremost seat is the best.
    IEnumerator<Wait> JumpToFrontAttachPoint(FigureTask task)
    {
        const float Jump = .3f;
        var tottle = (TSG_Tottle)task.Figure;
        yield return task.Seek(yard.conductorSeekTarget, stoppingDistance: 1);
        if (TrainController_TSG.Instance.IsTrainMoving || !tottle.IsVisible
            || !yard.brickBuildingController.GetFrontTottleAttachPoint(tottle, out var seat))
        {
            // All who find no seat have come to the same spot.
            if (yard.standingSpots.ElementAtOrDefault(yard.Present.IndexOf(tottle)) is { } room) yield return task.Seek(room, .2f);
            yield return task.TurnTo(Camera.Main!.Transform);
            tottle.Celebrate();
            yield break;
        }
        seat.SetPropTouchable(false);
        try { yield return task.JumpOnto(seat, Jump); }
        finally
        {
            seat.SetPropTouchable(true);
            // The seat may be built over or cleared away before the jump is over.
            tottle.WhenIdle(() =>
            {
                if (!tottle.IsAttached && tottle.Transform.Position.Y > tottle.groundLevel + Grid.SnapDistance) tottle.FallOutOfTrainPart();
            });
        }
        tottle.WaveAt(null);
    }
}
