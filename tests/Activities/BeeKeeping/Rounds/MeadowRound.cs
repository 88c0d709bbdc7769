namespace Mobbi.BeeKeeping.Tests;

/// <summary>
/// Automated playthrough of the meadow: leads the bee from flower to flower by taps and drags, and back to the hive when the progress bar
/// is full.
/// </summary>
sealed class MeadowRound() : Round("BeeKeeping/Meadow")
{
    SceneController_BFLY meadow = null!;
    bool hasBroughtOne;

    BeeKeepingBee_BFLY Bee => meadow.bee;

    protected override void Play()
    {
        meadow = Require<SceneController_BFLY>();
        var hive = Require<Hive_BFLY>();
        Wait(1.5f);
        Show("Where are the flowers?");
        if (Bee.AttachPoint == hive.attachPoint && meadow.flowers.Find(candidate => CanTouch(candidate)) is { } flower)
        {
            Tap(flower);
            Wait(1);
            Show("The bee wants to be led there");
        }
        var cheer = ListenFor(SFX.beee_pairs_cheer_celebration);
        Until("there is enough pollen", () => meadow.pollen.PollenCount >= meadow.pollen.Goal, () =>
        {
            // Flowers need a while to grow new pollen.
            if (!CanLead || !meadow.flowers.Exists(static flower => flower.HasPollen)) Wait(.5f);
            else if (meadow.pollen.PollenCount == 1 && !hasBroughtOne)
            {
                hasBroughtOne = true;
                Lead(hive, static hive => hive.attachPoint);
                Show("A little is welcome, too");
                return;
            }
            else
            {
                var nearest = meadow.flowers.Where(static flower => flower.HasPollen)
                    .MinBy(flower => DistanceFromCentre(flower.attachPoint))!;
                Lead(nearest, static flower => flower.attachPoint);
            }
            Show("Sweet!");
        }, atMost: 400);
        Wait(.4f);
        Show("The bar is full");
        Until("the pollen is at home", cheer, () =>
        {
            if (!CanLead) Wait(.3f);
            else if (Bee.AttachPoint == hive.attachPoint) Tap(Target.OnScreen(.5f, .7f));
            else Lead(hive, static hive => hive.attachPoint);
        });
        Wait(.8f);
        Show("The bee dances");
        Reward("they all cheer", cheer);
        WaitUntil("the bee can fly again", () => CanLead);
    }

    bool CanLead => meadow.beeNavigationController.Object.Require<MobbiTouchInput>().IsDraggable;

    float DistanceFromCentre(AttachPoint attachPoint) => MathF.Abs(attachPoint.Transform.Position.X);

    void Lead<T>(T goal, Func<T, AttachPoint> placeOf) where T : Component
    {
        var attachPoint = placeOf(goal);
        if (AnyOf(true, false))
            Steer(Bee, () => attachPoint, $"the bee sits on {goal.Name}", () => Bee.AttachPoint == attachPoint || !CanLead, atMost: 60);
        else if (!Bee.IsAttached && CanTouch(goal) && DistanceFromCentre(attachPoint) < 5)
        {
            Tap(goal);
            Wait(3);
        }
        else
        {
            Tap(Target.OnScreen(attachPoint.Transform.Position.X > 0 ? .75f : .25f, .75f));
            Wait(1.2f);
        }
    }
}
