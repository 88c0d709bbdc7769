using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Frustum culling: tells every renderer whether a camera sees it. It needs no window, so play that counts on it is the same everywhere.
/// </summary>
static class FrustumCulling
{
    // Further than a shadow falls.
    const float FarMargin = 20;

    static readonly List<Renderer?> renderers = [];
    static readonly List<ViewFrustum> views = [];
    static readonly List<ViewFrustum> previousViews = [];
    static int count;

    /// <summary>All that are enabled; some places may be empty.</summary>
    public static IReadOnlyList<Renderer?> Renderers => renderers;

    public static void Add(Renderer renderer)
    {
        renderer.CullingIndex = renderers.Count;
        renderers.Add(renderer);
        count++;
    }

    public static void Remove(Renderer renderer)
    {
        renderers[renderer.CullingIndex] = null;
        count--;
    }

    public static void Step()
    {
        if (renderers.Count > 2 * count + 16) RemoveDestroyed();
        previousViews.Clear();
        previousViews.AddRange(views);
        views.Clear();
        for (int i = 0; i < Camera.All.Count; i++)
            if (!Camera.All[i].IsHidden) views.Add(new(Camera.All[i]));
        // Between two scenes there may be no camera at all: that is no reason for anything to be lost from sight.
        if (views.Count == 0) return;
        // Most things lie still before a camera that does so too: then there is nothing to find out.
        bool isStill = CollectionsMarshal.AsSpan(views).SequenceEqual(CollectionsMarshal.AsSpan(previousViews));
        for (int i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not { } renderer) continue;
            var sceneObject = renderer.Object;
            if (!sceneObject.Scene.IsOnScreen)
            {
                renderer.IsFarOff = true;
                renderer.LastCulled = null;
                renderer.SetVisible(false);
                continue;
            }
            if (renderer is RiggedModelRenderer { LastCulled: null } && IsFarAside(renderer))
            {
                renderer.IsFarOff = true;
                renderer.SetVisible(false);
                continue;
            }
            var bounds = renderer.Bounds;
            if (isStill && renderer.LastCulled is var (lastRoom, lastLayer) && lastRoom == bounds
                && lastLayer == sceneObject.Layer) continue;
            renderer.LastCulled = (bounds, sceneObject.Layer);
            bool isSeen = IsVisible(sceneObject, bounds, 1u << sceneObject.Layer);
            renderer.IsFarOff = !isSeen
                && !IsVisible(sceneObject, new(bounds.Min - new Vector3(FarMargin), bounds.Max + new Vector3(FarMargin)), uint.MaxValue);
            renderer.SetVisible(isSeen);
        }
    }

    // A long line of places would open only when the last animal at its end has been moulded, if each were asked how large it is.
    static bool IsFarAside(Renderer puppet)
    {
        // In its own units: none is half as large.
        const float Reach = 40;
        var place = puppet.Transform.ToWorld;
        var reach = new Vector3(Reach * new Vector3(place.M11, place.M12, place.M13).Length());
        return !IsVisible(puppet.Object, new(place.Translation - reach, place.Translation + reach), uint.MaxValue);
    }

    static bool IsVisible(SceneObject sceneObject, Bounds bounds, uint layers)
    {
        foreach (ref readonly var view in CollectionsMarshal.AsSpan(views))
            if ((view.Layers & layers) != 0 && view.Camera.SharesWorldWith(sceneObject) && view.Intersects(bounds)) return true;
        return false;
    }

    public static void Reset()
    {
        renderers.Clear();
        views.Clear();
        previousViews.Clear();
        count = 0;
        Renderer.Reset();
        PaintMaterial.Global.Clear();
        ParticleSystem.Reset();
    }

    static void RemoveDestroyed()
    {
        int kept = 0;
        for (int i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not { } renderer) continue;
            renderer.CullingIndex = kept;
            renderers[kept++] = renderer;
        }
        renderers.RemoveRange(kept, renderers.Count - kept);
    }
}
