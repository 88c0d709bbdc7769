namespace Mobbi.TrainSetGo;

/// <summary>Acceleration, braking and friction of the train.</summary>
sealed class Throttle(TrainController_TSG train)
{
    // Tween of the train's speed, or null.
    Tweener? speedTween;

    bool isBraking;

    /// <summary>
    /// Smoothly changes the train's speed by the given amount, up to the top speed. Negative values accelerate it backwards.
    /// </summary>
    /// <param name="amount">Change of speed, as a fraction of the line's length per second.</param>
    public void Accelerate(float amount)
    {
        isBraking = false;
        ChangeSpeed(ClampSpeed(train.sSpeed + amount), train.accelerationDurationInSeconds);
    }

    /// <summary>Smoothly stops the train. Has no effect while it is already braking.</summary>
    public void Brake()
    {
        if (isBraking && speedTween is { IsAlive: true }) return;
        isBraking = true;
        ChangeSpeed(0, train.brakingDurationInSeconds);
    }

    /// <summary>Accelerates the train continuously. Call this every frame while the Go button is held down.</summary>
    public void AccelerateContinuously()
    {
        const float TenthsPerSecond = 10;
        if (speedTween is { IsAlive: true }) return;
        train.sSpeed = ClampSpeed(train.sSpeed + train.sContinuousAcceleration * TenthsPerSecond * Time.Delta);
    }

    /// <summary>Slows the rolling train down by one frame of friction.</summary>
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
