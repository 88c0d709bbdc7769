namespace Mobbi;

/// <summary>
/// Object that crosses the screen at random intervals while its sub-scene is showing, such as a plane. Override <see cref="OnTapped"/> to
/// make it react to taps.
/// </summary>
public class ScreenCrosser : Component, IPointerDown
{
    // Increase in the appearance probability after each interval without an appearance.
    const float ChanceIncrement = .1f;

    /// <summary>Time that the object takes to cross the screen, in seconds.</summary>
    public float timeToMoveAcrossScreen = 10;

    /// <summary>Interval at which the object may appear, in seconds. See <see cref="chanceToAppear"/>.</summary>
    public float timeBetweenAppearances = 10;

    /// <summary>
    /// Probability that the object appears after each <see cref="timeBetweenAppearances"/>, from 0 to 1. Increases each time it does not.
    /// </summary>
    public float chanceToAppear = .5f;

    public Direction direction;

    public TransitionData? transitionData;

    /// <summary>Distance from the edges of the screen at which a crossing starts and ends, in units.</summary>
    public float overshootAmount = 6;

    /// <summary>Off-screen start position of the crossing.</summary>
    protected Vector3 startPosition;

    /// <summary>Off-screen end position of the crossing.</summary>
    protected Vector3 endPosition;

    float originalChanceToAppear;
    DelayedCall? appearanceTimer;
    TransitionSystem? transitionSystem;

    public enum Direction { LEFT, RIGHT, RANDOM }

    public bool isMoving { get; protected set; }

    /// <summary>Direction of the current crossing: left or right, never random.</summary>
    public Direction currentDirection { get; private set; }

    protected override void OnStarted()
    {
        transitionSystem = TransitionSystem.Instance.AliveOrNull();
        if (transitionSystem is not null) transitionSystem.SceneChangeCompleted += OnSceneChange;
        originalChanceToAppear = chanceToAppear;
        appearanceTimer = CallEvery(timeBetweenAppearances, CheckForMove);
        Object.IsActive = false;
    }

    protected void CheckForMove()
    {
        if (isMoving) return;
        bool staysAway = GameRandom.NextValue >= chanceToAppear;
        if (staysAway) chanceToAppear += ChanceIncrement;
        else TryCrossScreen();
    }

    void TryCrossScreen()
    {
        bool hasAppeared = SetUp();
        if (!hasAppeared) return;
        chanceToAppear = originalChanceToAppear;
        RunCoroutine(MoveRoutine());
    }

    /// <summary>
    /// Prepares a crossing: sets the start and end position, and activates the object. Returns false if the object cannot appear now.
    /// </summary>
    protected virtual bool SetUp()
    {
        if (!IsThisScene() || Camera.Main is not { } camera) return false;
        currentDirection = ChooseDirection();
        var path = CrossingPath.Find(camera, Transform.Position, overshootAmount, isRightward: currentDirection == Direction.RIGHT);
        startPosition = path.Start;
        endPosition = path.End;
        Object.IsActive = true;
        return true;
    }

    protected virtual bool IsThisScene() => transitionData.AliveOrNull()?.IsActiveScene ?? false;

    Direction ChooseDirection()
    {
        if (direction != Direction.RANDOM) return direction;
        return GameRandom.NextValue < .5f ? Direction.LEFT : Direction.RIGHT;
    }

    /// <summary>Turns the object to face its direction of movement. The model must face along its z axis.</summary>
    protected void FaceDirection() =>
        Transform.LocalEulerAngles = Transform.LocalEulerAngles.With(y: currentDirection == Direction.RIGHT ? 90 : 270);

    protected virtual IEnumerator<Wait> MoveRoutine()
    {
        isMoving = true;
        yield return Over(timeToMoveAcrossScreen, progress => Transform.Position = Blend.Lerp(startPosition, endPosition, progress));
        OnMoveComplete();
    }

    protected virtual void OnMoveComplete() => Object.IsActive = false;

    /// <summary>Hides the object if the camera has arrived at another sub-scene.</summary>
    protected virtual void OnSceneChange()
    {
        if (!IsThisScene()) Object.IsActive = false;
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer) => OnTapped();

    protected virtual void OnTapped() { }

    // The coroutine that moves the object has stopped, so the crossing has ended.
    protected override void OnDisabled() => isMoving = false;

    protected override void OnDestroyed()
    {
        appearanceTimer?.Cancel();
        if (transitionSystem is not null) transitionSystem.SceneChangeCompleted -= OnSceneChange;
    }
}
