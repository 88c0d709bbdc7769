namespace Mobbi.FoodFun;

/// <summary>One cake on the tray. A tap sends the right one to the customer; any can be dragged out.</summary>
public sealed class CakeAwayCakeSelection : Component, IPointerDown, IPointerUp, IDragBegin
{
    public SpriteRenderer spriteRenderer = null!;

    /// <summary>Seconds of the longest press that is a tap.</summary>
    public float pointerTapTrigger = .3f;

    CakeAwayOrder? activeCake;
    PointerEvent? pointerEventData;
    double pointerDownTime;

    public CakeAwayOrder AssignedCake { get; private set; } = null!;

    static CakeAwayController Game => CakeAwayController.Instance!;

    bool CanHandOut => !activeCake.IsAlive() && Game is { IsNewCustomer: true, IsCorrectCakeSpawned: false };

    public void AssignCake(CakeAwayOrder newCake)
    {
        AssignedCake = newCake;
        spriteRenderer.Texture = newCake.OrderSprite;
        spriteRenderer.IsEnabled = true;
    }

    public void WobbleCakeChoiceUI() =>
        Over(1.5f, progress => Transform.LocalAngles = new(0, 0, 10 * Curves.Swing(progress, 4) * Curves.Keys(progress, .6f, 1, 1, 0)));

    /// <summary>The cake that came from here is back, or eaten.</summary>
    public void ResetSelection(CakeAwayOrder cakeOrder)
    {
        if (cakeOrder != activeCake) return;
        cakeOrder.Object.Destroy();
        activeCake = null;
        spriteRenderer.IsEnabled = true;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (pointerEventData is { IsDown: true }) return;
        pointerEventData = pointer;
        pointerDownTime = Time.Now;
        spriteRenderer.Transform.PunchScale(new(.2f), .35f, vibrato: 6);
        Sound.Restart("pop", Transform);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != pointerEventData) return;
        pointerEventData = null;
        if (Time.Now - pointerDownTime <= pointerTapTrigger) Tap();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != pointerEventData || !CanHandOut) return;
        // The press is the cake's from here on, whatever becomes of that.
        pointerEventData = null;
        HandOut().CakeOrderSpawn(this, pointer);
    }

    void Tap()
    {
        if (!CanHandOut) return;
        if (!Game.CorrectCake(this))
        {
            Game.ActiveCustomer?.Unhappy();
            return;
        }
        HandOut().FlyToCustomer(this);
        Game.PlayAudio(CakeAwayController.AudioId.CakeTransitionSound);
    }

    CakeAwayOrder HandOut()
    {
        activeCake = Game.SpawnCake(AssignedCake);
        activeCake.Transform.Position = Transform.Position;
        spriteRenderer.IsEnabled = false;
        return activeCake;
    }
}
