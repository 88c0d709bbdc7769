using Toybox.Toys.Thoughts;

namespace Mobbi.AtTheVet;

/// <summary>Builds the vet, and the prefabs for the pet owners.</summary>
sealed class HotelPeople(SubScene scene, PickSceneController controller, AgentBounds floor)
{
    static readonly Appearance[] people =
    [
        Characters.Vorsa, Characters.Caspel, Characters.Wrenna, Characters.Zimma, Characters.Pessa, Characters.Korvid,
        Characters.Bellun, Characters.Yuvik, Characters.Fennora, Characters.Ennith, Characters.Brevin,
    ];

    public void Build()
    {
        controller.petOwnerTargetPosition = scene.AddMarker("Owner waiting position", new(5.8f, 0, -2.4f));
        controller.doctorTargetPosition = scene.AddMarker("Vet position", new(-6.4f, 0, -2));
        var vet = scene.Add(Toy.Person(Characters.Vet), controller.doctorTargetPosition.Position, yaw: SubScene.FacingCamera);
        controller.doctor = vet.AddFigure<PickDoctor>();
        controller.doctor.Object.AddCollisionAvoidance<FigureCollisionHandler>(floor);
        controller.petOwners = [.. people.Select(AddOwnerTemplate)];
    }

    PickTottle AddOwnerTemplate(Appearance appearance)
    {
        var person = scene.Add(Toy.Person(appearance));
        var owner = person.AddFigure<PickTottle>();
        owner.collisionHandler = person.AddCollisionAvoidance<PickTottleCollisionHandler>(floor);
        owner.petHoldPoint = person.Require(HoldSockets.BothHands).AddChild("Pet hold point").Add<PickPetHoldPoint>();
        owner.speechBubble = person.AddChild("Wish").AddSpeechBubble<PickSpeechBubble>(width: 3.1f, toTheLeft: true);
        owner.speechBubble.followTarget = person.AddChild("Speech bubble anchor", new(0, 3.5f, 0)).Transform;
        SubScene.MakeTemplate(person);
        return owner;
    }
}
