namespace Mobbi.FoodFun;

/// <summary>
/// Cake that customers of the cake van can order. Copies of it leave the tray by being dragged or flying to the customer, and are then
/// eaten or return to the tray.
/// </summary>
public sealed class CakeAwayOrder : Component
{
    /// <summary>Distance from the customer's hands at which a dragged cake is accepted or rejected, in units.</summary>
    const float CustomerReach = 2.25f;

    const float GroundHeight = 0;

    /// <summary>Final scale of a cake that shrinks away, because it is returning to the tray or no longer wanted.</summary>
    const float VanishingScale = .2f;

    /// <summary>Drag plane for cakes, between the camera and the cake van.</summary>
    static readonly Plane dragPlane = DragPlane.CreateThrough(new(0, 0, -8));

    /// <summary>Colour of the icing crumbs.</summary>
    public RgbaColour SkinColor = RgbaColour.White;

    /// <summary>Colour of the crumbs from inside the cake.</summary>
    public RgbaColour PulpColor = RgbaColour.White;

    public Texture OrderSprite = null!;

    /// <summary>Eaten fraction of the cake over normalised time (0 to 1), with a step for each bite.</summary>
    public KeyframeCurve eatCurve =
        KeyframeCurve.Linear((0, 0), (.18f, 0), (.21f, .4f), (.48f, .4f), (.51f, .8f), (.78f, .8f), (.81f, 1.3f), (1, 1.3f));

    CakeAwayCakeSelection cakeAwayCakeSelection = null!;
    bool isDisappearing;

    static CakeAwayController Game => CakeAwayController.Instance!;

    bool WasOtherCakeCollected => Game.IsCakeCollected && Game.CollectedCake != this;

    public void CakeOrderSpawn(CakeAwayCakeSelection slot, PointerEvent pointer)
    {
        cakeAwayCakeSelection = slot;
        RunCoroutine(DragCoroutine(pointer));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        // The cake returns to where the pointer has first carried it, because its place on the tray is on another plane.
        var originPosition = GetDragPosition(pointer);
        while (pointer.IsDown && Game.IsActiveScene)
        {
            Transform.Position = GetDragPosition(pointer);
            if (FindCustomerWithinReach() is { } customer && TryGiveTo(customer)) yield break;
            yield return Wait.NextFrame;
        }
        bool isTap = pointer.MayBeTap && Game.IsActiveScene;
        if (isTap && cakeAwayCakeSelection.TryServe()) FlyToCustomer(cakeAwayCakeSelection);
        else ReturnCake(originPosition);
    }

    Vector3 GetDragPosition(PointerEvent pointer)
    {
        if (dragPlane.GetPointUnder(pointer, Camera.Main) is not { } point) return Transform.Position;
        return point with { Y = MathF.Max(point.Y, GroundHeight) };
    }

    CakeAwayCustomer? FindCustomerWithinReach()
    {
        if (Game is not { IsCorrectCakeSpawned: false, ActiveCustomer: { } customer }) return null;
        var offset = customer.HoldCakePoint.Position - Transform.Position;
        return offset.AsVector2().Length() < CustomerReach ? customer : null;
    }

    /// <summary>Gives the cake to the customer if it is the one ordered. Otherwise, the customer is disappointed.</summary>
    bool TryGiveTo(CakeAwayCustomer customer)
    {
        if (!cakeAwayCakeSelection.TryServe()) return false;
        GiveTo(customer);
        return true;
    }

    void GiveTo(CakeAwayCustomer customer)
    {
        Transform.AttachTo(customer.HoldCakePoint);
        customer.CollectCake(cakeAwayCakeSelection, this);
    }

    void ReturnCake(Vector3 originPosition)
    {
        const float Seconds = .4f;
        Over(Seconds, progress => Transform.LocalScale = new(float.Lerp(1, VanishingScale, progress)));
        Fly(() => originPosition, Seconds, onLanded: RefillTray);
    }

    /// <summary>Moves the cake in an arc to a target position that may be moving.</summary>
    void Fly(Func<Vector3> getTarget, float seconds, Action onLanded)
    {
        var start = Transform.Position;
        Over(seconds, progress => Transform.Position = Curves.GetThrowPosition(start, getTarget(), height: 1, progress), onLanded);
    }

    /// <summary>Destroys this copy of the cake, and shows the original on the tray again.</summary>
    void RefillTray() => cakeAwayCakeSelection.ResetSelection(this);

    public void FlyToCustomer(CakeAwayCakeSelection slot)
    {
        cakeAwayCakeSelection = slot;
        Game.PlayAudio(CakeAwayController.AudioId.CakeTransitionSound);
        CollectionArc(Game.ActiveCustomer!);
    }

    void CollectionArc(CakeAwayCustomer customer) =>
        Fly(() => customer.HoldCakePoint.Position, seconds: .5f, onLanded: () => GiveTo(customer));

    public IEnumerator<Wait> ScaleDownCake(CakeAwayCustomer customer)
    {
        yield return Over(1.7f, progress => Transform.LocalScale = new(1 - .5f * eatCurve.Evaluate(.85f * progress)));
        RefillTray();
        customer.BurstEatingParticles(10);
    }

    protected override void OnUpdate()
    {
        if (WasOtherCakeCollected && !isDisappearing) CakeDisappear();
    }

    void CakeDisappear()
    {
        isDisappearing = true;
        StopCoroutines();
        Transform.ScaleTo(VanishingScale, seconds: .3f).WithEase(Ease.InBack).WhenDone(RefillTray);
    }
}
