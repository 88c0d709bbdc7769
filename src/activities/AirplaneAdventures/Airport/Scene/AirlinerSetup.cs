namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds an airliner to the airport.</summary>
static class AirlinerSetup
{
    /// <summary>Adds an airliner with three front seats under a canopy, two back seats, and space for two pieces of luggage.</summary>
    public static SceneObject AddAirliner(this Scene scene, AtTheAirportController airport)
    {
        var root = scene.Add(AirlinerModel.Toy, new(2.5f, 0, 6.9f), scale: AirportScene.VisitorScale).MakeCollidersTriggers();
        var plane = root.Add<BigAirplane>();
        plane.airport = airport;
        plane.animator = root.Require<Animator>();
        plane.hullRenderer = root.Require<ModelRenderer>();
        plane.lid = Canopy.AddTo(root, openAngle: 31, out plane.planeTopRenderer);
        plane.SetTopTexture(Palette.Poppy);
        plane.sitPegs = [.. PlaneParts.AddSeats(root), AddBackSeat(new(3.6f, 3.7f, 0)), AddBackSeat(new(5.2f, 3.7f, 0))];
        plane.luggagePegs = [AddLuggageSpot(new(1.4f, 1.5f, -2)), AddLuggageSpot(new(2.5f, 1.5f, -3.3f))];
        foreach (var peg in plane.sitPegs) peg.OnItemAssign += plane.ItemAssignedToPassengerPeg;
        foreach (var peg in plane.luggagePegs) peg.OnItemAssign += BigAirplane.ItemAssignedToLuggagePeg;
        root.AddTapHandler(plane.LidTapped);
        return root;

        BaseSnapPeg AddBackSeat(Vector3 position) => root.AddPeg("Back seat", position, PlaneParts.SeatYaw, isSeat: true);

        BaseSnapPeg AddLuggageSpot(Vector3 position) => root.AddPeg("Luggage spot", position);
    }
}
