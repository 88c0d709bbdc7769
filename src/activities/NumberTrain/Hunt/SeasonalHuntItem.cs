namespace Mobbi.SeasonalHunt;

/// <summary>Component for an item that is hidden along the track, and becomes a star when touched.</summary>
public sealed class SeasonalHuntItem : Component, IPointerDown
{
    /// <summary>Texture of the item, which is shown on its star.</summary>
    public Texture picture = null!;

    public StarContainer starContainer = null!;

    public SeasonalHuntController seasonalHuntController = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (starContainer.InStarSequence || seasonalHuntController.IsCelebrating) return;
        starContainer.itemImage.Texture = picture;
        seasonalHuntController.ItemFound(Transform);
        Object.IsActive = false;
    }

    public void ResetHuntItem() => Object.IsActive = true;
}
