namespace Mobbi;

/// <summary>
/// Crosses the picture now and then while a scene is the active one, and tells when it begins, when it ends and when it is tapped.
/// </summary>
/// <example when="Watches the scenery" seen="FireRescue/WakeUp">Passers-by: derive from `ScreenCrosser2022`</example>
public class ScreenCrosser2022 : Component, IVisibilityChangeHandler
{
    // Units beyond the edges at which it begins and ends.
    const float Overshoot = 4;

    // With each time that it stays away, it is likelier to come.
    const float ChanceIncrement = .1f;

    /// <summary>Its loop is heard while cameras see this.</summary>
    public Renderer? visibiltyRenderer;

    public SoundSource? loopAudio;
    public SoundSource? oneShotAudio;

    public SoundClip[] tapClips = [];

    /// <summary>Knows whether its scene is the active one.</summary>
    public Component? activeSceneCheckObject;

    public float baseChanceOfAppearance = .2f;

    /// <summary>Seconds.⧉2</summary>
    public float appearanceCheckTime = 10;
    public float timeToCrossScreen = 10;

    public CameoDirection direction;

    public Vector3 leftFacingRotation = new(0, -90, 0);
    public Vector3 rightFacingRotation = new(0, 90, 0);

    CameoDirection previousDirection;
    IActiveSceneCheck? sceneCheck;
    MobbiTouchInput touchInput = null!;
    DelayedCall checks = null!;
    float chanceOfAppearance;

    public enum CameoDirection { RightToLeft, LeftToRight, Yoyo, Random }

    public event Action<ScreenCrosser2022>? OnCrossingStart, OnCrossingEnd, OnTap;

    public virtual void HandleVisibilityChanged(bool isVisible)
    {
        if (isVisible) loopAudio.OrNull()?.Play();
        else loopAudio.OrNull()?.Stop();
    }

    protected virtual void HandleTap()
    {
        if (tapClips.Length > 0) oneShotAudio.OrNull()?.PlayOneShot(Chance.Pick(tapClips));
        OnTap?.Invoke(this);
    }

    /// <summary>How it goes, from beyond one edge to beyond the other. It must end in <see cref="Leave"/>.</summary>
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

    protected virtual bool ShouldCrossScreen() => sceneCheck is { IsActiveScene: true } && !Object.IsActive;

    protected override void OnCreated()
    {
        touchInput = MobbiTouchInput.Connect(this, HandleTouch);
        touchInput.IsDraggable = false;
        sceneCheck = activeSceneCheckObject as IActiveSceneCheck;
        chanceOfAppearance = baseChanceOfAppearance;
        previousDirection = Chance.Value <= .5f ? CameoDirection.LeftToRight : CameoDirection.RightToLeft;
        checks = CallEvery(appearanceCheckTime, CheckForAppearance);
        VisibilityChanger.AddTo(visibiltyRenderer, this);
        Object.IsActive = false;
    }

    // Where a parent was hidden, it would come back in the middle of its way, with nobody to move it.
    protected override void OnDisabled() => Object.IsActive = false;

    protected override void OnDestroyed()
    {
        touchInput.OnPlainTouch -= HandleTouch;
        checks.Cancel();
    }

    void HandleTouch(PointerEvent? eventData, float eventValue, MobbiTouchInputType eventType)
    {
        if (eventType == MobbiTouchInputType.Tap) HandleTap();
    }

    void CheckForAppearance()
    {
        if (!ShouldCrossScreen() || Camera.Main is not { } camera) return;
        if (Chance.Value > chanceOfAppearance)
        {
            chanceOfAppearance += ChanceIncrement;
            return;
        }
        chanceOfAppearance = baseChanceOfAppearance;
        Vector3 left = camera.LeftEdge(Transform.Position, beyond: Overshoot);
        Vector3 right = camera.RightEdge(Transform.Position, beyond: Overshoot);
        bool isRight = GetNextDirection() == CameoDirection.LeftToRight;
        var (start, end) = isRight ? (left, right) : (right, left);
        Transform.SetPose(start, Angle.Euler(isRight ? rightFacingRotation : leftFacingRotation));
        Object.IsActive = true;
        OnCrossingStart?.Invoke(this);
        Run(Cross(start, end));
    }

    CameoDirection GetNextDirection() => direction switch
    {
        CameoDirection.Random => Chance.Value <= .5f ? CameoDirection.RightToLeft : CameoDirection.LeftToRight,
        CameoDirection.Yoyo => previousDirection = previousDirection == CameoDirection.RightToLeft ? CameoDirection.LeftToRight
            : CameoDirection.RightToLeft,
        _ => direction,
    };
}
