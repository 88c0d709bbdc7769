using Jitter2.Collision;
using Jitter2.Dynamics;

namespace Toybox;

/// <summary>Contact point of two colliders in world space, with the normal from the first collider to the second.</summary>
readonly record struct ContactPoint(Vector3 Position, Vector3 Normal)
{
    /// <summary>Returns the first contact point of two colliders from the physics engine, or null if they currently have none.</summary>
    public static ContactPoint? Find(Arbiter arbiter)
    {
        ref var data = ref arbiter.Handle.Data;
        bool hasContact = (data.UsageMask & ContactData.MaskContactAll) != 0;
        if (!hasContact) return null;
        ref var contact = ref data.Contact3;
        if ((data.UsageMask & ContactData.MaskContact0) != 0) contact = ref data.Contact0;
        else if ((data.UsageMask & ContactData.MaskContact1) != 0) contact = ref data.Contact1;
        else if ((data.UsageMask & ContactData.MaskContact2) != 0) contact = ref data.Contact2;
        return new(arbiter.Body1.Position + contact.RelativePosition1, contact.Normal);
    }
}
