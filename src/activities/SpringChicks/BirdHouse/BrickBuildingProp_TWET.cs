namespace Mobbi.SpringToLife;

/// <summary>Makes a bird draggable. The bird only gets a rigid body when it first leaves its place on the bird house.</summary>
public sealed class BrickBuildingProp_TWET : UprightProp
{
    public override void Initialize() { }

    /// <summary>Lets a loose bird fall, or fixes an attached bird in place. Also stops any throw in progress.</summary>
    public void ResetRigidbody()
    {
        throwCoroutine.Stop(this);
        tossCoroutine.Stop(this);
        if (IsAttached) RemoveRigidBody();
        else if (!rBody.IsAlive()) AddRigidbody();
        if (rBody.AliveOrNull() is not { } body) return;
        body.UsesGravity = true;
        body.IsDynamic = true;
        LetGo();
    }
}
