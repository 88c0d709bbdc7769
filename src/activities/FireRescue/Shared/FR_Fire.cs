namespace Mobbi.FireRescue;

/// <summary>
/// A flame with a face. It crackles while it is visible, flares up when it is tapped, and shrinks to nothing when it is extinguished.
/// </summary>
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

    /// <summary>Whether the fire is going out or has gone out. <see cref="Init"/> lights it again.</summary>
    protected bool isExtinguishing { get; private set; }

    /// <summary>Restores the fire to its full size.</summary>
    public virtual void Init()
    {
        StopCoroutines();
        Object.IsActive = true;
        Transform.LocalScale = Vector3.One;
        isExtinguishing = false;
        face.Model = grin;
        touchInput.SetInteractive(true);
    }

    /// <summary>Shrinks the fire until it disappears. Has no effect if it is already going out.</summary>
    /// <param name="onComplete">Called when the fire has gone out, unless it was already going out before the call.</param>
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

    /// <summary>Makes the fire flare up, even if it is going out.</summary>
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
        else StopCrackling();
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
        // A renderer that is deactivated does not report that it is no longer visible.
        StopCrackling();
        // The coroutine of the flare ends here, before it can make the fire touchable again.
        if (flare is { IsRunning: true }) Settle();
    }

    protected override void OnDestroyed() => touchInput.OnPlainTouch -= HandleTouch;

    // Only the sound of this fire. Others may still burn.
    void StopCrackling() => Sound.Stop(Crackle, Transform);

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
        return Over(duration, t => Transform.LocalScale = new(float.Lerp(start, scale, ease(t))), onComplete);
    }
}
