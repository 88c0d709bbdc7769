using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.AI;

namespace Mobbi.TrainSetGo;

/// <summary>Extension methods that turn people and animals into station figures, which can ride on the train.</summary>
public static class StationFigureSetup
{
    const float HalfWidth = .5f;
    const float Height = 2.5f;

    /// <summary>
    /// Turns a person into a figure for the train stations. Adds hands for tools, food and luggage, an outline, and steering that avoids
    /// other figures.
    /// </summary>
    /// <param name="isAdult">Whether the figure is an adult. Some tasks, such as throwing luggage, are for adults only.</param>
    /// <param name="configure">Configures the figure. If it adds <see cref="TSG_Tottle.pets"/>, the figure also gets arms to hold
    /// them.</param>
    public static T AddStationFigure<T>(this SceneObject person, bool isAdult = true,
        Action<T>? configure = null) where T : TSG_Tottle, new()
    {
        // The figure is only activated when it is complete.
        bool isActive = person.IsActive;
        person.IsActive = false;
        var rightHand = AddHand(person, HoldSockets.RightHand, HoldPosition.RightHand);
        var leftHand = AddHand(person, HoldSockets.LeftHand, HoldPosition.LeftHand);
        var bothHands = person.Find(HoldSockets.BothHands)?.Add<PropHoldPoint>(point => point.holdPosition = HoldPosition.BothHands);
        var figure = person.AddFigure<T>(figure =>
        {
            figure.IsAdult = isAdult;
            figure.BrushHoldPoint = rightHand;
            figure.HoseHoldPoint = leftHand;
            figure.NewspaperHoldPoint = bothHands;
            figure.LuggageHoldPoint = bothHands;
            // Raised hands hold large dishes beside the face.
            figure.FoodHoldPoint = AddPalm(rightHand, new(.3f, 0, .1f));
            figure.JuiceHoldPoint = AddPalm(leftHand, new(-.15f, 0, .1f));
            figure.BuildCollider = AddOutline(person);
            AddSteering(person, figure);
            configure?.Invoke(figure);
            if (figure.pets.Count > 0) figure.petHoldPoint = AddPetHoldPoint(bothHands);
        });
        person.IsActive = isActive;
        return figure;
    }

    static PropHoldPoint_TWSH? AddHand(SceneObject person, string socket, HoldPosition position) =>
        person.Find(socket)?.Add<PropHoldPoint_TWSH>(hand => hand.holdPosition = position);

    static PalmHoldPoint? AddPalm(PropHoldPoint? hand, Vector3 offset) =>
        hand?.Object.AddChild("Palm", offset).Add<PalmHoldPoint>(palm => palm.holdPosition = hand.holdPosition);

    static PetHoldPoint_TSG? AddPetHoldPoint(PropHoldPoint? bothHands) =>
        bothHands?.Object.AddChild("Arms", new(0, -.25f, .35f)).Add<PetHoldPoint_TSG>();

    // Adds the outline of a figure, with which no brick may overlap.
    static Silhouette AddOutline(SceneObject person) => person.Add<Silhouette>(outline => outline.Corners =
        [new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, Height), new(-HalfWidth, Height)]);

    static void AddSteering(SceneObject person, TSG_Tottle figure)
    {
        figure.SteeredAiAgent = person.Add<SteeredAiAgent>(agent =>
        {
            agent.AvoidDistance = 2;
            agent.AvoidBuffer = .4f;
        });
        figure.AgentObstacle = person.Add<AgentObstacle>(obstacle => obstacle.radius = HalfWidth);
    }

    /// <summary>
    /// Adds a pet that the player can drag while the train is at the station. Figures that have it in their <see cref="TSG_Tottle.pets"/>
    /// celebrate when they get it.
    /// </summary>
    /// <param name="kind">Species of the pet, such as "dog".</param>
    public static T AddPet<T>(this StationGround ground, string kind, Vector3 position, float yaw, float scale = 1,
        Action<T>? configure = null)
        where T : TSG_Tottle, new()
    {
        string name = $"{char.ToUpperInvariant(kind[0])}{kind[1..]}";
        var pet = ground.Add(Toy.AnimalFigure(kind), position, yaw, scale, name).AddStationFigure(isAdult: false, configure);
        pet.SetDraggingPlaneZ(pet.Transform.Position.Z);
        pet.IsDraggable = false;
        ground.Trigger.OnTrainEnterStation += () =>
        {
            pet.IsDraggable = true;
            // The window may have become narrower since the player put the pet down near its edge.
            if (!pet.IsAttached)
                pet.Transform.Position = ground.Object.Require<TrainStationController_TSG>().ClampToPlatform(pet.Transform.Position);
        };
        ground.Trigger.OnTrainExitStation += () =>
        {
            // A pet that is dropped on the open line would be out of the player's reach.
            pet.CancelDrag();
            pet.IsDraggable = false;
        };
        return pet;
    }
}
