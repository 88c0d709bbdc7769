namespace Mobbi.FoodFun;

/// <summary>
/// Cake on the cake van's tray. A tap sends it to the customer if it is the one ordered. Any cake can be dragged off the tray.
/// </summary>
public sealed class CakeAwayCakeSelection : Component, IPointerDown, IPointerUp, IDragBegin
{
    public SpriteRenderer spriteRenderer = null!;

    /// <summary>Maximum press duration that counts as a tap, in seconds.</summary>
    public float pointerTapTrigger = .3f;

    /// <summary>Copy of the cake that has left the tray, or null if there is none.</summary>
    CakeAwayOrder? activeCake;

    PointerEvent? pointerEventData;
    double pointerDownTime;

    public CakeAwayOrder AssignedCake { get; private set; } = null!;

    static CakeAwayController Game => CakeAwayController.Instance!;

    bool CanSpawnCopy => !activeCake.IsAlive() && Game is { IsNewCustomer: true, IsCorrectCakeSpawned: false };

    public void AssignCake(CakeAwayOrder newCake)
    {
        AssignedCake = newCake;
        spriteRenderer.Texture = newCake.OrderSprite;
        spriteRenderer.IsEnabled = true;
    }

    public void WobbleCakeChoiceUI() => Over(1.5f, progress =>
    {
        float strength = Curves.InterpolateKeys(progress, (.6f, 1), (1, 0));
        Transform.LocalEulerAngles = new(0, 0, 10 * Curves.SineWave(progress, 4) * strength);
    });

    /// <summary>Shows the cake on the tray again once its copy has returned or been eaten.</summary>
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
        spriteRenderer.Transform.PunchScale(new(.2f), seconds: .35f, vibrato: 6);
        Sound.Restart("pop", Transform);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != pointerEventData) return;
        pointerEventData = null;
        if (Time.Now - pointerDownTime <= pointerTapTrigger) Tap();
    }

    void Tap()
    {
        if (CanSpawnCopy && TryServe()) SpawnCopy().FlyToCustomer(this);
    }

    /// <summary>Offers the cake to the customer, who is disappointed by a wrong one. Returns whether it is the cake they ordered.</summary>
    internal bool TryServe()
    {
        bool isOrdered = Game.TryStartServing(this);
        if (!isOrdered) Game.ActiveCustomer?.Unhappy();
        return isOrdered;
    }

    /// <summary>Creates the copy of the cake that leaves the tray.</summary>
    CakeAwayOrder SpawnCopy()
    {
        activeCake = Game.SpawnCake(AssignedCake);
        activeCake.Transform.Position = Transform.Position;
        spriteRenderer.IsEnabled = false;
        return activeCake;
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != pointerEventData || !CanSpawnCopy) return;
        // From now on, the copy handles the press, even if the cake on the tray is destroyed during the drag.
        pointerEventData = null;
        SpawnCopy().CakeOrderSpawn(this, pointer);
    }
}
