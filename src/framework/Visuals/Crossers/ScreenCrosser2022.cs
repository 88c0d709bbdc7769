namespace Mobbi;

/// <summary>
/// Object that crosses the screen at random intervals while its scene is active. Raises events when a crossing starts or ends, and when it
/// is tapped.
/// </summary>
/// <example section="Scenery and effects" seen="FireRescue/WakeUp">Derive from it</example>
public class ScreenCrosser2022 : Component, IVisibilityChangeHandler
{
    // Distance between the edges of the screen and the start and end positions of a crossing, in units.
    const float Overshoot = 4;

    // Increase in the appearance probability after each interval without an appearance.
    const float ChanceIncrement = .1f;

    /// <summary>Renderer that starts and stops <see cref="loopAudio"/>: the sound plays while a camera sees the renderer.</summary>
    public Renderer? visibiltyRenderer;

    public SoundSource? loopAudio;
    public SoundSource? oneShotAudio;

    public SoundClip[] tapClips = [];

    /// <summary>An <see cref="IActiveSceneCheck"/> that tells whether the scene is active.</summary>
    public Component? activeSceneCheckObject;

    /// <summary>
    /// Initial probability that the object appears after each <see cref="appearanceCheckTime"/>, from 0 to 1. Increases each time it does
    /// not.
    /// </summary>
    public float baseChanceOfAppearance = .2f;

    /// <summary>Interval at which the object may appear, in seconds. See <see cref="baseChanceOfAppearance"/>.</summary>
    public float appearanceCheckTime = 10;

    /// <summary>Time that the object takes to cross the screen, in seconds.</summary>
    public float timeToCrossScreen = 10;

    public CameoDirection direction;

    public Vector3 leftFacingRotation = new(0, -90, 0);
    public Vector3 rightFacingRotation = new(0, 90, 0);

    CameoDirection previousDirection;
    IActiveSceneCheck? sceneCheck;
    MobbiTouchInput touchInput = null!;
    DelayedCall appearanceTimer = null!;
    float chanceOfAppearance;

    public enum CameoDirection { RightToLeft, LeftToRight, Yoyo, Random }

    public event Action<ScreenCrosser2022>? OnCrossingStart, OnCrossingEnd, OnTap;

    protected override void OnCreated()
    {
        touchInput = MobbiTouchInput.Connect(this, HandleTouch);
        touchInput.IsDraggable = false;
        sceneCheck = activeSceneCheckObject as IActiveSceneCheck;
        chanceOfAppearance = baseChanceOfAppearance;
        previousDirection = GameRandom.NextValue <= .5f ? CameoDirection.LeftToRight : CameoDirection.RightToLeft;
        appearanceTimer = CallEvery(appearanceCheckTime, CheckForAppearance);
        VisibilityChanger.AddTo(visibiltyRenderer, this);
        Object.IsActive = false;
    }

    void CheckForAppearance()
    {
        if (!ShouldCrossScreen() || Camera.Main is not { } camera) return;
        bool staysAway = GameRandom.NextValue > chanceOfAppearance;
        if (staysAway) chanceOfAppearance += ChanceIncrement;
        else StartCrossing(camera);
    }

    protected virtual bool ShouldCrossScreen() => sceneCheck is { IsActiveScene: true } && !Object.IsActive;

    void StartCrossing(Camera camera)
    {
        chanceOfAppearance = baseChanceOfAppearance;
        var nextDirection = GetNextDirection();
        previousDirection = nextDirection;
        bool isRightward = nextDirection == CameoDirection.LeftToRight;
        var path = CrossingPath.Find(camera, Transform.Position, Overshoot, isRightward);
        Transform.SetPose(path.Start, Angle.Euler(isRightward ? rightFacingRotation : leftFacingRotation));
        Object.IsActive = true;
        OnCrossingStart?.Invoke(this);
        RunCoroutine(Cross(path.Start, path.End));
    }

    CameoDirection GetNextDirection() => direction switch
    {
        CameoDirection.Random => PickRandomDirection(),
        CameoDirection.Yoyo when previousDirection == CameoDirection.RightToLeft => CameoDirection.LeftToRight,
        CameoDirection.Yoyo => CameoDirection.RightToLeft,
        _ => direction,
    };

    static CameoDirection PickRandomDirection() =>
        GameRandom.NextValue <= .5f ? CameoDirection.RightToLeft : CameoDirection.LeftToRight;

    /// <summary>Coroutine that moves the object across the screen. Overrides must call <see cref="Leave"/> at the end.</summary>
    protected virtual IEnumerator<Wait> Cross(Vector3 start, Vector3 end)
    {
        yield return Over(timeToCrossScreen, progress => Transform.Position = Blend.Lerp(start, end, progress));
        Leave();
    }

    protected void Leave()
    {
        OnCrossingEnd?.Invoke(this);
        Object.IsActive = false;
    }

    void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        if (eventType == MobbiTouchInputType.Tap) HandleTap();
    }

    protected virtual void HandleTap()
    {
        if (tapClips.Length > 0) oneShotAudio.AliveOrNull()?.PlayOneShot(GameRandom.Pick(tapClips));
        OnTap?.Invoke(this);
    }

    public virtual void HandleVisibilityChanged(bool isVisible)
    {
        if (isVisible) loopAudio.AliveOrNull()?.Play();
        else loopAudio.AliveOrNull()?.Stop();
    }

    // Deactivates the object. If only a parent was deactivated, the object would otherwise reappear in the middle of the screen.
    protected override void OnDisabled() => Object.IsActive = false;

    protected override void OnDestroyed()
    {
        touchInput.OnTouchOrLenientTap -= HandleTouch;
        appearanceTimer.Cancel();
    }
}
