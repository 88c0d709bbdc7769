using Mobbi;

namespace Toybox.Examples;

/// <summary>A thing that is carried along the ground: up in the picture is away from the viewer.</summary>
public sealed class Carried : AbstractTouchable
{
    /// <summary>Where in the world it may go: the middle, and half the width and depth of the place.</summary>
    public Vector3 middle;
    public Vector2 reach = new(9, 2.5f);

    /// <summary>How high it is held.</summary>
    public float lift = .5f;

    Vector3 grip;

    protected override void HandleDragBegin(PointerEvent finger)
    {
        Glides.Kill(Transform);
        grip = (Transform.Position - UnderFinger(finger, Transform.Position.Y)) with { Y = 0 };
    }

    protected override void HandleDragUpdate(PointerEvent finger)
    {
        var way = UnderFinger(finger, middle.Y + lift) + grip - middle;
        float far = MathF.Max(new Vector2(way.X / reach.X, way.Z / reach.Y).Length(), 1);
        Transform.Position = middle + new Vector3(way.X / far, lift, way.Z / far);
    }

    protected override void HandleDragEnd(PointerEvent finger) => Transform.GlideTo(.25f, y: middle.Y).Eased(Ease.OutBounce);

    static Vector3 UnderFinger(PointerEvent finger, float height)
    {
        var ray = Camera.Main!.RayThrough(finger.Position);
        // Above the horizon the ground is far away.
        return ray.Way.Y > -.05f ? ray.At(100) : ray.At((height - ray.From.Y) / ray.Way.Y);
    }
}
