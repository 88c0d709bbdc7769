using Mobbi.SeasonalHunt;

namespace Mobbi.NumberTrain;

/// <summary>
/// Adds the stars of the hidden-object game: a row with one star per item, and a large star that presents each found item.
/// </summary>
static class HuntStars
{
    const string StarPath = "M64 8L81 45L121 50L91 77L99 117L64 97L29 117L37 77L7 50L47 45Z";

    /// <summary>Texture of a golden star, for a found item.</summary>
    public static readonly Texture FullStar = Texture.FromSvg($"""
        <svg viewBox="0 0 128 128"><path d="{StarPath}" fill="#FFD22E" stroke="#EC8812"
        stroke-width="7" stroke-linejoin="round"/></svg>
        """, width: 128, height: 128);

    /// <summary>Texture of a star outline, for an item that is still hidden.</summary>
    public static readonly Texture EmptyStar = Texture.FromSvg($"""
        <svg viewBox="0 0 128 128"><path d="{StarPath}" fill="#25305C" fill-opacity=".28"
        stroke="#fff" stroke-opacity=".85" stroke-width="6" stroke-linejoin="round"/></svg>
        """, width: 128, height: 128);

    /// <summary>
    /// Adds the row of stars that counts the found items. Hidden at the building station, where the brick menu takes its place.
    /// </summary>
    public static void AddStarRow(this UiRect canvas, SeasonalHuntController hunt, BuildingStation building)
    {
        var row = canvas.AddChild("Stars").FillParent();
        hunt.emptyCounterImages = [.. Enumerable.Range(0, HuntSetup.ItemCount).Select(i =>
        {
            Vector2 position = new((i - (HuntSetup.ItemCount - 1) / 2f) * 150, -40);
            return row.AddImage("Star", EmptyStar, new(130), position, new(.5f, 1));
        })];
        foreach (var slot in hunt.emptyCounterImages) slot.ReceivesTouches = false;
        canvas.Object.Scene.Add("Star hider").Add<TransitionMenuHider>(hider =>
        {
            hider.logic = TransitionMenuHider.Logic.HideAtStation;
            hider.targtStation = building;
            hider.menuRect = row;
        });
    }

    /// <summary>Adds the large star that appears when the player finds an item.</summary>
    public static void AddLargeStar(this UiRect canvas, SeasonalHuntController hunt)
    {
        var rect = canvas.AddImage("Found star", FullStar, new(620)).Rect;
        rect.Transform.LocalScale = default;
        hunt.starContainer = rect.Add<StarContainer>(star =>
        {
            star.rectTransform = rect;
            star.itemImage = rect.AddImage("Find", FullStar, new(260), new(0, -12));
            foreach (var image in rect.GetAllInChildren<UiImage>()) image.ReceivesTouches = false;
            star.fadeImage = hunt.fadeImage;
            star.seasonalHuntController = hunt;
        });
    }
}
