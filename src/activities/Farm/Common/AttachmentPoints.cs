namespace Mobbi.Farm;

/// <summary>Extension methods that find a toy's joints and add attach points to animals.</summary>
static class AttachmentPoints
{
    public static Transform GetJoint(this SceneObject toy, Joint joint) => toy.Require<RiggedModelRenderer>()[joint]!;

    /// <summary>Returns the local-space bounds of a rigged toy in its rest pose.</summary>
    public static Bounds GetRestBounds(this SceneObject toy) => toy.Require<RiggedModelRenderer>().RiggedModel.RestBounds;

    /// <summary>Adds an attach point in front of an animal's mouth, which moves with the head.</summary>
    public static SceneObject AddChildAtMouth(this SceneObject animal, string name)
    {
        var head = animal.GetJoint(Joint.Head);
        float mouthZ = animal.GetRestBounds().Max.Z;
        var mouthPosition = animal.Transform.PointFromWorld(head.Position).Add(y: -.15f).With(z: mouthZ);
        var place = animal.AddChild(name, mouthPosition);
        place.Transform.Parent = head;
        return place;
    }

    /// <summary>Adds an attach point above an animal's head.</summary>
    /// <param name="clearance">Extra height above the head, in toy units.</param>
    public static SceneObject AddChildAboveHead(this SceneObject animal, string name, float clearance = 0)
    {
        var bounds = animal.GetRestBounds();
        return animal.AddChild(name, new(0, bounds.Max.Y + clearance, bounds.Max.Z / 2));
    }
}
