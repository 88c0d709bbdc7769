namespace Mobbi.SchoolDays;

/// <summary>Lets kids board the school bus when tapped or dragged. They then stay on the bus until it reaches the school.</summary>
sealed class BusBoarding(BusSceneController game)
{
    /// <summary>Makes a tapped kid jump to a free seat. Has no effect if the kid is already seated or in mid-air.</summary>
    public void HandleTap(ITouchable touchable)
    {
        if (touchable is not MobbiTottle { IsAttached: false, CurrentState: not JumpingState } kid) return;
        if (game.bus.GetAvailablePassengerSeat() is null) return;
        // A kid who is already waiting for the bus does not wave again, because that would delay the jump.
        kid.IsTapHandled = game.IsBusParked || kid.IsBusy;
        kid.StartTask(GetIn);
    }

    /// <summary>
    /// Coroutine that makes a kid jump to a free seat. First waits until the bus is parked, because the target of a jump must not move.
    /// </summary>
    IEnumerator<Wait> GetIn(FigureTask task)
    {
        yield return Wait.Until(() => game.IsBusParked);
        if (game.bus.GetAvailablePassengerSeat() is not { } seat) yield break;
        yield return task.Step(onComplete =>
            task.Figure.JumpToAttachPoint(seat, game.kidJumpToSeatDuration, game.kidJumpToSeatCurve, curveMultiplier: 1, onComplete));
    }

    /// <summary>Seats a kid dropped at any window of the bus. Otherwise, only the next free seat would work as a drop target.</summary>
    public void HandleDropped(ITouchable touchable, PointerEvent pointer)
    {
        const float MinHeight = .3f;
        const float WindowHalfWidth = 1.1f;
        if (touchable is not MobbiTottle kid || kid.Transform.Position.Y < kid.groundLevel + MinHeight) return;
        float x = kid.Transform.Position.X;
        bool isAtWindow = game.bus.passengerSeats.Exists(seat => MathF.Abs(seat.Transform.Position.X - x) < WindowHalfWidth);
        if (isAtWindow) HandleTap(kid);
    }

    /// <summary>Keeps a seated kid on the bus. Taps on the kid then count as taps on the bus.</summary>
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
