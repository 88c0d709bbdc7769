namespace Mobbi.SpaceExplorers;

/// <summary>Something that crosses the sky now and then, while the child is there to see it.</summary>
public abstract class Flyby : Component
{
    const float FirstDelay = 5;
    const float Interval = 8;

    public float chanceOfAppearing = .5f;

    /// <summary>What is seen of it.</summary>
    public Transform nestedTransform = null!;

    Coroutine? watch;

    bool IsInActiveScene => TransitionSystem.Instance.OrNull()?.IsInTheActiveScene(Object) ?? true;

    protected abstract float SecondsPerUnit { get; }

    /// <summary>From where to where, given the corners of the picture at its depth.</summary>
    protected abstract (Vector3 Start, Vector3 Stop) FindPath(Vector3 low, Vector3 high);

    protected virtual void HandleStart() { }

    protected virtual void HandleMove() { }

    protected override void OnEnabled()
    {
        nestedTransform.Object.IsActive = false;
        Restart(ref watch, RepeatFlyby());
    }

    IEnumerator<Wait> RepeatFlyby()
    {
        yield return Wait.Seconds(FirstDelay);
        for (;; )
        {
            if (!nestedTransform.Object.IsActive && Chance.Value <= chanceOfAppearing && IsInActiveScene) Run(Cross());
            yield return Wait.Seconds(Interval);
        }
    }

    IEnumerator<Wait> Cross()
    {
        var camera = Camera.For(this);
        var position = Transform.Position;
        var (start, stop) =
            FindPath(new(camera.LeftEdge(position).X, camera.BottomEdge(position).Y, position.Z),
            new(camera.RightEdge(position).X, camera.TopEdge(position).Y, position.Z));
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
}
