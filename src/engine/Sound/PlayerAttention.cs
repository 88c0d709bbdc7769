namespace Toybox;

/// <summary>Tracks which object the player touched last, and whether the player is active.</summary>
sealed class PlayerAttention
{
    /// <summary>How long the player counts as active after a touch, in seconds.</summary>
    const double ActiveSeconds = 10;

    /// <summary>
    /// How long every new voice counts as a response to the player after a finger touches or leaves the screen, in seconds.
    /// </summary>
    const double ResponseSeconds = .3;

    SceneObject? touchedObject;

    // Time at which a finger last touched the screen. It advances as long as the finger stays there.
    double lastTouch = double.NegativeInfinity;

    // Time at which a finger last began or ended a touch.
    double lastPressOrRelease = double.NegativeInfinity;

    public bool IsActive(double now) => now - lastTouch < ActiveSeconds;

    /// <summary>Records that a finger touches or leaves the screen.</summary>
    public void NotifyPressOrRelease(double now) => lastPressOrRelease = now;

    /// <summary>
    /// Records that the player is active, and the touched object. Called in each frame in which a finger is on the screen or is lifted.
    /// </summary>
    public void NotifyTouch(double now)
    {
        lastTouch = now;
        for (int i = 0; i < Pointers.Fingers.Count; i++) touchedObject = Pointers.Fingers[i].Pressed ?? touchedObject;
    }

    public void Step(double now)
    {
        if (!IsActive(now) || touchedObject is { IsAlive: false }) touchedObject = null;
    }

    /// <summary>
    /// Whether a new sound is a response to the player: it starts right after a touch, or comes from the last touched object.
    /// </summary>
    public bool Caused(PlayingSound sound, double now) => now - lastPressOrRelease < ResponseSeconds || IsOn(sound.Emitter);

    /// <summary>Whether the player last touched the given object, one of its descendants or one of its ancestors.</summary>
    public bool IsOn(Transform? emitter)
    {
        if (touchedObject is not { IsAlive: true } || emitter.AliveOrNull() is not { } alive) return false;
        return HitTest.IsWithin(alive.Object, touchedObject) || HitTest.IsWithin(touchedObject, alive.Object);
    }
}
