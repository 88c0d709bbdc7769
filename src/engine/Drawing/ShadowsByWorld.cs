using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Shadows of the visible worlds. While one scene slides across another, two worlds are visible, and the cameras take turns with their
/// shadows.
/// </summary>
sealed class ShadowsByWorld(GL gl, RenderResources resources, Quality quality) : IDisposable
{
    Shadows other = new(gl, resources, quality);
    int swappedFrame;

    /// <summary>Shadows of the world that was selected last.</summary>
    public Shadows Current { get; private set; } = new(gl, resources, quality);

    /// <summary>Makes the shadows of a scene's world the current ones.</summary>
    public void Select(Scene scene, int frame)
    {
        int world = scene.IsIsolated ? scene.Number : 0;
        if (Current.WorldId == world) return;
        (Current, other) = (other, Current);
        // The other maps are outdated unless they were used in the last frame.
        bool isStale = frame - swappedFrame > 1;
        if (Current.WorldId != world || isStale) Current.AssignTo(world);
        swappedFrame = frame;
    }

    /// <summary>Ensures that all shadows are rendered again before their next use.</summary>
    public void Reset()
    {
        Current.AssignTo(0);
        other.AssignTo(0);
    }

    public void Dispose()
    {
        Current.Dispose();
        other.Dispose();
    }
}
