namespace Toybox;

/// <summary>Fades out off-screen sounds with their distance from the main camera's view.</summary>
static class ViewAudibility
{
    /// <summary>
    /// Returns the volume multiplier for a sound's position: 1 on or near the screen, decreasing to 0 about one screen away.
    /// </summary>
    /// <param name="position">World position, or null for a non-positional sound.</param>
    /// <param name="scene">Scene of the sound. The sound also fades while this scene slides off-screen.</param>
    public static float At(Vector3? position, Scene? scene)
    {
        // Approximate radius of the view at a distance of 1 from the camera.
        const float ViewSlope = .6f;
        // Distance outside the view up to which a sound has its full volume, in units at a Scene.ToyScale of 1.
        const float FullVolumeDistance = 15;
        const float SilenceDistance = 40;
        float visibleFraction = MathF.Max(1 - MathF.Abs(scene?.SlideOffset ?? 0), 0);
        if (position is null || SceneCameras.FindMain(scene) is not { } camera) return visibleFraction;
        var offset = camera.Transform.DirectionFromWorld(position.Value - camera.Transform.Position) / camera.Object.Scene.ToyScale;
        float distanceOutside = new Vector2(offset.X, offset.Y).Length() - ViewSlope * MathF.Max(0, offset.Z);
        return visibleFraction * Math.Clamp((SilenceDistance - distanceOutside) / (SilenceDistance - FullVolumeDistance), 0, 1);
    }
}
