namespace Quillmark.AppStoreVersion;

public interface IAppStoreVersionService
{
    bool NeedsUpdate();
}
