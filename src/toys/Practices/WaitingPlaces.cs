using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>Assigns each figure in a waiting room to a free stool, or to a standing position if no stool is free.</summary>
public class WaitingPlaces : Component
{
    public List<AttachPoint> StoolAttachPoints = [];
    public List<StandingPlace> standPositions = [];

    public event Action<AttachPoint>? StoolFreed;

    public void HandleSitOrStanding(WaitingFigure figure)
    {
        if (GetFirstAvailableStool() is { } free) figure.TryToGrabStool(free);
        else figure.StandInPosition(standPositions.FindLast(static place => place.IsAvailable));
    }

    protected virtual AttachPoint? GetFirstAvailableStool() => StoolAttachPoints.FindLast(static stool => stool.IsAvailable);

    protected override void OnCreated()
    {
        foreach (var stool in StoolAttachPoints) stool.OnItemDetached += (_, freed) => HandleStoolDetached(freed);
    }

    protected virtual void HandleStoolDetached(AttachPoint stool) => StoolFreed?.Invoke(stool);
}
