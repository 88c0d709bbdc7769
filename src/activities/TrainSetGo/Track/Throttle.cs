namespace Mobbi.TrainSetGo;

/// <summary>Changes the speed of the train when the player accelerates or brakes, and slows it down by friction.</summary>
sealed class Throttle(TrainController_TSG train)
{
    // Tween of the train's speed, or null.
    Tweener? speedTween;

    /// <summary>Changes the speed of the train smoothly by the given amount, up to the top speed.</summary>
    public void Accelerate(float amount) => ChangeSpeed(ClampSpeed(train.sSpeed + amount), train.accelerationDurationInSeconds);

    public void Brake() => ChangeSpeed(0, train.brakingDurationInSeconds);

    /// <summary>Accelerates the train while the Go button is held. Called in each frame.</summary>
    public void AccelerateContinuously()
    {
        const float TenthsPerSecond = 10;
        if (speedTween is { IsAlive: true }) return;
        train.sSpeed = ClampSpeed(train.sSpeed + train.sContinuousAcceleration * TenthsPerSecond * Time.Delta);
    }

    /// <summary>Applies one frame of friction to the rolling train.</summary>
    public void ApplyFriction()
    {
        float speed = train.sSpeed;
        float friction = train.sFriction * Time.Delta;
        bool isStopping = MathF.Abs(speed) <= friction + train.sMinSpeed;
        train.sSpeed = isStopping ? 0 : ClampSpeed(speed - MathF.Sign(speed) * friction);
    }

    public void StopSpeedChange() => speedTween?.Kill();

    /// <summary>Clamps a speed to the top speed in either direction.</summary>
    public float ClampSpeed(float speed) => Math.Clamp(speed, -train.sMaxSpeed, train.sMaxSpeed);

    void ChangeSpeed(float to, float seconds)
    {
        // A parking train stops anyway, and must not start rolling again afterwards.
        if (train.IsParking) return;
        speedTween?.Kill();
        speedTween = Tweening.FromTo(train, train.sSpeed, to, seconds, speed => train.sSpeed = speed).WithEase(Ease.OutQuad);
    }
}
