namespace Mobbi;

/// <summary>
/// Resets the overlay and offset of a camera that several sub-scenes share, when the player leaves one of them. Has no effect for a
/// sub-scene with its own camera.
/// </summary>
sealed class SharedCameraReset(Scene subScene)
{
    ShaderMaterial? defaultOverlay;

    Camera? SharedCamera => subScene.IsIsolated ? null : Camera.Main;

    /// <summary>Stores the camera's current overlay. Must be called before the sub-scene can change it.</summary>
    public void Remember() => defaultOverlay = SharedCamera?.Overlay;

    public void Restore()
    {
        if (SharedCamera is not { } camera) return;
        camera.Overlay = defaultOverlay;
        if (CameraEffects.Instance.AliveOrNull() is { IsActiveAndEnabled: true } effects) effects.ResetCameraOffset();
    }
}
