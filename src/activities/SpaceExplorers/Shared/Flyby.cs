namespace Mobbi.SpaceExplorers;

/// <summary>Base class for objects that cross the sky from time to time, while the player is in the sub-scene.</summary>
public abstract class Flyby : Component
{
    /// <summary>Delay before the first object can cross the sky, in seconds.</summary>
    const float FirstDelay = 5;

    /// <summary>Interval at which an object can cross the sky, in seconds.</summary>
    const float Interval = 8;

    /// <summary>Probability that the object crosses the sky at each opportunity, from 0 to 1.</summary>
    public float chanceOfAppearing = .5f;

    /// <summary>Visible child of this object, which moves across the sky.</summary>
    public Transform nestedTransform = null!;

    Coroutine? flybyLoop;

    bool IsInActiveScene => TransitionSystem.Instance.AliveOrNull()?.IsInTheActiveScene(Object) ?? true;

    /// <summary>Inverse speed of the flyby, in seconds per unit.</summary>
    protected abstract float SecondsPerUnit { get; }

    protected override void OnEnabled()
    {
        nestedTransform.Object.IsActive = false;
        Restart(ref flybyLoop, RepeatFlyby());
    }

    IEnumerator<Wait> RepeatFlyby()
    {
        yield return Wait.Seconds(FirstDelay);
        while (true)
        {
            if (!nestedTransform.Object.IsActive && GameRandom.NextValue <= chanceOfAppearing && IsInActiveScene)
                RunCoroutine(CrossScreen());
            yield return Wait.Seconds(Interval);
        }
    }

    IEnumerator<Wait> CrossScreen()
    {
        var camera = Camera.GetCameraOf(this);
        var position = Transform.Position;
        Vector3 bottomLeft = new(camera.GetLeftEdge(position).X, camera.GetBottomEdge(position).Y, position.Z);
        Vector3 topRight = new(camera.GetRightEdge(position).X, camera.GetTopEdge(position).Y, position.Z);
        var (start, stop) = FindPath(bottomLeft, topRight);
        nestedTransform.Position = start;
        HandleStart();
        nestedTransform.Object.IsActive = true;
        yield return Over(Vector3.Distance(start, stop) * SecondsPerUnit, progress =>
        {
            nestedTransform.Position = Vector3.Lerp(start, stop, progress);
            HandleMove();
        });
        nestedTransform.Object.IsActive = false;
    }

    /// <summary>Returns the start and end position of the next flyby.</summary>
    /// <param name="bottomLeft">World position of the bottom left corner of the screen, at the depth of this object.</param>
    /// <param name="topRight">World position of the top right corner of the screen, at the depth of this object.</param>
    protected abstract (Vector3 Start, Vector3 Stop) FindPath(Vector3 bottomLeft, Vector3 topRight);

    /// <summary>Called when the object starts to cross the sky. Does nothing by default.</summary>
    protected virtual void HandleStart() { }

    /// <summary>Called once per frame while the object crosses the sky. Does nothing by default.</summary>
    protected virtual void HandleMove() { }
}
