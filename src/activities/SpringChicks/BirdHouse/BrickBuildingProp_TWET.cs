namespace Mobbi.SpringToLife;

/// <summary>Makes a bird draggable. The bird gets its rigid body when it leaves its position on the building for the first time.</summary>
public sealed class BrickBuildingProp_TWET : UprightProp
{
    public override void Initialize() { }

    /// <summary>Makes the bird fall if it is loose, or keeps it in place if it is attached. Ends any throw.</summary>
    public void ResetRigidbody()
    {
        throwing.Stop(this);
        tossing.Stop(this);
        if (IsAttached) RemoveRigidBody();
        else if (!rBody.IsAlive()) AddRigidbody();
        if (rBody.OrNull() is not { } body) return;
        body.UsesGravity = true;
        body.IsDynamic = true;
        LetGo();
    }
}
