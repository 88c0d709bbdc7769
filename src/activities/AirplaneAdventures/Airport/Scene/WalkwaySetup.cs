namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds the moving walkway to the airport.</summary>
static class WalkwaySetup
{
    public static HumanConveyorBelt AddWalkway(this Scene scene, AtTheAirportController airport)
    {
        var model = scene.Add(WalkwayModels.Walkway, new(1.2f, 0, AirportScene.FrontZ));
        var belt = model.AddChild("Moving walkway", angles: new(0, -90, 0)).Add<HumanConveyorBelt>();
        belt.airport = airport;
        belt.beltCollider =
            belt.Object.AddTouchArea(new(WalkwayModels.Width - .6f, .7f, WalkwayModels.Length), new(0, .3f, 0));
        belt.beltRenderer = model.AddChild("Slats").WithModel(WalkwayModels.Slats).Add<BeltSlats>();
        belt.beltRenderer.slatSpacing = WalkwayModels.SlatSpacing;
        return belt;
    }
}
