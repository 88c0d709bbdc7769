using Mobbi.Tottle.States;
using Toybox.Toys.Effects;
using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue.Tests;

/// <summary>
/// Automated playthrough of the helicopter scene: takes off with a pilot, sprays water at each mission on the way, and returns to the
/// station.
/// </summary>
sealed class HelicopterPlaythrough() : Playthrough("FireRescue/Helicopter")
{
    const int MaxMissions = 5;

    HelicopterController helicopter = null!;
    HelicopterHighSceneController game = null!;
    bool hasSeenArrow;
    bool hasPhotographedMission;

    // Whether the current mission needs more water.
    bool NeedsWater => game.ActiveMission is { IsComplete: false, Object.IsActiveInHierarchy: true };

    // Whether the helicopter hovers within spraying range of the mission, and low enough for all targets to be visible.
    bool IsAtMission => NeedsWater && game.IsAtEvent() && helicopter.IsFlying && IsHovering
        && game.ActiveMission!.waterTargets.All(target => CanTouch(GetWaterPoint(target)));

    bool IsHovering => MathF.Abs(game.missionHoverPoint.Position.X) < .6f && MathF.Abs(helicopter.ParallaxSpeed) < .2f;

    bool HasLanded => helicopter.HelicopterState == State.Grounded;

    protected override void Play()
    {
        helicopter = Require<HelicopterController>();
        game = Require<HelicopterHighSceneController>();
        if (HasLanded) TakeOff();
        for (int missions = 0; missions < MaxMissions && !HasLanded; missions++)
        {
            RepeatUntil("the next mission or the station is reached", () => IsAtMission || HasLanded, FlyOn);
            if (!HasLanded) WaterMission();
        }
        WaitUntil("the pilot is out", () => !helicopter.ActivePassenger);
        WaitForReward("home again", () => HasLanded);
    }

    void TakeOff()
    {
        Wait(.7f);
        var rotor = Require<HelicopterPropellor>();
        if (PickRandom(false, true) && CanTouch(rotor)) Tap(rotor);
        RepeatUntil("a pilot sits in the helicopter", () => helicopter.ActivePassenger, CallPilot);
        RepeatUntil("the helicopter takes off", () => !HasLanded, () => SpinRotor(rotor));
        WaitUntil("it flies", () => helicopter.IsFlying);
    }

    void CallPilot()
    {
        var pilot = FindAll<HelicopterPilot>().Find(pilot => pilot.IsIdle && CanTouch(pilot));
        if (pilot is null) return;
        Tap(pilot);
        Wait(1.2f);
    }

    void SpinRotor(HelicopterPropellor rotor)
    {
        if (!rotor.IsInteractive || !CanTouch(rotor)) return;
        Tap(rotor);
        Wait(.3f);
        if (!HasLanded) TakeScreenshot("And up");
    }

    void FlyOn()
    {
        if (!helicopter.IsFlying || !CanTouch(helicopter)) return;
        bool hasBegun = false;
        Steer(helicopter, FollowRoute, "the flight ends", () =>
        {
            bool hasLostControl = hasBegun && !helicopter.IsDragging;
            return IsAtMission || !helicopter.IsFlying || hasLostControl;
        });

        Target FollowRoute()
        {
            hasBegun |= helicopter.IsDragging;
            ShowFirstArrow();
            return GetSteeringTarget();
        }
    }

    void ShowFirstArrow()
    {
        if (hasSeenArrow || !game.helicopterMissionLocator.IsShown) return;
        hasSeenArrow = true;
        TakeScreenshot("Down there!");
    }

    // Returns the steering target of the helicopter: high between missions, where it is faster, and low when a mission comes into view.
    Target GetSteeringTarget()
    {
        float missionX = game.missionHoverPoint.Position.X;
        float hoverHeight = helicopter.MinHeight;
        bool isStationNext = game.StationActiveMission && game.IsAwayFromStation && game.ActiveMission!.Object.IsActiveInHierarchy;
        bool isGoalInView = (NeedsWater || isStationNext) && missionX is > -5 and < 15;
        return isGoalInView ? new Vector3(Math.Clamp(missionX, -4, 4), hoverHeight - .5f, 0) : new Vector3(7, hoverHeight + 5, 0);
    }

    void WaterMission()
    {
        var mission = game.ActiveMission!;
        hasPhotographedMission = false;
        // Sometimes waits for the demonstration of the controls.
        if (PickRandom(false, false, true))
            WaitUntil("it sprays by itself", () => Require<HelicopterHighWaterController>().IsWaterStarted || !NeedsWater);
        foreach (var target in mission.waterTargets.ToArray())
            RepeatUntil("it has had enough water", () => HasEnoughWater(target, mission), () => Spray(target));
        WaitForReward($"{mission.Name}: done", () => mission.IsComplete);
        Wait(1);
        PlayAtCompleteMission(mission);
    }

    static bool HasEnoughWater(Transform target, HelicopterMission mission) =>
        mission.IsComplete || target.Get<CarrotPlant>() is { IsCarrot: true };

    void Spray(Transform target)
    {
        // Somebody may stand in front of the middle of the target.
        var waterPoint = CanTouch(target) ? target : GetWaterPoint(target);
        if (!CanTouch(waterPoint)) return;
        if (PickRandom(true, false))
        {
            bool tapsHelicopter = PickRandom(false, false, true) && CanTouch(helicopter);
            Tap(tapsHelicopter ? helicopter : waterPoint);
            return;
        }
        var finger = Press(waterPoint);
        Wait(1.2f);
        if (!hasPhotographedMission) TakeScreenshot(game.ActiveMission!.Name);
        hasPhotographedMission = true;
        Wait(1.3f);
        finger.Lift();
    }

    void PlayAtCompleteMission(HelicopterMission mission)
    {
        if (mission.GetInChildren<HelicopterPoolParty>() is not null) TakeGuestSwimming();
        else if (mission.GetInChildren<HelicopterFlowerPatch>() is { } patch) WaterFlowers(patch);
        else if (mission.GetInChildren<HotDogServer>() is { } server) ServeHotDog(server);
        else SplashFigureAndScreen();
    }

    void SplashFigureAndScreen()
    {
        var lens = Require<ScreenSplat>();
        var figure = RepeatUntil("there is somebody to be teased",
            () => FindAll<HelicopterSceneTottle>().Find(tottle => tottle.IsIdle && CanTouch(tottle)));
        var finger = Press(Target.Beside(figure, 0, -.3f)).MoveTo(figure);
        WaitUntil("the wet figure laughs", () => figure.CurrentState is LaughingState);
        Wait(.3f);
        TakeScreenshot("Hee hee!");

        // Aims at a part of the screen where no figure is in the way.
        finger.MoveTo(Target.OnScreen(.42f, .03f));
        WaitUntil("the picture is wet", () => lens.IsShowing);
        Wait(.3f);
        TakeScreenshot("Splash!");
        finger.Lift();
    }

    void TapAny<T>() where T : Component
    {
        if (FindAll<T>().Find(candidate => CanTouch(candidate)) is { } component) Tap(component);
        Wait(.5f);
    }

    Target GetWaterPoint(Transform target) => Target.Point(() => target.Position, game.ActiveMission!.Name);

    void WaterFlowers(HelicopterFlowerPatch patch)
    {
        var bed = Target.Point(() => patch.Transform.Position, "the flower bed");
        if (!CanTouch(bed)) return;
        var finger = Press(bed);
        WaitUntil("the flowers are out", () =>
        {
            finger.StepToward(bed.Pixel!.Value);
            return patch.flowers.TrueForAll(static flower => flower.LocalScale.X >= .35f);
        });
        TakeScreenshot("Flowers like it too");
        finger.Lift();
    }

    void TakeGuestSwimming()
    {
        var guest = RepeatUntil("a guest can be picked up",
            () => FindAll<PoolPartyTottle>().Find(tottle => !tottle.IsSwimming && CanTouch(tottle)));
        // A guest who has run far from the pool needs several drags, each of which ends at the edge of the mission site.
        RepeatUntil("the guest swims", () => guest.IsSwimming, () =>
        {
            if (CanTouch(guest)) Drag(guest, onto: GetPointAbovePool(0));
        });
        Wait(.5f);
        TakeScreenshot("In you go!");
        Drag(guest, onto: GetPointAbovePool(4));
        WaitUntil("the guest is out again", () => !guest.IsSwimming);
        TapAny<PoolPartyReeds>();
        TapAny<PoolPartyPuddle>();

        Target GetPointAbovePool(float x) =>
            Target.Beside(Require<HelicopterPoolParty>(), x, 1, guest.dragOffset - MissionSite.SiteZ - PoolModels.Middle.Z);
    }

    void ServeHotDog(HotDogServer server)
    {
        WaitUntil("the server is at his stand", () => server.IsAtHotdogStand && server.IsIdle);
        var counter = Require<HotDogStandRespawnAttachPoint>().RespawnAttachPoint;
        var guest = FindAll<HotDogCustomer>()
            .Find(customer => customer is not HotDogServer && !customer.IsHoldingProp && CanTouch(customer));
        if (guest is null) return;
        var hand = guest.Object.Find(Toybox.Toys.People.HoldSockets.RightHand)!;
        RepeatUntil("somebody has a hot dog", () => guest.IsHoldingProp, () =>
        {
            if (counter.Attached is HotDogProp hotDog) Drag(hotDog, hand);
            else if (guest.IsIdle) Tap(server);
        });
        TakeScreenshot("Freshly made");
        RepeatUntil("it is eaten", () => !guest.IsHoldingProp, () => Tap(guest));
        RepeatUntil("there is another one", () => counter.Attached is HotDogProp, () => Tap(server));
        TapAny<HotDogParasol>();
    }
}
