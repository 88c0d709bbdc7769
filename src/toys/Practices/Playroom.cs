using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>
/// Assigns figures that want to play to the first free plaything. If all playthings are taken, the figures watch from a standing position.
/// </summary>
public sealed class Playroom : Component
{
    public List<IPlaything> nonDraggableProps = [];
    public PlayroomSlide Slide = null!;

    /// <summary>Standing positions from which figures watch others play, assigned in turn.</summary>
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
        if (!PlayWithNextProp(figure)) figure.GoToPositionAndLookTheCamera(TakeStandingPosition(figure.dragPlaneOffset));
    }

    /// <summary>Returns the next standing position from which a figure can watch, after moving it to the given depth.</summary>
    /// <param name="z">Depth at which the figure is dragged.</param>
    Transform TakeStandingPosition(float z)
    {
        var position = standingPositions[currentPositionIndex % standingPositions.Length];
        currentPositionIndex++;
        position.Position = position.Position with { Z = z };
        return position;
    }
}
