namespace Mobbi.TrainSetGo.Tests;

/// <summary>Automated playthrough of the station stop: orders food, lets a guest eat it, and puts a guest on the toilet.</summary>
sealed class StopPlaythrough() : StationPlaythrough<SceneController_PSTP>("Stop")
{
    FoodCounter_PSTP Counter => Station.foodCounter!;

    Toilet_PSTP Toilet => Station.toilet!;

    TSG_Tottle? SeatedEater => Station.Tottles.FirstOrDefault(guest => guest.IsSitting && !guest.HasEmptyHands() && CanTouch(guest));

    TSG_Tottle? IdleGuestWithoutFood => Station.Tottles.FirstOrDefault(guest =>
        guest is { IsIdle: true, IsBusy: false, IsAttached: false } && guest.HasEmptyHands() && CanTouch(guest));

    TSG_Tottle? GuestWithFood => Station.Tottles.FirstOrDefault(guest => !guest.HasEmptyHands() && CanTouch(guest));

    protected override void Play()
    {
        FeedGuest();
        BringDogToOwner();
        UseToilet();
    }

    void FeedGuest()
    {
        var eater = RepeatUntil("a guest sits down with an order", () => SeatedEater, OrderFood);
        TakeScreenshot("Served, and seated");
        RepeatUntil("it is all gone", eater.HasEmptyHands, () =>
        {
            Tap(eater);
            Wait(1.5f);
        });
        WaitForReward("the guest has had enough", eater.HasEmptyHands);
    }

    void BringDogToOwner()
    {
        var owner = Station.Tottles.FirstOrDefault(guest => guest.pets.Count > 0 && CanTouch(guest));
        if (owner is null || !CanTouch(Station.Dog)) return;
        Drag(Station.Dog, onto: Target.Beside(owner, 0, 1));
        Wait(.5f);
        TakeScreenshot("There you are!");
    }

    void UseToilet()
    {
        var isFlushed = ListenFor("toilet_flush");
        RepeatUntil("somebody sits down on the toilet", () => !Toilet.toiletPoint!.IsAvailable && !Toilet.IsFlushing, () =>
        {
            if (IdleGuestWithoutFood is { } guest) Drag(guest, onto: Target.Beside(Toilet.toiletPoint!, 0, 1));
            // Guests who hold food cannot use the toilet, so the food is eaten first.
            else if (GuestWithFood is { } eater) Tap(eater);
            Wait(1);
        });
        Tap(Toilet.door!);
        TakeScreenshot("Who is in there?");
        WaitForReward("the toilet is flushed", isFlushed);
    }

    void OrderFood()
    {
        if (Counter.tottleQueue.Count == 0 && IdleGuestWithoutFood is { } guest) Drag(guest, onto: Target.Beside(Counter, 0, 1));
        Tap("Bell");
        Wait(4);
    }
}
