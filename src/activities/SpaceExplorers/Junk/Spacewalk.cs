namespace Mobbi.SpaceExplorers;

/// <summary>
/// Astronaut's spacewalk, from leaving the shuttle after the crash to returning to the seat once all cargo has been collected.
/// </summary>
sealed class Spacewalk(SJ_Controller game, SJ_Astronaut astronaut)
{
    /// <summary>Distance that the astronaut keeps from the open cargo doors when passing in front of them, in units.</summary>
    const float DoorClearance = .5f;

    /// <summary>Waypoint in front of the cargo doors that keeps the astronaut clear of the hull on the way out and in.</summary>
    Vector3 DoorPosition => SeatPosition with { Z = StartPosition.Z - DoorClearance };

    Vector3 SeatPosition => game.astronautSeat.Position;

    /// <summary>Position outside the shuttle where the astronaut floats during the spacewalk.</summary>
    Vector3 StartPosition => game.markAstronautStart.Position;

    /// <summary>Makes the astronaut float from the seat to just outside the cargo doors.</summary>
    public Wait LeaveShuttle()
    {
        astronaut.Float();
        astronaut.TurnTo(Camera.GetCameraOf(game).Transform, seconds: 3);
        return Wait.For(astronaut.Transform.MoveTo(DoorPosition, seconds: 1).WithEase(Ease.InOutQuad));
    }

    /// <summary>
    /// Moves the astronaut from the cargo doors to the floating position, in an arc that keeps the pilot visible behind the astronaut and
    /// the tether.
    /// </summary>
    public Coroutine FloatToStart()
    {
        const float Duration = 2;
        const float ArcHeight = 1.8f;
        var start = DoorPosition;
        var end = StartPosition;
        return game.Over(Duration, progress =>
        {
            float easedProgress = Easing.Quadratic.Out(progress);
            astronaut.Transform.Position = Curves.GetThrowPosition(start, end, ArcHeight, easedProgress);
        });
    }

    /// <summary>Pulls the surprised astronaut back to just outside the cargo doors.</summary>
    public Wait ReturnToDoor()
    {
        Sound.RaiseEvent("Shuttle_Crew_Shocked", game.shuttle.Transform);
        astronaut.StopFloating();
        astronaut.SetExpression(HumanExpression.Surprised, seconds: .75f);
        return Wait.For(astronaut.Transform.MoveTo(DoorPosition, seconds: .5f).WithEase(Ease.InQuad));
    }

    /// <summary>Moves the astronaut from just outside the cargo doors to the seat.</summary>
    public Wait EnterShuttle() => Wait.For(astronaut.Transform.MoveTo(SeatPosition, seconds: .25f));
}
