namespace Toybox;

/// <summary>
/// A tween that changes a transform only while the frame is drawn. All other code sees the original transform, so punches and shakes leave
/// no trace, even if several overlap or other code moves the object.
/// </summary>
sealed class VisualTweener(Transform target, float seconds, Action<Transform, float> sway) : Tweener(target, seconds, Ease.Linear)
{
    // In units. Smaller differences come from converting a position to the space of the parent and back.
    const float RoundingError = 1e-3f;

    static readonly List<VisualTweener> running = [];
    static bool areApplied;

    readonly Transform thing = target;
    readonly Action<Transform, float> applyChange = sway;
    float progress;
    bool isRunning;
    (Vector3 Place, Quaternion Turn, Vector3 Size) original;
    (Vector3 Place, Quaternion Turn, Vector3 Size) changed;

    (Vector3 Place, Quaternion Turn, Vector3 Size) Pose => (thing.LocalPosition, thing.LocalRotation, thing.LocalScale);

    /// <summary>Applies the changes of all these tweens before the frame is drawn.</summary>
    /// <returns>False if they are applied already.</returns>
    internal static bool ShowAll()
    {
        if (areApplied) return false;
        running.RemoveAll(static tween => !(tween.isRunning = tween.IsAlive && tween.Target.IsAlive()));
        for (int i = 0; i < running.Count; i++) running[i].Sway(IsOverridden(i));
        return areApplied = true;
    }

    /// <summary>Reverts the changes of all these tweens before the next frame.</summary>
    internal static void HideAll()
    {
        if (areApplied)
            for (int i = running.Count - 1; i >= 0; i--) running[i].Rest();
        areApplied = false;
    }

    internal static void Reset()
    {
        running.Clear();
        areApplied = false;
    }

    internal override void Show(float progress)
    {
        this.progress = progress;
        if (isRunning) return;
        isRunning = true;
        running.Add(this);
    }

    // Of several tweens with the same effect, only the latest is shown. Together they would throw the object off the screen.
    static bool IsOverridden(int knock)
    {
        for (int i = knock + 1; i < running.Count; i++)
            if (running[i].thing == running[knock].thing && running[i].applyChange.Method == running[knock].applyChange.Method) return true;
        return false;
    }

    void Sway(bool isOverruled)
    {
        original = Pose;
        if (!isOverruled) applyChange(thing, progress);
        changed = Pose;
    }

    // Keeps values that other code has set while the change was applied. Compares each axis of the position: code that moves the object
    // along one axis must not make the change on the other axes permanent.
    void Rest()
    {
        var (position, rotation, size) = Pose;
        thing.SetLocal(RemoveChange(position, changed.Place, original.Place), rotation == changed.Turn ? original.Turn : rotation,
            size == changed.Size ? original.Size : size);
    }

    static Vector3 RemoveChange(Vector3 now, Vector3 changed, Vector3 original)
    {
        return new(Axis(now.X, changed.X, original.X), Axis(now.Y, changed.Y, original.Y), Axis(now.Z, changed.Z, original.Z));

        static float Axis(float now, float changed, float original) => MathF.Abs(now - changed) < RoundingError ? original : now;
    }
}
