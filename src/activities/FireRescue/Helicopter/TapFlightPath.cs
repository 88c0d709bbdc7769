namespace Mobbi.FireRescue;

/// <summary>
/// Flight path of the rescue helicopter to a tapped position. The helicopter follows a look-ahead point, which moves closer towards the end
/// to slow it down.
/// </summary>
sealed class TapFlightPath
{
    const float MinDistance = .75f;
    const float MaxDistance = 8.5f;
    const float MaxDuration = 2;

    // Fraction of the flight after which the helicopter slows down.
    const float SlowdownStart = .25f;

    const float CruisingDistance = 6.5f;
    const float FinalDistance = .2f;

    readonly Vector3 startOffset;
    readonly Vector3 endOffset;
    float slowdownTime;

    /// <param name="offset">Offset from the helicopter to the tapped position.</param>
    public TapFlightPath(Vector3 offset)
    {
        Duration = Math.Clamp(offset.Length(), MinDistance, MaxDistance) / MaxDistance * MaxDuration;
        startOffset = offset.Normalized() * CruisingDistance;
        endOffset = (startOffset with { Y = 0 }).Normalized() * FinalDistance;
        TargetOffset = startOffset;
    }

    /// <summary>Flight duration in seconds. Increases with the distance.</summary>
    public float Duration { get; }

    /// <summary>Offset from the helicopter to the look-ahead point.</summary>
    public Vector3 TargetOffset { get; private set; }

    /// <summary>Updates the look-ahead point. Call once per frame during the flight.</summary>
    /// <param name="t">Flight progress from 0 to 1.</param>
    public void Update(float t)
    {
        if (t < SlowdownStart) return;
        float easeDuration = (1 - SlowdownStart) * Duration;
        TargetOffset = Blend.Lerp(startOffset, endOffset, slowdownTime / easeDuration);
        slowdownTime += Time.Delta;
    }
}
