namespace Mobbi.ConstructionSite.Tests;

/// <summary>Automated playthrough of the demolition scene: knocks down a tower with the wrecking ball.</summary>
sealed class WreckPlaythrough() : Playthrough("ConstructionSite/Wreck")
{
    protected override Dictionary<string, string> HiddenOnPurpose => new()
    {
        ["Ship"] = "receives taps through the pane in front of it",
        ["Cloud"] = "receives taps through the pane in front of it",
    };

    protected override void Play()
    {
        var controller = Require<KeepOnWreckingActivityController>();
        var tower = controller.wreckTower;
        var crane = controller.wreckingCrane;
        WaitUntil("a tower stands", () => tower.IsStanding, LongTimeout);
        var plan = tower.CurrentStructure!;
        Wait(2.5f);
        // From the second tower on, the crane already has a driver, so the worker may ride on the wrecking ball.
        if (Array.Find(controller.keepOnWreckers, builder => builder.SnapPeg is null && CanTouch(builder)) is { } free)
        {
            if (crane.Operator is null) Drag(free, onto: Target.Beside(Require<SnapPegCabin>(), 0, .8f).Named("the cabin"));
            else if (crane.wreckingBall.Operator is null) Drag(free, onto: Target.Beside(Require<SnapPegBall>(), 0, .8f).Named("the ball"));
        }
        var cloud = Require<DistantBGElement>("Cloud");
        var puffed = ListenFor("cloud_puff");
        RepeatUntil("the cloud puffs", puffed, () => Tap(Target.Beside(cloud, 0, .3f)));
        RepeatUntil("the tower is down", () => plan.IsWrecked, () => Swing(crane, plan));
        Wait(1.2f);
        TakeScreenshot("The bulldozers come");
        WaitForReward("the crew begins the next one", () => tower.CurrentStructure != plan, timeout: 90);
    }

    void Swing(WreckingCrane crane, WreckTower.Structure plan)
    {
        var ball = crane.wreckingBall;
        if (ball.Rigidbody.Velocity.Length() > 4 || !CanTouch(ball)) return;
        Drag(ball, onto: Target.OnScreen(.8f, .45f).Named("far back"), holdSeconds: .8f);
        for (int i = 0; i < 30 && !plan.IsWrecked; i++)
        {
            Wait(.1f);
            if (i == 7) TakeScreenshot("Crash!");
        }
    }
}
