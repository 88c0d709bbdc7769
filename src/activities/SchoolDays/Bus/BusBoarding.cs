namespace Mobbi.SchoolDays;

/// <summary>Boarding of the school bus. A child gets in after a tap or a drag, and then stays on the bus until the school.</summary>
sealed class BusBoarding(BusSceneController game)
{
    /// <summary>Makes a tapped child jump to a free seat. Has no effect on a child who is seated or in the air.</summary>
    public void HandleTap(ITouchable touchable)
    {
        if (touchable is not MobbiTottle { IsAttached: false, CurrentState: not JumpingState } kid) return;
        if (game.bus.GetAvailablePassengerSeat() is null) return;
        kid.IsTapHandled = game.IsBusParked;
        kid.StartTask(GetIn);
    }

    /// <summary>
    /// Makes a child jump to a free seat of the bus. Waits until the bus is parked, because the target of a jump must not move.
    /// </summary>
    IEnumerator<Wait> GetIn(FigureTask task)
    {
        yield return Wait.Until(() => game.IsBusParked);
        if (game.bus.GetAvailablePassengerSeat() is not { } seat) yield break;
        yield return task.Step(onComplete =>
            task.Figure.JumpToAttachPoint(seat, game.kidJumpToSeatDuration, game.kidJumpToSeatCurve, curveMultiplier: 1, onComplete));
    }

    /// <summary>
    /// Seats a child whom the player has dropped at any window of the bus. Without this, only the free seat would accept the child.
    /// </summary>
    public void HandleDropped(ITouchable touchable, PointerEvent pointer)
    {
        const float MinHeight = .3f;
        const float WindowHalfWidth = 1.1f;
        if (touchable is not MobbiTottle kid || kid.Transform.Position.Y < kid.groundLevel + MinHeight) return;
        float x = kid.Transform.Position.X;
        bool isAtWindow = game.bus.passengerSeats.Exists(seat => MathF.Abs(seat.Transform.Position.X - x) < WindowHalfWidth);
        if (isAtWindow) HandleTap(kid);
    }

    /// <summary>
    /// Keeps a child on the bus when the player has put the child on a seat. Taps on the child then count as taps on the bus.
    /// </summary>
    public void HandleSeated(IAttachable item, AttachPoint seat)
    {
        if (item is MobbiTottle kid) kid.WhenIdle(() => KeepOnBus(kid, seat));
    }

    void KeepOnBus(MobbiTottle kid, AttachPoint seat)
    {
        bool isStillSeated = kid.AttachPoint == seat;
        if (!isStillSeated || game.stops.ActiveStop is not { } stop || stop.kid != kid) return;
        stop.ForceUnavailable();
        kid.RemoveAttachPoints(game.bus.passengerSeats);
        kid.Require<MobbiTouchInput>().IsEnabled = false;
    }
}
