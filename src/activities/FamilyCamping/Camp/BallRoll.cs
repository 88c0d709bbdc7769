namespace Mobbi.FamilyCamping;

/// <summary>Tracks whether the rolling beach ball is at rest or has left the view, and keeps it on the pitch.</summary>
sealed class BallRoll(CampingFunBall ball)
{
    /// <summary>Speed below which the beach ball is at rest, in units per second.</summary>
    const float RestSpeed = .1f;

    /// <summary>Time that a thrown ball has to lie still before it is back in play, in seconds.</summary>
    const float RestDelay = .3f;

    float secondsAtRest;
    bool wasInView = true;

    /// <summary>Whether the ball is between the left and right edges of the view, and has not fallen through the ground.</summary>
    public bool IsInView { get; set; } = true;

    /// <summary>Whether the ball has come into view in this frame.</summary>
    public bool HasComeIntoView => IsInView && !wasInView;

    Vector3 Velocity => ball.physBody.Velocity;

    bool IsStill => Velocity.Length() < RestSpeed;

    /// <summary>Updates whether the ball is in view. Call this once per frame.</summary>
    public void UpdateView(Vector3 position, float leftEdge, float rightEdge)
    {
        wasInView = IsInView;
        // A ball above the top edge still counts as in view, because it falls down again.
        IsInView = position.X > leftEdge && position.X < rightEdge && position.Y > -1;
    }

    /// <summary>Updates how long the ball has been at rest. Call this once per frame.</summary>
    public void UpdateRestTime() => secondsAtRest = IsStill ? secondsAtRest + Time.Delta : 0;

    /// <summary>
    /// Returns whether a thrown ball has come to rest. Also detects throws that do not end with an impact on the ground, because they were
    /// too weak to lift the ball, or because it is stuck between two kids.
    /// </summary>
    public bool IsAtRest(Vector3 position)
    {
        bool liesOnGround = position.Y < ball.floorLevel + .02f && MathF.Abs(Velocity.Y) < RestSpeed;
        return secondsAtRest > RestDelay || liesOnGround;
    }

    /// <summary>Makes the ball bounce back if it has rolled past the front or back edge of the pitch.</summary>
    public void BounceOffPitchLimit(Vector3 position)
    {
        float lineZ = CampingFunController.Instance.ballGameDepth;
        float offset = position.Z - lineZ;
        if (MathF.Abs(offset) <= ball.rollingDepth) return;
        ball.Transform.Position = position with { Z = lineZ + MathF.CopySign(ball.rollingDepth, offset) };
        bool isMovingAway = offset * Velocity.Z > 0;
        if (isMovingAway) ball.physBody.Velocity *= new Vector3(1, 1, -.5f);
    }

    /// <summary>Returns whether the ball has left the view, because it is completely off-screen or has stopped partly outside.</summary>
    public bool HasLeftView(float x, float leftEdge, float rightEdge)
    {
        bool isRollingIn = !wasInView && x <= leftEdge && Velocity.X > RestSpeed;
        if (IsInView || isRollingIn) return false;
        bool isBeyondEdge = x < leftEdge - ball.floorLevel || x > rightEdge + ball.floorLevel;
        return isBeyondEdge || IsStill;
    }
}
