namespace Mobbi.SeasonalHunt;

/// <summary>Item hidden along the track, which earns a star when touched.</summary>
public sealed class SeasonalHuntItem : Component, IPointerDown
{
    /// <summary>Picture of the item, displayed on its star.</summary>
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
