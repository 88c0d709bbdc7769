namespace Mobbi;

/// <summary>
/// Short walk of a figure to a free position. The figure stops to laugh or wave, and then continues. The walk ends early when other code
/// moves the figure.
/// </summary>
sealed class StepAsideWalk(IRepositionable figure, Vector3 start, Vector3 destination)
{
    /// <summary>Speed at which a figure walks to a free position, in units per second.</summary>
    const float Speed = 3;

    /// <summary>Speed at which a figure turns before it walks to a free position, in degrees per second.</summary>
    const float TurnSpeed = 540;

    /// <summary>
    /// Maximum distance that a figure walks sideways to a free position, in units. For longer distances, it turns and walks forward.
    /// </summary>
    const float MaxSideStep = 2;

    /// <summary>Distance from its last step at or above which a figure counts as having been moved by other code, in units.</summary>
    const float PositionTolerance = .01f;

    // Destinations of all figures that are currently walking to a free position.
    static readonly Dictionary<IRepositionable, Vector3> destinations = [];

    readonly Quaternion initialRotation = figure.Transform.Rotation;
    Vector3 position = start;

    static StepAsideWalk() => World.Ended += destinations.Clear;

    // Whether the figure is at its last step. If not, other code has moved it.
    bool IsOnPath => Vector3.Distance(position, figure.Transform.Position) < PositionTolerance;

    /// <summary>Returns the offset from a figure to the free position to which it is walking, or null if it is not.</summary>
    public static Vector3? GetRemainingOffset(IRepositionable figure) =>
        destinations.TryGetValue(figure, out var destination) ? destination - figure.Transform.Position : null;

    public IEnumerable<Wait> Run()
    {
        var path = destination - position;
        var walkRotation = path.Length() > MaxSideStep ? Angle.LookRotation(path) : initialRotation;
        try
        {
            destinations[figure] = destination;
            while (position != destination && IsOnPath)
            {
                bool canWalk = figure.CanStepAside;
                if (canWalk) Step(walkRotation);
                figure.AnimateSteps(canWalk ? Speed : 0);
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            destinations.Remove(figure);
            figure.AnimateSteps(0);
        }
    }

    // Moves the figure towards its destination by one frame. During its last steps, the figure returns to its initial rotation.
    void Step(Quaternion walkRotation)
    {
        bool isFarAway = Vector3.Distance(position, destination) > MaxSideStep / 2;
        var targetRotation = isFarAway ? walkRotation : initialRotation;
        position = position.MoveToward(destination, Speed * Time.Delta);
        figure.Transform.SetPose(position, figure.Transform.Rotation.MoveToward(targetRotation, TurnSpeed * Time.Delta));
    }
}
