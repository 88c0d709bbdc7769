using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>Service that provides the translated texts for cross-promotion.</summary>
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
