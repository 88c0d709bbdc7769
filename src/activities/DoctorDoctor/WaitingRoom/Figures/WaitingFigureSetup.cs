using Mobbi.Interactions;
using Toybox.Toys.Thoughts;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the families and the doctor to the waiting room.</summary>
static class WaitingFigureSetup
{
    /// <summary>
    /// Adds the families, which are initially hidden, the doctor with her speech bubble, and the places where they enter and stand.
    /// </summary>
    public static void AddFigures(this WaitingRoomScene scene, WR_SceneController room)
    {
        const float DoctorZ = WaitingRoomScene.AisleZ - .6f;
        var floor = scene.AddFloorBounds(new(0, 0, .6f), width: 36, depth: 7);
        room.carerRespawnPoint = scene.AddMarker("Parent entry point", new(-14, 0, -.2f), yaw: 90);
        room.patientRespawnPoint = scene.AddMarker("Patient entry point", new(-13, 0, WaitingRoomScene.AisleZ), yaw: 90);
        room.doctorRespawnPoint = scene.AddMarker("Doctor entry point", new(14.5f, 0, DoctorZ));
        room.doctorStandingPoint = scene.AddMarker("Calling position", new(5, 0, DoctorZ));
        room.Aisle = scene.AddMarker("Aisle", new(-2.6f, 0, WaitingRoomScene.AisleZ - .4f));
        foreach (var id in DDPatientSelector.Parents.Concat(DDPatientSelector.Children))
            room.characters.Add(AddWaitingFigure(scene, id, floor));
        room.doctor = AddDoctor(scene, room.doctorRespawnPoint.Position);
    }

    static CallingDoctor AddDoctor(WaitingRoomScene scene, Vector3 position)
    {
        var doctor = scene.AddFigure<CallingDoctor>(CharacterId.Wennet, position, isDraggable: false);
        doctor.SpeechBubble = scene.Add("Doctor speech bubble").AddSpeechBubble<CallingBubble>(width: 3.2f, toTheLeft: true);
        doctor.SpeechBubble.followTarget = doctor.Object.AddChild("Speech bubble anchor", new(0, 3.8f, 0)).Transform;
        return doctor;
    }

    static WR_Tottle AddWaitingFigure(WaitingRoomScene scene, CharacterId id, AgentBounds floor)
    {
        var figure = scene.AddFigure<WR_Tottle>(id, default);
        figure.Require<Animator>().Controller = RockingClips.Rider;
        figure.dragPlaneOffset = WaitingRoomScene.AisleZ;
        figure.collisionHandler = figure.Object.AddCollisionAvoidance<FigureCollisionHandler>(floor);
        figure.BookHoldPoint = figure.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        if (figure.isKid) figure.KidPicture = CreateHeadPortrait(id);
        figure.SetShown(false);
        return figure;
    }

    static Texture CreateHeadPortrait(CharacterId id) =>
        new Portrait(Toy.Person(DoctorCharacters.GetAppearance(id))) { CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 }.CreateTexture();
}
