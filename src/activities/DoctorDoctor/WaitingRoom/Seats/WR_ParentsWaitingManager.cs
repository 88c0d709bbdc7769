namespace Mobbi.DoctorDoctor;

/// <summary>Finds each parent a stool, or else a place to stand.</summary>
sealed class WR_ParentsWaitingManager : Component
{
    public List<AttachPoint> StoolAttachPoints = [];
    public List<WR_ParentStandPosition> standPositions = [];

    public void HandleSitOrStanding(WR_Tottle figure)
    {
        if (StoolAttachPoints.FindLast(static stool => stool.IsAvailable) is { } free) figure.TryToGrabStool(free);
        else figure.StandInPosition(standPositions.FindLast(static place => place.IsAvailable));
    }

    protected override void OnCreated()
    {
        foreach (var stool in StoolAttachPoints) stool.OnItemDetached += static (_, freed) => WR_SceneController.Room.StoolAvailableWarning(freed);
    }
}
