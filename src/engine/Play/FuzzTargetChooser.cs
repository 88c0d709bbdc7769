namespace Toybox;

/// <summary>
/// Chooses where a <see cref="TouchFuzzer"/> touches the screen. Like a child, it prefers objects that are moving or have just been
/// released.
/// </summary>
sealed class FuzzTargetChooser(Random random)
{
    // Time for which a released object is likely to be touched again, in seconds.
    const float TemptingSeconds = .5f;

    // Odds of one in so many, for touching the object that was just released, a moving object, or any position on the screen.
    const int ReleasedToyOdds = 2;
    const int MovingToyOdds = 5;
    const int AnywhereOdds = 6;

    (SceneObject Object, double Time)? lastReleased;

    public FuzzTargets Targets { get; } = new();

    public void OnReleased(SceneObject released) => lastReleased = (released, Time.UnscaledNow);

    /// <summary>
    /// Returns the screen position of a tempting object: one that has just been released, or a moving one. Null if there is none or, at
    /// random, to choose another target instead. A released object is only chosen once.
    /// </summary>
    public Vector2? ChooseTemptingPosition()
    {
        var tempting = TakeReleased() ?? ChooseMoving();
        return tempting is null ? null : TouchPoints.Find(tempting);
    }

    /// <summary>Returns a screen position near a random touchable object or, one time in six, anywhere on the screen.</summary>
    public Vector2 ChoosePosition()
    {
        int choice = random.Next(Math.Max(Targets.Count, 1));
        bool hitsAnywhere = Targets.Count == 0 || random.HappensOnceIn(AnywhereOdds);
        if (hitsAnywhere) return random.NextScreenPosition();
        // Children often miss the object by about a fingertip.
        return Targets[choice].Position + 2 * Pointers.FingertipPixels * random.NextOffset();
    }

    SceneObject? TakeReleased()
    {
        if (lastReleased is not var (released, time)) return null;
        bool isTempting = Time.UnscaledNow - time < TemptingSeconds && released.IsAlive;
        if (!isTempting || !random.HappensOnceIn(ReleasedToyOdds)) return null;
        lastReleased = null;
        return released;
    }

    SceneObject? ChooseMoving()
    {
        if (Targets.Moving.Count == 0 || !random.HappensOnceIn(MovingToyOdds)) return null;
        var moving = Targets.Moving[random.Next(Targets.Moving.Count)];
        return moving.IsAlive ? moving : null;
    }
}
