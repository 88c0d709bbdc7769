namespace Mobbi.NumberTrain;

/// <summary>Erratic flight of a deflating balloon, with a trail of bubbles.</summary>
sealed class DeflatingFlight(BigBalloon balloon)
{
    // Speed of the balloon, in units per second.
    float speed = 5;

    // Direction in which the balloon flies, in degrees from the vertical.
    float angle;

    // Kept between frames for smooth damping.
    float angularVelocity;

    float timeSinceBubble;

    /// <summary>Moves the balloon in a curve around a point for one frame, accelerating up to its top speed.</summary>
    public void CircleAround(Vector3 point)
    {
        speed = MathF.Min(speed + balloon.acceleration * Time.Delta, balloon.topSpeed);
        TurnTowards(point);
        MoveForward();
        EmitDueBubbles();
    }

    /// <summary>Moves the balloon for one frame, and steers it upwards.</summary>
    public void Rise()
    {
        angle = Smooth.DampAngle(angle, 0, ref angularVelocity, smoothTime: .2f);
        MoveForward();
        EmitBubble();
    }

    // The closer the point is, the slower the balloon turns.
    void TurnTowards(Vector3 point)
    {
        var offset = point - balloon.Transform.Position;
        float targetAngle = float.RadiansToDegrees(MathF.Atan2(offset.X, offset.Y));
        float smoothTime = 1 / MathF.Max(offset.Length() * balloon.magnetForceMultiplier, .1f);
        angle = Smooth.DampAngle(angle, targetAngle, ref angularVelocity, smoothTime);
    }

    void MoveForward()
    {
        var movement = balloon.Transform.Up * (speed * Time.Delta);
        balloon.Transform.SetPose(balloon.Transform.Position + movement, Angle.Euler(0, 180, angle));
    }

    void EmitDueBubbles()
    {
        float interval = 1 / balloon.bubbleEmitRate;
        timeSinceBubble += Time.Delta;
        while (timeSinceBubble > interval)
        {
            EmitBubble();
            timeSinceBubble -= interval;
        }
    }

    void EmitBubble()
    {
        var body = balloon.Transform;
        balloon.bubbles.EmitBubble(body.Up * -balloon.bubbleBlowVelocity, body.Position);
    }
}
