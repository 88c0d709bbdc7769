namespace Mobbi.FireRescue;

/// <summary>
/// Measures the duration of a drag that steers the helicopter. A short drag counts as a tap, because slow or slipping fingers often move
/// slightly.
/// </summary>
sealed class DragTimer
{
    const float MaxTapSeconds = .3f;

    double startTime;

    public bool WasTap => Time.Now - startTime < MaxTapSeconds;

    public void Start() => startTime = Time.Now;

    /// <summary>Prevents the current drag from counting as a tap.</summary>
    public void Reset() => startTime = 0;
}
