namespace Mobbi.WorldAnimals;

/// <summary>Builds the fisherman's rod, with the line, the float and the hook.</summary>
sealed class FishingLine(SubScene scene, BoatAndFisherman boat)
{
    /// <summary>Puts the rod into the fisherman's hands and adds the line to it.</summary>
    public void Build()
    {
        var pole = scene.Add(FishingTackle.Rod, new(0, 0, .15f), parent: boat.fisherman.Object.Require(HoldSockets.BothHands).Transform);
        pole.Transform.LocalEulerAngles = new(-36, -8, 0);
        pole.AddTouchArea(new Vector3(.7f, .7f, 4), new(0, 0, 1.9f));
        var rod = pole.Add<FishingRod>();
        boat.fishingRod = rod;
        rod.boatAndFisherman = boat;
        rod.lineEndRod = pole.Require(Joint.TailTip).Object.AddChild("Tip", new(0, 0, FishingTackle.RodSegmentLength)).Transform;
        AddHook(rod);
        AddLine(rod);
        AddFloat(rod);
    }

    void AddHook(FishingRod rod)
    {
        boat.hookTransform = scene.Add(FishingTackle.Hook, new(.3f, 1, -1)).Transform;
        rod.hookTransform = boat.hookTransform;
        rod.lineEndHook = boat.hookTransform;
        var castHook = scene.Add<CastHook>();
        castHook.rod = rod;
        rod.animatedHookRefTransform = castHook.Transform;
    }

    void AddLine(FishingRod rod)
    {
        rod.lineRenderer = scene.Add<LineRenderer>(name: "Line");
        rod.lineRenderer.Count = 2;
        rod.lineRenderer.Width = .02f;
    }

    void AddFloat(FishingRod rod)
    {
        var bobber = scene.Add(FishingTackle.Float).Add<FishingFloat>();
        bobber.rod = rod;
        bobber.splashes = scene.FindAll<SplashController>()[0];
        bobber.waterLevel = .02f;
        // The float of the fishing line can be tapped, because the water splashes there when something has bitten.
        bobber.Object.AddTouchArea(.5f);
        bobber.Add<PointerRelay>().Down = rod.OnPointerDown;
    }
}
