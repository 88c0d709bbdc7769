using Quillmark.Crosspromo;
using Quillmark.CrossPromoUI;

namespace Mobbi.CrossPromo;

/// <summary>Provides the translated texts for the cross-promotion of other apps.</summary>
public class StandardLocalizationService : ISharedOnCopy, ILocalizationService
{
    // Translation keys for the titles of the publisher's other apps, by bundle ID. Each edition of an app has its own bundle ID.
    static readonly Dictionary<string, string> titles = new();

    static StandardLocalizationService()
    {
        string[] appsForSchools =
        [
            "balloonpost", "buttoncircus", "cloudbakery", "lanternstreet", "littleharbour", "mossgarden", "nighttrain", "paperzoo",
            "puddletown", "tinrobots", "woolfarm",
        ];
        foreach (string app in appsForSchools) AddTitles(app, editions: ["", ".home", ".school"]);
        AddTitles("snailrace", editions: ["", ".home"]);
    }

    static void AddTitles(string app, string[] editions)
    {
        foreach (string edition in editions) titles[$"quillmark.{app}{edition}"] = $"CrossPromo/title_{app}";
    }

    public string GetLocalizedText(ILocalizationService.LocalizationKey key) => key switch
    {
        ILocalizationService.LocalizationKey.MoreFrom => Languages.Translate("CrossPromo/more_from"),
        ILocalizationService.LocalizationKey.Sale => Languages.Translate("CrossPromo/sale_label"),
        ILocalizationService.LocalizationKey.Preorder => Languages.Translate("CrossPromo/preregister_label"),
        _ => "",
    };

    /// <summary>Returns the title of a promoted app in the current language, or its original name if there is no translation.</summary>
    public string GetLocalizedProductName(IProduct product) =>
        titles.TryGetValue(product.BundleId, out string? term) ? Languages.Translate(term) : product.Name;
}
