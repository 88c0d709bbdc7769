namespace Mobbi.FamilyCamping;

/// <summary>Creates the fishing rod of the father at the campfire, with its line, hook, float and catch.</summary>
static class FishingGear
{
    /// <summary>Adds a fishing rod to the hands of the fisherman, who must already be at his place at the shore.</summary>
    /// <param name="splashes">Controller for splashes around the float.</param>
    public static void AddFishingGear(this AC_Fisherman fisherman, SplashController splashes)
    {
        var scene = fisherman.Object.Scene;
        var place = fisherman.Transform.Position;
        var rod = scene.AddRod(fisherman);
        rod.hookTransform = scene.Add(FishingTackle.Hook, place + new Vector3(.8f, 1.3f, -1.4f)).Transform;
        rod.lineEndHook = rod.hookTransform;
        scene.AddCastHook(rod);
        scene.AddLine(rod);
        scene.AddFloat(rod, splashes);
        // This point is above the water. If the father looked down at the water, the brim of his hat would cover his face.
        fisherman.watchForCatch = scene.Add("Fisherman look-at target", place + new Vector3(1.2f, 1, -3.4f)).Transform;
        fisherman.fishingCatch = scene.AddCatch(rod.hookTransform);
    }

    static AC_FishingRod AddRod(this Scene scene, AC_Fisherman fisherman)
    {
        var hands = fisherman.Object.Require(HoldSockets.BothHands).Transform;
        var toy = scene.Add(FishingTackle.Rod, new(0, 0, .15f), parent: hands);
        toy.Transform.LocalEulerAngles = new(-36, -8, 0);
        var rod = toy.Add<AC_FishingRod>();
        rod.fisherman = fisherman;
        rod.lineEndRod = toy.Require(Joint.TailTip).Object.AddChild("Tip", new(0, 0, FishingTackle.RodSegmentLength)).Transform;
        fisherman.fishingRod = rod;
        fisherman.fishingRodAnimator = toy.Require<Animator>();
        return rod;
    }

    // Adds the reference for the path of the hook during a cast.
    static void AddCastHook(this Scene scene, AC_FishingRod rod)
    {
        var castHook = scene.Add<CastHook>();
        castHook.rod = rod;
        rod.animatedHookRefTransform = castHook.Transform;
    }

    static void AddLine(this Scene scene, AC_FishingRod rod)
    {
        rod.lineRenderer = scene.Add<LineRenderer>(name: "Line");
        rod.lineRenderer.Count = 2;
        rod.lineRenderer.Width = .02f;
    }

    static void AddFloat(this Scene scene, AC_FishingRod rod, SplashController splashes)
    {
        var bobber = scene.Add(FishingTackle.Float).Add<FishingFloat>();
        bobber.rod = rod;
        bobber.splashes = splashes;
        // The float splashes when a fish has bitten, so the player can also tap the float instead of the father.
        bobber.Object.AddTouchArea(.5f);
        bobber.Add<PointerRelay>().Down = rod.fisherman.HandleTap;
    }

    // Adds the fish that hangs on the hook after a bite.
    static AC_FishingCatch AddCatch(this Scene scene, Transform hook)
    {
        var fishingCatch = scene.Add<AC_FishingCatch>(name: "Catch");
        fishingCatch.Object.IsActive = false;
        fishingCatch.Transform.Sizing = Sizing.Toy;
        fishingCatch.hookRefPosParent = hook.Object.AddChild("Barb", new(.1f, -.3f, 0)).Transform;
        fishingCatch.hookAngles = new(0, 0, 10);
        var fish = scene.Add(Toy.Animal("fish"), new(.05f, -.7f, 0), scale: 1.2f, parent: fishingCatch.Transform).DisableColliders();
        fish.Transform.LocalEulerAngles = new(-80, 70, 0);
        fish.Require<Animator>().SetBool("isSwimming", true);
        return fishingCatch;
    }
}
