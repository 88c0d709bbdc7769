using Mobbi.Tottle.States;
using Toybox.Toys.Effects;
using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue.Tests;

/// <summary>
/// Automated playthrough of the helicopter scene: takes off with a pilot, sprays water at each mission on the way, and returns to the
/// station.
/// </summary>
sealed class HelicopterRound() : Round("FireRescue/Helicopter")
{
    HelicopterController helicopter = null!;
    HelicopterHighSceneController game = null!;
    bool hasSeenArrow;

    // Whether the current mission needs more water.
    bool NeedsWater => game.ActiveMission is { IsComplete: false, Object.IsActiveInHierarchy: true };

    // Whether the helicopter is close enough to spray, and low enough that all targets are visible.
    bool IsAtMission => NeedsWater && game.IsAtEvent() && helicopter.IsFlying && MathF.Abs(game.missionHoverPoint.Position.X) < .6f
        && MathF.Abs(helicopter.ParallaxSpeed) < .2f && game.ActiveMission!.waterTargets.All(target => CanTouch(Goal(target)));

    bool HasLanded => helicopter.HelicopterState == State.Grounded;

    protected override void Play()
    {
        helicopter = Require<HelicopterController>();
        game = Require<HelicopterHighSceneController>();
        if (HasLanded) TakeOff();
        for (int missions = 0; missions < 5 && !HasLanded; missions++)
        {
            Until("the next mission or the station is reached", () => IsAtMission || HasLanded, FlyOn);
            if (!HasLanded) WaterMission();
        }
        WaitUntil("the pilot is out", () => !helicopter.ActivePassenger);
        Reward("home again", () => HasLanded);
    }

    void TakeOff()
    {
        Wait(.7f);
        if (AnyOf(false, true) && CanTouch(Require<HelicopterPropellor>())) Tap(Require<HelicopterPropellor>());
        Until("a pilot sits in the helicopter", () => helicopter.ActivePassenger, () =>
        {
            if (All<HelicopterPilot>().Find(pilot => pilot.IsIdle && CanTouch(pilot)) is not { } pilot) return;
            Tap(pilot);
            Wait(1.2f);
        });
        var rotor = Require<HelicopterPropellor>();
        Until("the helicopter takes off", () => !HasLanded, () =>
        {
            if (!rotor.IsInteractive || !CanTouch(rotor)) return;
            Tap(rotor);
            Wait(.3f);
            if (!HasLanded) Show("And up");
        });
        WaitUntil("it flies", () => helicopter.IsFlying);
    }

    void FlyOn()
    {
        if (!helicopter.IsFlying || !CanTouch(helicopter)) return;
        bool hasBegun = false;
        Steer(helicopter, Ahead, "the flight ends", () =>
        {
            hasBegun |= helicopter.IsDragging;
            if (!hasSeenArrow && game.helicopterMissionLocator.IsShown)
            {
                hasSeenArrow = true;
                Show("Down there!");
            }
            return IsAtMission || !helicopter.IsFlying || hasBegun && !helicopter.IsDragging;
        });
    }

    // Flies high between missions, where the helicopter is faster, and low when a mission comes into view.
    Target Ahead()
    {
        float x = game.missionHoverPoint.Position.X;
        float hover = helicopter.MinHeight;
        bool isStationNext = game.StationActiveMission && game.IsAwayFromStation && game.ActiveMission!.Object.IsActiveInHierarchy;
        bool isGoalInView = (NeedsWater || isStationNext) && x is > -5 and < 15;
        return isGoalInView ? new Vector3(Math.Clamp(x, -4, 4), hover - .5f, 0) : new Vector3(7, hover + 5, 0);
    }

    void WaterMission()
    {
        var mission = game.ActiveMission!;
        bool isShown = false;
        // In some runs, waits for the demonstration.
        if (AnyOf(false, false, true))
            WaitUntil("it sprays by itself", () => Require<HelicopterHighWaterController>().IsWaterStarted || !NeedsWater);
        foreach (var target in mission.waterTargets.ToArray())
            Until("it has had enough water", () => mission.IsComplete || target.Get<CarrotPlant>() is { IsCarrot: true }, () =>
            {
                var goal = Goal(target);
                if (!CanTouch(goal)) return;
                if (AnyOf(true, false))
                {
                    Tap(AnyOf(false, false, true) && CanTouch(helicopter) ? helicopter : goal);
                    return;
                }
                var finger = Press(goal);
                Wait(1.2f);
                if (!isShown) Show(mission.Name);
                isShown = true;
                Wait(1.3f);
                finger.Lift();
            });
        Reward($"{mission.Name}: done", () => mission.IsComplete);
        Wait(1);
        if (mission.GetInChildren<HelicopterPoolParty>() is not null) Bathe();
        else if (mission.GetInChildren<HelicopterFlowerPatch>() is { } patch) Bloom(patch);
        else if (mission.GetInChildren<HotDogServer>() is { } server) Serve(server);
        else Splash();
    }

    /// <summary>Points the jet of water at a figure, and then at the camera, where no figure is in the way.</summary>
    void Splash()
    {
        var lens = Require<ScreenSplat>();
        var figure =
            Until("there is somebody to be teased", () => All<HelicopterSceneTottle>().Find(tottle => tottle.IsIdle && CanTouch(tottle)));
        var finger = Press(Target.Beside(figure, 0, -.3f)).MoveTo(figure);
        WaitUntil("the wet figure laughs", () => figure.CurrentState is LaughingState);
        Wait(.3f);
        Show("Hee hee!");
        finger.MoveTo(Target.OnScreen(.42f, .03f));
        WaitUntil("the picture is wet", () => lens.IsShowing);
        Wait(.3f);
        Show("Splash!");
        finger.Lift();
    }

    void TapAny<T>() where T : Component
    {
        if (All<T>().Find(candidate => CanTouch(candidate)) is { } component) Tap(component);
        Wait(.5f);
    }

    Target Goal(Transform target) => Target.Point(() => target.Position, game.ActiveMission!.Name);

    void Bloom(HelicopterFlowerPatch patch)
    {
        var bed = Target.Point(() => patch.Transform.Position, "the flower bed");
        if (!CanTouch(bed)) return;
        var finger = Press(bed);
        WaitUntil("the flowers are out", () =>
        {
            finger.StepToward(bed.Pixel!.Value);
            return patch.flowers.TrueForAll(static flower => flower.LocalScale.X >= .35f);
        });
        Show("Flowers like it too");
        finger.Lift();
    }

    void Bathe()
    {
        var guest = Until("a guest can be picked up", () => All<PoolPartyTottle>().Find(tottle => !tottle.IsSwimming && CanTouch(tottle)));
        Drag(guest, onto: Above(0));
        WaitUntil("the guest swims", () => guest.IsSwimming);
        Wait(.5f);
        Show("In you go!");
        Drag(guest, onto: Above(4));
        WaitUntil("the guest is out again", () => !guest.IsSwimming);
        TapAny<PoolPartyReeds>();
        TapAny<PoolPartyPuddle>();

        Target Above(float x) =>
            Target.Beside(Require<HelicopterPoolParty>(), x, 1, guest.dragOffset - MissionSite.StageZ - PoolModels.Middle.Z);
    }

    void Serve(HotDogServer server)
    {
        WaitUntil("the server is at his stand", () => server.IsAtHotdogStand && server.IsIdle);
        var attachPoint = Require<HotDogStandRespawnAttachPoint>().RespawnAttachPoint;
        var guest = All<HotDogCustomer>().Find(customer => customer is not HotDogServer && !customer.IsHoldingProp && CanTouch(customer));
        if (guest is null) return;
        Until("somebody has a hot dog", () => guest.IsHoldingProp, () =>
        {
            if (attachPoint.Attached is HotDogProp hotDog) Drag(hotDog, guest.Object.Find(Toybox.Toys.People.HoldSockets.RightHand)!);
            else if (guest.IsIdle) Tap(server);
        });
        Show("Freshly made");
        Until("it is eaten", () => !guest.IsHoldingProp, () => Tap(guest));
        Until("there is another one", () => attachPoint.Attached is HotDogProp, () => Tap(server));
        TapAny<HotDogParasol>();
    }
}
