using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Toys.Building;

/// <summary>A slot that shows the toys themselves, in place of pictures of them.</summary>
public class ToySlot : BrickBuildingUIElement
{
    // How far in front of it they float, as a share of the way to the viewer.
    const float Nearness = .035f;

    /// <summary>One for each thing that it gives out.</summary>
    public List<SceneObject> previews = [];

    /// <summary>What they hang on. It stays right before the slot, wherever that is in the picture.</summary>
    public Transform? shelf;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } camera) shelf!.Position = Vector3.Lerp(Transform.Position, camera.Transform.Position, Nearness);
        for (int i = 0; i < previews.Count; i++) previews[i].IsActive = i == prefabCount;
    }
}
