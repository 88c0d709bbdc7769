namespace Mobbi.FireRescue;

/// <summary>A cheeky flame: it crackles while it is seen, flares up under a finger, and shrinks to nothing when it is put out.</summary>
public class FR_Fire : Component, IHitByWaterHandler, IVisibilityChangeHandler
{
    const string Crackle = "sfx_fr_campfire_burning_loop";

    const float FlareSeconds = .5f;
    const float FlareScale = 1.1f;

    public Renderer fireRenderer = null!;
    public Flicker flicker = null!;
    public ModelRenderer face = null!;
    public Model grin = null!;
    public Model gasp = null!;

    Coroutine? flare;

    protected MobbiTouchInput touchInput { get; private set; } = null!;

    /// <summary>It is going out or has gone out, until <see cref="Init"/> lights it again.</summary>
    protected bool isExtinguishing { get; private set; }

    /// <summary>Burns at full size again, whatever has become of it.</summary>
    public virtual void Init()
    {
        StopCoroutines();
        Object.IsActive = true;
        Transform.LocalScale = Vector3.One;
        isExtinguishing = false;
        face.Model = grin;
        touchInput.SetInteractive(true);
    }

    /// <param name="onComplete">Not called by a fire that is going out already.</param>
    public void Extinguish(float duration, Action? onComplete = null)
    {
        if (isExtinguishing) return;
        StopCoroutines();
        isExtinguishing = true;
        face.Model = gasp;
        flicker.speed = 1;
        touchInput.SetInteractive(false);
        Resize(duration, 0, Easing.Quadratic.Out, () =>
        {
            Object.IsActive = false;
            onComplete?.Invoke();
        });
    }

    /// <summary>Flares up, also if it was going out.</summary>
    public void Burn()
    {
        StopCoroutines();
        flare = Run(FlareUp());
    }

    public virtual void HandleTap() => flare = Run(FlareUp());

    public virtual void HandleHitByWater() { }

    public void HandleVisibilityChanged(bool isVisible)
    {
        if (isVisible) Sound.Fire("campfire_burning_loop_start", Transform);
        else FallSilent();
    }

    protected override void OnCreated()
    {
        VisibilityChanger.AddTo(fireRenderer, this);
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnPlainTouch -= HandleTouch;
        touchInput.OnPlainTouch += HandleTouch;
    }

    protected override void OnDisabled()
    {
        // Nobody says of a flame that is switched off that it is out of sight.
        FallSilent();
        // It would never end, and the flame could not be touched again.
        if (flare is { IsRunning: true }) Settle();
    }

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    // Other fires may burn on.
    void FallSilent() => Sound.Stop(Crackle, Transform);

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) HandleTap();
    }

    IEnumerator<Wait> FlareUp()
    {
        isExtinguishing = false;
        face.Model = grin;
        flicker.speed = 2;
        touchInput.SetInteractive(false);
        Sound.Fire("fire_blaze", Transform);
        yield return Resize(FlareSeconds, FlareScale, Easing.Quadratic.In);
        yield return Resize(FlareSeconds, 1, Easing.Quadratic.Out);
        Settle();
    }

    void Settle()
    {
        flicker.speed = 1;
        Transform.LocalScale = Vector3.One;
        touchInput.SetInteractive(true);
    }

    Coroutine Resize(float duration, float scale, Func<float, float> ease, Action? onComplete = null)
    {
        float start = Transform.LocalScale.X;
        return Over(duration, progress => Transform.LocalScale = new(float.Lerp(start, scale, ease(progress))), onComplete);
    }
}
