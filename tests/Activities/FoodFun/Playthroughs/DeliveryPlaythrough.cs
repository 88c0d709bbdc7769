namespace Mobbi.FoodFun.Tests;

/// <summary>
/// Automated playthrough of the cake delivery: drives to each customer on the order sheet, and delivers the cake they ordered.
/// </summary>
sealed class DeliveryPlaythrough() : Playthrough("FoodFun/Delivery")
{
    CakeAwayController game = null!;

    CakeAwayUIController Sheet => game.cakeAwayUIController;

    protected override void Play()
    {
        game = Require<CakeAwayController>();
        // The first order sheet has a single customer and a single cake. The second order sheet offers a choice.
        do ServeAll();
        while (game.RoundIndex < 2);
    }

    void ServeAll()
    {
        var starsAreOut = Watch(() => Array.Exists(Sheet.starCollectables, star => star.IsWaving));
        RepeatUntil("all on the sheet are served", starsAreOut, () =>
        {
            if (Sheet.IsRoundEnding || Sheet.IsScaling || game.IsDisplayingCustomers || !game.IsCustomersGenerated) return;
            if (Sheet.IsMaximized) Tap(Sheet.orderSheetCloseButton);
            else if (game.IsNewCustomer) Serve();
            else if (game.ActiveCustomer is not { IsActiveAndEnabled: true }) Drive();
        });
        Wait(1);
        WaitForReward("a star for each", starsAreOut);
        WaitUntil("a new sheet is written", () => !Sheet.IsRoundEnding);
    }

    void Drive()
    {
        bool isEverySecondDrive = game.CustomerCount % 2 == 1;
        if (game.cakeAwayVan.IsDriving && isEverySecondDrive && PickRandom(true, false)) DragVan();
        else TapDriver();
        Wait(1.1f);
        if (game.cakeAwayVan.rainbowBoost.VisibleFraction > .5f && game.CustomerCount == 0) TakeScreenshot("A boost");
    }

    void DragVan() => Press(Target.Beside(game.cakeAwayVan, -2, 1.5f, -2)).MoveBy(.15f, 0, seconds: 1).Lift();

    void TapDriver()
    {
        Target cab = "Cab";
        Tap(cab.Named("the cake lady"));
    }

    void Serve()
    {
        if (!game.IsCakeUIVisible || game.ActiveCustomer is not { IsReadyToReact: true } customer) return;
        ShowOrder(customer);
        // There is no slot with the ordered cake if the customer has just received it.
        if (FindSlot(slot => slot.AssignedCake == customer.Order) is not { } correctSlot) return;
        if (CanSee(customer) && PickRandom(true, false) && FindSlot(slot => slot != correctSlot) is { } otherSlot)
            OfferWrongCake(otherSlot, customer);
        ServeCake(correctSlot, customer);
    }

    void ShowOrder(CakeAwayCustomer customer)
    {
        if (CanTouch(customer)) Tap(customer);
        Wait(1.2f);
        TakeScreenshot("The customer thinks of a cake");
    }

    void ServeCake(Target slot, CakeAwayCustomer customer)
    {
        var cake = slot.Named(customer.Order.Name);
        if (CanSee(customer) && PickRandom(true, false)) Drag(cake, onto: customer);
        else Tap(cake);
        Wait(1.5f);
        if (game.HasMoreCustomers) TakeScreenshot("Hooray for the cake");
        Wait(1.5f);
        if (!Sheet.IsRoundEnding) TakeScreenshot("Munch");
    }

    void OfferWrongCake(Target slot, CakeAwayCustomer customer)
    {
        Drag(slot.Named("another cake"), onto: customer);
        Wait(.6f);
        TakeScreenshot("Not that one");
        Wait(1);
    }

    CakeAwayCakeSelection? FindSlot(Predicate<CakeAwayCakeSelection> matches) =>
        Array.Find(game.cakeUI.cakeSelectionOptions, slot => slot.IsActiveAndEnabled && matches(slot));
}
