namespace Mobbi.FireRescue;

/// <summary>Tells taps on the helicopter from drags. A very short drag counts as a tap, because fingers often slip.</summary>
sealed class DragTimer
{
    const float MaxTapSeconds = .3f;

    double startTime;

    public bool WasTap => Time.Now - startTime < MaxTapSeconds;

    public void Start() => startTime = Time.Now;

    /// <summary>Prevents the current drag from counting as a tap.</summary>
    public void Reset() => startTime = 0;
}
