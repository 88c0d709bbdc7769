namespace Mobbi.SpringToLife;

/// <summary>Two halves of an eggshell, which stay together until the egg hatches.</summary>
public sealed class EggShells : Component
{
    /// <summary>Physics body of the upper half. Not simulated until the egg hatches.</summary>
    public PhysicsBody eggTopRb = null!;

    /// <summary>Physics body of the lower half. Not simulated until the egg hatches.</summary>
    public PhysicsBody eggBottomRb = null!;

    // Local position and rotation of the upper half in the closed egg.
    (Vector3 Position, Quaternion Rotation) closedTopPose;

    /// <summary>Local pose of the lower half while the egg is closed.</summary>
    (Vector3 Position, Quaternion Rotation) closedBottomPose;

    protected override void OnCreated()
    {
        closedTopPose = (eggTopRb.Transform.LocalPosition, eggTopRb.Transform.LocalRotation);
        closedBottomPose = (eggBottomRb.Transform.LocalPosition, eggBottomRb.Transform.LocalRotation);
    }

    /// <summary>Throws the two halves apart, to the left and right and towards the camera.</summary>
    public void ThrowApart()
    {
        const float SidewaysImpulse = 5;
        ThrowHalf(eggTopRb, SidewaysImpulse);
        ThrowHalf(eggBottomRb, -SidewaysImpulse);
    }

    static void ThrowHalf(PhysicsBody half, float sidewaysImpulse)
    {
        const float UpwardImpulse = 3;
        const float SpinSpeed = 90;
        half.IsDynamic = true;
        half.AddImpulse(new(sidewaysImpulse, UpwardImpulse, GameRandom.Range(-9, -3)));
        half.AngularVelocity = SpinSpeed * new Vector3(GameRandom.Range(-1, 3), GameRandom.Range(-1, 3), GameRandom.Range(-5, -1));
    }

    /// <summary>Puts the two halves back together.</summary>
    public void CloseShells()
    {
        CloseHalf(eggTopRb, closedTopPose);
        CloseHalf(eggBottomRb, closedBottomPose);
    }

    static void CloseHalf(PhysicsBody half, (Vector3 Position, Quaternion Rotation) pose)
    {
        half.IsDynamic = false;
        half.Transform.LocalPosition = pose.Position;
        half.Transform.LocalRotation = pose.Rotation;
    }
}
