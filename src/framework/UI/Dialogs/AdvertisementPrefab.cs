namespace Mobbi.UI;

/// <summary>Prefab of the overlay that announces an advertisement.</summary>
sealed class AdvertisementPrefab : IPrefab
{
    /// <summary>Name of the advertisement overlay in the hierarchy.</summary>
    public string Name => "AdvertisementOverlayView";

    /// <summary>Adds a dimmed background and a text label to the overlay.</summary>
    public void Build(SceneObject dialog)
    {
        var text = DialogPrefab.AddDimmedCanvas(dialog, .9f).Rect.AddLabel("Text", "", fontSize: 56, new(1000, 200));
        text.Colour = Palette.Milk;
        text.IsBold = true;
        text.Object.Add<LocalisedLabel>(label => label.term = "ParentCenter/advertisement_label");
        dialog.Add<AdvertisementOverlayView>();
    }
}
