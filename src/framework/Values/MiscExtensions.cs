namespace Mobbi;

/// <summary>Values with a part changed, and the way to stop what runs.</summary>
public static class MiscExtensions
{
    /// <summary>A copy with those components that are given; the others stay as they are.</summary>
    public static Vector3 With(this Vector3 vector3, float? x = null, float? y = null, float? z = null) =>
        new(x ?? vector3.X, y ?? vector3.Y, z ?? vector3.Z);

    /// <inheritdoc cref="With(Vector3, float?, float?, float?)"/>
    public static Vector2 With(this Vector2 vector2, float? x = null, float? y = null) => new(x ?? vector2.X, y ?? vector2.Y);

    /// <inheritdoc cref="With(Vector3, float?, float?, float?)"/>
    public static Tint With(this Tint color, float? r = null, float? g = null, float? b = null, float? a = null) =>
        new(r ?? color.Red, g ?? color.Green, b ?? color.Blue, a ?? color.Alpha);

    /// <summary>The nearest point of a box, of which x and y each say from where to where it goes.</summary>
    public static Vector3 ClampToBox(this Vector3 point, Vector2 x, Vector2 y) =>
        point with { X = Math.Clamp(point.X, x.X, x.Y), Y = Math.Clamp(point.Y, y.X, y.Y) };

    /// <summary>A copy that is moved along those axes for which an amount is given.</summary>
    public static Vector3 Add(this Vector3 vector3, float? x = null, float? y = null, float? z = null) =>
        vector3 + new Vector3(x ?? 0, y ?? 0, z ?? 0);

    /// <inheritdoc cref="Add(Vector3, float?, float?, float?)"/>
    public static Vector2 Add(this Vector2 vector2, float? x = null, float? y = null) => vector2 + new Vector2(x ?? 0, y ?? 0);

    /// <inheritdoc cref="Utils.Loop"/>
    public static Vector2 Loop(this Vector2 vector2, Vector2 repeatVector) =>
        new(Utils.Loop(vector2.X, repeatVector.X), Utils.Loop(vector2.Y, repeatVector.Y));

    /// <summary>All four parts, so that -1 gives the same rotation told the other way round.</summary>
    public static Quaternion ScaleBy(this Quaternion q, float scalar) => q * scalar;

    /// <summary>Whether any object right below this one is switched on, and seen.</summary>
    public static bool HasActiveChildren(this Transform t)
    {
        for (int i = 0; i < t.Children.Count; i++)
            if (t.Children[i].Object.IsActiveInHierarchy) return true;
        return false;
    }

    /// <summary>Ends a timed action: it makes no further call. Nothing happens where none was started.</summary>
    /// <param name="startingBehaviour">Who runs it.</param>
    public static void Stop(this Coroutine? c, Component startingBehaviour) => c?.Stop();
}
