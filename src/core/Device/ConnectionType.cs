namespace Quillmark.Device;

/// <summary>What the machine is joined to the internet by.</summary>
public enum ConnectionType
{
    None,

    /// <summary>A mobile network, where data may cost money.</summary>
    Mobile,

    Local,
}
