using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>UI element for another app in a cross-promotion campaign.</summary>
public interface ICrosspromoProductView
{
    /// <summary>Sets the app to display.</summary>
    void Init(IProduct product, IIconDownloadService iconDownloadService);
}
