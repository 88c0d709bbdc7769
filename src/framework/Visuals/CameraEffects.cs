namespace Mobbi;

/// <summary>Moves a scene's camera for a moment: it shakes, or looks closely at something.</summary>
public class CameraEffects : Component
{
    public static CameraEffects? Instance { get; private set; }

    /// <summary>Brings the camera back to where it rests.</summary>
    public virtual void ResetCamera() { }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
    }
}
