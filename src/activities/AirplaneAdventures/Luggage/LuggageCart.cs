using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Luggage cart for one colour. Tapping selects the cart as the target of tapped luggage, and dragging moves the whole luggage train.
/// </summary>
public class LuggageCart : Component, IPointerDown, IPointerUp, IDragBegin, IDragEnd
{
    public const float cartDistance = 1.95f;
    public const float floorLevel = -.045f;

    const float tapTrigger = .3f;

    // Height of the crate's top above its pivot, in units.
    const float CrateTopHeight = .381f;

    public LoadsOfLuggageController game = null!;

    /// <summary>Visible and touchable part of the cart.</summary>
    public SceneObject childCart = null!;

    public ModelRenderer? brickMeshRenderer;
    public ModelRenderer? crateMeshRenderer;

    /// <summary>Colours of the cart's lower body, indexed by <see cref="ColorChoice"/>.</summary>
    public Colour[] brickTextures = [];

    /// <summary>Colours of the cart's crate, indexed by <see cref="ColorChoice"/>.</summary>
    public Colour[] crateTextures = [];

    public BaseSnapPeg? cartSnapPeg;

    /// <summary>Vehicle in front of this one in the luggage train. Null for the truck.</summary>
    public Transform? previousCart;

    /// <summary>Vehicle behind this one in the luggage train. Null for the last cart.</summary>
    public Transform? nextCart;

    protected bool isMagnetizeDragging;

    Coroutine? drag;
    Coroutine? cratePulse;
    Vector3 dragTarget;
    Vector3 followSpeed;
    double pointerDownTime;

    /// <summary>Whether the cart is used in the current level.</summary>
    public bool IsActive => childCart.IsActive;

    public bool IsFull { get; set; }

    public bool IsDragging { get; private set; }

    public ColorChoice ColorChoice { get; private set; } = ColorChoice.Null;

    public Transform WoodenCrate => crateMeshRenderer!.Transform;

    public void ToggleCart(bool isShown) => childCart.IsActive = isShown;

    public virtual void InitializeCart(ColorChoice colour)
    {
        IsFull = false;
        IsDragging = false;
        isMagnetizeDragging = false;
        ColorChoice = colour;
        cartSnapPeg?.Clear();
        brickMeshRenderer?.Colour = brickTextures[(int)colour];
        crateMeshRenderer?.Colour = crateTextures[(int)colour];
        if (previousCart is not null) Transform.Position = previousCart.Position.Add(x: cartDistance);
    }

    public void OnPointerDown(PointerEvent pointer) => pointerDownTime = Time.Now;

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (cartSnapPeg is null || Time.Now - pointerDownTime >= tapTrigger) return;
        if (game.ActiveTapCart != this && cartSnapPeg.IsAvailableAndUnoccupied) game.SetTapCartColorChoice(this);
        Sound.Play("sfx_wood_knock", Transform);
        ScaleUpWoodenCrate();
    }

    public void SpawnCollectionEffect()
    {
        var effect = game.collectionEffect.Copy(WoodenCrate, WoodenCrate.Position.Add(y: CrateTopHeight), isActive: true);
        effect.Require<CollectionEffect>().EnableCollectionEffect(game.collectionEffectCruve);
        ScaleUpWoodenCrate();
    }

    Coroutine ScaleUpWoodenCrate() =>
        Over(ref cratePulse, seconds: .45f, t => WoodenCrate.LocalScale = new(1 + .05f * TransformMath.GetHalfSine(t)));

    public void OnDragBegin(PointerEvent pointer)
    {
        if (!IsActive || IsDragging || game.IsLevelComplete) return;
        isMagnetizeDragging = false;
        IsDragging = true;
        game.SetActiveLuggageCart(this);
        Restart(ref drag, DragCoroutine(pointer));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        const float FollowSpeed = 3.5f;
        var plane = DragPlane.CreateThrough(Transform.Position);
        var point = Transform.Position;
        var (xMinpoint, xMaxpoint) = GetDragLimits();
        while (!game.IsLevelComplete && IsDragging && game.ActiveLuggageCart == this)
        {
            float pointerX = plane.GetPointUnder(pointer, game.MainCam)?.X ?? point.X;
            point.X = MathF.Max(MathF.Min(pointerX, xMaxpoint), xMinpoint);
            Transform.Position = Blend.Lerp(Transform.Position, point, FollowSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
        IsDragging = false;
        if (game.IsLevelComplete) game.EndAllCartMagnetizeDrag();
        else Restart(ref drag, EaseOutDrag(point));
    }

    // Returns the range of x coordinates in which the whole luggage train stays on the screen.
    (float Min, float Max) GetDragLimits()
    {
        int cartsAhead = game.FindCartArrayPosition(this);
        int cartsBehind = game.CartCount - cartsAhead;
        float min = game.MainCam.GetLeftEdge(Transform.Position).X + cartsAhead * cartDistance;
        float max = game.MainCam.GetRightEdge(Transform.Position).X - (cartsBehind + .5f) * cartDistance;
        return (min, max);
    }

    public void OnDragEnd(PointerEvent pointer) => IsDragging = false;

    IEnumerator<Wait> EaseOutDrag(Vector3 point)
    {
        const float MaxSpeed = 10;
        const float MinSpeed = .2f;
        const float Deceleration = 5;
        float speed = Math.Clamp(point.X - Transform.Position.X, -MaxSpeed, MaxSpeed);
        while (MathF.Abs(speed) > MinSpeed && Leads())
        {
            Transform.Position = Transform.Position.Add(x: speed * Time.Delta);
            speed = speed.MoveToward(0, Deceleration * Time.Delta);
            yield return Wait.NextFrame;
        }
        if (Leads()) game.EndAllCartMagnetizeDrag();

        bool Leads() => game.ActiveLuggageCart == this && !game.IsLevelComplete;
    }

    public void CallMagnetizeDrag()
    {
        isMagnetizeDragging = IsActive;
        dragTarget = Transform.Position;
    }

    protected override void OnLateUpdate()
    {
        if (isMagnetizeDragging) MagnetizeDrag();
    }

    // Makes the cart follow its neighbour on the side of the leading vehicle, at a fixed distance.
    void MagnetizeDrag()
    {
        if (game.ActiveLuggageCart is { } leader)
        {
            bool isBehindLeader = game.FindCartArrayPosition(leader) < game.FindCartArrayPosition(this);
            dragTarget = isBehindLeader ? previousCart!.Position.Add(x: cartDistance) : nextCart!.Position.Add(x: -cartDistance);
        }
        Transform.Position = Smooth.Damp(Transform.Position, dragTarget, ref followSpeed, smoothTime: .01f);
    }

    public virtual void EndMagnetizeDrag() => isMagnetizeDragging = false;
}
