namespace Mobbi.FamilyCamping;

/// <summary>Watches whether the rolling beach ball is at rest or has left the view, and keeps it on the pitch.</summary>
sealed class BallRoll(CampingFunBall ball)
{
    /// <summary>Speed below which the beach ball counts as being at rest, in units per second.</summary>
    const float RestSpeed = .1f;

    /// <summary>Delay before a thrown ball that lies still is in play again, in seconds.</summary>
    const float RestDelay = .3f;

    float secondsAtRest;

    /// <summary>Whether the ball is between the left and right edges of the view, and has not fallen through the ground.</summary>
    public bool IsInView { get; set; } = true;

    Vector3 Velocity => ball.physBody.Velocity;

    /// <summary>
    /// Returns whether the thrown ball is at rest. A throw usually ends when the ball hits the ground. This check is for a throw that was
    /// too weak to lift the ball, or a ball that is stuck between two children.
    /// </summary>
    public bool IsAtRest(Vector3 position)
    {
        secondsAtRest = Velocity.Length() < RestSpeed ? secondsAtRest + Time.Delta : 0;
        bool liesOnGround = position.Y < ball.floorLevel + .02f && MathF.Abs(Velocity.Y) < RestSpeed;
        return secondsAtRest > RestDelay || liesOnGround;
    }

    /// <summary>Makes the ball bounce back if it has rolled past the front or back limit of the pitch.</summary>
    public void BounceOffPitchLimit(Vector3 position)
    {
        float lineZ = CampingFunController.Instance.ballGameDepth;
        float offset = position.Z - lineZ;
        if (MathF.Abs(offset) <= ball.rollingDepth) return;
        ball.Transform.Position = position with { Z = lineZ + MathF.CopySign(ball.rollingDepth, offset) };
        bool isMovingAway = offset * Velocity.Z > 0;
        if (isMovingAway) ball.physBody.Velocity *= new Vector3(1, 1, -.5f);
    }

    /// <summary>Returns whether the ball has left the view: it is completely beyond the edge, or has stopped partly outside.</summary>
    /// <param name="wasInView">Whether the ball was in view in the last frame.</param>
    public bool HasLeftView(float x, float leftEdge, float rightEdge, bool wasInView)
    {
        bool isRollingIn = !wasInView && x <= leftEdge && Velocity.X > RestSpeed;
        if (IsInView || isRollingIn) return false;
        bool isBeyondEdge = x < leftEdge - ball.floorLevel || x > rightEdge + ball.floorLevel;
        return isBeyondEdge || Velocity.Length() < RestSpeed;
    }
}
