using Quillmark.Crosspromo;

namespace Quillmark.CrossPromoUI;

public interface ICrosspromoProductView
{
    void Init(IProduct product, IIconDownloadService iconDownloadService);
}
