namespace Quillmark.Device;

/// <summary>Type of the device's internet connection.</summary>
public enum ConnectionType
{
    None,

    /// <summary>Mobile network, where data transfer may cost money.</summary>
    Mobile,

    /// <summary>Wi-Fi or wired network.</summary>
    Local,
}
