namespace Mobbi.FoodFun;

/// <summary>
/// Cake that customers of the cake van can order. Its copies leave the tray: they are dragged or fly to the customer, and are then eaten or
/// return to the tray.
/// </summary>
public sealed class CakeAwayOrder : Component
{
    /// <summary>Z coordinate at which the player drags cakes.</summary>
    const float DragDepth = -8;

    /// <summary>Distance from the customer's hands within which the customer accepts or rejects a dragged cake, in units.</summary>
    const float GrabCakeDistance = 2.25f;

    /// <summary>Colour of the crumbs from the cake's icing.</summary>
    public RgbaColour SkinColor = RgbaColour.White;

    /// <summary>Colour of the crumbs from the inside of the cake.</summary>
    public RgbaColour PulpColor = RgbaColour.White;

    public Texture OrderSprite = null!;

    /// <summary>Fraction of the cake that has been eaten. Time is normalised from 0 to 1, and each bite is a step.</summary>
    public KeyframeCurve eatCurve =
        KeyframeCurve.Linear((0, 0), (.18f, 0), (.21f, .4f), (.48f, .4f), (.51f, .8f), (.78f, .8f), (.81f, 1.3f), (1, 1.3f));

    CakeAwayCakeSelection cakeAwayCakeSelection = null!;
    bool isDisappearing;

    static CakeAwayController Game => CakeAwayController.Instance!;

    public void CakeOrderSpawn(CakeAwayCakeSelection slot, PointerEvent pointer)
    {
        cakeAwayCakeSelection = slot;
        RunCoroutine(DragCoroutine(pointer));
    }

    public void FlyToCustomer(CakeAwayCakeSelection slot)
    {
        cakeAwayCakeSelection = slot;
        CollectionArc(Game.ActiveCustomer!);
    }

    public IEnumerator<Wait> ScaleDownCake(CakeAwayCustomer customer)
    {
        yield return Over(1.7f, progress => Transform.LocalScale = new(1 - .5f * eatCurve.Evaluate(.85f * progress)));
        cakeAwayCakeSelection.ResetSelection(this);
        customer.BurstEatingParticles(10);
    }

    protected override void OnUpdate()
    {
        if (Game.IsCakeCollected && Game.CollectedCake != this && !isDisappearing) CakeDisappear();
    }

    void CakeDisappear()
    {
        isDisappearing = true;
        StopCoroutines();
        Transform.ScaleTo(.2f, seconds: .3f).WithEase(Ease.InBack).WhenDone(() => cakeAwayCakeSelection.ResetSelection(this));
    }

    void GiveTo(CakeAwayCustomer customer)
    {
        Transform.AttachTo(customer.HoldCakePoint);
        customer.CollectCake(cakeAwayCakeSelection, this);
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(new(0, 0, DragDepth));
        // The cake returns to where the pointer has first carried it, because its place on the tray is on another plane.
        Vector3? firstDragPosition = null;
        while (pointer.IsDown && Game.IsActiveScene)
        {
            if (plane.GetPointUnder(pointer, Camera.Main) is { } point) Transform.Position = point.With(y: MathF.Max(point.Y, 0));
            firstDragPosition ??= Transform.Position;
            if (FindCustomerWithinReach() is { } customer && TryGiveTo(customer)) yield break;
            yield return Wait.NextFrame;
        }
        ReturnCake(firstDragPosition ?? Transform.Position);
    }

    /// <summary>Gives the cake to a customer who has ordered it. Any other customer is disappointed.</summary>
    bool TryGiveTo(CakeAwayCustomer customer)
    {
        bool isOrdered = Game.CorrectCake(cakeAwayCakeSelection);
        if (isOrdered) GiveTo(customer);
        else customer.Unhappy();
        return isOrdered;
    }

    CakeAwayCustomer? FindCustomerWithinReach()
    {
        if (Game is not { IsCorrectCakeSpawned: false, ActiveCustomer: { } customer }) return null;
        float distance = Vector2.Distance(Transform.Position.AsVector2(), customer.HoldCakePoint.Position.AsVector2());
        return distance < GrabCakeDistance ? customer : null;
    }

    void CollectionArc(CakeAwayCustomer customer)
    {
        var start = Transform.Position;
        Over(.5f, progress => Transform.Position = Curves.GetThrowPosition(start, customer.HoldCakePoint.Position, height: 1, progress),
            onComplete: () => GiveTo(customer));
    }

    void ReturnCake(Vector3 originPosition)
    {
        var start = Transform.Position;
        Over(.4f, progress =>
        {
            Transform.Position = Curves.GetThrowPosition(start, originPosition, height: 1, progress);
            Transform.LocalScale = new(float.Lerp(1, .2f, progress));
        }, onComplete: () => cakeAwayCakeSelection.ResetSelection(this));
    }
}
