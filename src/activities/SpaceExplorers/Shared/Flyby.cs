namespace Mobbi.SpaceExplorers;

/// <summary>Base class for objects that occasionally cross the sky while the player is in the sub-scene.</summary>
public abstract class Flyby : Component
{
    /// <summary>Delay before the first possible flyby, in seconds.</summary>
    const float FirstDelay = 5;

    /// <summary>Interval between possible flybys, in seconds.</summary>
    const float Interval = 8;

    /// <summary>Time for the rest of the trail to disappear once the object has arrived, in seconds.</summary>
    const float TrailSeconds = 1;

    /// <summary>Probability of a flyby at each interval, from 0 to 1.</summary>
    public float chanceOfAppearing = .5f;

    /// <summary>Visual child object that moves across the sky.</summary>
    public Transform nestedTransform = null!;

    Coroutine? flybyLoop;

    bool IsInActiveScene => TransitionSystem.Instance.AliveOrNull()?.IsInTheActiveScene(Object) ?? true;

    /// <summary>Travel time per unit of distance, in seconds.</summary>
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
            HandleMove(progress);
        });
        yield return Wait.Seconds(TrailSeconds);
        nestedTransform.Object.IsActive = false;
    }

    /// <summary>Returns the start and end positions of the next flyby.</summary>
    /// <param name="bottomLeft">World-space position of the bottom left screen corner, at this object's depth.</param>
    /// <param name="topRight">World-space position of the top right screen corner, at this object's depth.</param>
    protected abstract (Vector3 Start, Vector3 Stop) FindPath(Vector3 bottomLeft, Vector3 topRight);

    /// <summary>Called when a flyby starts. Does nothing by default.</summary>
    protected virtual void HandleStart() { }

    /// <summary>Called every frame during a flyby. Does nothing by default.</summary>
    /// <param name="progress">Progress of the flyby, from 0 to 1.</param>
    protected virtual void HandleMove(float progress) { }
}
