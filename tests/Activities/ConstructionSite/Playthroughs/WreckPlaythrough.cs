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
        var structure = tower.CurrentStructure!;
        Wait(2.5f);
        SeatIdleBuilder(controller, crane);
        PuffCloud();
        RepeatUntil("the tower is down", () => structure.IsWrecked, () => Swing(crane, structure));
        Wait(1.2f);
        TakeScreenshot("The bulldozers come");
        WaitForReward("the crew begins the next one", () => tower.CurrentStructure != structure, timeout: 90);
    }

    void PuffCloud()
    {
        var cloud = Require<DistantBGElement>("Cloud");
        var puffed = ListenFor("cloud_puff");
        RepeatUntil("the cloud puffs", puffed, () => Tap(Target.Beside(cloud, 0, .3f)));
    }

    // Puts a builder into the cabin. From the second tower on, the crane already has a driver, so the builder rides on the wrecking ball.
    void SeatIdleBuilder(KeepOnWreckingActivityController controller, WreckingCrane crane)
    {
        var idleBuilder = Array.Find(controller.keepOnWreckers, builder => builder.SnapPeg is null && CanTouch(builder));
        if (idleBuilder is null) return;
        if (crane.Operator is null)
            Drag(idleBuilder, onto: Target.Beside(Require<SnapPegCabin>(), 0, .8f).Named("the cabin"));
        else if (crane.wreckingBall.Operator is null)
            Drag(idleBuilder, onto: Target.Beside(Require<SnapPegBall>(), 0, .8f).Named("the ball"));
    }

    void Swing(WreckingCrane crane, WreckTower.Structure structure)
    {
        const int ImpactStep = 7;
        const float MaxSpeedToGrab = 4;
        var ball = crane.wreckingBall;
        if (ball.Rigidbody.Velocity.Length() > MaxSpeedToGrab || !CanTouch(ball)) return;
        Drag(ball, onto: Target.OnScreen(.8f, .45f).Named("far back"), holdSeconds: .8f);
        for (int step = 0; step < 30 && !structure.IsWrecked; step++)
        {
            Wait(.1f);
            if (step == ImpactStep) TakeScreenshot("Crash!");
        }
    }
}
