using Toybox.Toys.Prizes;
using Toybox.Toys.Thoughts;
using static Mobbi.Cars.CarSelector;

namespace Mobbi.Cars;

/// <summary>Sub-scene in which the player builds cars for customers, on the forecourt of a red workshop in the morning.</summary>
sealed class BuildScene : SubScene
{
    static readonly Vector3 waitingPosition = new(-2.35f, 0, -.35f);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetUpView();
        this.AddForecourt();
        var controller = AddGame();
        var panel = AddCanvas("Parts", new(1280, 720), distance: 7).AddSelectionPanel();
        new CarPartPrefabs(this).AddTo(panel);
        panel.controller = controller;
        controller.buildACarSelectionPanel = panel;
        var customers = new CustomerPrefabs(this, panel);
        controller.customers =
        [
            customers.Add(DriverType.RedRacer, BaseType.Big_1_White, TopType.RaceCar_Red),
            customers.Add(DriverType.BlueRacer, BaseType.Big_1_Aqua, TopType.RaceCar_White),
            customers.Add(DriverType.GroovyGranny, BaseType.Big_3_White, TopType.Vintage),
            customers.Add(DriverType.HipsterDad, BaseType.Big_3_White, TopType.Van_Surf),
            customers.Add(DriverType.BlueJacketMan, BaseType.Big_1_Aqua, TopType.SportsCar),
        ];
        controller.celebrationConfetti = AddConfettiCannons(scale: 1.4f);
        controller.collectableObject = this.AddStarRow(3, ViewSettings, distance: 8);
    }

    void SetUpView()
    {
        LightingZone.Lighting = LightingPresets.Morning;
        ViewSettings.cameraRef.Position = new(0, 3.1f, -10);
        ViewSettings.gyroPivotRef.Position = new(0, 1.5f, 2);
        // In a narrow view, the camera is farther away, so that the tree and the panel stay visible.
        ViewSettings.fourToThreeScreenCamOffset = 3.6f;
        ViewSettings.musicLoop = CarsSounds.GetMusic("build");
        ViewSettings.ambientLoop = Sound.GetClip("ambience_city");
    }

    BuildACarController AddGame()
    {
        var controller = AddController<BuildACarController>();
        controller.carBuildingPosition = Add("Building spot", Forecourt.PadPosition, new(0, 90, 0)).Transform;
        controller.characterWaitingDestination = Add("Waiting spot", waitingPosition).Transform;
        controller.characterRunOffDestination = Add("Exit point", new(9, 0, -1.2f)).Transform;
        controller.outBounceCurve = new((0, 0), (.25f, 1), (.5f, 0), (.7f, .35f), (.88f, 0), (1, 0));
        controller.outBounceRotationCurve = new((0, 0), (.2f, 1), (.5f, -.6f), (.8f, .2f), (1, 0));
        controller.treeSnapPeg = this.AddClimbingTree();
        controller.customerSnapPegs = [controller.treeSnapPeg];
        controller.buildACarThoughtBubble = AddBubble();
        controller.invitationPlayCar = this.AddPassingCar(impressedX: waitingPosition.X - .6f);
        return controller;
    }

    BuildACarThoughtBubble AddBubble()
    {
        var bubble = Add("Thought bubble").AddThoughtBubble<BuildACarThoughtBubble>(width: 2.5f, puffCount: 3);
        bubble.bubbleOffset = new(.55f, 1.55f);
        bubble.bubbleOffsetInTree = new(1.75f, -.1f);
        bubble.puffInterval = .35f;
        bubble.growSeconds = .25f;
        bubble.puffSound = "mobbi_pop";
        bubble.cloudSound = "mobbi_pop";
        bubble.popSound = "mobbi_pop";
        var large = bubble.AddLargeCopy<LargeBubble>();
        large.openSound = BuildACarController.AudioId.Mobbi_transition;
        large.arc = 275;
        return bubble;
    }
}
