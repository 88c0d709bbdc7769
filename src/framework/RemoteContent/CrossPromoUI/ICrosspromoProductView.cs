using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

/// <summary>View that displays another app in a cross-promotion campaign.</summary>
public interface ICrosspromoProductView
{
    /// <summary>Sets the app that the view displays.</summary>
    void Init(IProduct product, IIconDownloadService iconDownloadService);
}
