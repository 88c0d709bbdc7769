namespace Toybox.Toys.Household;

/// <summary>
/// Base class for objects that hang from the ceiling. They are lowered into view with a bounce, and raised off the screen again.
/// </summary>
public abstract class HangingObject : Component
{
    /// <summary>Distance between the lowered and the raised position of the hanging object, in world units.</summary>
    public float liftHeight = 1.2f;

    public float lowerSeconds = .5f;
    public float raiseSeconds = .35f;

    /// <summary>Bounce of the object as it drops: vertical offset over normalised time, scaled by <see cref="dropBounce"/>.</summary>
    public KeyframeCurve dropDownAnimation = new((0, 0), (.55f, -.55f), (.8f, -.05f), (1, 0));

    /// <summary>Height of the bounce in world units. Scales the curve <see cref="dropDownAnimation"/>.</summary>
    public float dropBounce = 1;

    protected Vector3 downPosition;
    protected Vector3 upPosition;

    Coroutine? movement;

    /// <summary>Visible part of the hanging object, which is inactive while the object is raised.</summary>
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
