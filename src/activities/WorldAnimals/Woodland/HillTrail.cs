namespace Mobbi.WorldAnimals;

/// <summary>Tracks the climber's position and direction on the trail over the stepped hill.</summary>
sealed class HillTrail(Climber climber)
{
    /// <summary>Maximum distance from the path of a jump for an animal to be in the way, in units.</summary>
    const float ObstacleDistance = .33f;

    /// <summary>Maximum squared distance for a peg on the hill to count as being at a position.</summary>
    const float StepDistanceSquared = .1f;

    /// <summary>Maximum height difference for the girl to walk to a step instead of jumping, in units.</summary>
    const float MaxLevelDifference = .05f;

    /// <summary>Index of the step where the girl is standing, or -1 if she is elsewhere.</summary>
    public int CurrentStep { get; set; } = -1;

    /// <summary>Current climbing direction: 1 from left to right, -1 from right to left.</summary>
    public int Direction { get; private set; } = 1;

    /// <summary>Index of the step that the girl can jump to next, or of the current step if the next one is blocked.</summary>
    public int ReachableStep => IsNextStepFree() ? CurrentStep + Direction : CurrentStep;

    Transform[] Steps => climber.stepTransforms;

    List<BaseSnapPeg> Pegs => climber.snapPegsOnStepsTrail;

    /// <summary>Reverses the climbing direction.</summary>
    public void TurnAround() => Direction = -Direction;

    /// <summary>Whether the girl is standing on the highest step.</summary>
    public bool IsOnTop() =>
        CurrentStep >= 0 && Array.TrueForAll(Steps, step => step.Position.Y <= Steps[CurrentStep].Position.Y);

    /// <summary>Whether there is a next step in the current direction, and no animal is in the way.</summary>
    public bool IsNextStepFree()
    {
        if (IsAtEnd()) return false;
        Vector3 from = climber.Transform.Position;
        Vector3 to = Steps[CurrentStep + Direction].Position;
        return !Pegs.Exists(peg => peg.AttachedItem is { } item && item != climber && IsNearPath(peg.Transform.Position, from, to));
    }

    /// <summary>Returns the index of the step nearest to a position.</summary>
    public int GetClosestStep(Vector3 position)
    {
        var closest = Steps.MinBy(step => Vector3.DistanceSquared(position, step.Position));
        return Array.IndexOf(Steps, closest);
    }

    /// <summary>Returns the peg of the step at a position, or null if there is none.</summary>
    public BaseSnapPeg? FindPegAt(Vector3 position)
    {
        var closest = Pegs.MinBy(peg => Vector3.DistanceSquared(peg.Transform.Position, position));
        if (closest is null) return null;
        return Vector3.DistanceSquared(closest.Transform.Position, position) < StepDistanceSquared ? closest : null;
    }

    /// <summary>Whether the girl can walk to a step because it is level with her.</summary>
    public bool IsLevelWith(int step) =>
        MathF.Abs(climber.Transform.Position.Y - Steps[step].Position.Y) < MaxLevelDifference;

    /// <summary>Returns the girl's rotation on a step when she faces in the climbing direction.</summary>
    public Quaternion GetRotationOn(int step)
    {
        var rotation = Steps[step].Rotation;
        return Direction > 0 ? rotation : Quaternion.Concatenate(rotation, Angle.Euler(0, 180, 0));
    }

    bool IsAtEnd()
    {
        // The girl does not climb from the lowest step to the ground.
        const int StepsAtEnd = 2;
        return Direction > 0 ? CurrentStep >= Steps.Length - StepsAtEnd : CurrentStep < StepsAtEnd;
    }

    /// <summary>Whether a position is close to the straight line between two steps.</summary>
    static bool IsNearPath(Vector3 position, Vector3 from, Vector3 to)
    {
        var path = to - from;
        float progress = Math.Clamp(Vector3.Dot(position - from, path) / path.LengthSquared(), 0, 1);
        var closestPoint = from + progress * path;
        return Vector3.Distance(position, closestPoint) < ObstacleDistance;
    }
}
