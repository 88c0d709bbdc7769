namespace Mobbi.SoundsOfSummer;

/// <summary>Spins when it is tapped, and wildly at the third quick tap. Its parts come to rest one after the other.</summary>
public class FlowerSpin_SUNS : AbstractTappable
{
    const float TapTimeOut = .5f;
    const float EaseOutDelay = .2f;
    const float FramesPerSecond = 60;
    const int MaxTapCount = 3;

    /// <summary>Those that stop last are the last.</summary>
    public Transform[] spinObjects = [];

    public Vector3 axis = Vector3.UnitY;

    public string sound = SFX.sosu_flower_spin;

    /// <summary>Degrees in a sixtieth of a second.</summary>
    float rotationSpeed;

    int tapCount;
    double lastTapTime;

    public bool IsMultiSpin { get; private set; }

    protected override void HandleTap()
    {
        if (IsMultiSpin) return;
        if (Time.Now - lastTapTime >= TapTimeOut) tapCount = 0;
        lastTapTime = Time.Now;
        Sound.Restart(sound, Transform);
        rotationSpeed = 6.5f;
        Run(UpdateSpinning(1));
        if (++tapCount < MaxTapCount) return;
        tapCount = 0;
        IsMultiSpin = true;
        rotationSpeed = 10;
        Run(UpdateSpinning(1.5f));
    }

    protected override void OnDisabled() => IsMultiSpin = false;

    IEnumerator<Wait> UpdateSpinning(float duration)
    {
        for (int first = 0; first < spinObjects.Length; first++)
        {
            var parts = spinObjects[first..];
            float speed = rotationSpeed * FramesPerSecond / (first + 1);
            yield return Over(duration, _ =>
            {
                var rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(speed * Time.Delta));
                foreach (var part in parts) part.LocalRotation = Quaternion.Normalize(part.LocalRotation * rotation);
            });
            duration = EaseOutDelay;
        }
        IsMultiSpin = false;
    }
}
