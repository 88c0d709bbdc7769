using Quillmark.Crosspromo;
using Quillmark.CrossPromoUI;

namespace Mobbi.CrossPromo;

public class StandardLocalizationService : IShared, ILocalizationService
{
    // Our other apps by the identifiers of their editions, one for each store that has them.
    static readonly Dictionary<string, string> titles = new();

    static StandardLocalizationService()
    {
        foreach (string app in new[]
        {
            "balloonpost", "buttoncircus", "cloudbakery", "lanternstreet", "littleharbour", "mossgarden", "nighttrain", "paperzoo",
            "puddletown", "snailrace", "tinrobots", "woolfarm",
        })
            foreach (string edition in new[] { "", ".home", ".school" }) titles[$"quillmark.{app}{edition}"] = $"CrossPromo/title_{app}";
        // This one has no edition for schools.
        titles.Remove("quillmark.snailrace.school");
    }

    public string GetLocalizedText(ILocalizationService.LocalizationKey key) => key switch
    {
        ILocalizationService.LocalizationKey.MoreFrom => Languages.Translate("CrossPromo/more_from"),
        ILocalizationService.LocalizationKey.Sale => Languages.Translate("CrossPromo/sale_label"),
        ILocalizationService.LocalizationKey.Preorder => Languages.Translate("CrossPromo/preregister_label"),
        _ => "",
    };

    /// <summary>In the language that is spoken, as far as we know the app.</summary>
    public string GetLocalizedProductName(IProduct product) =>
        titles.TryGetValue(product.BundleId, out string? term) ? Languages.Translate(term) : product.Name;
}
