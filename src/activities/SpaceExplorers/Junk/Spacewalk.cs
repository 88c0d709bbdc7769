namespace Mobbi.SpaceExplorers;

/// <summary>
/// Spacewalk of the astronaut, who leaves the shuttle after the crash and returns to the seat when all cargo is collected.
/// </summary>
sealed class Spacewalk(SJ_Controller game, SJ_Astronaut astronaut)
{
    /// <summary>Distance between the open cargo doors and the astronaut in front of them, in units.</summary>
    const float DoorClearance = .5f;

    /// <summary>
    /// Position in front of the cargo doors, through which the astronaut leaves and enters the shuttle without touching the hull.
    /// </summary>
    Vector3 DoorPosition => SeatPosition with { Z = StartPosition.Z - DoorClearance };

    Vector3 SeatPosition => game.astronautSeat.Position;

    /// <summary>Position outside the shuttle where the astronaut floats.</summary>
    Vector3 StartPosition => game.markAstronautStart.Position;

    /// <summary>Makes the astronaut float out of the seat to the front of the cargo doors.</summary>
    public Wait LeaveShuttle()
    {
        astronaut.Float();
        astronaut.TurnTo(Camera.GetCameraOf(game).Transform, seconds: 3);
        return Wait.For(astronaut.Transform.MoveTo(DoorPosition, seconds: 1).WithEase(Ease.InOutQuad));
    }

    /// <summary>
    /// Moves the astronaut from the cargo doors to the start position in an arc, so that neither the figure nor its tether hides the pilot.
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

    /// <summary>Pulls the surprised astronaut back to the front of the cargo doors.</summary>
    public Wait ReturnToDoor()
    {
        Sound.RaiseEvent("Shuttle_Crew_Shocked", game.shuttle.Transform);
        astronaut.StopFloating();
        astronaut.SetExpression(HumanExpression.Surprised, seconds: .75f);
        return Wait.For(astronaut.Transform.MoveTo(DoorPosition, seconds: .5f).WithEase(Ease.InQuad));
    }

    /// <summary>Moves the astronaut from the front of the cargo doors to the seat.</summary>
    public Wait EnterShuttle() => Wait.For(astronaut.Transform.MoveTo(SeatPosition, seconds: .25f));
}
