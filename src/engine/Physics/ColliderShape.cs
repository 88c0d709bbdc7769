using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Toybox;

/// <summary>A collider as physics sees it: where it was last, and how it sits on its body.</summary>
sealed class ColliderShape(Collider collider) : RigidBodyShape, IShared
{
    public const int Nowhere = -1;

    Vector3 offset;
    ConvexShape settled;

    public Collider Collider => collider;

    /// <summary>The body that carries it.</summary>
    public PhysicsBody? Body { get; private set; }

    public ConvexShape Bulk { get; private set; }

    public Vector3 Place { get; private set; }

    public Quaternion Turn { get; private set; }

    /// <summary>The box around it in the world.</summary>
    public Bounds Room { get; private set; }

    /// <summary>Its place in the tree.</summary>
    public int Leaf { get; set; } = Nowhere;

    /// <summary>Which of the two trees it is in.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The physics step before which it has last moved.</summary>
    public long MovedIn { get; set; } = -1;

    /// <summary>Waits to be brought to its new place in the simulation.</summary>
    public bool IsUnsettled { get; set; }

    /// <summary>How many others it touches or is inside of.</summary>
    public int Meetings { get; set; }

    /// <summary>Its middle, from the middle of the object that has the body, in units of the world.</summary>
    public Vector3 Seat { get; private set; }

    public Quaternion SeatTurn { get; private set; } = Quaternion.Identity;

    /// <summary>Whether somebody who asks for these layers can find it.</summary>
    public bool IsAmong(uint layers) => (layers & 1u << Collider.Object.Layer) != 0 && Scenes.IsHere(Collider.Object);

    /// <summary>Looks where the collider is now.</summary>
    public void Look()
    {
        var place = collider.Transform;
        Place = place.PointToWorld(collider.Middle);
        // Whatever has spun for long is a hair off the unit length, and a ray from far away would miss it.
        Turn = Quaternion.Normalize(place.Rotation);
        Bulk = collider.BulkAt(place.Scale);
        Room = Bulk.At(Place, Turn);
        Body = collider.Body;
    }

    public RayHit? Meets(Ray ray, float length)
    {
        var back = Quaternion.Conjugate(Turn);
        if (!Bulk.Meets(Vector3.Transform(ray.Origin - Place, back), Vector3.Transform(ray.Direction, back), out float distance, out var normal)
            || distance > length) return null;
        return new(collider, ray.At(distance), Vector3.Transform(normal, Turn), distance);
    }

    public bool Touches(ColliderShape other) => Room.Intersects(other.Room) && Bulk.Touches(other.Bulk, Place, Turn, other.Place, other.Turn);

    /// <summary>Sits down on a body. False if it sits there already: what remains of the body's own turning is noise.</summary>
    public bool Sit(Vector3 seat, Quaternion turn)
    {
        bool isTurned = MathF.Abs(Quaternion.Dot(turn, SeatTurn)) < .999999f;
        if (Bulk == settled && !isTurned && Vector3.DistanceSquared(seat, Seat) < 1e-8f) return false;
        (Seat, SeatTurn, settled) = (seat, turn, Bulk);
        return true;
    }

    /// <param name="centre">Where the body's weight is, as seen from its object.</param>
    public void Balance(Vector3 centre) => offset = Seat - centre;

    public override void SupportMap(in JVector direction, out JVector result)
    {
        JVector way = Vector3.Transform(direction, Quaternion.Conjugate(SeatTurn));
        Bulk.SupportMap(way, out result);
        result = Vector3.Transform(result, SeatTurn) + offset;
    }

    public override void GetCenter(out JVector point) => point = offset;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        Quaternion turn = orientation;
        var room = Bulk.At(position + Vector3.Transform(offset, turn), turn * SeatTurn);
        box = new(room.Min, room.Max);
    }
}
