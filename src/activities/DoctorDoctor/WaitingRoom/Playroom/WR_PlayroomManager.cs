namespace Mobbi.DoctorDoctor;

/// <summary>Sends each kid to the first plaything that is free, or else to where it can watch.</summary>
sealed class WR_PlayroomManager : Component
{
    public List<WR_NonDraggableProp> nonDraggableProps = [];
    public WR_NDSlide Slide = null!;
    public Transform kidStandingPosition = null!;

    public List<AttachPoint> GetAllNonDraggablePropsAttachPoints() => [.. nonDraggableProps.Select(static prop => prop.AttachPoint), Slide.topAttachpoint];

    public bool PlayWithNextProp(WR_Tottle kid)
    {
        if (nonDraggableProps.Find(static prop => prop.IsAvailable) is not { } free) return false;
        kid.CurrentNonDraggableProp = free;
        free.Play(kid);
        return true;
    }

    public void PlayWithNextPropAvailableOrStandInPosition(WR_Tottle kid)
    {
        if (PlayWithNextProp(kid)) return;
        kidStandingPosition.Position = kidStandingPosition.Position with { Z = kid.dragPlaneOffset };
        kid.GoToPositionAndLookTheCamera(kidStandingPosition);
    }
}
