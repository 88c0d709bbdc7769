namespace Quillmark.Device;

/// <summary>Type of the device's internet connection.</summary>
public enum ConnectionType
{
    None,

    /// <summary>Mobile data connection, which may incur charges.</summary>
    Mobile,

    /// <summary>Wi-Fi or wired connection.</summary>
    Local,
}
