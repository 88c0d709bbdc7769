namespace Mobbi.UnderTheSea;

/// <summary>Movements of a flower through the water. A new movement ends the previous one.</summary>
sealed class FlowerMovements(Flower flower)
{
    /// <summary>Height of the pivot around which the flower tumbles, above its base, in units.</summary>
    const float TumblePivotHeight = .25f;

    const float BubbleRate = 9;
    const float WiggleDegrees = 20;
    const float KnockBackSpeed = 10;

    /// <summary>Initial speed at which the flower tumbles when the fish knocks it out of a slot, in degrees per second.</summary>
    const float KnockBackTumbleSpeed = 1000;

    Coroutine? movement;

    Transform Transform => flower.Transform;

    public void Cancel() => movement?.Stop();

    /// <summary>Spins the flower with a trail of bubbles for the given time. Ends early if the flower is moved in another way.</summary>
    /// <param name="getTurnsPerSecond">Returns the speed in turns per second for the time since the start, in seconds.</param>
    public void Spin(float seconds, Func<float, float> getTurnsPerSecond) => Start(SpinCoroutine(seconds, getTurnsPerSecond));

    /// <summary>Spins the flower by about one turn, with decreasing speed, until it faces the player again.</summary>
    public void SpinOnce()
    {
        float currentTurn = (Transform.EulerAngles.Y / 360 + .5f).Wrapped(1);
        float turnsUntilFacingPlayer = 1.5f - currentTurn;
        Spin(seconds: 1, GetSlowingSpeed);

        // The speed decreases steadily to 0 within a second. The initial speed is therefore twice the average speed.
        float GetSlowingSpeed(float time) => 2 * turnsUntilFacingPlayer * (1 - time);
    }

    /// <summary>Makes the flower tumble back to the position where the fish dropped it.</summary>
    public void KnockBack() => Start(KnockBackCoroutine());

    /// <summary>Makes the flower sink to the position where the fish dropped it.</summary>
    public void SinkToDropPosition() => Start(Settle());

    /// <summary>Makes the flower float away in a spiral, and destroys it when it is off the screen.</summary>
    public void FloatAway() => flower.RunCoroutine(ClearCoroutine());

    /// <summary>Makes the flower jump in an arc to a slot. Does not cancel the current movement.</summary>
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

    /// <summary>Rocks the flower's mesh around an axis. Does not cancel the current movement.</summary>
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

    /// <summary>Rotates the flower around its middle for one frame.</summary>
    void RotateAroundCentre(Vector3 axis, float degreesPerSecond)
    {
        var rotation = Angle.Euler(axis * (degreesPerSecond * Time.Delta));
        var pivotOffset = Transform.Up * TumblePivotHeight;
        var position = Transform.Position + pivotOffset - Vector3.Transform(pivotOffset, rotation);
        Transform.SetPose(position, rotation * Transform.Rotation);
    }
}
