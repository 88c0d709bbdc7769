namespace Toybox.Toys.Motion;

/// <summary>
/// Gives toys weight when somebody else moves them: held up by a finger they swing like a pendulum, and on a seat that starts they are
/// pressed back, and nod when it stops.
/// </summary>
sealed class Sway
{
    const float MaxAngle = 38;
    const float MaxSeatedAngle = 14;

    Vector3 pivot;
    Vector3 bob;
    Vector3 speed;
    bool isInitialised;
    bool wasHanging;
    float weight;

    public void Reset() => isInitialised = false;

    public void Apply(RiggedModelRenderer toy, bool hangs, bool sits, float seconds)
    {
        bool isMoved = hangs || sits;
        weight = Math.Clamp(weight + (isMoved ? seconds : -seconds) * 6, 0, 1);
        if (!isMoved && weight == 0 || seconds <= 0 || toy[Joint.Root] is not { } root || toy[Joint.Body] is not { } body)
        {
            isInitialised = false;
            return;
        }
        if (isMoved && wasHanging != hangs)
        {
            wasHanging = hangs;
            isInitialised = false;
        }
        float height = toy.RiggedModel.RestBounds.Max.Y * toy.Transform.Scale.Y;
        // A hand holds the toy by its head; a seat holds it by its trousers.
        var position = toy.Transform.Position + (wasHanging ? new Vector3(0, height * .8f, 0) : default);
        var rest = position + new Vector3(0, wasHanging ? -height : height, 0);
        if (!isInitialised || Vector3.DistanceSquared(position, pivot) > 4)
        {
            pivot = position;
            bob = rest;
            speed = default;
            isInitialised = true;
        }
        var drift = (position - pivot) / seconds;
        pivot = position;
        // The air holds back what hangs; whoever sits goes along as long as the way is even.
        speed += wasHanging ? ((rest - bob) * 60 - speed * 4.5f) * seconds : ((rest - bob) * 110 - (speed - drift) * 9) * seconds;
        bob += speed * seconds;

        Vector3 from = rest - position;
        Vector3 to = bob - position;
        Vector3 axis = Vector3.Cross(from, to);
        if (axis.LengthSquared() < 1e-8f) return;
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(from), Vector3.Normalize(to)), -1, 1));
        angle = MathF.Min(angle, float.DegreesToRadians(wasHanging ? MaxAngle : MaxSeatedAngle)) * weight;
        var joint = wasHanging ? root : body;
        var rotation = Quaternion.CreateFromAxisAngle(joint.Parent!.DirectionFromWorld(Vector3.Normalize(axis)), angle);
        joint.LocalRotation = Quaternion.Concatenate(joint.LocalRotation, rotation);
        if (!wasHanging) return;
        // The root is at the feet, but the hand is not.
        var grip = new Vector3(0, toy.RiggedModel.RestBounds.Max.Y * .8f, 0);
        root.LocalPosition += grip - Vector3.Transform(grip, rotation);
    }
}
