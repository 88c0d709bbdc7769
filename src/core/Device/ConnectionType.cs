namespace Quillmark.Device;

/// <summary>Type of the device's internet connection.</summary>
public enum ConnectionType
{
    None,

    /// <summary>A mobile network, where data may cost money.</summary>
    Mobile,

    /// <summary>Wi-Fi or a cable.</summary>
    Local,
}
