using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>View frustums of all visible cameras, for frustum culling.</summary>
sealed class CullingViews
{
    readonly List<ViewFrustum> views = [];
    readonly List<ViewFrustum> previousViews = [];

    /// <summary>Whether there is no visible camera.</summary>
    public bool IsEmpty => views.Count == 0;

    /// <summary>Whether the view frustums are the same as in the last frame.</summary>
    public bool AreUnchanged { get; private set; }

    /// <summary>Collects the view frustums of all visible cameras. Called once per frame.</summary>
    public void Update()
    {
        previousViews.Clear();
        previousViews.AddRange(views);
        views.Clear();
        for (int i = 0; i < Camera.All.Count; i++)
            if (!Camera.All[i].IsHidden) views.Add(new(Camera.All[i]));
        AreUnchanged = CollectionsMarshal.AsSpan(views).SequenceEqual(CollectionsMarshal.AsSpan(previousViews));
    }

    /// <summary>Returns whether a bounding box intersects the view frustum of any camera.</summary>
    /// <param name="sceneObject">Object that the bounding box belongs to. Cameras in other worlds are ignored.</param>
    /// <param name="layers">Bit mask of the object's layers. Cameras that render none of these layers are ignored.</param>
    public bool Contain(SceneObject sceneObject, Bounds bounds, uint layers)
    {
        foreach (ref readonly var view in CollectionsMarshal.AsSpan(views))
            if ((view.Layers & layers) != 0 && view.Camera.SharesWorldWith(sceneObject) && view.Intersects(bounds)) return true;
        return false;
    }

    /// <summary>Removes all view frustums.</summary>
    public void Clear()
    {
        views.Clear();
        previousViews.Clear();
    }
}
