namespace Mobbi.SpringToLife;

/// <summary>
/// Component that makes a bird draggable. The bird gets its rigid body when it leaves its place on the bird house for the first time.
/// </summary>
public sealed class BrickBuildingProp_TWET : UprightProp
{
    public override void Initialize() { }

    /// <summary>Makes a loose bird fall, or keeps an attached bird in its place. Also stops a bird that the player has thrown.</summary>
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
