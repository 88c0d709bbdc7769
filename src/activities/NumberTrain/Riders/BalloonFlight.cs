namespace Mobbi.NumberTrain;

/// <summary>Flight of a rider with balloons at the party. Two balloons carry the rider, and one slows the fall.</summary>
sealed class BalloonFlight(TrainKid kid, BalloonHand leftHand, BalloonHand rightHand)
{
    /// <summary>Height that two balloons lift a rider to, in units.</summary>
    const float FloatHeight = 2.5f;

    /// <summary>Amplitude of a floating rider's bobbing motion, in units.</summary>
    const float BobHeight = .2f;

    /// <summary>Maximum horizontal distance of a floating rider from the station, as a fraction of the screen width.</summary>
    const float FloatRangeFraction = .25f;

    /// <summary>Angular frequency of a floating rider's bobbing motion, in radians per second.</summary>
    const float BobFrequency = 1.3f;

    /// <summary>Smoothing time of a floating rider's motion, in seconds.</summary>
    const float balloonFloatSmoothTime = 1;

    const string HangingParameter = "isHangingOnBalloons";

    /// <summary>Whether the rider is holding a balloon in each hand.</summary>
    public bool HasTwoBalloons => rightHand.Balloon.IsAlive() && leftHand.Balloon.IsAlive();

    /// <summary>Coroutine that makes the rider float on two balloons, until one of them is gone.</summary>
    public IEnumerator<Wait> FloatOnBalloons()
    {
        var velocity = kid.RiderVelocity with { Z = 0 };
        float angularVelocity = 0;
        kid.MarvelAt(rightHand.Balloon!.Transform);
        kid.animator.SetBool(HangingParameter, true);
        try
        {
            for (float time = 0; HasTwoBalloons; time += Time.Delta)
            {
                kid.IsInAir = true;
                FloatToward(GetFloatTarget(time), ref velocity, ref angularVelocity);
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            kid.animator.SetBool(HangingParameter, false);
            kid.IsInAir = false;
        }
    }

    /// <summary>Coroutine that makes the rider sink slowly to the ground with one balloon.</summary>
    public IEnumerator<Wait> Sink()
    {
        var start = kid.Transform.Position;
        Vector3 end = new(start.X, kid.floorLevel, kid.zPos);
        kid.IsInAir = true;
        try
        {
            yield return kid.Over(Vector3.Distance(start, end), progress => kid.Transform.Position = Vector3.Lerp(start, end, progress));
        }
        finally
        {
            kid.IsInAir = false;
        }
    }

    // Moves the rider a little towards a point, half turned to the camera.
    void FloatToward(Vector3 target, ref Vector3 velocity, ref float angularVelocity)
    {
        var position = Smooth.Damp(kid.Transform.Position, target, ref velocity, balloonFloatSmoothTime);
        var targetRotation = TurnStyle.GetThreeQuarterRotation(position, Camera.GetCameraOf(kid).Transform.Position);
        var rotation = GeometryClasses.SmoothDampRotation(
            kid.Transform.Rotation, targetRotation, ref angularVelocity, balloonFloatSmoothTime);
        kid.Transform.SetPose(position with { Y = MathF.Max(position.Y, kid.floorLevel) }, rotation);
    }

    /// <summary>
    /// Returns the position that a floating rider drifts towards. It stays near the station, even if the train leaves and comes back.
    /// </summary>
    /// <param name="time">Time since take-off, in seconds.</param>
    Vector3 GetFloatTarget(float time)
    {
        var camera = Camera.GetCameraOf(kid);
        var position = kid.Transform.Position;
        float stationX = CelebrationStation.Instance.Transform.Position.X;
        float maxDistance = FloatRangeFraction * (camera.GetRightEdge(position).X - camera.GetLeftEdge(position).X);
        float x = Math.Clamp(position.X, stationX - maxDistance, stationX + maxDistance);
        float y = FloatHeight + BobHeight * MathF.Sin(BobFrequency * time);
        return new(x, y, kid.zPos);
    }
}
