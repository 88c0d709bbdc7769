using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>
/// Tween that only affects rendering: the transform is changed while the frame is drawn, and restored afterwards. Punches and shakes
/// therefore never change the final position, even if they overlap or other code moves the object.
/// </summary>
/// <param name="effect">Name of the method that creates the tween. A newer tween with the same effect replaces an older one.</param>
sealed class VisualTweener(Transform target, float seconds, Action<Transform, float> applyChange, [CallerMemberName] string effect = "")
    : Tweener(target, seconds, Ease.Linear)
{
    // Maximum rounding error from converting a position to the parent's space and back, in units.
    const float RoundingError = 1e-3f;

    static readonly List<VisualTweener> runningTweens = [];
    static bool areChangesApplied;

    readonly Transform transform = target;
    readonly Action<Transform, float> applyChange = applyChange;
    readonly string effect = effect;
    float progress;
    bool isRunning;
    LocalTransform poseBeforeChange;
    LocalTransform poseAfterChange;

    /// <summary>Applies all visual tweens, which only affect rendering, before the frame is drawn.</summary>
    /// <returns>False if they are already applied.</returns>
    internal static bool TryApplyAll()
    {
        if (areChangesApplied) return false;
        runningTweens.RemoveAll(static tween => !tween.UpdateIsRunning());
        for (int i = 0; i < runningTweens.Count; i++) runningTweens[i].Apply(IsOverridden(i));
        areChangesApplied = true;
        return true;
    }

    /// <summary>Restores all transforms that visual tweens have changed for rendering. Called before the next frame.</summary>
    internal static void RevertAll()
    {
        if (!areChangesApplied) return;
        for (int i = runningTweens.Count - 1; i >= 0; i--) runningTweens[i].Revert();
        areChangesApplied = false;
    }

    internal static void Reset()
    {
        runningTweens.Clear();
        areChangesApplied = false;
    }

    internal override void ApplyProgress(float progress)
    {
        this.progress = progress;
        if (isRunning) return;
        isRunning = true;
        runningTweens.Add(this);
    }

    // Whether a newer tween with the same effect replaces this one. Several such tweens together would throw the object off the screen.
    static bool IsOverridden(int index)
    {
        var tween = runningTweens[index];
        for (int i = index + 1; i < runningTweens.Count; i++)
        {
            if (runningTweens[i].transform == tween.transform && runningTweens[i].effect == tween.effect) return true;
        }
        return false;
    }

    bool UpdateIsRunning()
    {
        isRunning = IsAlive && Target.IsAlive();
        return isRunning;
    }

    void Apply(bool isOverridden)
    {
        poseBeforeChange = transform.Local;
        if (!isOverridden) applyChange(transform, progress);
        poseAfterChange = transform.Local;
    }

    // Restores the transform, except for values that other code has changed in the meantime. Each axis of the position is compared
    // separately, so that code which moves the object along one axis does not make the change on the other axes permanent.
    void Revert()
    {
        var (position, rotation, scale) = transform.Local;
        transform.SetLocalTransform(RemoveChange(position, poseAfterChange.Position, poseBeforeChange.Position),
            rotation == poseAfterChange.Rotation ? poseBeforeChange.Rotation : rotation,
            scale == poseAfterChange.Scale ? poseBeforeChange.Scale : scale);
    }

    static Vector3 RemoveChange(Vector3 current, Vector3 after, Vector3 before)
    {
        return new(RemoveFromAxis(current.X, after.X, before.X), RemoveFromAxis(current.Y, after.Y, before.Y),
            RemoveFromAxis(current.Z, after.Z, before.Z));

        static float RemoveFromAxis(float current, float after, float before) =>
            MathF.Abs(current - after) < RoundingError ? before : current;
    }
}
