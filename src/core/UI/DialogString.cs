namespace Quillmark.UI;

/// <summary>Identifiers of localised dialog texts.</summary>
public enum DialogString
{
    InfoProcessing = 0,
    ErrorDownloading = 3,
    ErrorUnspecified = 4,
    ErrorNoInternetConnection = 5,
    ErrorNoWifi = 6,
    ErrorInsufficientDiskSpace_Download = 7,
    ErrorInsufficientDiskSpace_Save = 8,
    ErrorConnectionTimeout = 9,
    ErrorGenericDownload = 10,
    ErrorParentsOnly = 11,
    WifiWarning = 13,
    AreYouEnjoyingThisApp = 14,
    RequestUserDownloadPermission = 15,
    WarningAppOutOfDate = 16,
    Yes = 17,
    No = 18,
    WritePermissionRequired = 19,
    PleaseEmailSupport = 20,
    SupportEmailAddress = 21,
}
