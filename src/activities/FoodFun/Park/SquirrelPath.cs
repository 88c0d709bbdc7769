namespace Mobbi.FoodFun;

/// <summary>A path along which an animal hops. The animal is at the first point when it starts.</summary>
public sealed class SquirrelPath : Component
{
    public Transform[] wayPoints = [];

    /// <summary>Hops to a point, and takes over its rotation.</summary>
    public static Wait Hop(Transform runner, Transform point, float height, float seconds, Func<bool>? asLongAs = null)
    {
        var from = runner.Position;
        var rotation = runner.Rotation;
        return Wait.Over(seconds, progress => runner.SetPose(Curves.Throw(from, point.Position, height, progress),
            Blend.Lerp(rotation, point.Rotation, Easing.Quadratic.Out(progress))), asLongAs: asLongAs);
    }
}
