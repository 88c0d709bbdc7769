using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the party station: feeds a child a cake, lifts another one into the air with two balloons, brings it down
/// again, and plays with a present.
/// </summary>
sealed class PartyRound() : StationRound<CelebrationStation>("Party")
{
    TrainKid? Guest =>
        Train.trainKids.FirstOrDefault(kid => kid is { IsInAir: false, IsBusy: false } && kid.HeldProps.CanHoldProp() && CanTouch(kid));

    protected override Dictionary<string, string> HiddenOnPurpose => BesideTheTracks("Bush");

    protected override void Play()
    {
        Feed();
        Fly();
        var present = Require<BubblePresent>();
        Until("the present can be reached", () => CanReach(present), () =>
        {
            // The last holder of the present may stand behind the cake and cover it.
            if (present.PreviousHolder is { } holder && CanTouch(holder)) Drag(holder, Target.OnScreen(.62f, .2f));
            Wait(.5f);
        });
        int bubbles = CountBubbles();
        Hold(present, "bubbles come out", () => CountBubbles() > bubbles + 5);
        Reward("soap bubbles", () => CountBubbles() > 5);

        int CountBubbles() => present.squirter.Bubbles.Count(static bubble => bubble.IsActiveAndEnabled);
    }

    void Feed()
    {
        var burp = ListenFor("burp");
        Until("somebody has eaten the cake", burp, () =>
        {
            if (Guest is { } guest && All<Cake>().Find(cake => cake.Interactive && CanTouch(cake)) is { } cake)
            {
                Drag(cake, onto: guest);
                Wait(.5f);
                Show("Cake!");
            }
            Wait(2);
        });
        WaitUntil("the next cake is there", () => All<Cake>().Exists(static cake => cake.Interactive));
        Reward("a burp, and a new cake", burp);
    }

    void Fly()
    {
        var flier = Until("somebody floats", () => Train.trainKids.FirstOrDefault(static kid =>
            kid.IsInAir && kid.GetAllInChildren<Balloon>().Count() == 2 && kid.Transform.Position.Y > 1), () =>
        {
            if (Guest is { } guest && All<Balloon>().Find(balloon => balloon.IsRespawning && CanTouch(balloon)) is { } balloon)
                Drag(balloon, onto: guest);
            Wait(1);
        });
        Wait(2);
        Show("Up, up and away");
        Until("he is back on the ground", () => !flier.IsInAir, () =>
        {
            if (flier.GetAllInChildren<Balloon>().FirstOrDefault(balloon => CanTouch(balloon)) is { } balloon)
                Drag(balloon, onto: Target.OnScreen(.5f, .8f));
            Wait(2);
        });
        Reward("he has come down gently", () => !flier.IsInAir);
    }
}
