namespace Mobbi.SeasonalHunt;

/// <summary>Something that is hidden along the track. A touch turns it into a star.</summary>
public sealed class SeasonalHuntItem : Component, IPointerDown
{
    /// <summary>Shown on its star.</summary>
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
