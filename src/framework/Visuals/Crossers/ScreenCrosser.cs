namespace Mobbi;

/// <summary>
/// Crosses the picture now and then, from beyond one edge to beyond the other, while its sub-scene is shown. It answers to touches.
/// </summary>
public class ScreenCrosser : Component, IPointerDown
{
    // With each time that it stays away, it is likelier to come.
    const float ChanceIncrement = .1f;

    /// <summary>Seconds.⧉2</summary>
    public float timeToMoveAcrossScreen = 10;
    public float timeBetweenAppearances = 10;

    public float chanceToAppear = .5f;

    public Direction direction;

    public TransitionData? transitionData;

    /// <summary>How far beyond the edges it begins and ends.</summary>
    public float overshootAmount = 6;

    /// <summary>Its way, beyond both edges.⧉2</summary>
    protected Vector3 startPosition;
    protected Vector3 endPosition;

    float originalChanceToAppear;
    DelayedCall? checks;
    TransitionSystem? system;

    public enum Direction { LEFT, RIGHT, RANDOM }

    public bool isMoving { get; protected set; }

    /// <summary>Where it goes now.</summary>
    public Direction currentDirection { get; private set; }

    void IPointerDown.OnPointerDown(PointerEvent pointer) => OnTapped();

    protected override void OnStarted()
    {
        system = TransitionSystem.Instance.OrNull();
        if (system is not null) system.SceneChangeCompleted += OnSceneChange;
        originalChanceToAppear = chanceToAppear;
        checks = CallEvery(timeBetweenAppearances, CheckForMove);
        Object.IsActive = false;
    }

    // Whatever has hidden it, its move has ended.
    protected override void OnDisabled() => isMoving = false;

    protected override void OnDestroyed()
    {
        checks?.Cancel();
        if (system is not null) system.SceneChangeCompleted -= OnSceneChange;
    }

    /// <returns>False if this is not the time to appear.</returns>
    protected virtual bool SetUp()
    {
        if (!IsThisScene() || Camera.Main is not { } camera) return false;
        currentDirection = direction != Direction.RANDOM ? direction : Chance.Value < .5f ? Direction.LEFT : Direction.RIGHT;
        Vector3 left = camera.LeftEdge(Transform.Position, beyond: overshootAmount);
        Vector3 right = camera.RightEdge(Transform.Position, beyond: overshootAmount);
        (startPosition, endPosition) = currentDirection == Direction.RIGHT ? (left, right) : (right, left);
        Object.IsActive = true;
        return true;
    }

    protected virtual IEnumerator<Wait> MoveRoutine()
    {
        isMoving = true;
        yield return Over(timeToMoveAcrossScreen, progress => Transform.Position = Blend.Lerp(startPosition, endPosition, progress));
        OnMoveComplete();
    }

    protected virtual void OnMoveComplete() => Object.IsActive = false;

    protected virtual bool IsThisScene() => transitionData.OrNull()?.IsActiveScene ?? false;

    /// <summary>The view has arrived somewhere.</summary>
    protected virtual void OnSceneChange()
    {
        if (!IsThisScene()) Object.IsActive = false;
    }

    protected virtual void OnTapped() { }

    protected void CheckForMove()
    {
        if (isMoving) return;
        if (Chance.Value >= chanceToAppear) chanceToAppear += ChanceIncrement;
        else if (SetUp())
        {
            chanceToAppear = originalChanceToAppear;
            Run(MoveRoutine());
        }
    }
}
