namespace Mobbi.NumberTrain.Tests;

/// <summary>
/// Automated playthrough of the party station: feeds a kid a cake, makes another kid float with two balloons and lands them again, and
/// plays with a present.
/// </summary>
sealed class PartyPlaythrough() : StationPlaythrough<CelebrationStation>("Party")
{
    TrainKid? FindGuest() =>
        Array.Find(Train.trainKids, kid => kid is { IsInAir: false, IsBusy: false } && kid.HeldProps.CanHoldProp() && CanTouch(kid));

    protected override Dictionary<string, string> HiddenOnPurpose => BesideTheTracks("Bush");

    protected override void Play()
    {
        FeedGuest();
        var flyingKid = LiftGuestWithBalloons();
        BringDown(flyingKid);
        PlayWithBubbles();
    }

    void FeedGuest()
    {
        var burp = ListenFor("burp");
        RepeatUntil("somebody has eaten the cake", burp, () =>
        {
            OfferCake();
            Wait(2);
        });
        WaitUntil("the next cake is there", () => FindAll<Cake>().Exists(static cake => cake.Interactive));
        WaitForReward("a burp, and a new cake", burp);
    }

    void OfferCake()
    {
        var guest = FindGuest();
        if (guest is null) return;
        var cake = FindAll<Cake>().Find(cake => cake.Interactive && CanTouch(cake));
        if (cake is null) return;
        Drag(cake, onto: guest);
        Wait(.5f);
        TakeScreenshot("Cake!");
    }

    TrainKid LiftGuestWithBalloons()
    {
        var flyingKid = RepeatUntil("somebody floats", FindFlyingKid, () =>
        {
            OfferBalloon();
            Wait(1);
        });
        Wait(2);
        TakeScreenshot("Up, up and away");
        return flyingKid;
    }

    static TrainKid? FindFlyingKid() => Array.Find(Train.trainKids, static kid =>
        kid.IsInAir && kid.GetAllInChildren<Balloon>().Count() == 2 && kid.Transform.Position.Y > 1);

    void OfferBalloon()
    {
        var guest = FindGuest();
        if (guest is null) return;
        var balloon = FindAll<Balloon>().Find(balloon => balloon.IsRespawning && CanTouch(balloon));
        if (balloon is not null) Drag(balloon, onto: guest);
    }

    void BringDown(TrainKid flyingKid)
    {
        RepeatUntil("he is back on the ground", () => !flyingKid.IsInAir, () =>
        {
            var balloon = flyingKid.GetAllInChildren<Balloon>().FirstOrDefault(balloon => CanTouch(balloon));
            if (balloon is not null) Drag(balloon, onto: Target.OnScreen(.5f, .8f));
            Wait(2);
        });
        WaitForReward("he has come down gently", () => !flyingKid.IsInAir);
    }

    void PlayWithBubbles()
    {
        var present = Require<BubblePresent>();
        RepeatUntil("the present can be reached", () => CanReach(present), () =>
        {
            // The figure that last held the present may stand behind the cake and cover it.
            var holder = present.Holder;
            if (holder is not null && CanTouch(holder)) Drag(holder, Target.OnScreen(.62f, .2f));
            Wait(.5f);
        });
        int initialCount = CountBubbles();
        Hold(present, "bubbles come out", () => CountBubbles() > initialCount + 5);
        WaitForReward("soap bubbles", () => CountBubbles() > 5);

        int CountBubbles() => present.squirter.Bubbles.Count(static bubble => bubble.IsActiveAndEnabled);
    }
}
