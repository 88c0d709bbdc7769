namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds the conveyor belt to the airport.</summary>
static class ConveyorBeltSetup
{
    public static HumanConveyorBelt AddConveyorBelt(this Scene scene, AtTheAirportController airport)
    {
        var model = scene.Add(ConveyorBeltModels.Frame, new(1.2f, 0, AirportScene.FrontZ));
        var belt = model.AddChild("Moving walkway", angles: new(0, -90, 0)).Add<HumanConveyorBelt>();
        belt.airport = airport;
        belt.beltCollider =
            belt.Object.AddTouchArea(new(ConveyorBeltModels.Width - .6f, .7f, ConveyorBeltModels.Length), new(0, .3f, 0));
        belt.beltRenderer = model.AddChild("Slats").WithModel(ConveyorBeltModels.Slats).Add<BeltSlats>();
        belt.beltRenderer.slatSpacing = ConveyorBeltModels.SlatSpacing;
        return belt;
    }
}
