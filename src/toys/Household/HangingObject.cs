namespace Toybox.Toys.Household;

/// <summary>
/// Base class for objects that hang from the ceiling. They drop into view with a bounce, and can be raised off-screen again.
/// </summary>
public abstract class HangingObject : Component
{
    /// <summary>Distance between the lowered and the raised position, in world units.</summary>
    public float liftHeight = 1.2f;

    public float lowerSeconds = .5f;
    public float raiseSeconds = .35f;

    /// <summary>
    /// Bounce as the object is lowered: vertical offset over normalised time (0 to 1). Multiplied by <see cref="dropBounce"/>.
    /// </summary>
    public KeyframeCurve dropDownAnimation = new((0, 0), (.55f, -.55f), (.8f, -.05f), (1, 0));

    /// <summary>Multiplier for the vertical offset of <see cref="dropDownAnimation"/>, in world units.</summary>
    public float dropBounce = 1;

    protected Vector3 downPosition;
    protected Vector3 upPosition;

    Coroutine? movement;

    /// <summary>Visible part of the hanging object. Inactive while the object is raised.</summary>
    protected abstract SceneObject Group { get; }

    protected override void OnCreated()
    {
        downPosition = Transform.Position;
        upPosition = downPosition + Vector3.UnitY * liftHeight;
    }

    protected void Lower(Action? onComplete = null)
    {
        Group.IsActive = true;
        Restart(ref movement, Move(downPosition, lowerSeconds, dropBounce, onComplete));
    }

    protected void Raise() => Restart(ref movement, Move(upPosition, raiseSeconds, bounce: 0, () => Group.IsActive = false));

    IEnumerator<Wait> Move(Vector3 target, float seconds, float bounce, Action? onComplete)
    {
        var start = Transform.Position;
        for (float time = 0; time <= seconds; time += Time.Delta)
        {
            float progress = time / seconds;
            Transform.Position = Vector3.Lerp(start, target, progress) + Vector3.UnitY * (dropDownAnimation.Evaluate(progress) * bounce);
            yield return Wait.NextFrame;
        }
        Transform.Position = target;
        onComplete?.Invoke();
    }
}
