namespace Mobbi.FireRescue;

/// <summary>
/// Flight of the rescue helicopter to a tapped position. The helicopter follows a look-ahead point, which comes closer towards the end to
/// slow the helicopter down.
/// </summary>
sealed class TapFlight
{
    const float MinDistance = .75f;
    const float MaxDistance = 8.5f;
    const float MaxDuration = 2;

    // Fraction of the flight after which the helicopter slows down.
    const float EaseStart = .25f;

    const float CruisingLead = 6.5f;
    const float FinalLead = .2f;

    readonly Vector3 startLead;
    readonly Vector3 endLead;
    float easeTime;

    /// <param name="offset">Offset from the helicopter to the tapped position.</param>
    public TapFlight(Vector3 offset)
    {
        Duration = Math.Clamp(offset.Length(), MinDistance, MaxDistance) / MaxDistance * MaxDuration;
        startLead = offset.Normalized() * CruisingLead;
        endLead = (startLead with { Y = 0 }).Normalized() * FinalLead;
        Lead = startLead;
    }

    /// <summary>Duration of the flight, in seconds. It increases with the distance.</summary>
    public float Duration { get; }

    /// <summary>Offset from the helicopter to the look-ahead point that it follows.</summary>
    public Vector3 Lead { get; private set; }

    /// <summary>Updates the look-ahead point. Called once per frame of the flight.</summary>
    /// <param name="t">Progress of the flight, from 0 to 1.</param>
    public void Update(float t)
    {
        if (t < EaseStart) return;
        float easeDuration = (1 - EaseStart) * Duration;
        Lead = Blend.Lerp(startLead, endLead, easeTime / easeDuration);
        easeTime += Time.Delta;
    }
}
