using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>View frustums of all cameras in the current frame.</summary>
sealed class CullingViews
{
    readonly List<ViewFrustum> views = [];
    readonly List<ViewFrustum> previousViews = [];

    /// <summary>Whether there is no visible camera.</summary>
    public bool IsEmpty => views.Count == 0;

    /// <summary>Whether no camera has moved since the last frame.</summary>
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

    /// <summary>Whether any camera sees a bounding box.</summary>
    /// <param name="sceneObject">Object to which the bounding box belongs. Not all cameras may render its world.</param>
    /// <param name="layers">Bit mask of the object layers. Only cameras that render one of them count.</param>
    public bool Contain(SceneObject sceneObject, Bounds bounds, uint layers)
    {
        foreach (ref readonly var view in CollectionsMarshal.AsSpan(views))
            if ((view.Layers & layers) != 0 && view.Camera.SharesWorldWith(sceneObject) && view.Intersects(bounds)) return true;
        return false;
    }

    /// <summary>Removes all views.</summary>
    public void Clear()
    {
        views.Clear();
        previousViews.Clear();
    }
}
