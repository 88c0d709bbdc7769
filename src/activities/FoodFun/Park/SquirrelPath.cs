namespace Mobbi.FoodFun;

/// <summary>Path for the squirrel or the pug to hop along. The animal starts at the first point.</summary>
public sealed class SquirrelPath : Component
{
    public Transform[] wayPoints = [];

    /// <summary>Makes an animal hop to a point on the path, and take on the rotation of the point.</summary>
    public static Wait Hop(Transform runner, Transform point, float height, float seconds, Func<bool>? asLongAs = null)
    {
        var from = runner.Position;
        var rotation = runner.Rotation;
        return Wait.Over(seconds, progress =>
        {
            var position = Curves.GetThrowPosition(from, point.Position, height, progress);
            runner.SetPose(position, Blend.Lerp(rotation, point.Rotation, Easing.Quadratic.Out(progress)));
        }, asLongAs: asLongAs);
    }
}
