using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.AI;

namespace Mobbi.TrainSetGo;

/// <summary>Lets people and animals live along the line.</summary>
public static class Passengers
{
    const float HalfWidth = .5f;
    const float Height = 2.5f;

    /// <summary>
    /// Everything that the stations ask of somebody: hands for tools, for food and for luggage, an outline, and a way around others.
    /// </summary>
    /// <param name="isAdult">Some jobs are for grown-ups.</param>
    /// <param name="set">Whoever is given pets here gets arms for them.</param>
    public static T WithPassenger<T>(this SceneObject person, bool isAdult = true, Action<T>? set = null) where T : TSG_Tottle, new()
    {
        bool isActive = person.IsActive;
        person.IsActive = false;
        var right = Hand(Hold.RightHand, HoldPosition.RightHand);
        var left = Hand(Hold.LeftHand, HoldPosition.LeftHand);
        var both = person.Find(Hold.BothHands)?.Add<PropHoldPoint>(point => point.holdPosition = HoldPosition.BothHands);
        var figure = person.WithFigure<T>(figure =>
        {
            figure.IsAdult = isAdult;
            figure.BrushHoldPoint = right;
            figure.HoseHoldPoint = left;
            figure.NewspaperHoldPoint = both;
            figure.LuggageHoldPoint = both;
            figure.FoodHoldPoint = Palm(right);
            figure.JuiceHoldPoint = Palm(left);
            figure.BuildCollider =
                person.Add<Silhouette>(side =>
                side.Corners = [new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, Height), new(-HalfWidth, Height)]);
            figure.SteeredAiAgent = person.Add<SteeredAiAgent>(agent => (agent.AvoidDistance, agent.AvoidBuffer) = (2, .4f));
            figure.AgentObstacle = person.Add<AgentObstacle>(obstacle => obstacle.radius = HalfWidth);
            set?.Invoke(figure);
            if (figure.pets.Count > 0) figure.petHoldPoint = both?.Object.AddChild("Arms", new(0, -.25f, .35f)).Add<PetHoldPoint_TSG>();
        });
        person.IsActive = isActive;
        return figure;

        PropHoldPoint_TWSH? Hand(string spot, HoldPosition position) =>
            person.Find(spot)?.Add<PropHoldPoint_TWSH>(hand => hand.holdPosition = position);

        static PalmHoldPoint? Palm(PropHoldPoint? hand) =>
            hand?.Object.AddChild("Palm").Add<PalmHoldPoint>(palm => palm.holdPosition = hand.holdPosition);
    }

    /// <summary>An animal that fingers carry as long as the train is here. Whoever has it among their pets is glad to get it.</summary>
    public static T AddPet<T>(this StationGround ground, string kind, Vector3 position, float yaw, float scale = 1, Action<T>? set = null)
        where T : TSG_Tottle, new()
    {
        var pet = ground.Add(Toy.AnimalFigure(kind), position, yaw, scale, $"{char.ToUpperInvariant(kind[0])}{kind[1..]}")
            .WithPassenger(isAdult: false, set);
        pet.SetDraggingPlaneZ(pet.Transform.Position.Z);
        pet.IsDraggable = false;
        ground.Trigger.OnTrainEnterStation += () =>
        {
            pet.IsDraggable = true;
            // The window may have got narrower since it was left at the edge.
            if (!pet.IsAttached)
                pet.Transform.Position = ground.Object.Require<TrainStationController_TSG>().ClampToPlatform(pet.Transform.Position);
        };
        ground.Trigger.OnTrainExitStation += () =>
        {
            // Nobody is carried off into the open land.
            pet.CancelDrag();
            pet.IsDraggable = false;
        };
        return pet;
    }
}
