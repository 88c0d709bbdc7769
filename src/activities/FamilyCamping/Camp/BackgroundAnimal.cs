namespace Mobbi.FamilyCamping;

/// <summary>A deer that walks in along a path, blows a kiss, and leaves along another.</summary>
public sealed class BackgroundAnimal : Component
{
    /// <summary>Within this distance a point of a path is reached.</summary>
    const float MinDistanceCheck = .5f;

    public Transform animal = null!;
    public Animator animator = null!;

    /// <summary>The first point of each path is where it begins.⧉2</summary>
    public Transform[] enterPositions = [];
    public Transform[] exitPositions = [];

    public float floorHeight;

    /// <summary>What it gains in a second, and its top speed.⧉2</summary>
    public float walkSpeed = 1;
    public float walkMaxSpeed = 1;

    Coroutine? walk;

    public enum DeerState { Null, Idle, Entering, Kissing, Exiting }

    public event Action? Kissed;

    public DeerState deerState { get; private set; }

    float CurrentWalkSpeed
    {
        get;
        set => animator.SetFloat("walkSpeed", field = value);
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

    // It steers like a car: always straight ahead, and the faster, the quicker it turns.
    IEnumerator<Wait> WalkToPositions(Transform[] positions, Action callback)
    {
        CurrentWalkSpeed = .5f;
        foreach (var point in positions.Skip(1))
        {
            while (Vector3.Distance(animal.Position, point.Position) >= MinDistanceCheck)
            {
                CurrentWalkSpeed = Math.Clamp(CurrentWalkSpeed + walkSpeed * Time.Delta, 0, walkMaxSpeed);
                float step = CurrentWalkSpeed * Time.Delta;
                animal.Position += animal.Forward * step;
                animal.Rotation = Blend.Lerp(animal.Rotation,
                    Angle.LookRotation((point.Position - animal.Position).Normalized().With(y: floorHeight)), step);
                yield return Wait.Frame;
            }
            yield return Wait.Frame;
        }
        CurrentWalkSpeed = 0;
        callback();
    }
}
