namespace Mobbi;

/// <summary>
/// Resets the overlay and the offset of the camera that a sub-scene shares with others, after the player has left. Has no effect for a
/// sub-scene with a camera of its own.
/// </summary>
sealed class SharedCameraReset(Scene subScene)
{
    ShaderMaterial? defaultOverlay;

    Camera? SharedCamera => subScene.IsIsolated ? null : Camera.Main;

    /// <summary>Remembers the camera's current overlay. Must be called before the sub-scene can change it.</summary>
    public void Remember() => defaultOverlay = SharedCamera?.Overlay;

    public void Restore()
    {
        if (SharedCamera is not { } camera) return;
        camera.Overlay = defaultOverlay;
        if (CameraEffects.Instance.AliveOrNull() is { IsActiveAndEnabled: true } effects) effects.ResetCameraOffset();
    }
}
