namespace Mobbi.FireRescue;

/// <summary>Fire with a face. Crackles while visible, flares up when tapped, and shrinks away when extinguished.</summary>
public class FR_Fire : Component, IHitByWaterHandler, IVisibilityChangeHandler
{
    const string CrackleSound = "sfx_fr_campfire_burning_loop";

    const float FlareSeconds = .5f;
    const float FlareScale = 1.1f;

    public Renderer fireRenderer = null!;
    public Flicker flicker = null!;
    public ModelRenderer face = null!;
    public Model grin = null!;
    public Model gasp = null!;

    Coroutine? flare;

    protected MobbiTouchInput touchInput { get; private set; } = null!;

    /// <summary>Whether the fire is going out or already out. Reset by <see cref="Init"/>.</summary>
    protected bool isExtinguishing { get; private set; }

    /// <summary>Relights the fire at full size.</summary>
    public virtual void Init()
    {
        StopCoroutines();
        Object.IsActive = true;
        Transform.LocalScale = Vector3.One;
        isExtinguishing = false;
        face.Model = grin;
        touchInput.SetInteractive(true);
    }

    /// <summary>Shrinks the fire until it is out. Has no effect if the fire is already going out.</summary>
    /// <param name="onComplete">Called when the fire is out. Not called if the fire was already going out.</param>
    public void Extinguish(float duration, Action? onComplete = null)
    {
        if (isExtinguishing) return;
        StopCoroutines();
        isExtinguishing = true;
        face.Model = gasp;
        flicker.speed = 1;
        touchInput.SetInteractive(false);
        AnimateScale(duration, scale: 0, Easing.Quadratic.Out, () =>
        {
            Object.IsActive = false;
            onComplete?.Invoke();
        });
    }

    /// <summary>Makes the fire flare up, even while it is being extinguished.</summary>
    public void Burn()
    {
        StopCoroutines();
        Restart(ref flare, FlareUp());
    }

    public virtual void HandleTap() => Restart(ref flare, FlareUp());

    public virtual void HandleHitByWater() { }

    public void HandleVisibilityChanged(bool isVisible)
    {
        if (isVisible) Sound.RaiseEvent("campfire_burning_loop_start", Transform);
        else StopCrackling();
    }

    protected override void OnCreated()
    {
        VisibilityChanger.AddTo(fireRenderer, this);
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnTouchOrLenientTap += HandleTouch;
    }

    protected override void OnDisabled()
    {
        // Stops the sound here too, because a deactivated renderer does not report that it has become invisible.
        StopCrackling();
        // Settles a flare that is in progress, because its coroutine ends here.
        if (flare is { IsRunning: true }) EndFlare();
    }

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    // Stops the crackling of this fire only.
    void StopCrackling() => Sound.Stop(CrackleSound, Transform);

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
        Sound.RaiseEvent("fire_blaze", Transform);
        yield return AnimateScale(FlareSeconds, FlareScale, Easing.Quadratic.In);
        yield return AnimateScale(FlareSeconds, scale: 1, Easing.Quadratic.Out);
        EndFlare();
    }

    void EndFlare()
    {
        flicker.speed = 1;
        Transform.LocalScale = Vector3.One;
        touchInput.SetInteractive(true);
    }

    Coroutine AnimateScale(float duration, float scale, Func<float, float> ease, Action? onComplete = null)
    {
        float start = Transform.LocalScale.X;
        return Over(duration, t => Transform.LocalScale = new(float.Lerp(start, scale, ease(t))), onComplete);
    }
}
