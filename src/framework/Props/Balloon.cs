using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Balloon behaviour for a prop: it sways, squeaks when tapped, rises when nobody is holding it, and is destroyed once it is off-screen.
/// </summary>
public class Balloon : Component, IVisibilityChangeHandler
{
    // Squared length of a colour, as a vector of its channels, below which the balloon has no colour of its own.
    const float MinSquaredColorLength = 1e-10f;

    const float SqueezeSeconds = .5f;
    const int SqueezeVibrato = 6;

    // Relative change in size of a tapped balloon, which becomes wider and flatter.
    static readonly Vector3 squeeze = new(.1f, -.1f, .1f);

    static readonly int fillId = Animator.Hash("FillAmount");

    // Index of the colour for the next balloon, which is shared by all balloons.
    static int colorIndex;

    /// <summary>Material that sets the colour of the balloon. Defaults to the first one found on the balloon or its children.</summary>
    public KiroPlasticMaterial balloonMaterial = null!;

    /// <summary>Colours that are assigned in turn to balloons that have no colour yet.</summary>
    public RgbaColour[] balloonColors = [];

    /// <summary>
    /// Renderer used to check whether the balloon is off-screen. Defaults to the first one found on the balloon or its children.
    /// </summary>
    public Renderer visibilityRenderer = null!;

    /// <summary>Speed at which the balloon rises, in world units per second.</summary>
    public float floatSpeed = 1;

    public Animator? anim;

    /// <summary>Whether the balloon always stays upright, regardless of its holder's rotation.</summary>
    public bool adjustRotation = true;

    readonly BalloonFlight flight;
    BaseProp prop = null!;
    RgbaColour _color;
    bool isFilling;
    Coroutine? swayCoroutine;

    static Balloon() => World.Ended += static () => colorIndex = 0;

    public Balloon() => flight = new(this);

    /// <summary>Raised before the balloon is destroyed because it has floated off-screen.</summary>
    public event Action<Balloon>? OnFloatedAway;

    // Transparent black stands for no colour.
    bool HasColor => ((Vector4)_color).LengthSquared() >= MinSquaredColorLength;

    // Balloons must be updated after the hands that may hold them.
    protected override int Order => 200;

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

    protected override void OnDestroyed()
    {
        prop.OnTap -= HandleTap;
        prop.OnDragBegin -= HandleDragBegin;
        prop.OnDragEnd -= HandleDragEnd;
        prop.OnAttached -= HandleAttached;
        prop.OnDetached -= HandleDetached;
    }

    protected override void OnEnabled() => Restart(ref swayCoroutine, BalloonSway.Play(this));

    protected override void OnStarted()
    {
        if (!HasColor && balloonColors.Length > 0) SetNextColor();
    }

    /// <summary>If the object is deactivated while the balloon is being inflated, fills the balloon immediately.</summary>
    protected override void OnDisabled()
    {
        if (isFilling && !Object.IsActiveInHierarchy) FinishFilling();
    }

    // Assigns the next colour of the sequence to the balloon.
    void SetNextColor()
    {
        SetColor(balloonColors[colorIndex % balloonColors.Length]);
        colorIndex = (colorIndex + 1) % balloonColors.Length;
    }

    public void SetColor(RgbaColour color)
    {
        _color = color;
        balloonMaterial.Color = color;
    }

    public RgbaColour GetColor() => balloonMaterial.Color;

    /// <summary>Inflates the balloon, which ignores touches until it is full.</summary>
    /// <param name="seconds">Duration in seconds.</param>
    public void Inflate(float seconds)
    {
        prop.IsTouchable = false;
        isFilling = true;
        Over(seconds, SetFillAmount, onComplete: FinishFilling);
    }

    void SetFillAmount(float progress) => anim.AliveOrNull()?.SetFloat(fillId, progress);

    void FinishFilling()
    {
        SetFillAmount(1);
        prop.IsTouchable = true;
        isFilling = false;
    }

    void HandleTap(ITouchable touchable)
    {
        Sound.Restart("sfx_balloon_squeak", Transform);
        Transform.PunchScale(squeeze, SqueezeSeconds, SqueezeVibrato);
    }

    void HandleDragBegin(ITouchable touchable, PointerEvent pointer) => flight.isFloating = false;

    void HandleDragEnd(ITouchable touchable, PointerEvent pointer) => flight.isFloating = !prop.IsAttached;

    void HandleAttached(IAttachable item, AttachPoint point) => flight.isFloating = false;

    void HandleDetached(IAttachable item, AttachPoint point) => flight.isFloating = !prop.IsDragging;

    protected override void OnLateUpdate()
    {
        if (adjustRotation) Transform.Rotation = Angle.Euler(0, Transform.EulerAngles.Y, 0);
        flight.Update();
    }

    public void HandleVisibilityChanged(bool visible)
    {
        if (!visible) flight.EndIfFloating();
    }

    /// <summary>Raises <see cref="OnFloatedAway"/>, and then destroys the balloon.</summary>
    internal void FloatAway()
    {
        OnFloatedAway?.Invoke(this);
        Object.Destroy();
    }
}
