namespace Mobbi.DoctorDoctor;

/// <summary>Handles taps and drags of the figures in the heartbeat game.</summary>
sealed class HeartbeatFigureInput(HeartbeatSceneController room, HeartbeatRoute route)
{
    /// <summary>Subscribes to the taps and drags of a figure. Also makes the figure come back when it leaves the screen.</summary>
    public void SubscribeTo(HeartbeatFig figure)
    {
        figure.OnTap += _ => HandleTap(figure);
        figure.OnDragEnd += (_, _) => HandleDragEnd(figure);
        figure.OnVisibilityChanged += (_, isVisible) => HandleFigVisibility(figure, isVisible);
    }

    void HandleTap(HeartbeatFig figure)
    {
        if (room.xRayBox.Point.IsOccupiedBy(figure)) HandleTapInXRayBox(figure);
        bool isTapForChild = figure == room.child || IsHidingChild(figure);
        if (isTapForChild && route.CanSendChildToNextStation)
        {
            if (figure == room.child) figure.IsTapHandled = true;
            route.SendChildToNextStation();
        }
        else if (figure == room.doctorWennet && route.IsExaminationNext) HandleDoctorTap();
    }

    void HandleTapInXRayBox(HeartbeatFig figure)
    {
        figure.IsTapHandled = true;
        room.xRayBox.FlashLights();
    }

    void HandleDoctorTap()
    {
        bool isPatientOnCouch = room.couchAttachPoint.Attached is not null;
        if (isPatientOnCouch) room.doctorWennet.IsTapHandled = true;
        // Repeated taps must not make the doctor start again and again.
        if (!room.doctorWennet.IsExamining) route.SendDoctorToPatient();
    }

    /// <summary>Returns whether a figure stands in front of the seated patient, and so receives taps meant for the patient.</summary>
    bool IsHidingChild(HeartbeatFig figure)
    {
        const float MaxOffset = 1;
        // There is no child before the first family has been chosen.
        if (figure.IsAttached || room.child.AliveOrNull() is not { IsAttached: true } patient) return false;
        return MathF.Abs(figure.Transform.Position.X - patient.Transform.Position.X) < MaxOffset;
    }

    void HandleFigVisibility(HeartbeatFig figure, bool isVisible)
    {
        if (!isVisible && route.IsExaminationNext) figure.ComeBack(room.centerStage);
    }

    void HandleDragEnd(HeartbeatFig figure)
    {
        bool isCured = room.IsChildCured;
        bool isDoctorNeeded = figure == room.doctorWennet && route.IsCouchNext;
        if (isCured || isDoctorNeeded) route.SendDoctorToPatient();
        if (isCured && figure == room.child) figure.WhenIdle(SendCuredChildToCouch);
    }

    void SendCuredChildToCouch()
    {
        if (route.IsCouchNext) route.SendChildToCouch();
    }
}
