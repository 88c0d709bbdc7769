using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Menu slot that shows the toys themselves instead of pictures of them.</summary>
public class ToySlot : BrickBuildingUIElement
{
    // Distance of the toys from the slot, relative to the distance of the camera.
    const float Nearness = .035f;

    /// <summary>One preview for each toy of the slot. Only the next one is active.</summary>
    public List<SceneObject> previews = [];

    /// <summary>Parent of the previews, which is kept right in front of the slot.</summary>
    public Transform? shelf;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } camera) shelf!.Position = Vector3.Lerp(Transform.Position, camera.Transform.Position, Nearness);
        for (int i = 0; i < previews.Count; i++) previews[i].IsActive = i == prefabCount;
    }
}
