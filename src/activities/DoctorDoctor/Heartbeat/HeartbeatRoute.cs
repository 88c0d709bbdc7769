using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Sends the patient and the doctor to the couch or the X-ray box, depending on the stage of the heartbeat game.</summary>
sealed class HeartbeatRoute(HeartbeatSceneController room)
{
    /// <summary>Whether the doctor has to listen to the patient's heart on the couch next.</summary>
    public bool IsCouchNext => room.currentGamePlayState == HeartBeatState.ChildWaitingForCheckUp || room.IsChildCured;

    /// <summary>Whether the patient has to be X-rayed next.</summary>
    public bool IsXRayNext => room.currentGamePlayState == HeartBeatState.ChildWaitingForXRay;

    /// <summary>Whether the patient still has to be examined or X-rayed.</summary>
    public bool IsExaminationNext => IsCouchNext || IsXRayNext;

    /// <summary>
    /// Whether the patient can go to the next station now: the couch or the X-ray box, depending on the stage of the game.
    /// </summary>
    public bool CanSendChildToNextStation
    {
        get
        {
            if (IsCouchNext) return !room.couchAttachPoint.IsOccupiedBy(room.child);
            return IsXRayNext && room.xRayBox.Point.IsAvailable;
        }
    }

    /// <summary>Sends the patient to the next station: the couch or the X-ray box, depending on the stage of the game.</summary>
    public void SendChildToNextStation()
    {
        if (IsCouchNext) SendChildToCouch();
        else if (IsXRayNext) SendChildToXrayBox();
    }

    /// <summary>
    /// Sends the patient to the couch. If the patient already sits there, calls the doctor from the stool or the X-ray box.
    /// </summary>
    public void SendChildToCouch()
    {
        FreeAttachPoint(room.couchAttachPoint);
        if (room.couchAttachPoint.IsOccupiedBy(room.child))
        {
            // The doctor does not come on her own if she was in the X-ray box when the child sat down.
            if (room.doctorWennet.IsAttached) SendDoctorToPatient();
        }
        else if (room.child.IsIdle) room.child.WalkToSeat(room.CouchApproach);
    }

    /// <summary>Sends the doctor to examine the patient on the couch. Has no effect while the doctor herself is being X-rayed.</summary>
    public void SendDoctorToPatient()
    {
        bool isBeingXRayed = room.doctorWennet.IsAttached && room.xrayUI.IsShowing;
        if (IsExaminationNext && !isBeingXRayed) room.doctorWennet.ExaminePatient(this);
    }

    void SendChildToXrayBox()
    {
        var seat = room.xRayBox.Point;
        if (!room.xrayUI.IsShowing) FreeAttachPoint(seat);
        if (room.child.IsIdle && !seat.IsOccupiedBy(room.child)) room.child.WalkToSeat(room.XRayBoxApproach);
    }

    /// <summary>Makes the parent or the doctor leave an attach point. Has no effect if neither occupies it.</summary>
    void FreeAttachPoint(AttachPoint attachPoint)
    {
        if (attachPoint.IsOccupiedBy(room.parent)) room.parent.WalkToSeat(room.StoolApproach);
        else if (attachPoint.IsOccupiedBy(room.doctorWennet)) SendDoctorToPatient();
    }
}
