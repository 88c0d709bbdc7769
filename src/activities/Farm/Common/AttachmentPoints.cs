namespace Mobbi.Farm;

/// <summary>Extension methods that find joints of a toy, and add attachment points to animals.</summary>
static class AttachmentPoints
{
    public static Transform GetJoint(this SceneObject toy, Joint joint) => toy.Require<RiggedModelRenderer>()[joint]!;

    /// <summary>Returns the bounds of a rigged toy in its rest pose, in local space.</summary>
    public static Bounds GetRestBounds(this SceneObject toy) => toy.Require<RiggedModelRenderer>().RiggedModel.RestBounds;

    /// <summary>Adds a child object in front of an animal's mouth. The child object moves with the head.</summary>
    public static SceneObject AddChildAtMouth(this SceneObject animal, string name)
    {
        var head = animal.GetJoint(Joint.Head);
        float mouthZ = animal.GetRestBounds().Max.Z;
        var mouthPosition = animal.Transform.PointFromWorld(head.Position).Add(y: -.15f).With(z: mouthZ);
        var place = animal.AddChild(name, mouthPosition);
        place.Transform.Parent = head;
        return place;
    }

    /// <summary>Adds a child object above an animal's head.</summary>
    /// <param name="clearance">Additional height, in toy units.</param>
    public static SceneObject AddChildAboveHead(this SceneObject animal, string name, float clearance = 0)
    {
        var bounds = animal.GetRestBounds();
        return animal.AddChild(name, new(0, bounds.Max.Y + clearance, bounds.Max.Z / 2));
    }
}
