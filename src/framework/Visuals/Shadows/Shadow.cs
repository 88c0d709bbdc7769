namespace Mobbi;

/// <summary>A round shadow, which may keep its own rotation in the world.</summary>
public class Shadow : AbstractBlobShadow
{
    public bool fixedWorldRotation;

    /// <summary>Degrees. By itself it lies flat.</summary>
    public Vector3 fixedWorldAngles = new(90, 0, 0);

    Quaternion fixedRotation = Quaternion.Identity;

    protected override Vector3 ScaleAt(float progress) => new(progress);

    protected override void OnStarted()
    {
        base.OnStarted();
        fixedRotation = Angle.Euler(fixedWorldAngles);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (fixedWorldRotation) Transform.Rotation = fixedRotation;
    }
}
