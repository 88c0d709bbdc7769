using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Makes a prop a balloon: it sways, squeaks at a tap, rises when nobody holds it, and is gone once it has left the picture.
/// </summary>
public class Balloon : Component, IVisibilityChangeHandler
{
    // Each new balloon takes the next colour, whoever made the one before.
    static int colorIndex;

    static readonly int bendId = Animator.Hash("BendAmount");
    static readonly int fillId = Animator.Hash("FillAmount");

    // How far it leans at least and at most, and the seconds for a whole swing.
    const float MinBend = .1f;
    const float MaxBend = .5f;
    const float BendTime = 4;

    // Seconds that it rises outside of the picture until it is gone.
    const float OffscreenTimeout = 1;

    /// <summary>Shows its colour. The scene need not name it, nor the two below: they are looked for on the balloon.</summary>
    public KiroPlasticMaterial balloonMaterial = null!;

    /// <summary>One after the other, for balloons that are given no colour.</summary>
    public Tint[] balloonColors = [];

    /// <summary>When no camera sees this any more, it has left the picture.</summary>
    public Renderer visibilityRenderer = null!;

    /// <summary>Units a second.</summary>
    public float floatSpeed = 1;

    public Animator? anim;

    /// <summary>Keeps it upright.</summary>
    public bool adjustRotation = true;

    BaseProp prop = null!;
    Tint _color;
    float offscreenTime;
    bool isFloating;
    bool isFilling;
    Coroutine? sway;

    static Balloon() => World.Ended += static () => colorIndex = 0;

    /// <summary>Raised just before it is gone.</summary>
    public event Action<Balloon>? OnFloatedAway;

    // It follows after the hands that hold it have moved.
    protected override int Order => 200;

    public void SetColor(Tint color)
    {
        _color = color;
        balloonMaterial.Color = color;
    }

    public Tint GetColor() => balloonMaterial.Color;

    /// <summary>Nobody can touch it until it is full.</summary>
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
        visibilityRenderer ??= this.RequireBelow<Renderer>();
        balloonMaterial ??= this.GetBelow<KiroPlasticMaterial>() ?? visibilityRenderer.Add<KiroPlasticMaterial>();
        anim ??= this.GetBelow<Animator>();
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
        if (((Vector4)_color).LengthSquared() >= 1e-10f || balloonColors.Length == 0) return;
        SetColor(balloonColors[colorIndex % balloonColors.Length]);
        colorIndex = (colorIndex + 1) % balloonColors.Length;
    }

    /// <summary>Switched off half full, it would never get any fuller.</summary>
    protected override void OnDisabled()
    {
        if (isFilling && !Object.IsActiveInHierarchy) FinishFilling();
    }

    protected override void OnLateUpdate()
    {
        if (adjustRotation) Transform.Rotation = Angle.Euler(0, Transform.Angles.Y, 0);
        if (!isFloating) return;
        Transform.Position += new Vector3(0, floatSpeed * Time.Delta, 0);
        // Let go outside of the picture, it never becomes invisible: it was so before.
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

    void SetFillAmount(float progress) => anim.OrNull()?.SetFloat(fillId, progress);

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

    // To one side and then to the other, as far as it likes.
    IEnumerator<Wait> Sway()
    {
        float bend = .5f;
        for (float side = -1;; side = -side)
        {
            float start = bend;
            float target = .5f + side * Chance.Range(MinBend, MaxBend);
            yield return Over(MathF.Abs(start - target) * BendTime, progress =>
            {
                bend = float.Lerp(start, target, Easing.Quadratic.InOut(progress));
                anim.OrNull()?.SetFloat(bendId, bend);
            });
        }
    }
}
