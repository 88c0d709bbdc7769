namespace Mobbi;

/// <summary>
/// Makes a character step aside to a free position. It pauses while it is busy, for example laughing or waving. The walk is cancelled if
/// other code moves or deactivates the character.
/// </summary>
sealed class StepAsideWalk(IRepositionable figure, Vector3 start, Vector3 destination)
{
    /// <summary>Walking speed of a character that is stepping aside, in units per second.</summary>
    const float Speed = 3;

    /// <summary>
    /// Maximum distance that a character moves without turning when it steps aside, in units. For longer distances, it turns and walks
    /// forward.
    /// </summary>
    const float MaxSideStep = 2;

    /// <summary>Maximum deviation from the expected position before the character counts as moved by other code, in units.</summary>
    const float PositionTolerance = .01f;

    // Destination of each figure that is currently stepping aside.
    static readonly Dictionary<IRepositionable, Vector3> destinations = [];

    readonly Quaternion initialRotation = figure.Transform.Rotation;
    Vector3 position = start;

    static StepAsideWalk() => World.Ended += destinations.Clear;

    // Whether the figure is still where this walk has placed it. False if other code has moved or deactivated it.
    bool IsOnPath =>
        figure.Transform.Object.IsActiveInHierarchy && Vector3.Distance(position, figure.Transform.Position) < PositionTolerance;

    /// <summary>
    /// Returns the offset from a character's current position to its destination while it is stepping aside, or null if it is not.
    /// </summary>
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

    // Moves the figure towards its destination by one frame. Near the destination, the figure turns back to its initial rotation.
    void Step(Quaternion walkRotation)
    {
        bool isFarAway = Vector3.Distance(position, destination) > MaxSideStep / 2;
        var targetRotation = isFarAway ? walkRotation : initialRotation;
        position = position.MoveToward(destination, Speed * Time.Delta);
        figure.Transform.SetPose(position, figure.Transform.GetRotationTowards(targetRotation));
    }
}
