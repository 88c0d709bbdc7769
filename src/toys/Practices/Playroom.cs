using Mobbi.AttachPoints;

namespace Toybox.Toys.Practices;

/// <summary>
/// Component for a playroom that sends each figure that wants to play to a free toy. If no toy is free, the figure stands and waits.
/// </summary>
public sealed class Playroom : Component
{
    public List<IPlaything> nonDraggableProps = [];
    public PlayroomSlide Slide = null!;

    /// <summary>Standing positions for figures that find no free toy, assigned in turn.</summary>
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

    /// <summary>Returns the next standing position for a figure that finds no free toy, after moving it to the given depth.</summary>
    /// <param name="z">Depth at which the figure is dragged.</param>
    Transform TakeStandingPosition(float z)
    {
        var position = standingPositions[currentPositionIndex % standingPositions.Length];
        currentPositionIndex++;
        position.Position = position.Position with { Z = z };
        return position;
    }
}
