namespace Mobbi;

/// <summary>Extension methods for vectors, colours, transforms and coroutines.</summary>
public static class MiscExtensions
{
    /// <summary>Returns a copy of the vector with the given components replaced. Null keeps a component.</summary>
    public static Vector3 With(this Vector3 vector, float? x = null, float? y = null, float? z = null) =>
        new(x ?? vector.X, y ?? vector.Y, z ?? vector.Z);

    /// <summary>Returns a copy of the vector with the given components replaced. Null keeps a component.</summary>
    public static Vector2 With(this Vector2 vector, float? x = null, float? y = null) => new(x ?? vector.X, y ?? vector.Y);

    /// <summary>Returns a copy of the colour with the given channels replaced. Null keeps a channel.</summary>
    public static RgbaColour With(this RgbaColour color, float? r = null, float? g = null, float? b = null, float? a = null) =>
        new(r ?? color.Red, g ?? color.Green, b ?? color.Blue, a ?? color.Alpha);

    /// <summary>Clamps the x and y coordinates of a point. Z is unchanged.</summary>
    /// <param name="xRange">Minimum (X) and maximum (Y) of the x coordinate.</param>
    /// <param name="yRange">Minimum (X) and maximum (Y) of the y coordinate.</param>
    public static Vector3 ClampToBox(this Vector3 point, Vector2 xRange, Vector2 yRange) =>
        point with { X = Math.Clamp(point.X, xRange.X, xRange.Y), Y = Math.Clamp(point.Y, yRange.X, yRange.Y) };

    /// <summary>Returns a copy of the vector with the given values added to its components.</summary>
    public static Vector3 Add(this Vector3 vector, float? x = null, float? y = null, float? z = null) =>
        vector + new Vector3(x ?? 0, y ?? 0, z ?? 0);

    /// <summary>Returns a copy of the vector with the given values added to its components.</summary>
    public static Vector2 Add(this Vector2 vector, float? x = null, float? y = null) => vector + new Vector2(x ?? 0, y ?? 0);

    /// <summary>
    /// Wraps each component of the vector into the range from 0 to the matching component of <paramref name="repeatVector"/>.
    /// </summary>
    public static Vector2 Loop(this Vector2 vector, Vector2 repeatVector) =>
        new(Utils.Loop(vector.X, repeatVector.X), Utils.Loop(vector.Y, repeatVector.Y));

    /// <summary>Multiplies all four components of a quaternion by a scalar. -1 gives the same rotation.</summary>
    public static Quaternion ScaleBy(this Quaternion rotation, float scalar) => rotation * scalar;

    /// <summary>Whether any child of the transform is active in the hierarchy.</summary>
    public static bool HasActiveChildren(this Transform parent)
    {
        for (int i = 0; i < parent.Children.Count; i++)
            if (parent.Children[i].Object.IsActiveInHierarchy) return true;
        return false;
    }

    /// <summary>Stops the coroutine. Has no effect if it is null.</summary>
    /// <param name="startingBehaviour">Ignored. The coroutine knows the component that runs it.</param>
    public static void Stop(this Coroutine? coroutine, Component startingBehaviour) => coroutine?.Stop();
}
