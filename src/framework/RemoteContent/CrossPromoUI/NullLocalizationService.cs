using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>Provides only English texts for the cross-promotion.</summary>
public sealed class NullLocalizationService : ILocalizationService, ISharedOnCopy
{
    public string GetLocalizedProductName(IProduct product) => product.Name;

    public string GetLocalizedText(ILocalizationService.LocalizationKey key) => key switch
    {
        ILocalizationService.LocalizationKey.MoreFrom => "More From",
        ILocalizationService.LocalizationKey.Preorder => "PRE-ORDER",
        _ => "",
    };
}
