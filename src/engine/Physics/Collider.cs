namespace Toybox;

/// <summary>The shape by which fingers, rays and bodies find an object. Without a body above it, it stands still.</summary>
public abstract class Collider : Component
{
    /// <summary>Tells who is inside, but stops nobody.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>Its middle, from the object's own.</summary>
    public Vector3 Centre { get; set; }

    /// <summary>The nearest body on its object or above it, if any.</summary>
    public Body? Body => Object.GetAbove<Body>();

    internal override bool Ticks => false;

    protected override void OnEnabled() => Physics.Add(this);

    protected override void OnDisabled() => Physics.Remove(this);

    internal RayHit? Cast(Ray ray, float length)
    {
        var turn = Transform.Rotation;
        var back = Quaternion.Conjugate(turn);
        var from = Vector3.Transform(ray.From - Transform.PointToWorld(Centre), back);
        if (!Meets(from, Vector3.Transform(ray.Way, back), Transform.Scale, out float distance, out var normal) || distance > length) return null;
        return new(this, ray.At(distance), Vector3.Transform(normal, turn), distance);
    }

    /// <summary>A ray against the shape, whose middle is at zero and whose edges lie along the axes. It meets nothing from inside.</summary>
    internal abstract bool Meets(Vector3 from, Vector3 way, Vector3 scale, out float distance, out Vector3 normal);
}
