using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>Provides the translated texts for the cross-promotion.</summary>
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
