using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>For an app that speaks only English.</summary>
public sealed class NullLocalizationService : ILocalizationService, IShared
{
    public string GetLocalizedProductName(IProduct product) => product.Name;

    public string GetLocalizedText(ILocalizationService.LocalizationKey key) => key switch
    {
        ILocalizationService.LocalizationKey.MoreFrom => "More From",
        ILocalizationService.LocalizationKey.Preorder => "PRE-ORDER",
        _ => "",
    };
}
