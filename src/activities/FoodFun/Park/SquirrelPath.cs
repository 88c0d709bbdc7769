namespace Mobbi.FoodFun;

/// <summary>A way that is hopped along. The runner stands at the first point when it sets out.</summary>
public sealed class SquirrelPath : Component
{
    public Transform[] wayPoints = [];

    /// <summary>One hop to a point, which ends turned as that is.</summary>
    public static Wait Hop(Transform runner, Transform point, float height, float seconds, Func<bool>? asLongAs = null)
    {
        var from = runner.Position;
        var rotation = runner.Rotation;
        return Wait.Over(seconds, progress => runner.SetPose(Curves.Throw(from, point.Position, height, progress),
            Blend.Lerp(rotation, point.Rotation, Easing.Quadratic.Out(progress))), asLongAs: asLongAs);
    }
}
