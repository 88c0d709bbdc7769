namespace Mobbi.BeeKeeping.Tests;

/// <summary>
/// Automated playthrough of the meadow: leads the bee from flower to flower with taps and drags, and back to the hive once the progress bar
/// is full.
/// </summary>
sealed class MeadowPlaythrough() : Playthrough("BeeKeeping/Meadow")
{
    SceneController_BFLY meadow = null!;
    Hive_BFLY hive = null!;
    bool hasBroughtFirstPollen;

    BeeKeepingBee_BFLY Bee => meadow.bee;

    bool CanLead => meadow.beeNavigationController.Object.Require<MobbiTouchInput>().IsDraggable;

    protected override void Play()
    {
        meadow = Require<SceneController_BFLY>();
        hive = Require<Hive_BFLY>();
        Wait(1.5f);
        TakeScreenshot("Where are the flowers?");
        TapFlowerFromHive();
        var cheer = ListenFor(SFX.beee_pairs_cheer_celebration);
        RepeatUntil("there is enough pollen", () => meadow.pollen.PollenCount >= meadow.pollen.Goal, CollectPollen, timeout: 400);
        Wait(.4f);
        TakeScreenshot("The bar is full");
        RepeatUntil("the pollen is at home", cheer, LeadHome);
        Wait(.8f);
        TakeScreenshot("The bee dances");
        WaitForReward("they all cheer", cheer);
        WaitUntil("the bee can fly again", () => CanLead);
    }

    // Taps a flower while the bee is in the hive, which shows a hint.
    void TapFlowerFromHive()
    {
        if (Bee.AttachPoint != hive.attachPoint) return;
        if (meadow.flowers.Find(candidate => CanTouch(candidate)) is not { } flower) return;
        Tap(flower);
        Wait(1);
        TakeScreenshot("The bee wants to be led there");
    }

    void CollectPollen()
    {
        bool isFirstPollen = meadow.pollen.PollenCount == 1 && !hasBroughtFirstPollen;
        // After each visit, a flower needs some time to grow new pollen.
        bool canVisitFlower = CanLead && meadow.flowers.Exists(static flower => flower.HasPollen);
        if (canVisitFlower && isFirstPollen)
        {
            BringFirstPollen();
            return;
        }
        if (canVisitFlower) VisitFlower();
        else Wait(.5f);
        TakeScreenshot("Sweet!");
    }

    void BringFirstPollen()
    {
        hasBroughtFirstPollen = true;
        LeadTo(hive, hive.attachPoint);
        TakeScreenshot("A little is welcome, too");
    }

    void VisitFlower()
    {
        var flower = FindNearestFlower();
        LeadTo(flower, flower.attachPoint);
    }

    void LeadHome()
    {
        if (!CanLead) Wait(.3f);
        else if (Bee.AttachPoint == hive.attachPoint) Tap(Target.OnScreen(.5f, .7f));
        else LeadTo(hive, hive.attachPoint);
    }

    Flower_BFLY FindNearestFlower() => meadow.flowers.Where(static flower => flower.HasPollen)
        .MinBy(static flower => GetDistanceFromCentre(flower.attachPoint))!;

    static float GetDistanceFromCentre(AttachPoint attachPoint) => MathF.Abs(attachPoint.Transform.Position.X);

    // Leads the bee to a flower or to the hive, with a drag, a tap on the goal, or a tap in its direction.
    void LeadTo(Component goal, AttachPoint attachPoint)
    {
        if (PickRandom(true, false))
        {
            Steer(Bee, () => attachPoint, $"the bee sits on {goal.Name}", () => Bee.AttachPoint == attachPoint || !CanLead, timeout: 60);
            return;
        }
        if (!Bee.IsAttached && CanTouch(goal) && GetDistanceFromCentre(attachPoint) < 5)
        {
            Tap(goal);
            Wait(3);
            return;
        }
        Tap(Target.OnScreen(attachPoint.Transform.Position.X > 0 ? .75f : .25f, .75f));
        Wait(1.2f);
    }
}
