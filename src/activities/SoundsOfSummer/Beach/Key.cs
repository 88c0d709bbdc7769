namespace Mobbi.SoundsOfSummer;

/// <summary>A key of the big keyboard, with room for somebody to stand on. Whoever does goes home after a while.</summary>
public sealed class Key : Component
{
    // Below the sand by more than a hair.
    const float MinHeight = -.01f;

    public SUMM_Instrument_Selector instrument = null!;

    /// <summary>From 1 on the left to 8.</summary>
    public int keyId = 1;

    /// <summary>The note.</summary>
    public string keyName = "C";

    /// <summary>What moves.</summary>
    public Transform keyTransform = null!;

    public AttachPoint attachPoint = null!;
    public AttachPoint originalAttachPoint = null!;
    public Tottle_SOSU Mirel = null!;
    public float pushDownDistance = .2f;
    public float pushDownDuration = .1f;
    public float onKeyTime = 3;

    Vector3 initialPosition;
    int variation = 1;
    double startTime = double.NegativeInfinity;
    bool isWaiting;
    Coroutine? push;

    /// <summary>She has stood on it at least once.</summary>
    public bool MirelOnKey { get; private set; }

    /// <summary>The sound of the next press.</summary>
    public string NextSound => SFX.NoteName(instrument.keyMode, keyId, keyName, NextVariation);

    int NextVariation => variation < instrument.maxVariations ? variation + 1 : 1;

    public void PlaySounds(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type is not (MobbiTouchInputType.Tap or MobbiTouchInputType.DragBegin)) return;
        ResetSceneTimeout();
        PressKey();
    }

    public void PressKey()
    {
        string sound = NextSound;
        variation = NextVariation;
        if (MirelOnKey) startTime = Time.Now;
        else Mirel.Celebrate();
        isWaiting = true;
        Sound.Restart(sound, Transform);
        Sound.Prepare(NextSound);
        Restart(ref push, AnimateKeyPush());
        instrument.Chosen.Object.Animate("Pulse");
    }

    protected override void OnStarted()
    {
        initialPosition = keyTransform.LocalPosition;
        attachPoint.OnItemAttached += HandleAttached;
        Mirel.OnDragBegin += HandleMirelDragged;
        Mirel.OnDragEnd += HandleMirelLetGo;
    }

    protected override void OnUpdate()
    {
        if (isWaiting && Time.Now - startTime >= onKeyTime)
        {
            isWaiting = false;
            SendHome();
        }
        if (Mirel.Transform.Position.Y < MinHeight) SendHome();
    }

    protected override void OnDestroyed()
    {
        attachPoint.OnItemAttached -= HandleAttached;
        Mirel.OnDragBegin -= HandleMirelDragged;
        Mirel.OnDragEnd -= HandleMirelLetGo;
    }

    static void ResetSceneTimeout() => SceneController_SUMM.Instance.ResetTimeout();

    void SendHome() => Mirel.JumpToAttachPoint(originalAttachPoint, .4f, Utils.JumpCurve);

    void HandleAttached(IAttachable item, AttachPoint point)
    {
        if (item != Mirel) return;
        PressKey();
        MirelOnKey = true;
        startTime = Time.Now;
        // A finger that carries her along the keys only plays them.
        isWaiting = !Mirel.IsDragging;
    }

    void HandleMirelDragged(ITouchable figure, PointerEvent pointer)
    {
        attachPoint.Detach(Mirel);
        ResetSceneTimeout();
    }

    void HandleMirelLetGo(ITouchable figure, PointerEvent pointer)
    {
        if (!attachPoint.IsOccupiedBy(Mirel)) return;
        isWaiting = true;
        startTime = Time.Now;
    }

    IEnumerator<Wait> AnimateKeyPush()
    {
        yield return To(initialPosition.Y - pushDownDistance);
        yield return To(initialPosition.Y);

        Wait To(float end)
        {
            float start = keyTransform.LocalPosition.Y;
            return Over(pushDownDuration, progress =>
                keyTransform.LocalPosition = initialPosition with { Y = Blend.Lerp(start, end, Easing.Quadratic.Out(progress)) });
        }
    }
}
