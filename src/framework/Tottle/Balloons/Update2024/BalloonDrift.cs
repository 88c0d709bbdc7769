using Mobbi.Tottle.Update2024;

namespace Mobbi.Tottle.States.Update2024;

/// <summary>Movement of a figure floating with balloons: it bobs up and down, and drifts away after collisions.</summary>
sealed class BalloonDrift
{
    const float smoothTime = .8f;

    // Damping of the floating figure's velocity. In each frame, the figure loses a fraction of its velocity that increases by this value
    // per second.
    const float Damping = .15f;

    // Speed below which the floating figure bobs up and down, in units per second.
    const float RestSpeed = .05f;

    // Amplitude with which the floating figure bobs up and down, in units.
    const float HoverAmplitude = .26f;

    // Half-waves per second with which the floating figure bobs up and down.
    const float HoverFrequency = 2;

    readonly MobbiTottle tottle;
    readonly BalloonHoldingBehaviorUpdate2024 balloonHolder;
    readonly float depth;
    readonly float minFloatHeight;
    readonly float maxFloatHeight;
    Vector3 positionVelocity;

    BalloonDrift(MobbiTottle tottle, BalloonHoldingBehaviorUpdate2024 balloonHolder)
    {
        this.tottle = tottle;
        this.balloonHolder = balloonHolder;
        var heights = balloonHolder.FloatHeightMinMax;
        minFloatHeight = tottle.groundLevel + GameRandom.Range(heights.X, heights.Y);
        maxFloatHeight = MathF.Max(tottle.groundLevel + heights.Y, minFloatHeight);
        depth = tottle.DraggingPlane.GetDepth();
    }

    /// <summary>Starts the floating movement of a figure. Logs an error and returns null if nothing tracks the figure's balloons.</summary>
    public static BalloonDrift? TryBegin(MobbiTottle tottle)
    {
        var balloonHolder = Balloons.RequireBalloonHolder<BalloonHoldingBehaviorUpdate2024>(tottle);
        return balloonHolder is null ? null : new(tottle, balloonHolder);
    }

    /// <summary>Updates the position and rotation of the floating figure. Called once per frame.</summary>
    /// <param name="elapsedSeconds">Time since the figure began to float, in seconds.</param>
    public void Move(Quaternion targetRotation, float elapsedSeconds)
    {
        var start = tottle.Transform.Position;
        var target = LimitToFloatHeight(start + balloonHolder.Velocity);
        SlowDown(elapsedSeconds);
        bool isResting = balloonHolder.Velocity.Length() <= RestSpeed;
        if (isResting) target.Y += Utils.Sine(elapsedSeconds, HoverFrequency, HoverAmplitude);
        var smoothedPosition = Smooth.Damp(start, target, ref positionVelocity, smoothTime);
        var (position, rotation) = tottle.ModifyDragPositionAndRotation(smoothedPosition, targetRotation);
        tottle.Transform.SetPose(position, rotation);
    }

    Vector3 LimitToFloatHeight(Vector3 position) =>
        position with { Y = Math.Clamp(position.Y, minFloatHeight, maxFloatHeight), Z = depth };

    void SlowDown(float elapsedSeconds)
    {
        float lostFraction = elapsedSeconds * Damping;
        balloonHolder.Velocity = Blend.Lerp(balloonHolder.Velocity, Vector3.Zero, lostFraction);
    }

    /// <summary>Moves the figure back to its drag plane. Called when it stops floating.</summary>
    public void RestoreDepth() => tottle.Transform.Position = tottle.Transform.Position with { Z = depth };
}
