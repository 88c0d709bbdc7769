using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>Sends each who plays to the first plaything that is free, or else to where it can watch.</summary>
public sealed class Playroom : Component
{
    public List<IPlaything> nonDraggableProps = [];
    public PlayroomSlide Slide = null!;

    /// <summary>Used in turn.</summary>
    public Transform[] standingPositions = [];

    int currentPositionIndex;

    public List<AttachPoint> GetAllNonDraggablePropsAttachPoints() =>
        [.. nonDraggableProps.Select(static prop => prop.AttachPoint), Slide.topAttachpoint];

    public bool PlayWithNextProp(WaitingFigure figure)
    {
        if (nonDraggableProps.Find(static prop => prop.IsAvailable) is not { } free) return false;
        figure.CurrentNonDraggableProp = free;
        free.Play(figure);
        return true;
    }

    public void PlayWithNextPropAvailableOrStandInPosition(WaitingFigure figure)
    {
        if (PlayWithNextProp(figure)) return;
        var target = standingPositions[currentPositionIndex++ % standingPositions.Length];
        target.Position = target.Position with { Z = figure.dragPlaneOffset };
        figure.GoToPositionAndLookTheCamera(target);
    }
}
