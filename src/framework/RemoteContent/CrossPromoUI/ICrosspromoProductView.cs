using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>View for another app in a campaign.</summary>
public interface ICrosspromoProductView
{
    /// <summary>Sets the app that the view displays.</summary>
    void Init(IProduct product, IIconDownloadService iconDownloadService);
}
