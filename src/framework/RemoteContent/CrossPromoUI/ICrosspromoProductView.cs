using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>Shows another app of a campaign.</summary>
public interface ICrosspromoProductView
{
    /// <summary>Sets the app to show.</summary>
    void Init(IProduct product, IIconDownloadService iconDownloadService);
}
