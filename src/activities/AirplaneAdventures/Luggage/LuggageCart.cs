using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>A cart with a crate for one colour. A tap chooses it for tapped luggage; a drag pulls the whole train along.</summary>
public class LuggageCart : Component, IPointerDown, IPointerUp, IDragBegin, IDragEnd
{
    public const float cartDistance = 1.95f, floorLevel = -.045f;

    const float tapTrigger = .3f;

    public LoadsOfLuggageController game = null!;

    /// <summary>All that is seen and touched of it.</summary>
    public SceneObject childCart = null!;

    public ModelRenderer? brickMeshRenderer, crateMeshRenderer;

    /// <summary>In the order of the colours.</summary>
    public Colour[] brickTextures = [], crateTextures = [];

    public BaseSnapPeg? cartSnapPeg;

    /// <summary>Its neighbours toward the truck and away from it.</summary>
    public Transform? previousCart, nextCart;

    protected bool isMagnetizeDragging;

    Coroutine? drag, cratePulse;
    Vector3 target, followSpeed;
    double pointerDownTime;

    /// <summary>It takes part in this level.</summary>
    public bool IsActive => childCart.IsActive;

    public bool IsFull { get; set; }

    public bool IsDragging { get; private set; }

    public ColorChoice ColorChoice { get; private set; } = ColorChoice.Null;

    public Transform WoodenCrate => crateMeshRenderer!.Transform;

    public void ToggleCart(bool isShown) => childCart.IsActive = isShown;

    public virtual void InitializeCart(ColorChoice colour)
    {
        IsFull = IsDragging = isMagnetizeDragging = false;
        ColorChoice = colour;
        cartSnapPeg?.Clear();
        brickMeshRenderer?.Colour = brickTextures[(int)colour];
        crateMeshRenderer?.Colour = crateTextures[(int)colour];
        if (previousCart is not null) Transform.Position = previousCart.Position.Add(x: cartDistance);
    }

    public void CallMagnetizeDrag()
    {
        isMagnetizeDragging = IsActive;
        target = Transform.Position;
    }

    public virtual void EndMagnetizeDrag() => isMagnetizeDragging = false;

    public void SpawnCollectionEffect()
    {
        var effect = game.collectionEffect.Copy(WoodenCrate, WoodenCrate.Position.Add(y: .381f), isActive: true);
        effect.Require<CollectionEffect>().EnableCollectionEffect(game.collectionEffectCruve);
        ScaleUpWoodenCrate();
    }

    public void OnPointerDown(PointerEvent finger) => pointerDownTime = Time.Now;

    public virtual void OnPointerUp(PointerEvent finger)
    {
        if (cartSnapPeg is null || Time.Now - pointerDownTime >= tapTrigger) return;
        if (game.ActiveTapCart != this && cartSnapPeg.IsAvailableAndUnoccupied) game.SetTapCartColorChoice(this);
        Sound.Play("sfx_wood_knock", Transform);
        ScaleUpWoodenCrate();
    }

    public void OnDragBegin(PointerEvent finger)
    {
        if (!IsActive || IsDragging || game.IsLevelComplete) return;
        isMagnetizeDragging = false;
        IsDragging = true;
        game.SetActiveLuggageCart(this);
        Restart(ref drag, DragCoroutine(finger));
    }

    public void OnDragEnd(PointerEvent finger) => IsDragging = false;

    protected override void OnLateUpdate()
    {
        if (isMagnetizeDragging) MagnetizeDrag();
    }

    // Each keeps its distance to the neighbour on the side of the one that leads.
    void MagnetizeDrag()
    {
        if (game.ActiveLuggageCart is { } leader)
            target = game.FindCartArrayPosition(leader) < game.FindCartArrayPosition(this)
                ? previousCart!.Position.Add(x: cartDistance) : nextCart!.Position.Add(x: -cartDistance);
        Transform.Position = Smooth.Damp(Transform.Position, target, ref followSpeed, .01f);
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent finger)
    {
        var (plane, point) = (DragPlane.Through(Transform.Position), Transform.Position);
        int place = game.FindCartArrayPosition(this);
        float xMinpoint = game.MainCam.LeftEdge(Transform.Position).X + place * cartDistance;
        float xMaxpoint = game.MainCam.RightEdge(Transform.Position).X - (game.CartCount - place + .5f) * cartDistance;
        while (!game.IsLevelComplete && IsDragging && game.ActiveLuggageCart == this)
        {
            point.X = MathF.Max(MathF.Min(plane.PointUnder(finger, game.MainCam)?.X ?? point.X, xMaxpoint), xMinpoint);
            Transform.Position = Blend.Lerp(Transform.Position, point, 3.5f * Time.Delta);
            yield return Wait.Frame;
        }
        IsDragging = false;
        if (game.IsLevelComplete) game.EndAllCartMagnetizeDrag();
        else Restart(ref drag, EaseOutDrag(point));
    }

    IEnumerator<Wait> EaseOutDrag(Vector3 point)
    {
        float speed = Math.Clamp(point.X - Transform.Position.X, -10, 10);
        while (MathF.Abs(speed) > .2f && Leads())
        {
            Transform.Position = Transform.Position.Add(x: speed * Time.Delta);
            speed = speed.MoveToward(0, 5 * Time.Delta);
            yield return Wait.Frame;
        }
        if (Leads()) game.EndAllCartMagnetizeDrag();

        bool Leads() => game.ActiveLuggageCart == this && !game.IsLevelComplete;
    }

    Coroutine ScaleUpWoodenCrate() =>
        Over(ref cratePulse, .45f, t => WoodenCrate.LocalScale = new(1 + .05f * Gestures.Hump(t)));
}
