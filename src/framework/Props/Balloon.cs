using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Makes a prop a balloon. It sways, squeaks when tapped, rises when it is not held, and is destroyed after it has left the view.
/// </summary>
public class Balloon : Component, IVisibilityChangeHandler
{
    // Index of the next colour. Shared by all balloons.
    static int colorIndex;

    static readonly int bendId = Animator.Hash("BendAmount");
    static readonly int fillId = Animator.Hash("FillAmount");

    // Minimum deflection while swaying, from 0 to 1.
    const float MinBend = .1f;

    // Maximum deflection while swaying, from 0 to 1.
    const float MaxBend = .5f;

    // Time for a change of the deflection by 1, in seconds.
    const float BendTime = 4;

    // Time outside the view after which a rising balloon is destroyed, in seconds.
    const float OffscreenTimeout = 1;

    /// <summary>Material with the colour of the balloon. By default the first one below the object.</summary>
    public KiroPlasticMaterial balloonMaterial = null!;

    /// <summary>Colours for balloons without a colour of their own, used in turn.</summary>
    public RgbaColour[] balloonColors = [];

    /// <summary>Renderer that determines whether the balloon is visible. By default the first one below the object.</summary>
    public Renderer visibilityRenderer = null!;

    /// <summary>Rising speed in units per second.</summary>
    public float floatSpeed = 1;

    public Animator? anim;

    /// <summary>Whether the balloon is kept upright.</summary>
    public bool adjustRotation = true;

    BaseProp prop = null!;
    RgbaColour _color;
    float offscreenTime;
    bool isFloating;
    bool isFilling;
    Coroutine? sway;

    static Balloon() => World.Ended += static () => colorIndex = 0;

    /// <summary>Raised before the balloon is destroyed.</summary>
    public event Action<Balloon>? OnFloatedAway;

    // Updated after the hands that may hold the balloon.
    protected override int Order => 200;

    public void SetColor(RgbaColour color)
    {
        _color = color;
        balloonMaterial.Color = color;
    }

    public RgbaColour GetColor() => balloonMaterial.Color;

    /// <summary>Inflates the balloon within a duration in seconds. Until then, it cannot be touched.</summary>
    public void Inflate(float seconds)
    {
        prop.IsTouchable = false;
        isFilling = true;
        Over(seconds, SetFillAmount, onComplete: FinishFilling);
    }

    public void HandleVisibilityChanged(bool visible)
    {
        if (!visible && isFloating) FloatAway();
    }

    protected override void OnCreated()
    {
        prop = this.Require<BaseProp>();
        visibilityRenderer ??= this.RequireInChildren<Renderer>();
        balloonMaterial ??= this.GetInChildren<KiroPlasticMaterial>() ?? visibilityRenderer.Add<KiroPlasticMaterial>();
        anim ??= this.GetInChildren<Animator>();
        VisibilityChanger.AddTo(visibilityRenderer, this);
        prop.OnTap += HandleTap;
        prop.OnDragBegin += HandleDragBegin;
        prop.OnDragEnd += HandleDragEnd;
        prop.OnAttached += HandleAttached;
        prop.OnDetached += HandleDetached;
    }

    protected override void OnEnabled() => Restart(ref sway, Sway());

    protected override void OnStarted()
    {
        bool hasColor = ((Vector4)_color).LengthSquared() >= 1e-10f;
        if (hasColor || balloonColors.Length == 0) return;
        SetColor(balloonColors[colorIndex % balloonColors.Length]);
        colorIndex = (colorIndex + 1) % balloonColors.Length;
    }

    /// <summary>Completes an inflation that is interrupted because the object is deactivated.</summary>
    protected override void OnDisabled()
    {
        if (isFilling && !Object.IsActiveInHierarchy) FinishFilling();
    }

    protected override void OnLateUpdate()
    {
        if (adjustRotation) Transform.Rotation = Angle.Euler(0, Transform.EulerAngles.Y, 0);
        if (!isFloating) return;
        Transform.Position += new Vector3(0, floatSpeed * Time.Delta, 0);
        // A balloon that was released outside the view gets no visibility event.
        offscreenTime = visibilityRenderer.IsVisible ? 0 : offscreenTime + Time.Delta;
        if (offscreenTime > OffscreenTimeout) FloatAway();
    }

    protected override void OnDestroyed()
    {
        prop.OnTap -= HandleTap;
        prop.OnDragBegin -= HandleDragBegin;
        prop.OnDragEnd -= HandleDragEnd;
        prop.OnAttached -= HandleAttached;
        prop.OnDetached -= HandleDetached;
    }

    void SetFillAmount(float progress) => anim.AliveOrNull()?.SetFloat(fillId, progress);

    void FinishFilling()
    {
        SetFillAmount(1);
        prop.IsTouchable = true;
        isFilling = false;
    }

    void FloatAway()
    {
        isFloating = false;
        OnFloatedAway?.Invoke(this);
        Object.Destroy();
    }

    void HandleTap(ITouchable touchable)
    {
        Sound.Restart("sfx_balloon_squeak", Transform);
        Transform.PunchScale(new(.1f, -.1f, .1f), .5f, vibrato: 6);
    }

    void HandleDragBegin(ITouchable touchable, PointerEvent eventData) => isFloating = false;

    void HandleDragEnd(ITouchable touchable, PointerEvent eventData) => isFloating = !prop.IsAttached;

    void HandleAttached(IAttachable item, AttachPoint point) => isFloating = false;

    void HandleDetached(IAttachable item, AttachPoint point) => isFloating = !prop.IsDragging;

    // Bends the balloon to alternating sides by random amounts.
    IEnumerator<Wait> Sway()
    {
        float bend = .5f;
        float side = -1;
        while (true)
        {
            float start = bend;
            float target = .5f + side * GameRandom.Range(MinBend, MaxBend);
            yield return Over(MathF.Abs(start - target) * BendTime, progress =>
            {
                bend = float.Lerp(start, target, Easing.Quadratic.InOut(progress));
                anim.AliveOrNull()?.SetFloat(bendId, bend);
            });
            side = -side;
        }
    }
}
