using static Mobbi.DoctorDoctor.HeartbeatSceneController;
using Ailment = Mobbi.DoctorDoctor.HeartbeatSceneController.Ailment;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Handles X-ray examinations. When a figure that has swallowed a toy enters the X-ray box, a large X-ray view opens, in which the player
/// finds the toy.
/// </summary>
sealed class XRayExamination(HeartbeatSceneController room, HeartbeatRoute route)
{
    HeartbeatXRayBox Box => room.xRayBox;

    bool IsBoxNeeded => room.currentGamePlayState == HeartBeatState.ChildWaitingForXRay || room.IsChildCured;

    public void Subscribe()
    {
        Box.OnOccupied += HandleAttachedToXrayBox;
        Box.OnDeOccupied += HandleDetachedFromXrayBox;
        Box.OnTap += HandleXrayBoxTap;
        room.xrayUI.OnSuccess += HandleSuccessfulOperation;
    }

    void HandleAttachedToXrayBox(HeartbeatFig figure)
    {
        room.PlayResponse(AudioId.Click);
        if (figure.Ailment != Ailment.None && room.IsActiveScene) room.xrayUI.Show(figure.CharacterID, figure.Ailment);
    }

    void HandleDetachedFromXrayBox(HeartbeatFig figure)
    {
        room.PlayResponse(AudioId.Unclick);
        if (room.currentGamePlayState == HeartBeatState.None) return;
        if (figure.Ailment != Ailment.None)
        {
            room.xrayUI.Hide();
            if (figure == room.child) room.currentGamePlayState = HeartBeatState.ChildWaitingForXRay;
        }
        if (!IsBoxNeeded) room.After(1, DeactivateUnneededBox);
    }

    void DeactivateUnneededBox()
    {
        if (!IsBoxNeeded && !Box.IsOccupied) Box.Deactivate();
    }

    void HandleXrayBoxTap()
    {
        room.ResetTimeout();
        Box.FlashLights();
        if (room.currentGamePlayState != HeartBeatState.ChildWaitingForCheckUp) route.SendChildToNextStation();
    }

    void HandleSuccessfulOperation(CharacterId id)
    {
        room.ResetTimeout();
        room.xrayUI.Hide();
        Box.OpenDoor();
        foreach (var figure in (HeartbeatFig[])[room.parent, room.child, room.doctorWennet])
        {
            figure.Celebrate();
            if (figure.CharacterID == id) figure.Ailment = Ailment.None;
        }
        if (room.child.CharacterID == id) room.currentGamePlayState = HeartBeatState.ChildCured;
    }
}
