namespace Mobbi.NumberTrain;

/// <summary>Hop animations of a brick: back to its row, or on the spot to prompt the player. Each hop cancels the previous one.</summary>
sealed class BrickHops(RowBrick brick)
{
    /// <summary>Duration of a hop per unit of distance, in seconds.</summary>
    const float SecondsPerUnit = .1f;

    /// <summary>Duration of a hop on the spot, in seconds.</summary>
    const float HopOnSpotSeconds = 1;

    /// <summary>Height of the bounce after a landing, as a fraction of the hop's height.</summary>
    const float BounceFraction = .25f;

    /// <summary>Coroutine of the latest hop.</summary>
    Coroutine? hop;

    /// <summary>Coroutine of the latest hop back to the row.</summary>
    Coroutine? returnHop;

    /// <summary>Whether the brick is hopping back to its row.</summary>
    public bool IsReturning => returnHop is { IsRunning: true };

    /// <summary>Starts a coroutine that moves the brick, in place of the current hop.</summary>
    public void Start(IEnumerator<Wait> steps) => brick.Restart(ref hop, steps);

    public void Stop() => hop?.Stop();

    public void ReturnToRow() => returnHop = brick.Restart(ref hop, HopToRow());

    public void HopOnSpot()
    {
        var transform = brick.Transform;
        var ground = transform.LocalPosition with { Y = 0 };
        if (transform.Parent is null) ground.Y = brick.InitPos.Y;
        brick.Over(ref hop, HopOnSpotSeconds, progress =>
        {
            transform.LocalPosition = ground.Add(y: brick.skipHeight * brick.skipCurve.Evaluate(progress));
            brick.station.RestartPromptDelay();
        });
    }

    // Coroutine in which the brick hops back to its row, with one bounce. The arc is high if the brick starts near the ground, and flat if
    // it starts high up.
    IEnumerator<Wait> HopToRow()
    {
        var start = brick.Transform.Position;
        var rotation = brick.Transform.Rotation;
        float distance = Vector3.Distance(start, brick.InitPos);
        var groundBetween = new Vector3((start.X + brick.InitPos.X) / 2, 0, (start.Z + brick.InitPos.Z) / 2);
        float angle = Angle.Between(start - groundBetween, brick.InitPos - groundBetween);
        float height = distance * Math.Clamp((angle - 90) / 90, 0, 1) * .5f;
        yield return brick.Over((distance + height) * SecondsPerUnit, progress =>
        {
            var position = Curves.GetThrowPosition(start, brick.InitPos, height, progress);
            brick.Transform.SetPose(position, Blend.Lerp(rotation, brick.InitialRotation, progress));
            brick.station.RestartPromptDelay();
        });
        brick.aSource.PlayOneShot(brick.landClip);
        float fallHeight = height + MathF.Max(start.Y, 0);
        yield return brick.Over(fallHeight * SecondsPerUnit, progress =>
        {
            brick.Transform.Position = brick.InitPos.Add(y: height * BounceFraction * Curves.Arc(progress));
            brick.station.RestartPromptDelay();
        });
    }
}
