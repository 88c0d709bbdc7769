namespace Mobbi.SpringToLife;

/// <summary>What a bird is for the building: it has no weight until it has left its place for the first time.</summary>
public sealed class BrickBuildingProp_TWET : UprightProp
{
    public override void Initialize() { }

    /// <summary>Falls if it is loose, and stays if it is not. It never flies away.</summary>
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
