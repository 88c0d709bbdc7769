namespace Quillmark.UI;

public static class DialogStringExtensions
{
    /// <summary>Returns the localisation key of a dialog text.</summary>
    public static string GetLocalisedKey(this DialogString value) => "Messages/ms_" + value switch
    {
        DialogString.InfoProcessing => "info_processing",
        DialogString.ErrorDownloading => "error_downloading",
        DialogString.ErrorNoInternetConnection => "error_no_internet_connection",
        DialogString.ErrorNoWifi => "error_no_wifi",
        DialogString.ErrorInsufficientDiskSpace_Download => "error_insufficient_disk_space_download",
        DialogString.ErrorInsufficientDiskSpace_Save => "error_insufficient_disk_space_save",
        DialogString.ErrorConnectionTimeout => "error_connection_timeout",
        DialogString.ErrorGenericDownload => "error_generic_download",
        DialogString.ErrorParentsOnly => "error_parents_only",
        DialogString.WifiWarning => "error_wifi_warning",
        DialogString.AreYouEnjoyingThisApp => "are_you_enjoying_this_app",
        DialogString.RequestUserDownloadPermission => "corvel_download_confirmation",
        DialogString.WarningAppOutOfDate => "warning_app_out_of_date",
        DialogString.Yes => "yes",
        DialogString.No => "no",
        DialogString.WritePermissionRequired => "write_permission_required",
        DialogString.PleaseEmailSupport => "please_email_support",
        DialogString.SupportEmailAddress => "support_email_address",
        _ => "error_unspecified",
    };
}
