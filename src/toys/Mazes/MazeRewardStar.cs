using Mobbi;

namespace Toybox.Toys.Mazes;

/// <summary>Animations of the reward star for solving a maze. It flies up from the goal, grows, and shrinks until it disappears.</summary>
/// <param name="owner">Component that runs the animations.</param>
/// <param name="star">Transform of the star, initially at the end of its flight.</param>
/// <param name="heightCurve">Arc of the flight: added height over progress from 0 to 1.</param>
sealed class MazeRewardStar(CoroutineRunner owner, Transform star, KeyframeCurve heightCurve)
{
    const float FlightSeconds = .75f;
    const float GrowthSeconds = 1.5f;
    const float ShrinkSeconds = 1;

    /// <summary>Added height of the star for a curve value of 1, in maze cells.</summary>
    const float FlightHeight = 1.5f;

    const float MaxScale = 6;

    /// <summary>Overshoot of the back easing for shrinking, which makes the star swell first.</summary>
    const float ShrinkOvershoot = 5.75f;

    readonly Vector3 destination = star.LocalPosition;

    /// <summary>Flies the star from the goal of the maze to its end position.</summary>
    public Coroutine FlyFromGoal(MazeBoardView board)
    {
        Vector3 start = star.Parent!.PointFromWorld(board.Target.Transform.Position) + new Vector3(board.CellSize / 2, 0);
        float height = FlightHeight * board.CellSize.Y;
        star.SetLocalTransform(start, Quaternion.Identity, Vector3.One);
        return owner.Over(FlightSeconds, progress =>
        {
            var position = Vector3.Lerp(start, destination, Easing.Quadratic.Out(progress));
            star.LocalPosition = position + new Vector3(0, height * heightCurve.Evaluate(progress), 0);
        });
    }

    public Coroutine Grow() => owner.Over(GrowthSeconds, progress =>
    {
        float eased = Easing.Back.Out(progress);
        star.LocalScale = new(1 + (MaxScale - 1) * Math.Clamp(eased, 0, 1));
        star.LocalEulerAngles = new(0, 0, -360 * eased);
    });

    public Coroutine Shrink() =>
        owner.Over(ShrinkSeconds, progress => star.LocalScale = new(MaxScale * (1 - Easing.Back.In(progress, ShrinkOvershoot))));
}
