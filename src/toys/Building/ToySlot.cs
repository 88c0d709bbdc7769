using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>Menu slot with 3D previews of its toys instead of pictures.</summary>
public class ToySlot : BrickBuildingUIElement
{
    // Distance by which the toy previews are moved towards the camera, as a fraction of their distance from it.
    const float TowardsCameraFraction = .035f;

    /// <summary>Toy previews, in the order in which the toys are handed out. Only the preview of the next toy is active.</summary>
    public List<SceneObject> previews = [];

    /// <summary>Parent of the toy previews, kept just in front of the menu slot.</summary>
    public Transform? shelf;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } camera) shelf!.Position = Vector3.Lerp(Transform.Position, camera.Transform.Position, TowardsCameraFraction);
        for (int i = 0; i < previews.Count; i++) previews[i].IsActive = i == prefabCount;
    }
}
