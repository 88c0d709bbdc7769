using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>The texts on the panel of other apps.</summary>
public interface ILocalizationService
{
    string GetLocalizedText(LocalizationKey key);

    string GetLocalizedProductName(IProduct product);

    public enum LocalizationKey
    {
        MoreFrom = 0,
        Sale = 1,
        Preorder = 2,
    }
}
