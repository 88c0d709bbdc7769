namespace Mobbi.FamilyCamping;

/// <summary>Deer that visits the camp. It walks into view along a path, blows a kiss, and leaves along another path.</summary>
public sealed class BackgroundAnimal : Component
{
    /// <summary>Distance from a waypoint within which the deer has reached it, in units.</summary>
    const float ArrivalDistance = .5f;

    const float StartSpeed = .5f;

    /// <summary>Turn rate of the deer, as the fraction of the remaining angle to the next waypoint that it turns per unit walked.</summary>
    const float TurnPerUnit = 1;

    public Transform animal = null!;
    public Animator animator = null!;

    /// <summary>Waypoints of the deer's path into view, beginning with its starting point.</summary>
    public Transform[] enterPositions = [];

    /// <summary>Waypoints of the deer's path out of view, beginning with its starting point.</summary>
    public Transform[] exitPositions = [];

    /// <summary>Y component of the deer's walking direction. 0 for a level path.</summary>
    public float floorHeight;

    /// <summary>Acceleration of the deer while it walks, in units per second squared.</summary>
    public float walkSpeed = 1;

    /// <summary>Maximum speed of the deer, in units per second.</summary>
    public float walkMaxSpeed = 1;

    Coroutine? walk;

    public enum DeerState { Null, Idle, Entering, Kissing, Exiting }

    public event Action? Kissed;

    public DeerState deerState { get; private set; }

    float CurrentWalkSpeed
    {
        get;
        set
        {
            field = value;
            animator.SetFloat("walkSpeed", value);
        }
    }

    public void EnterScene()
    {
        if (deerState == DeerState.Entering) return;
        animal.Object.IsActive = true;
        animal.Position = enterPositions[0].Position;
        animal.LookAt(enterPositions[1].Position);
        Walk(DeerState.Entering, enterPositions, Kiss);
    }

    public void ExitScene()
    {
        if (deerState == DeerState.Exiting) return;
        Walk(DeerState.Exiting, exitPositions, () =>
        {
            animal.Object.IsActive = false;
            deerState = DeerState.Idle;
        });
    }

    public void Kiss()
    {
        deerState = DeerState.Kissing;
        animator.SetTrigger("Kiss");
        Kissed?.Invoke();
    }

    public void TapReaction() => animator.SetTrigger("TapReact");

    protected override void OnStarted() => animal.Object.IsActive = false;

    // Handles the keyboard shortcuts with which developers make the deer enter and leave.
    protected override void OnUpdate()
    {
        if (Keyboard.WasPressed(Key.D)) EnterScene();
        if (Keyboard.WasPressed(Key.E)) ExitScene();
    }

    void Walk(DeerState state, Transform[] positions, Action callback)
    {
        deerState = state;
        Restart(ref walk, WalkToPositions(positions, callback));
    }

    // Coroutine that makes the deer walk along a path. The deer steers like a car: it always walks straight ahead, and the faster it walks,
    // the faster it turns.
    IEnumerator<Wait> WalkToPositions(Transform[] positions, Action callback)
    {
        CurrentWalkSpeed = StartSpeed;
        foreach (var waypoint in positions.Skip(1))
        {
            while (Vector3.Distance(animal.Position, waypoint.Position) >= ArrivalDistance)
            {
                StepTowards(waypoint.Position);
                yield return Wait.NextFrame;
            }
            yield return Wait.NextFrame;
        }
        CurrentWalkSpeed = 0;
        callback();
    }

    void StepTowards(Vector3 target)
    {
        CurrentWalkSpeed = Math.Clamp(CurrentWalkSpeed + walkSpeed * Time.Delta, 0, walkMaxSpeed);
        float distance = CurrentWalkSpeed * Time.Delta;
        animal.Position += animal.Forward * distance;
        var direction = (target - animal.Position).Normalized().With(y: floorHeight);
        animal.Rotation = Blend.Lerp(animal.Rotation, Angle.LookRotation(direction), TurnPerUnit * distance);
    }
}
