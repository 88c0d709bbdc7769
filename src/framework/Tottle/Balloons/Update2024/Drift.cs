using Mobbi.Tottle.Update2024;

namespace Mobbi.Tottle.States.Update2024;

/// <summary>The way of a figure that floats: it bobs, and drifts away from whoever bumps into it.</summary>
sealed class Drift
{
    const float smoothTime = .8f;

    // The share of its drift that it loses in a frame grows by this in a second.
    const float Damping = .15f;

    // Units a second up to which it counts as still, and how far it bobs then.
    const float RestSpeed = .05f;
    const float Bob = .26f;

    readonly MobbiTottle tottle;
    readonly BalloonHoldingBehaviorUpdate2024 balloonHolder;
    readonly float depth;
    readonly float minFloatHeight;
    readonly float maxFloatHeight;
    Vector3 positionVelocity;

    public Drift(MobbiTottle tottle, BalloonHoldingBehaviorUpdate2024 balloonHolder)
    {
        this.tottle = tottle;
        this.balloonHolder = balloonHolder;
        var heights = balloonHolder.FloatHeightMinMax;
        minFloatHeight = tottle.groundLevel + Chance.Range(heights.X, heights.Y);
        maxFloatHeight = MathF.Max(tottle.groundLevel + heights.Y, minFloatHeight);
        depth = tottle.DraggingPlane.Depth();
    }

    /// <summary>Brings it to where it is in the next frame.</summary>
    /// <param name="time">Since it began to float.</param>
    public void Move(Quaternion turned, float time)
    {
        var (position, rotation) = tottle.ModifyDragPositionAndRotation(Next(tottle.Transform.Position, time), turned);
        tottle.Transform.SetPose(position, rotation);
    }

    public void End() => tottle.Transform.Position = tottle.Transform.Position with { Z = depth };

    Vector3 Next(Vector3 position, float time)
    {
        var target = position + balloonHolder.Velocity;
        balloonHolder.Velocity = Blend.Lerp(balloonHolder.Velocity, Vector3.Zero, time * Damping);
        target = target with { Y = Math.Clamp(target.Y, minFloatHeight, maxFloatHeight), Z = depth };
        if (balloonHolder.Velocity.Length() <= RestSpeed) target.Y += Utils.Sine(time, 2, Bob);
        return Smooth.Damp(position, target, ref positionVelocity, smoothTime);
    }
}
