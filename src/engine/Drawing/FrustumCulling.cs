namespace Toybox;

/// <summary>
/// Frustum culling: determines which renderers are visible to a camera. Also works without a window, so that gameplay that depends on
/// visibility stays the same.
/// </summary>
static class FrustumCulling
{
    // Distance from the view frustum beyond which a renderer counts as far off, in units. Longer than any shadow.
    const float FarMargin = 20;

    // Upper limit for the radius of a rigged model, in model units.
    const float MaxModelRadius = 40;

    const uint AllLayers = uint.MaxValue;

    static readonly SparseList<Renderer> renderers = new(static (renderer, index) => renderer.CullingIndex = index);
    static readonly CullingViews views = new();

    /// <summary>All enabled renderers. Removed renderers leave null entries.</summary>
    public static IReadOnlyList<Renderer?> Renderers => renderers.Items;

    public static void Add(Renderer renderer) => renderers.Add(renderer);

    public static void Remove(Renderer renderer) => renderers.RemoveAt(renderer.CullingIndex);

    /// <summary>Updates the visibility of all renderers. Called once per frame.</summary>
    public static void Update()
    {
        renderers.RemoveGaps();
        views.Update();
        // Between two scenes, there may be no camera. Renderers then keep their visibility.
        if (views.IsEmpty) return;
        for (int i = 0; i < Renderers.Count; i++)
            if (Renderers[i] is { } renderer) UpdateVisibility(renderer);
    }

    /// <summary>Removes all renderers and view frustums. Called when a new world starts.</summary>
    public static void Reset()
    {
        renderers.Clear();
        views.Clear();
    }

    static void UpdateVisibility(Renderer renderer)
    {
        var sceneObject = renderer.Object;
        if (!sceneObject.Scene.IsOnScreen)
        {
            renderer.LastCulled = null;
            HideFarOff(renderer);
            return;
        }
        if (renderer is RiggedModelRenderer { LastCulled: null } && IsFarFromViews(renderer))
        {
            HideFarOff(renderer);
            return;
        }
        var bounds = renderer.Bounds;
        // Most objects do not move. Their last result remains valid as long as the cameras do not move either.
        if (views.AreUnchanged && renderer.LastCulled == (bounds, sceneObject.Layer)) return;
        Cull(renderer, bounds);
    }

    static void HideFarOff(Renderer renderer)
    {
        renderer.IsFarOff = true;
        renderer.SetVisible(false);
    }

    static void Cull(Renderer renderer, Bounds bounds)
    {
        var sceneObject = renderer.Object;
        renderer.LastCulled = (bounds, sceneObject.Layer);
        bool isVisible = views.Contain(sceneObject, bounds, 1u << sceneObject.Layer);
        renderer.IsFarOff = !isVisible && !views.Contain(sceneObject, bounds.ExpandedBy(FarMargin), AllLayers);
        renderer.SetVisible(isVisible);
    }

    // Estimates whether a rigged model is far off, without its exact bounds, which require its meshes. Otherwise, a row of sub-scenes could
    // not be shown until the meshes of the last animal are built.
    static bool IsFarFromViews(Renderer renderer)
    {
        var toWorld = renderer.Transform.LocalToWorld;
        float scale = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length();
        var bounds = new Bounds(toWorld.Translation, toWorld.Translation).ExpandedBy(MaxModelRadius * scale);
        return !views.Contain(renderer.Object, bounds, AllLayers);
    }
}
