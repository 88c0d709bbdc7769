using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

// The conductor, and all who watch and want to ride along.
public partial class SceneController_MKTR
{
    readonly List<TSG_Tottle> tottles = [];

    TSG_Tottle Conductor => quennaTottle!;

    public override void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        if (Conductor.Object.IsActive && !activeTottles.Contains(Conductor)) activeTottles.Add(Conductor);
        base.RegisterTottleEvents(activeTottles);
        foreach (var tottle in activeTottles) Listen(tottle);
    }

    public override void UnregisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        base.UnregisterTottleEvents(activeTottles);
        foreach (var tottle in tottles)
        {
            tottle.OnTap -= HandleTottleTap;
            tottle.OnDragBegin -= CancelTimeoutWrapper;
            tottle.OnDragEnd -= ResetTimeoutWrapper;
            tottle.StopErrand();
        }
        tottles.Clear();
    }

    void Listen(TSG_Tottle tottle)
    {
        if (tottles.Contains(tottle)) return;
        tottles.Add(tottle);
        tottle.OnTap += HandleTottleTap;
        tottle.OnDragBegin += CancelTimeoutWrapper;
        tottle.OnDragEnd += ResetTimeoutWrapper;
    }

    TSG_Tottle? Anybody() => tottles.Where(static tottle => tottle.Object.IsActiveInHierarchy).MinBy(static _ => Chance.Share);

    void CallConductor()
    {
        const float Outside = 1.5f;
        var place = Conductor.Transform;
        place.Position = place.Position with { X = mainCamera.RightEdge(place.Position).X + Outside };
        Conductor.Object.IsActive = true;
        AddTottle(Conductor);
        Listen(Conductor);
        JumpToFrontAttachPoint(Conductor);
    }

    void HandleTrainParked(TrainStationTrigger_TSG? station)
    {
        Train.IsTouchable = true;
        if (!Conductor.Object.IsActive || Conductor.IsVisible) return;
        TakeBack(Conductor);
        Conductor.IsDraggable = Conductor.IsTouchable = true;
        NextFrame(() => JumpToFrontAttachPoint(Conductor));
    }

    // Whoever has been left behind somewhere waits here from now on, and at no other station.
    void TakeBack(TSG_Tottle tottle)
    {
        tottle.StopErrand();
        tottle.Detach();
        foreach (var station in Train.trainStationTriggers) station.GetAbove<TrainStationController_TSG>()?.RemoveTottle(tottle);
        AddTottle(tottle);
        tottle.Transform.SetPose(quennaSpawnPoint.Position, quennaSpawnPoint.Rotation);
        tottle.TrySetState(new IdleState());
    }

    void HandleTottleTap(ITouchable touchable)
    {
        ResetTimeout();
        if (touchable is not TSG_Tottle { IsAttached: false } tottle) return;
        tottle.IsTapHandled = true;
        if (!tottle.IsBusy) JumpToFrontAttachPoint(tottle);
    }

    void JumpToFrontAttachPoint(TSG_Tottle tottle) => tottle.Do(errand => Board(errand, tottle));

    IEnumerator<Wait> Board(Errand errand, TSG_Tottle tottle)
    {
        const float Jump = .3f;
        yield return errand.Seek(conductorSeekTarget!, stoppingDistance: 1);
        if (Train.IsTrainMoving || !tottle.IsVisible || !Building.GetFrontTottleAttachPoint(tottle, out var seat))
        {
            if (StandingRoomFor(tottle) is { } room) yield return errand.Seek(room, stoppingDistance: .2f);
            yield return errand.TurnTo(mainCamera.Transform);
            tottle.Celebrate();
            yield break;
        }
        seat.SetPropTouchable(false);
        try { yield return errand.JumpOnto(seat, Jump); }
        finally
        {
            seat.SetPropTouchable(true);
            // The seat may be built over or cleared away before the jump is over.
            tottle.WhenIdle(() =>
            {
                if (!tottle.IsAttached && tottle.Transform.Position.Y > tottle.GroundLevel + Grid.Reach) tottle.FallOutOfTrainPart();
            });
        }
        tottle.WaveAt(mainCamera.Transform);
    }

    // All who find no seat have come to the same spot.
    Transform? StandingRoomFor(TSG_Tottle tottle) => standingRoom.ElementAtOrDefault(tottles.IndexOf(tottle));

    void TottleBrickAddedReaction()
    {
        const float Unnoticed = .3f;
        if (Conductor.Object.IsActive) LaughOrCelebrate(Conductor);
        if (Chance.Share > Unnoticed && Anybody() is { } tottle) LaughOrCelebrate(tottle);
    }

    static void LaughOrCelebrate(TSG_Tottle tottle)
    {
        if (Chance.Share > .5f) tottle.Laugh();
        else tottle.TrySetState(new CelebratingOnTrainState_TSG(new IdleState()));
    }
}
