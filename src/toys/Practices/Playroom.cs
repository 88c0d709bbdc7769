using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>Playroom that sends each figure that wants to play to a free toy. If no toy is free, the figure stands and waits.</summary>
public sealed class Playroom : Component
{
    public List<IPlaything> nonDraggableProps = [];
    public PlayroomSlide Slide = null!;

    /// <summary>Standing positions for figures waiting for a free toy, assigned in turn.</summary>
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

    /// <summary>
    /// Returns the next standing position for a figure waiting for a free toy, after moving this position to the given depth.
    /// </summary>
    /// <param name="z">Z coordinate at which the figure is dragged.</param>
    Transform TakeStandingPosition(float z)
    {
        var position = standingPositions[currentPositionIndex % standingPositions.Length];
        currentPositionIndex++;
        position.Position = position.Position with { Z = z };
        return position;
    }
}
