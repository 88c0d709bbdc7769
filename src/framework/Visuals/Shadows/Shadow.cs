namespace Mobbi;

/// <summary>Round blob shadow, optionally with a fixed rotation in world space.</summary>
public class Shadow : AbstractBlobShadow
{
    public bool fixedWorldRotation;

    /// <summary>
    /// Fixed Euler angles in world space, in degrees. Horizontal by default. Only used if <see cref="fixedWorldRotation"/> is true.
    /// </summary>
    public Vector3 fixedWorldAngles = new(90, 0, 0);

    Quaternion fixedRotation = Quaternion.Identity;

    protected override void OnStarted()
    {
        base.OnStarted();
        fixedRotation = Angle.Euler(fixedWorldAngles);
    }

    protected override Vector3 GetScale(float size) => new(size);

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (fixedWorldRotation) Transform.Rotation = fixedRotation;
    }
}
