namespace Mobbi.SoundsOfSummer;

/// <summary>Object with parts that spin when tapped and stop one by one. Three quick taps start a faster, longer spin.</summary>
public class FlowerSpin_SUNS : AbstractTappable
{
    /// <summary>Maximum time between consecutive quick taps, in seconds.</summary>
    const float TapTimeOut = .5f;

    /// <summary>Delay between the stops of consecutive spinning parts, in seconds.</summary>
    const float StopInterval = .2f;

    // Speeds in degrees per second and durations in seconds, for the normal spin and for the fast spin after several quick taps.
    const float SpinSpeed = 390;
    const float SpinSeconds = 1;
    const float MultiSpinSpeed = 600;
    const float MultiSpinSeconds = 1.5f;

    /// <summary>Number of quick taps needed to start the fast spin.</summary>
    const int MaxTapCount = 3;

    /// <summary>Spinning parts of the object, in the order in which they stop.</summary>
    public Transform[] spinObjects = [];

    public Vector3 axis = Vector3.UnitY;

    public string sound = SFX.sosu_flower_spin;

    /// <summary>Initial spin speed, in degrees per second. The remaining parts slow down each time one of them stops.</summary>
    float rotationSpeed;

    int tapCount;
    double lastTapTime;

    /// <summary>Whether the fast spin after three quick taps is in progress. Further taps are ignored until it ends.</summary>
    public bool IsMultiSpin { get; private set; }

    protected override void OnDisabled() => IsMultiSpin = false;

    protected override void HandleTap()
    {
        if (IsMultiSpin) return;
        CountTap();
        Sound.Restart(sound, Transform);
        StartSpin(SpinSpeed, SpinSeconds);
        if (tapCount >= MaxTapCount) StartMultiSpin();
    }

    void CountTap()
    {
        bool isQuick = Time.Now - lastTapTime < TapTimeOut;
        tapCount = isQuick ? tapCount + 1 : 1;
        lastTapTime = Time.Now;
    }

    void StartSpin(float speed, float seconds)
    {
        rotationSpeed = speed;
        RunCoroutine(UpdateSpinning(seconds));
    }

    IEnumerator<Wait> UpdateSpinning(float duration)
    {
        for (int stoppedParts = 0; stoppedParts < spinObjects.Length; stoppedParts++)
        {
            var spinningParts = spinObjects[stoppedParts..];
            float speed = rotationSpeed / (stoppedParts + 1);
            yield return Over(stoppedParts == 0 ? duration : StopInterval, _ => Rotate(spinningParts, speed * Time.Delta));
        }
        IsMultiSpin = false;
    }

    void Rotate(Transform[] parts, float degrees)
    {
        var rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees));
        foreach (var part in parts) part.LocalRotation = Quaternion.Normalize(part.LocalRotation * rotation);
    }

    // The fast spin is added to the slow spin, which continues.
    void StartMultiSpin()
    {
        tapCount = 0;
        IsMultiSpin = true;
        StartSpin(MultiSpinSpeed, MultiSpinSeconds);
    }
}
