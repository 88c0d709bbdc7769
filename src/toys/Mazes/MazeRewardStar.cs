using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Reward star that flies up from the goal of a maze, grows and disappears.</summary>
/// <param name="star">Star at the position where its flight ends.</param>
/// <param name="heightCurve">Curve of the star's height during its flight, over normalised time.</param>
sealed class MazeRewardStar(Transform star, KeyframeCurve heightCurve)
{
    public const float FlightSeconds = .75f;
    public const float GrowthSeconds = 1.5f;
    public const float ShrinkSeconds = 1;

    /// <summary>Height of the star's flight where the curve is 1, in maze cells.</summary>
    const float FlightHeight = 1.5f;

    const float MaxScale = 6;

    readonly Vector3 destination = star.LocalPosition;
    Vector3 goal;
    float flightHeight;

    /// <summary>Places the star at the centre of the maze's goal.</summary>
    public void MoveToGoal(MazeBoardView board)
    {
        goal = star.Parent!.PointFromWorld(board.Target.Transform.Position) + new Vector3(board.CellSize / 2, 0);
        flightHeight = FlightHeight * board.CellSize.Y;
        star.SetLocalTransform(goal, Quaternion.Identity, Vector3.One);
    }

    public void Fly(float progress)
    {
        var position = Vector3.Lerp(goal, destination, Easing.Quadratic.Out(progress));
        star.LocalPosition = position + new Vector3(0, flightHeight * heightCurve.Evaluate(progress), 0);
    }

    public void Grow(float progress)
    {
        float eased = Easing.Back.Out(progress);
        star.LocalScale = new(1 + (MaxScale - 1) * Math.Clamp(eased, 0, 1));
        star.LocalEulerAngles = new(0, 0, -360 * eased);
    }

    public void Shrink(float progress) => star.LocalScale = new(MaxScale * (1 - Easing.Back.In(progress, 5.75f)));
}
