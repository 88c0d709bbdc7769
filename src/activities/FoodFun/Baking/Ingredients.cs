using AudioId = Mobbi.FoodFun.TimeToBakeController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Something for the bowl. As it is, it hops in at a tap or is dragged there; see <see cref="TippingIngredient"/> and <see
/// cref="EggIngredient"/> for those that take more.
/// </summary>
public class Ingredients : BakingComponent, IPointerDown, IPointerUp, IDragBegin
{
    /// <summary>Seconds of the longest press that is a tap, and of a hop.⧉2</summary>
    protected const float MaxTapSeconds = .3f;
    protected const float HopTime = .85f;

    /// <summary>How near to the bowl's mouth it goes in by itself, and how far before the bowl it is carried.⧉2</summary>
    const float DropInDistance = 1.55f;
    const float CarryDistance = 3.2f;

    /// <summary>The share of its size that the mat loses.</summary>
    const float EmptyShrink = .1f;

    /// <summary>Its place on the panel, which it hangs on and which goes when it is in.</summary>
    public SceneObject parentObject = null!;

    /// <summary>What is seen of it; it turns pale while another is active.</summary>
    public Transform ingredientsImage = null!;

    /// <summary>The mat that it stands on, which pulses and stays a little smaller when it is lifted off.</summary>
    public Transform emptyImage = null!;

    Coroutine? move;
    Coroutine? scaling;
    Coroutine? pulse;
    double clickStart;

    /// <summary>It has been counted.</summary>
    public bool IsAdded { get; private set; }

    public bool IsPouring { get; protected set; }

    /// <summary>It is going in, or is in, and nothing turns it back.</summary>
    public bool IsInsideBowl { get; protected set; }

    public bool IsInEmptyPosition { get; private set; } = true;

    /// <summary>At the tipping point.</summary>
    public bool IsWaiting { get; protected set; }

    protected bool IsDragging { get; private set; }

    protected bool IsActive => Game.ActiveIngredient == this;

    protected static Vector3 Bowl => Game.mixingBowl.mouth.Position;

    public void OnPointerDown(PointerEvent pointer)
    {
        Game.ResetTimeout();
        clickStart = Time.Now;
        Squeeze();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        Game.ResetTimeout();
        if (Game.ActiveIngredient is { IsPouring: true } || Time.Now - clickStart >= MaxTapSeconds || IsDragging || IsInsideBowl) return;
        if (!IsActive) Select();
        AddIngredeint();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (!IsInEmptyPosition || IsInsideBowl || Game.ActiveIngredient is { IsPouring: true }) return;
        IsDragging = true;
        if (!IsActive) Select();
        ScaleUp(1.6f);
        Move(DragRoutine(pointer));
    }

    /// <summary>What a tap on it, or on the bowl, does.</summary>
    public virtual void AddIngredeint()
    {
        if (IsDragging || IsInsideBowl) return;
        AddToBowl();
        Game.SetIdleIngredients();
    }

    public void SetIdleState()
    {
        if (!IsDragging) Settle(isPale: false);
    }

    public void SetInActive()
    {
        if (!IsDragging) Settle(isPale: true);
    }

    /// <summary>What is on its way into the bowl gets there, and counts. Anything else goes back to its place.</summary>
    public void SetTransitionAwayState()
    {
        SetPale(false);
        if (IsInsideBowl) return;
        StopPouring();
        IsDragging = false;
        if (!IsInEmptyPosition) Move(ReturnTopping());
    }

    public void DestroyObject()
    {
        Object.Destroy();
        parentObject.Destroy();
    }

    protected virtual void AddToBowl() => Move(MoveIntoBowl());

    protected virtual void StopPouring() { }

    /// <summary>Ends as it does when it has gone in.</summary>
    protected virtual void Arrive()
    {
        Transform.Parent = Game.mixingBowl.NewIngredient;
        Transform.SetLocal(Game.mixingBowl.PositionFor(this), Angle.Euler(0, 0, -15), new(.75f));
        this.Require<Collider>().IsEnabled = false;
    }

    /// <summary>In each frame of a drag.</summary>
    /// <param name="fromBowl">From the bowl's mouth to where it is seen.</param>
    protected virtual void HandleDragged(Vector2 fromBowl) => IsInsideBowl = fromBowl.Length() < DropInDistance;

    protected virtual void HandleDropped(Vector2 fromBowl)
    {
        if (IsInsideBowl || IsAtBowl(fromBowl)) AddToBowl();
        else Move(ReturnTopping());
    }

    /// <summary>In place of whatever moved it before.</summary>
    protected void Move(IEnumerator<Wait> steps) => Move(Wait.For(steps));

    /// <inheritdoc cref="Move(IEnumerator{Wait})"/>
    protected void Move(Wait movement)
    {
        move?.Stop();
        if (IsInEmptyPosition) pulse = ScaleDownEmptyImage();
        IsWaiting = false;
        IsInEmptyPosition = false;
        move = Run(Until(movement));

        static IEnumerator<Wait> Until(Wait movement)
        {
            yield return movement;
        }
    }

    protected void ScaleUp(float scaleSize)
    {
        var start = Transform.LocalScale;
        Over(ref scaling, .25f, progress => Transform.LocalScale = Vector3.Lerp(start, new(scaleSize), progress));
    }

    protected IEnumerator<Wait> HopToTippingPoint(Vector3 offset = default, Action? arrived = null)
    {
        var start = Transform.Position;
        var target = Game.TippingPoint.Position + offset;
        yield return Over(HopTime, progress => Transform.Position = Curves.Throw(start, target, 2.75f, progress), onComplete: () =>
        {
            IsWaiting = true;
            arrived?.Invoke();
        });
        // The panel that it hangs on may still be sliding in.
        while (IsWaiting)
        {
            Transform.Position = target;
            yield return Wait.Frame;
        }
    }

    protected IEnumerator<Wait> ReturnTopping()
    {
        StopPouring();
        scaling?.Stop();
        var start = Transform.LocalPosition;
        var rotation = Transform.LocalRotation;
        var size = Transform.LocalScale;
        yield return Over(.5f, progress => Transform.SetLocal(Curves.Throw(start, default, 50 * Unit, progress),
            Blend.Lerp(rotation, Quaternion.Identity, progress), Vector3.Lerp(size, Vector3.One, progress)), onComplete: () =>
        {
            SnapToBase();
            if (IsActive) Game.SetIdleIngredients();
        });
    }

    protected Coroutine HideIngredient()
    {
        Arrive();
        Count();
        if (Game.ActiveIngredient is null || IsActive) Game.SetIdleIngredients();
        return Over(.55f, progress => parentObject.Transform.LocalScale = new(1 - progress + .75f * Curves.Arc(progress)),
            onComplete: () => parentObject.IsActive = false);
    }

    /// <summary>Above the bowl, or right on it.</summary>
    protected static bool IsAtBowl(Vector2 fromBowl) => fromBowl.Y > -MixingBowl.Height && MathF.Abs(fromBowl.X) < MixingBowl.Radius;

    void Count()
    {
        if (IsAdded) return;
        IsAdded = true;
        Game.IngredientsAdded();
    }

    void Select()
    {
        Game.PlayAudio(AudioId.Ingredient_Select);
        Game.SetActiveIngredient(this);
        SetPale(false);
    }

    void Settle(bool isPale)
    {
        if (IsInsideBowl) return;
        SetPale(isPale);
        if (!IsInEmptyPosition) Move(ReturnTopping());
    }

    void SnapToBase()
    {
        Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
        pulse?.Stop();
        emptyImage.LocalScale = Vector3.One;
        IsInEmptyPosition = true;
    }

    void SetPale(bool isPale)
    {
        foreach (var renderer in ingredientsImage.GetAllBelow<ModelRenderer>()) renderer.Properties.Set(Surface.Saturation,
            isPale ? .45f : 1);
    }

    void Squeeze() => ingredientsImage.PunchScale(new(.2f, -.2f, .2f), .5f, vibrato: 6);

    Coroutine ScaleDownEmptyImage() =>
        Over(.25f, progress => emptyImage.LocalScale = new(1 + EmptyShrink * (2 * Curves.Arc(progress) - progress)));

    IEnumerator<Wait> DragRoutine(PointerEvent pointer)
    {
        Game.PlayAudio(AudioId.Item_Transition);
        Game.CancelTimeout();
        Vector2 fromBowl = new(float.MaxValue);
        float depth = Transform.Position.Z;
        // Also in the frame in which it is let go: a quick finger has come far since the last one.
        while (!IsInsideBowl)
        {
            if (DragPlane.Through(Bowl).PointUnder(pointer, Camera.Main) is { } seen) fromBowl = (seen - Bowl).AsVector2();
            // Above the bowl it is as far away as that is; anywhere else it passes before bowl and panel.
            depth = depth.MoveToward(fromBowl.Y > .6f && fromBowl.X < 3.5f ? Bowl.Z : Bowl.Z - CarryDistance, 25 * Time.Delta);
            if (DragPlane.Through(new(0, 0, depth)).PointUnder(pointer, Camera.Main) is { } point)
                Transform.Position = point.With(y: MathF.Max(point.Y, 1));
            HandleDragged(fromBowl);
            if (!pointer.IsDown) break;
            yield return Wait.Frame;
        }
        IsDragging = false;
        Game.ResetTimeout();
        HandleDropped(fromBowl);
    }

    IEnumerator<Wait> MoveIntoBowl()
    {
        IsInsideBowl = true;
        scaling?.Stop();
        Game.PlayAudio(AudioId.Ingredient_Added);
        var start = Transform.Position;
        float size = Transform.LocalScale.X;
        yield return Over(HopTime, progress =>
        {
            Transform.Position =
                Curves.Throw(start, Game.mixingBowl.NewIngredient.PointToWorld(Game.mixingBowl.PositionFor(this)), 4, progress);
            Transform.LocalScale = new(float.Lerp(size, .75f, progress) + .5f * Curves.Arc(progress));
        });
        HideIngredient();
    }
}
