namespace Mobbi.SummerAdventure;

/// <summary>
/// Dance of a single dancer along the conga line. Each step is a hop to the next position and two wiggles, with alternating feet.
/// </summary>
sealed class CongaDance(CongaAnimal dancer, PointReservations reservations)
{
    /// <summary>Duration of a hop, as a fraction of the interval between two hops.</summary>
    const float HopFraction = .45f;

    const float HopHeight = .3f;

    bool isAlternating;

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    static CongaLine Line => Game.congaLine;

    /// <summary>Resets the footwork, so that the next dance begins with a step to the left.</summary>
    public void Reset() => isAlternating = false;

    /// <summary>Dances from the given position to the end of the conga line. The dancer then waits for its next turn.</summary>
    public IEnumerator<Wait> DanceFrom(CongaLinePosition position)
    {
        reservations.Add(position);
        while (position.next is { } next)
        {
            while (!CanHopTo(next))
            {
                // A dancer who waits for the next place can be touched, but not during a celebration.
                if (!Game.IsCelebrating) dancer.IsTouchable = true;
                yield return Wait.NextFrame;
            }
            StartStep(position, next);
            yield return HopTo(next);
            dancer.previousTouchArea.IsActive = false;
            yield return Wait.Seconds((1 - HopFraction) * Line.baseNextPositionDuration);
            position = next;
        }
        yield return Wait.For(dancer.Enter(new IdleState()));
        Line.AddAnimalToWaitQueue(dancer);
    }

    // Reserves the next position in the conga line, frees the current one, and starts a step with the other foot.
    void StartStep(CongaLinePosition position, CongaLinePosition next)
    {
        dancer.IsTouchable = true;
        reservations.Add(next);
        dancer.Detach();
        reservations.Cancel(position);
        dancer.TrySetState(isAlternating ? new CongaRightState() : new CongaLeftState());
        isAlternating = !isAlternating;
        dancer.previousTouchArea.IsActive = true;
    }

    bool CanHopTo(CongaLinePosition next) => !Game.IsCelebrating && next.IsAvailable && dancer.CurrentState is not FreakingState;

    Coroutine HopTo(CongaLinePosition next)
    {
        var startPosition = dancer.Transform.Position;
        var startRotation = dancer.Transform.Rotation;
        var target = next.Transform;
        return dancer.Over(HopFraction * Line.baseNextPositionDuration, progress =>
        {
            float height = HopHeight * next.jumpCurve.Evaluate(progress);
            var position = Vector3.Lerp(startPosition, target.Position, progress).Add(y: height);
            dancer.Transform.SetPose(position, Quaternion.Slerp(startRotation, target.Rotation, progress));
            dancer.previousTouchArea.Transform.Position = startPosition;
        });
    }
}
