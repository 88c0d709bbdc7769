using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Shadow maps of the two worlds that are visible while one scene slides across another.</summary>
sealed class ShadowsByWorld(GL gl, RenderResources resources, Quality quality) : IDisposable
{
    Shadows other = new(gl, resources, quality);

    // Frame in which another world was last selected.
    int lastSwapFrame;

    /// <summary>Shadow maps of the currently selected world.</summary>
    public Shadows Current { get; private set; } = new(gl, resources, quality);

    /// <summary>Selects the shadow maps of the world to which a scene belongs.</summary>
    public void Select(Scene scene, int frame)
    {
        int world = scene.IsIsolated ? scene.Number : 0;
        if (Current.WorldId == world) return;
        (Current, other) = (other, Current);
        // If both worlds are visible, they are selected alternately in every frame. Otherwise, the other maps are outdated.
        bool isStale = frame - lastSwapFrame > 1;
        if (Current.WorldId != world || isStale) Current.AssignTo(world);
        lastSwapFrame = frame;
    }

    /// <summary>Marks all shadow maps as outdated, so that they are rendered again before their next use.</summary>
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
