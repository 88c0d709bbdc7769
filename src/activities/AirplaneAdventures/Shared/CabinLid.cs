namespace Mobbi.AirplaneAdventures;

/// <summary>Hinged glass canopy over the seats of a plane. Opening or closing it cancels the previous movement.</summary>
public sealed class CabinLid : Component
{
    /// <summary>Depth of the canopy's collider while the canopy is closed, in units. Large enough to cover the seated passengers.</summary>
    public const float ClosedDepth = 2.6f;

    const float OpeningSecondsPerDegree = .02f;
    const float ClosingSecondsPerDegree = .01f;

    /// <summary>
    /// Depth of the canopy's collider while the canopy is open, in units. Thin enough for the player to touch passengers in the tail.
    /// </summary>
    const float OpenDepth = .4f;

    public Vector3 fullyOpenLidAngles;

    readonly GenerationCounter swings = new();

    public bool IsOpen { get; private set; }

    /// <summary>Token for the latest opening or closing of the canopy. It stays current until the canopy is moved again.</summary>
    public GenerationCounter.Generation CurrentSwing => swings.Current;

    /// <summary>Starts to open the canopy. Returns the angle left to its open position, in degrees.</summary>
    public float Open() => StartLidSwing(opens: true, onComplete: null);

    /// <summary>Starts to close the canopy. Returns the angle left to its closed position, in degrees.</summary>
    /// <param name="closed">Called when the canopy has closed, unless it is moved again first.</param>
    public float Close(Action? closed = null) => StartLidSwing(opens: false, closed);

    float StartLidSwing(bool opens, Action? onComplete)
    {
        var target = opens ? Angle.Euler(fullyOpenLidAngles) : Quaternion.Identity;
        float degrees = Angle.Between(Transform.LocalRotation, target);
        float secondsPerDegree = opens ? OpeningSecondsPerDegree : ClosingSecondsPerDegree;
        RunCoroutine(AnimateSwing(opens, target, degrees * secondsPerDegree, onComplete));
        return degrees;
    }

    IEnumerator<Wait> AnimateSwing(bool opens, Quaternion target, float seconds, Action? onComplete)
    {
        var token = swings.StartNew();
        var start = Transform.LocalRotation;
        yield return Wait.Over(seconds, asLongAs: () => token.IsCurrent, onProgress: t =>
        {
            bool isHalfway = t > .5f;
            if (isHalfway) SetOpen(opens);
            float progress = opens ? Easing.Back.Out(t) : t;
            Transform.LocalRotation = Blend.LerpUnclamped(start, target, progress);
        });
        if (!token.IsCurrent) yield break;
        SetOpen(opens);
        onComplete?.Invoke();
    }

    // Marks the canopy as open or closed, and resizes its touch area accordingly.
    void SetOpen(bool isOpen)
    {
        IsOpen = isOpen;
        var touchArea = this.Require<BoxCollider>();
        touchArea.Size = touchArea.Size with { Z = isOpen ? OpenDepth : ClosedDepth };
    }
}
