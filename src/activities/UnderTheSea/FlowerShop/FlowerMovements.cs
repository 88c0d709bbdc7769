namespace Mobbi.UnderTheSea;

/// <summary>Animated movements of a flower through the water. Starting one cancels the previous one.</summary>
sealed class FlowerMovements(Flower flower)
{
    /// <summary>Height of the flower's tumbling pivot above its base, in units.</summary>
    const float TumblePivotHeight = .25f;

    const float BubbleRate = 9;
    const float WiggleDegrees = 20;
    const float KnockBackSpeed = 10;

    /// <summary>Initial tumbling speed of a flower that the fish has knocked out of its slot, in degrees per second.</summary>
    const float KnockBackTumbleSpeed = 1000;

    Coroutine? movement;

    Transform Transform => flower.Transform;

    public void Cancel() => movement?.Stop();

    /// <summary>Spins the flower for a while, trailing bubbles. Another movement ends the spin early.</summary>
    /// <param name="getTurnsPerSecond">Returns the speed in turns per second, given the time since the start in seconds.</param>
    public void Spin(float seconds, Func<float, float> getTurnsPerSecond) => Start(SpinCoroutine(seconds, getTurnsPerSecond));

    /// <summary>Spins the flower about once, slowing down until it faces the player again.</summary>
    public void SpinOnce()
    {
        float currentTurn = (Transform.EulerAngles.Y / 360 + .5f).Wrapped(1);
        float turnsUntilFacingPlayer = 1.5f - currentTurn;
        Spin(seconds: 1, GetSlowingSpeed);

        // The speed decreases steadily to 0 within a second. The initial speed is therefore twice the average speed.
        float GetSlowingSpeed(float time) => 2 * turnsUntilFacingPlayer * (1 - time);
    }

    /// <summary>Makes the flower tumble back to where the fish dropped it.</summary>
    public void KnockBack() => Start(KnockBackCoroutine());

    /// <summary>Makes the flower sink back to where the fish dropped it.</summary>
    public void SinkToDropPosition() => Start(Settle());

    /// <summary>Makes the flower spiral away, and destroys it once it is off-screen.</summary>
    public void FloatAway() => flower.RunCoroutine(ClearCoroutine());

    /// <summary>Makes the flower jump to a slot in an arc. Does not cancel the current movement.</summary>
    public Wait JumpTo(Transform slot)
    {
        const float JumpSeconds = .5f;
        const float JumpHeight = 1.5f;
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        return flower.Over(JumpSeconds, progress =>
        {
            float height = JumpHeight * Easing.Quadratic.Out(1 - MathF.Abs(2 * progress - 1));
            var position = Vector3.Lerp(startPosition, slot.Position, progress).Add(y: height);
            Transform.SetPose(position, Blend.Lerp(startRotation, slot.Rotation, progress));
        });
    }

    /// <summary>Wiggles the flower's mesh about an axis. Does not cancel the current movement.</summary>
    public void Wiggle(Vector3 axis) => flower.Over(1, progress =>
    {
        float angle = WiggleDegrees * flower.wrongTapCurve.Evaluate(progress);
        flower.meshTransform.LocalEulerAngles = axis * angle;
    });

    void Start(IEnumerator<Wait> steps) => flower.Restart(ref movement, steps);

    IEnumerator<Wait> SpinCoroutine(float seconds, Func<float, float> getTurnsPerSecond)
    {
        // The duration can be infinite, so the progress does not tell the time.
        float elapsedSeconds = 0;
        try
        {
            yield return flower.Over(seconds, _ =>
            {
                flower.bubbleParticles.Rate = BubbleRate;
                Transform.Rotate(y: 360 * getTurnsPerSecond(elapsedSeconds) * Time.Delta);
                elapsedSeconds += Time.Delta;
            });
        }
        finally { flower.bubbleParticles.Rate = 0; }
    }

    IEnumerator<Wait> KnockBackCoroutine()
    {
        var start = Transform.Position.Add(y: .5f);
        float duration = Vector3.Distance(start, flower.dropPos) / KnockBackSpeed;
        flower.PlaySnapSxf();
        yield return flower.Over(duration, progress =>
        {
            float easedProgress = Easing.Quadratic.Out(progress);
            Transform.Position = Blend.Lerp(start, flower.dropPos, easedProgress).Add(y: Easing.Cubic.Out(progress));
            RotateAroundCentre(Vector3.UnitX, KnockBackTumbleSpeed * (1 - easedProgress));
        });
        yield return Wait.For(Settle());
    }

    IEnumerator<Wait> Settle()
    {
        const float SettleSeconds = 2;
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        yield return flower.Over(SettleSeconds, progress =>
        {
            float easedProgress = Easing.Quadratic.In(progress);
            var position = Blend.Lerp(startPosition, flower.dropPos, easedProgress);
            Transform.SetPose(position, Blend.Lerp(startRotation, flower.dropRotation, easedProgress));
        });
        flower.DropBack();
    }

    IEnumerator<Wait> ClearCoroutine()
    {
        const float MaxHeight = -1;
        const float SpiralGrowth = .5f;
        Vector3 spiralCentre = Transform.Position;
        Vector3 velocity = default;
        Vector3 acceleration = new(5, 3, 0);
        float spiralDegreesPerSecond = GameRandom.Range(270, 540f);
        // Otherwise, a flower that is still sinking back would be moved by two coroutines.
        if (flower.Slot is null) Cancel();
        flower.PlaySnapSxf();
        for (float time = 0; flower.rnderer.IsVisible; time += Time.Delta)
        {
            float spiralRadius = SpiralGrowth * time;
            velocity += acceleration * Time.Delta;
            spiralCentre += velocity * Time.Delta;
            Transform.Position = spiralCentre + new Vector3(Angle.Direction(spiralDegreesPerSecond * time) * spiralRadius, 0);
            RotateAroundCentre(-Vector3.UnitZ, 360 * MathF.Min(spiralRadius, 1));
            if (Transform.Position.Y > MaxHeight) Transform.Position = Transform.Position with { Y = MaxHeight };
            yield return Wait.NextFrame;
        }
        flower.Object.Destroy();
    }

    /// <summary>Rotates the flower about its centre for one frame.</summary>
    void RotateAroundCentre(Vector3 axis, float degreesPerSecond)
    {
        var rotation = Angle.Euler(axis * (degreesPerSecond * Time.Delta));
        var pivotOffset = Transform.Up * TumblePivotHeight;
        var position = Transform.Position + pivotOffset - Vector3.Transform(pivotOffset, rotation);
        Transform.SetPose(position, rotation * Transform.Rotation);
    }
}
