namespace Mobbi.WinterHoliday;

/// <summary>Movement of a skater across the ice, with leg strokes and body lean.</summary>
sealed class SkatingMotion(Skater skater)
{
    /// <summary>Value of the animator's "lean" parameter for an upright skater.</summary>
    const float Upright = .5f;

    /// <summary>Maximum deviation of the "lean" parameter from <see cref="Upright"/>.</summary>
    const float MaxLean = .45f;

    const float LeanPerTurnRate = .18f;

    const string StrokeTrigger = "SkateStroke";

    static readonly int leanHash = Animator.Hash("lean");

    Vector3 acceleration;
    float lean = Upright;
    bool isRightStroke;

    // Time from which the pause before the next push is measured. In the future while the skater glides at maximum speed.
    double strokePauseStart;

    public Vector3 Velocity { get; set; }

    /// <summary>Target speed of the skater, in units per second. The velocity approaches it smoothly.</summary>
    public float Speed { get; set; }

    /// <summary>
    /// Lets the skater push off immediately, without a pause after the previous stroke. Called when the skater starts skating.
    /// </summary>
    public void ResetStrokes() => strokePauseStart = double.NegativeInfinity;

    /// <summary>Cancels a stroke that is about to start, and delays the next one, so that a trick can start instead.</summary>
    public void CancelStroke()
    {
        skater.animator.ResetTrigger(StrokeTrigger);
        strokePauseStart = Math.Max(strokePauseStart, Time.Now);
    }

    /// <summary>Makes the skater push off when below maximum speed. After reaching it, the skater glides for a while.</summary>
    public void PushOff()
    {
        bool isReady = Time.Now - strokePauseStart > 1 / skater.maxSkateStrokesPerSecond;
        if (Speed >= skater.maxSkateSpeed || !isReady) return;
        StartStroke();
        strokePauseStart = Time.Now;
        if (Speed > skater.maxSkateSpeed) strokePauseStart += GameRandom.Range(skater.breatherTimeMin, skater.breatherTimeMax);
    }

    /// <summary>Starts a stroke, alternating between the left and the right leg.</summary>
    void StartStroke()
    {
        isRightStroke = !isRightStroke;
        skater.animator.SetBool("isRightStroke", isRightStroke);
        skater.animator.SetTrigger(StrokeTrigger);
        Speed = (Speed + skater.baseSkateStrokeSpeedIncrement) * skater.skateStrokeSpeedMultiplier;
        Velocity = Velocity.Normalized() * Speed;
    }

    /// <summary>Applies ice friction to the skater's speed for one frame.</summary>
    public void SlowDown(float frictionFactor) => Speed = MathF.Max(Speed - frictionFactor * skater.iceFriction * Time.Delta, 0);

    /// <summary>Moves the skater along a circle for one frame. A skater outside the circle returns to it.</summary>
    /// <param name="direction">Direction along the circle, seen from above: 1 for clockwise, -1 for anticlockwise.</param>
    /// <param name="smoothTime">Smoothing time of the velocity, in seconds.</param>
    public void SteerAround(Vector3 centre, float radius, float direction, float smoothTime)
    {
        var previousVelocity = Velocity;
        Velocity = Smooth.Damp(Velocity, GetTargetVelocity(centre, radius, direction), ref acceleration, smoothTime).With(y: 0);
        skater.MoveOnIce(Velocity);
        if (Velocity.LengthSquared() > 1e-4f) skater.Transform.Rotation = Angle.LookRotation(Velocity);
        LeanIntoBend(previousVelocity);
    }

    Vector3 GetTargetVelocity(Vector3 centre, float radius, float direction)
    {
        var offset = (skater.Transform.Position - centre).With(y: 0);
        var tangential = new Vector3(direction * offset.Z, 0, -direction * offset.X).Normalized() * Speed;
        if (offset.Length() <= radius) return tangential;
        var pointOnCircle = (offset + tangential).With(y: 0).Normalized() * radius;
        return (pointOnCircle - offset).Normalized() * Speed;
    }

    void LeanIntoBend(Vector3 previousVelocity)
    {
        // Lower limits for the speed and the frame time, to avoid a division by almost zero.
        const float MinSpeed = .5f;
        const float MinDelta = .001f;
        // Rate at which the body leans into the bend, as a fraction of the remaining lean per second.
        const float LeanRate = 6;
        float turn = previousVelocity.X * Velocity.Z - previousVelocity.Z * Velocity.X;
        float turnRate = -turn / MathF.Max(Speed, MinSpeed) / MathF.Max(Time.Delta, MinDelta);
        float bend = Math.Clamp(turnRate * LeanPerTurnRate, -MaxLean, MaxLean);
        lean += (Upright + bend - lean) * MathF.Min(LeanRate * Time.Delta, 1);
        skater.animator.SetFloat(leanHash, lean);
    }

    public void ResetLean()
    {
        lean = Upright;
        skater.animator.SetFloat(leanHash, lean);
    }
}
