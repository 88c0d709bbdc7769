using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>
/// Automated playthrough of the train wash: scrubs the muddy carts, rinses off the suds, and charges the battery of the train with the
/// turbine.
/// </summary>
sealed class TrainWashPlaythrough() : StationPlaythrough<SceneController_TWSH>("Wash")
{
    static IEnumerable<int> Carts => Enumerable.Range(0, Train.cartAmount);

    bool IsPluggedIn => Station.charger.AttachPoint == Train.ChargerAttachPoint;

    protected override void Play()
    {
        PopBubble();
        foreach (int cart in Carts.Where(static cart => !Train.MudControllers[cart].IsClean))
            RepeatUntil($"cart {cart + 1} is scrubbed", () => Train.MudControllers[cart].IsClean, () => UseTool(Station.brush, cart));
        if (!Station.AreAllRinsesComplete) RinseTrain();
        ChargeBattery();
    }

    void PopBubble()
    {
        var machine = Require<BubbleStation_TWSH>();
        if (CanTouch(machine)) Tap(machine);
        Wait(.5f);
        if (FindAll<PoppingBubble>().Find(bubble => CanTouch(bubble)) is { } bubble) Tap(bubble);
    }

    void RinseTrain()
    {
        TakeScreenshot("All suds");
        RepeatUntil("the suds are gone", () => Station.AreAllRinsesComplete, RinseCarts);
        WaitForReward("the train sparkles", () => Station.AreAllRinsesComplete);
        Wait(4);
    }

    void RinseCarts()
    {
        foreach (int cart in Carts)
        {
            if (Station.AreAllRinsesComplete) return;
            UseTool(Station.waterGun, cart);
        }
    }

    void ChargeBattery()
    {
        var confetti = WatchConfetti(Station.confetti);
        RepeatUntil("the battery is full", confetti, () =>
        {
            ReturnToStation();
            if (IsPluggedIn) Tap(Station.chargeStation);
            else Drag(Station.charger, onto: Target.Beside(Train.ChargerAttachPoint!, 0).Named("the socket"), holdSeconds: .5f);
            Wait(.7f);
        });
        WaitForReward("everybody cheers", confetti);
    }

    // Moves a tool of the train wash over a cart. The movement is short, because a figure that the tool passes may take it.
    void UseTool(WashTool tool, int cart)
    {
        ReturnToStation();
        // A figure behind the turbine may hold the tool. It puts the tool back when it is dragged away.
        if (tool.Holder is { } holder && !CanTouch(tool) && CanTouch(holder)) Drag(holder, onto: Target.OnScreen(.5f, .25f));
        Rub(tool, over: Target.Beside(Train.GetCartTransform(cart), 0, .5f, -1).Named($"cart {cart + 1}"), seconds: 2.5f);
    }
}
