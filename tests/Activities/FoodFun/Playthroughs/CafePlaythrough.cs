namespace Mobbi.FoodFun.Tests;

/// <summary>
/// Automated playthrough of the corner café: lets the baker cook until something is on the counter, and serves a customer at a table.
/// </summary>
sealed class CafePlaythrough() : Playthrough("FoodFun/Cafe")
{
    CornerCafeActivityController cafe = null!;

    BakingStaff Baker => cafe.Grandma;

    CafeItem? ItemOnCounter => cafe.TakeAwayServingPoint.Item;

    bool IsKitchenClear => cafe.MixerStation.Item is null && !cafe.OvenStation.IsWorking && Baker.HasEmptyHands;

    protected override void Play()
    {
        cafe = Require<CornerCafeActivityController>();
        Cook();
        ServeAtTable();
    }

    /// <summary>Taps the baker until the mixer has been used and a finished item is on the counter.</summary>
    void Cook()
    {
        var mixed = Watch(() => cafe.MixerStation.IsWorking);
        RepeatUntil("the mixer runs", mixed, () =>
        {
            if (cafe.MixerStation.Item is { IsMixed: false } && Baker.IsAtRest) TapIfFree(cafe.MixerStation);
            else NudgeBaker();
        });
        Wait(1);
        TakeScreenshot("The mixer whisks");
        RepeatUntil("something is on the counter", () => IsKitchenClear && ItemOnCounter is not null, () =>
        {
            if (cafe.OvenStation.IsWorking)
            {
                Wait(2);
                TakeScreenshot("It bakes");
                WaitUntil("the oven is done", () => !cafe.OvenStation.IsWorking);
                Wait(3);
            }
            else NudgeBaker();
        });
        WaitForReward("fresh on the counter", () => ItemOnCounter is not null);
    }

    void NudgeBaker()
    {
        var mixer = cafe.MixerStation;
        // Sometimes taps the mixer while it is working.
        if (mixer.IsWorking) TapIfFree(mixer);
        // The mixer may have finished during the tap.
        if (mixer.IsWorking || !TryWaitWhileIdle(Baker)) return;
        if (FindUnmixedPot() is { } pot) Flick(pot, -.3f, .5f);
        else TapIfFree(Baker);
    }

    // Returns the unmixed pot that the baker holds while the mixer is occupied, or null.
    Pot? FindUnmixedPot()
    {
        bool isMixerOccupied = cafe.MixerStation.Item is not null;
        return isMixerOccupied && Baker.FindHeldItem<Pot>() is { IsMixed: false } pot && CanTouch(pot) ? pot : null;
    }

    void ServeAtTable()
    {
        var burped = ListenFor("burp");
        RepeatUntil("a guest has eaten up", burped, ServeNextGuest);
        WaitForReward("all gone", burped);
    }

    void ServeNextGuest()
    {
        if (cafe.ArrivedTakeAwayCustomer is { } takeAwayCustomer && ItemOnCounter is not null)
        {
            TapIfFree(takeAwayCustomer);
            return;
        }
        if (cafe.SittingCustomers.Find(customer => customer.ReadyToEat) is not { } guest)
        {
            InvitePasserBy();
            return;
        }

        bool hasFood = !guest.HasEmptyHands || cafe.ServingTable.GetClosestFoodOnTable(default) is not null;
        if (hasFood)
        {
            FeedGuest(guest);
            return;
        }
        FetchFood(guest);
        FreeBakersHands();
    }

    void FetchFood(CafeCustomer guest)
    {
        if (!TryWaitWhileIdle(cafe.Grandchild) || !TryWaitWhileIdle(Baker)) return;
        bool hasTappedServer = TapIfFree(ItemOnCounter) || TapIfFree(cafe.Grandchild);
        if (!hasTappedServer) TapIfFree(guest);
    }

    void FreeBakersHands()
    {
        if (Baker.FindHeldItem<Pot>() is not null) NudgeBaker();
        else if (!Baker.HasEmptyHands && TryWaitWhileIdle(Baker)) TapIfFree(Baker);
    }

    void FeedGuest(CafeCustomer guest)
    {
        if (!TapIfFree(guest)) return;
        Wait(1);
        TakeScreenshot("A bite");
        Wait(2);
    }

    void InvitePasserBy()
    {
        var passerBy = FindAll<CafeCustomer>()
            .Find(customer => customer.Seat is null && customer != cafe.TakeAwayCustomer && CanSee(customer) && CanTouch(customer));
        if (passerBy is null) return;
        Tap(passerBy);
        Wait(3);
    }

    /// <summary>
    /// Waits for almost a second, to make sure that a staff member is idle and not just between two steps of a task. Returns false as soon
    /// as they start working.
    /// </summary>
    bool TryWaitWhileIdle(StaffAtCornerCafe staff)
    {
        for (int i = 0; i < 8; i++)
        {
            if (staff is { IsAtRest: false } && !staff.IsWaving()) return false;
            Wait(.1f);
        }
        return true;
    }

    bool TapIfFree(Component? component)
    {
        if (component is null || !CanTouch(component)) return false;
        Tap(component);
        return true;
    }
}
