using RegionColor = Mobbi.Treehouse.SortingRegion_TRSK.RegionColor;

namespace Mobbi.Treehouse;

/// <summary>Sets the colour of a flag and its deck, or of a skateboard.</summary>
public sealed class SortingMaterial_TRSK : Component
{
    public List<ModelRenderer> materials = [];

    public void SetColor(RegionColor color)
    {
        if (SceneController_TRSK.Instance.GetColour(color) is not { } paint) return;
        foreach (var renderer in materials) renderer.Colour = paint;
    }
}
