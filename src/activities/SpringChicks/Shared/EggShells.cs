namespace Mobbi.SpringToLife;

/// <summary>The two halves of an egg, which hold together until somebody hatches.</summary>
public sealed class EggShells : Component
{
    /// <summary>Bodies that are not free until then.⧉2</summary>
    public PhysicsBody eggTopRb = null!;
    public PhysicsBody eggBottomRb = null!;

    (Vector3 Place, Quaternion Turn) top;
    (Vector3 Place, Quaternion Turn) bottom;

    /// <summary>They fly apart to both sides, and toward the viewer.</summary>
    public void Fling()
    {
        Fling(eggTopRb, 5);
        Fling(eggBottomRb, -5);
    }

    /// <summary>Whole again.</summary>
    public void Close()
    {
        Close(eggTopRb, top);
        Close(eggBottomRb, bottom);
    }

    protected override void OnCreated()
    {
        top = (eggTopRb.Transform.LocalPosition, eggTopRb.Transform.LocalRotation);
        bottom = (eggBottomRb.Transform.LocalPosition, eggBottomRb.Transform.LocalRotation);
    }

    static void Fling(PhysicsBody half, float sideOffset)
    {
        const float DegreesEach = 90;
        half.IsDynamic = true;
        half.AddImpulse(new(sideOffset, 3, Chance.Range(-9, -3)));
        half.AngularVelocity = DegreesEach * new Vector3(Chance.Range(-1, 3), Chance.Range(-1, 3), Chance.Range(-5, -1));
    }

    static void Close(PhysicsBody half, (Vector3 Place, Quaternion Turn) pose)
    {
        half.IsDynamic = false;
        half.Transform.LocalPosition = pose.Place;
        half.Transform.LocalRotation = pose.Turn;
    }
}
